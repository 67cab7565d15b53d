import {
  afterNextRender,
  ChangeDetectorRef,
  Component,
  computed,
  ElementRef,
  inject,
  Injector,
  input,
  output,
  signal,
} from '@angular/core';
import { KelvoService } from '@app/authorization/kelvo-service';
import { USE_KELVO_GA4 } from '@app/core/analytics/events/use-kelvo-ga4';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { BiometricService } from '@app/core/phone/biometric-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { CodeBoxesComponent } from '@app/shared/fields/code-boxes-component';
import { FieldComponent } from '@app/shared/fields/field-component';
import {
  BIOMETRIC_REJECTION_MODALS,
  BIOMETRICS_GONE_REJECTION_MODAL,
  BIOMETRICS_NOT_READ_MODAL,
  FORGOTTEN_KELVO_MODAL,
  PIN_NOT_VALIDATED_MODAL,
  PIN_VALIDATION_ERROR_MODAL,
  PROCESS_ERROR_MODAL,
  WRONG_PIN_REJECTION_MODAL,
} from '@app/shared/modal/messages/authenticator-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { ApprovalMemory } from './approval-memory';

/** What follows from the customer's PIN, finger or face: the approval, another try, or the rejection. */
export type FactorVerdict = 'pendingServiceAuthorization' | 'pending' | 'pendingServiceRejection';

const { BiometricResultCodes, KelvoFactorKeys, KelvoFactorStates, KELVO_PIN_LENGTH } = DigitalAuthConstants;
const { MAIN_AUTH } = USE_KELVO_GA4;

export const MAX_PIN_TRIES = 3;

/** Asks for the factor that the customer chose when they activated Kelvo. */
@Component({
  selector: 'app-kelvo-authentication',
  imports: [BusyDirective, CodeBoxesComponent, FieldComponent],
  template: `
    @if (factorKelvo() === FACTORS.pin) {
      <app-field label="Ingresa tu Kelvo para autorizar" [error]="error()">
        <app-code-boxes
          masked
          closesKeyboard
          [disabled]="disabled()"
          [value]="pin()"
          (valueChange)="enterPin($event)"
        />
      </app-field>
      <button
        type="button"
        class="link"
        [disabled]="disabled()"
        [busy]="removing()"
        (click)="openForgotKelvoModal()"
      >
        Olvidé mi Kelvo
      </button>
    } @else if (factorKelvo()) {
      <p class="type-control" [class]="isFace() ? 'i-kelvo-faceid-factor' : 'i-kelvo-fingerprint-factor'">
        <span>
          Haz clic en el botón y autoriza<br />
          {{ isFace() ? 'con tu Face ID' : 'con tu huella digital' }}
        </span>
      </p>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    p {
      --icon-size: 48px;
      display: flex;
      align-items: center;
      gap: var(--space-5);
    }
  `,
})
export class KelvoAuthenticationComponent {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly biometrics = inject(BiometricService);
  private readonly changes = inject(ChangeDetectorRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly kelvo = inject(KelvoService);
  private readonly memory = inject(ApprovalMemory);
  private readonly modals = inject(ModalService);

  /** One of `KelvoFactorKeys`. */
  readonly factorKelvo = input.required<string>();
  /** The transaction whose tries at the PIN are counted. */
  readonly uuidTransaction = input.required<string>();
  readonly disabled = input(false);
  /** This phone has no Kelvo any more: the customer is about to activate it anew. */
  readonly removed = output<void>();

  protected readonly FACTORS = KelvoFactorKeys;
  protected readonly isFace = computed(() => this.factorKelvo() === KelvoFactorKeys.face);
  protected readonly pin = signal('');
  protected readonly error = signal('');
  protected readonly removing = signal(false);
  readonly isInputValid = computed(() =>
    this.factorKelvo() === KelvoFactorKeys.pin
      ? this.pin().length === KELVO_PIN_LENGTH
      : this.factorKelvo() !== '',
  );

  validateTransaction(): Promise<FactorVerdict> {
    return this.factorKelvo() === KelvoFactorKeys.pin ? this.comparePin() : this.askForBiometrics();
  }

  /** Whoever deletes a digit, which they can't see, begins anew. */
  protected enterPin(pin: string): void {
    this.error.set('');
    this.pin.set(pin.length === this.pin().length - 1 ? '' : pin);
    // A quick thumb's next digit would still join the old ones.
    this.changes.detectChanges();
  }

  protected async openForgotKelvoModal(): Promise<void> {
    this.push('STEP_FORGOT');
    this.push('STEP_FORGOT_PAGEVIEW');
    if ((await this.modals.open(FORGOTTEN_KELVO_MODAL)) !== AppConstants.MODAL_PRIMARY_PRESSED) {
      this.push('STEP_CANCEL_CLICK');
      return;
    }
    this.push('STEP_FORGOT_CLICK');
    await this.removeKelvo();
  }

  private async removeKelvo(): Promise<void> {
    this.removing.set(true);
    try {
      await this.kelvo.unsubscribeActiveDevice();
      this.removed.emit();
    } catch {
      void this.modals.open(PROCESS_ERROR_MODAL);
    } finally {
      this.removing.set(false);
    }
  }

  private async comparePin(): Promise<FactorVerdict> {
    const id = this.uuidTransaction();
    const tried = (await this.memory.find(id)).tried + 1;
    // Counted before it is judged: who closes the app has had this try, too.
    await this.memory.note(id, { tried });
    try {
      if (await this.kelvo.comparePin(this.pin())) {
        await this.memory.note(id, { tried: 0 });
        return 'pendingServiceAuthorization';
      }
    } catch {
      if (tried >= MAX_PIN_TRIES) return this.refuse(PIN_VALIDATION_ERROR_MODAL);
      await this.modals.open(PIN_NOT_VALIDATED_MODAL);
      return 'pending';
    }
    this.error.set('El código ingresado es incorrecto.');
    // On a small phone, the buttons would lie over it.
    afterNextRender(() => this.host.scrollIntoView({ block: 'center' }), { injector: this.injector });
    return tried < MAX_PIN_TRIES ? 'pending' : this.refuse(WRONG_PIN_REJECTION_MODAL);
  }

  private async askForBiometrics(): Promise<FactorVerdict> {
    this.push('STEP_BIOMETRIC');
    const code = await this.biometrics.showKelvoDialog();
    if (code === BiometricResultCodes.UNUSABLE) return this.offerActivation();
    if (code === BiometricResultCodes.NOT_NOW) {
      await this.modals.open(BIOMETRICS_NOT_READ_MODAL);
      return 'pending';
    }
    const states: Partial<Record<string, FactorVerdict>> = KelvoFactorStates;
    return (
      states[code] ??
      this.refuse(BIOMETRIC_REJECTION_MODALS[this.factorKelvo()]?.[code] ?? PIN_VALIDATION_ERROR_MODAL)
    );
  }

  private async offerActivation(): Promise<FactorVerdict> {
    const answer = await this.modals.open(BIOMETRICS_GONE_REJECTION_MODAL, { backdropDismiss: false });
    if (answer !== AppConstants.MODAL_PRIMARY_PRESSED) return 'pendingServiceRejection';
    await this.removeKelvo();
    return 'pending';
  }

  private async refuse(reason: ModalOptions): Promise<FactorVerdict> {
    await this.modals.open(reason, { backdropDismiss: false });
    return 'pendingServiceRejection';
  }

  private push(event: keyof typeof MAIN_AUTH): void {
    void this.analytics.pushGAEventTracker(MAIN_AUTH[event]);
  }
}
