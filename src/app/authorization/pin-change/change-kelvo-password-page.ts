import { Component, computed, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import { StorageService } from '@app/core/phone/storage-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { CodeRulesComponent } from '@app/shared/fields/code-rules-component';
import { NewCodeComponent } from '@app/shared/fields/new-code-component';
import { FocusOnChangeDirective } from '@app/shared/focus/focus-on-change-directive';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import {
  KELVO_DEREGISTERED_MODAL,
  PROCESS_ERROR_MODAL,
} from '@app/shared/modal/messages/authenticator-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { describePinRules } from '../activation/kelvo-pin-rules';
import { KelvoService, PIN_ATTEMPTS_KEY } from '../kelvo-service';

const { KELVO_PIN_LENGTH } = DigitalAuthConstants;

const DEFAULT_MAX_ATTEMPTS = 3;

/** A new PIN for Kelvo, for whoever knows the current one. */
@Component({
  selector: 'app-change-kelvo-password',
  imports: [
    BusyDirective,
    CodeRulesComponent,
    FocusOnChangeDirective,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    NewCodeComponent,
  ],
  templateUrl: './change-kelvo-password-page.html',
  styles: `
    .page > p:first-child {
      color: var(--color-text);
    }
    h2 {
      margin-bottom: var(--space-3);
    }
  `,
})
export class ChangeKelvoPasswordPage {
  private readonly kelvo = inject(KelvoService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly storage = inject(StorageService);

  protected readonly currentPin = signal('');
  protected readonly newPin = signal('');
  /** The last current PIN that the phone has judged. */
  private readonly compared = signal<{ pin: string; isRight: boolean } | undefined>(undefined);
  private readonly verdict = computed(() =>
    this.compared()?.pin === this.currentPin() ? this.compared()?.isRight : undefined,
  );
  protected readonly wrongCurrentPassword = computed(() => this.verdict() === false);
  protected readonly rules = computed(() => describePinRules(this.newPin()));
  protected readonly isBroken = computed(() => this.rules().some(({ state }) => state === 'broken'));
  protected readonly isReady = computed(
    () => this.verdict() === true && this.rules().every(({ state }) => state === 'kept'),
  );
  protected readonly removing = signal(false);
  protected readonly saving = signal(false);
  protected readonly passwordChanged = signal(false);

  private comparing = false;
  private readonly maxAttempts = inject(FirebaseService)
    .getInvalidKelvoConfiguration()
    .then((configuration) => configuration?.maxIntents || DEFAULT_MAX_ATTEMPTS)
    .catch(() => DEFAULT_MAX_ATTEMPTS);

  protected enterCurrentPin(pin: string): void {
    this.currentPin.set(pin);
    void this.judge();
  }

  protected async changePin(): Promise<void> {
    this.saving.set(true);
    try {
      await this.kelvo.savePin(this.newPin());
      this.passwordChanged.set(true);
    } catch {
      await this.tell(PROCESS_ERROR_MODAL);
    } finally {
      this.saving.set(false);
    }
  }

  protected goBack(): void {
    this.navigation.back();
  }

  protected leave(page: 'HOME' | 'INTRO_KELVO'): void {
    void this.navigation.navigateRoot(`/${RouteConstants[page]}`, { replaceUrl: true });
  }

  /** Each complete PIN counts once, however often it is typed in a row. */
  private async judge(): Promise<void> {
    const pin = this.currentPin();
    if (this.comparing || pin.length < KELVO_PIN_LENGTH || pin === this.compared()?.pin) return;
    this.comparing = true;
    try {
      await this.compare(pin);
    } catch (failure) {
      console.error('The PIN can not be compared', failure);
    } finally {
      this.comparing = false;
    }
    if (this.currentPin() !== pin) await this.judge();
  }

  private async compare(pin: string): Promise<void> {
    const attempts = (await this.storage.get<number>(PIN_ATTEMPTS_KEY)) ?? 0;
    // An earlier removal has failed: until it succeeds, nobody may guess on.
    if (attempts && attempts >= (await this.maxAttempts)) return this.removeKelvo();
    const isRight = await this.kelvo.comparePin(pin);
    if (isRight) await this.storage.remove(PIN_ATTEMPTS_KEY);
    else await this.storage.set(PIN_ATTEMPTS_KEY, attempts + 1);
    this.compared.set({ pin, isRight });
    if (!isRight && attempts + 1 >= (await this.maxAttempts)) await this.removeKelvo();
  }

  private async removeKelvo(): Promise<void> {
    this.removing.set(true);
    try {
      await this.kelvo.unsubscribeActiveDevice();
      await this.tell(KELVO_DEREGISTERED_MODAL);
    } catch {
      await this.tell(PROCESS_ERROR_MODAL);
    } finally {
      this.removing.set(false);
    }
  }

  private async tell(message: ModalOptions): Promise<void> {
    const answer = await this.modals.open(message, { backdropDismiss: false });
    this.leave(answer === AppConstants.MODAL_PRIMARY_PRESSED ? 'INTRO_KELVO' : 'HOME');
  }
}
