import { Component, computed, DestroyRef, inject, input, linkedSignal, type OnInit } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonModalToken } from '@ionic/angular';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { AuthService } from '@app/core/auth/auth-service';
import { AppConstants } from '@app/core/constants/app-constants';
import type { ModalOptions, ModalResultRole } from './modal-options';
import { onWayOut } from './way-out';

/** The app's one message dialog. `ModalService` opens it. */
@Component({
  selector: 'app-generic-modal',
  templateUrl: './generic-modal-component.html',
  styleUrl: './generic-modal-component.scss',
})
export class GenericModalComponent implements OnInit {
  private readonly sheet = inject(IonModalToken);
  private readonly auth = inject(AuthService);
  private readonly onLogin = /^\/login\b/.test(inject(Router).url);
  private readonly destroyRef = inject(DestroyRef);
  private readonly analytics = inject(GoogleAnalyticsService);

  readonly options = input.required<ModalOptions>();

  protected readonly icon = computed(() => this.options().icon ?? 'i-smartphone-purple');
  protected readonly message = linkedSignal(() => this.options().message);
  protected readonly closable = computed(() => this.options().showCloseButton ?? true);
  protected readonly secondaryButtonText = computed(() =>
    this.options().active && !this.onLogin ? '' : this.options().secondaryButtonText,
  );

  constructor() {
    onWayOut(() => {
      if (this.closable() || this.sheet.backdropDismiss) this.dismissModal();
    });
  }

  ngOnInit(): void {
    void this.analytics.pushFunctionalError(this.options());
    this.options()
      .dynamicSource?.pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((text) => this.message.set(text));
  }

  protected onPrimaryClick(): void {
    followLink(this.options().primaryButtonLink);
    this.close(AppConstants.MODAL_PRIMARY_PRESSED);
  }

  protected onSecondaryClick(): void {
    const { closeSesion, buttonSign, secondaryButtonLink } = this.options();
    followLink(secondaryButtonLink);
    if (closeSesion) this.auth.signOut();
    this.close(AppConstants.MODAL_SECONDARY_PRESSED);
    if (closeSesion && buttonSign) {
      buttonSign.disabled = false;
      buttonSign.click();
    }
  }

  protected onThirdClick(): void {
    this.close(AppConstants.MODAL_THIRD_PRESSED);
  }

  protected dismissModal(): void {
    this.close(undefined);
  }

  private close(result: ModalResultRole): void {
    void this.sheet.dismiss(result);
  }
}

/** Within the tap: once the modal has closed, browsers open no window any more. */
function followLink(link?: string): void {
  if (link) window.open(link, /^https?:/.test(link) ? AppConstants.TARGET_BLANK : '_self', 'noopener');
}
