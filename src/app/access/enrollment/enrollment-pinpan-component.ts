/*
 * Has the bank check a card number and its PIN, and emits `passed` once it accepts them. Both
 * fields write to one signal, which the form validates and `checkCard` reads when it builds the
 * request. The parent supplies the first encryption key; after a failure with no known refusal the
 * key is dropped, and the next attempt fetches another. Requests go through the screen's `wait`,
 * so an answer that comes after the component is destroyed has no effect here.
 */
import { Component, inject, input, linkedSignal, output, signal } from '@angular/core';
import { form, FormField, validate } from '@angular/forms/signals';
import { AppConstants } from '@app/core/constants/app-constants';
import { OtpConstants } from '@app/core/constants/otp-constants';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { CodeBoxesComponent } from '@app/shared/fields/code-boxes-component';
import { FieldComponent } from '@app/shared/fields/field-component';
import { NumericOnlyDirective } from '@app/shared/fields/numeric-only-directive';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import type { Applicant } from './applicant';
import type { CardKey } from './card-encryption';
import { cardRefusals } from './enrollment-errors';
import { EnrollmentEvents } from './enrollment-events';
import { EnrollmentScreen } from './enrollment-screen';
import { EnrollmentService } from './enrollment-service';
import { readReason } from './read-reason';

/** Takes the number of one of the applicant's cards, and its PIN. */
@Component({
  selector: 'app-enrollment-pinpan',
  imports: [
    BusyDirective,
    CodeBoxesComponent,
    FieldComponent,
    FormField,
    GenericBottomSheetControlComponent,
    NumericOnlyDirective,
  ],
  template: `
    <h2 class="type-heading">Ingresa los datos solicitados</h2>
    <app-field label="Número de tarjeta">
      <input
        autocomplete="cc-number"
        placeholder="2223 1234 5678 2812"
        [appNumericOnly]="cardNumberLength"
        [formField]="form.cardNumber"
        (input)="reportCardNumber()"
      />
    </app-field>
    <app-field class="pin" label="Pin de 4 dígitos">
      <app-code-boxes
        masked
        [length]="pinLength"
        [formField]="form.pin"
        (paste)="$event.preventDefault()"
        (input)="reportPin()"
      />
    </app-field>
    <app-generic-bottom-sheet-control>
      <button type="button" class="brand-button secondary" (click)="screen.confirmExit()">Cancelar</button>
      <button
        type="button"
        class="brand-button"
        [disabled]="!form().valid()"
        [busy]="validatingPin()"
        (click)="validatePin()"
      >
        Continuar
      </button>
    </app-generic-bottom-sheet-control>
  `,
  styleUrl: './enrollment-check.scss',
})
export class EnrollmentPinpanComponent {
  private readonly enrollment = inject(EnrollmentService);
  private readonly events = inject(EnrollmentEvents);
  /**
   * Built in a field initializer because its own fields call `inject`, which works only in an
   * injection context.
   */
  protected readonly screen = new EnrollmentScreen();

  readonly applicant = input.required<Applicant>();
  readonly publicKey = input.required<CardKey>();
  readonly passed = output<void>();

  protected readonly cardNumberLength = OtpConstants.CARD_NUMBER_LENGTH;
  protected readonly pinLength = AppConstants.CARD_PIN_LENGTH;
  /**
   * Has to stand above `form`, which takes this signal as its model while the fields are being
   * initialized.
   */
  private readonly entries = signal({ cardNumber: '', pin: '' });
  protected readonly form = form(this.entries, (path) => {
    // Compares lengths and nothing else. The message spells out its 16, so it has to change along
    // with the constant.
    validate(path.cardNumber, ({ value }) =>
      value().length === this.cardNumberLength
        ? undefined
        : { kind: 'length', message: 'La tarjeta debe tener 16 dígitos' },
    );
    validate(path.pin, ({ value }) =>
      value().length === this.pinLength
        ? undefined
        : { kind: 'length', message: 'El número PIN debe tener 4 dígitos' },
    );
  });
  protected readonly validatingPin = signal(false);
  /** Gone after a failure that it may have caused. */
  private readonly key = linkedSignal<CardKey | undefined>(() => this.publicKey());

  constructor() {
    this.events.push('CREATE_PINPAN_PAGE');
  }

  /**
   * If the customer leaves meanwhile, the awaited promise never settles: neither `passed` nor the
   * `finally` block follows, though the request itself runs on.
   */
  protected async validatePin(): Promise<void> {
    this.events.push('CREATE_BOTTON_CONT_PINPAN');
    this.validatingPin.set(true);
    try {
      await this.screen.wait(this.checkCard());
      this.passed.emit();
    } catch (failure) {
      // Not awaited, so the button stops being busy while the message is still open.
      void this.explain(failure);
    } finally {
      this.validatingPin.set(false);
    }
  }

  /**
   * Runs on each input event, so editing a number that stays at full length reports it again.
   */
  protected reportCardNumber(): void {
    if (this.entries().cardNumber.length === this.cardNumberLength) this.events.push('CREATE_INPUT_PAN');
  }

  protected reportPin(): void {
    if (this.entries().pin.length === this.pinLength) this.events.push('CREATE_INPUT_PIN');
  }

  private async checkCard(): Promise<void> {
    const { cardNumber, pin } = this.entries();
    // Empty only after `explain` has cleared it. A first attempt uses the parent's key; if that
    // fails for an unknown reason, the second asks the bank for a new one.
    const key = this.key() ?? (await this.enrollment.getNewPublicKey(this.applicant()));
    // Stored before the check, so that a refusal with a known reason, such as a wrong entry,
    // leaves the key for the next attempt.
    this.key.set(key);
    await this.enrollment.checkUserEnrollmentPinPan(this.applicant(), cardNumber, pin, key);
  }

  private async explain(failure: unknown): Promise<void> {
    // A failure whose code is not in the table falls through to the general treatment below.
    const refusal = cardRefusals[readReason(failure).code];
    if (refusal) {
      if (refusal.event) this.events.push(refusal.event);
      // Returns without waiting for the message to be closed, and keeps the key.
      return void this.screen.tell(refusal.message, refusal.exit);
    }
    this.events.push('CREATE_POP_PIN_SERVER');
    // Cleared before the message opens, so an attempt made after it can't use the old key.
    this.key.set(undefined);
    await this.screen.tellOfFailure(failure);
  }
}
