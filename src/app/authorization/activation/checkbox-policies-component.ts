import { Component, inject, model, signal } from '@angular/core';
import { KelvoActivationEvents, tapOn } from '@app/core/analytics/events/kelvo-activation-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { TERMS_MODAL } from '@app/shared/modal/messages/authenticator-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { KELVO_TERMS_TEXT } from './kelvo-terms-text';

/** Asks the customer to accept Kelvo's terms, and the bank's privacy policy if they like. */
@Component({
  selector: 'app-checkbox-policies',
  template: `
    <label class="check">
      <input type="checkbox" [checked]="policy()" (change)="changePolicyState()" />
      <span> Acepto las <a href="" (click)="openPolicy($event)">Políticas de privacidad</a> (Opcional) </span>
    </label>
    <label class="check">
      <input type="checkbox" [checked]="terms()" (change)="changeTermsState()" />
      <span> Acepto los <a href="" (click)="openTerms($event)">Términos y Condiciones</a> </span>
    </label>
  `,
  styles: `
    .check {
      color: var(--color-text);
      font: var(--type-control);
      font-weight: 500;
    }
    a {
      color: var(--color-primary);
      font-weight: 600;
      text-underline-offset: 3px;
    }
  `,
})
export class CheckboxPoliciesComponent {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly modals = inject(ModalService);

  /** Whether the terms are accepted. */
  readonly terms = model(false);
  protected readonly policy = signal(false);

  protected changePolicyState(): void {
    this.policy.update((accepted) => !accepted);
    if (this.policy()) this.report('acepto políticas de privacidad');
  }

  protected changeTermsState(): void {
    this.terms.update((accepted) => !accepted);
    if (this.terms()) this.report('acepto terminos y condiciones');
  }

  protected openPolicy(click: Event): void {
    click.preventDefault();
    window.open(AppConstants.PRIVACY_POLICY_URL, AppConstants.TARGET_BLANK, 'noopener');
  }

  /** Whoever reads the terms decides there. */
  protected async openTerms(click: Event): Promise<void> {
    click.preventDefault();
    const message = TERMS_MODAL.message(KELVO_TERMS_TEXT);
    const answer = await this.modals.open({ ...TERMS_MODAL, message, icon: '' }, { cssClass: 'form-modal' });
    this.terms.set(answer === AppConstants.MODAL_PRIMARY_PRESSED);
  }

  private report(product: string): void {
    const { LOGIN_KELVO, LOGIN_KELVO_BTN } = KelvoActivationEvents;
    void this.analytics.pushEntry(tapOn(LOGIN_KELVO, LOGIN_KELVO_BTN, product));
  }
}
