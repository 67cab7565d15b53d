import { Component, computed, inject, output, signal } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { OtpConstants } from '@app/core/constants/otp-constants';
import { UserService } from '@app/core/data/user-service';
import { groupPhoneNumber } from '@app/core/utils/phone-number';
import { type CodeDelivery, CodeEntryComponent } from '@app/shared/fields/code-entry-component';
import { FieldComponent } from '@app/shared/fields/field-component';
import { NumericOnlyDirective } from '@app/shared/fields/numeric-only-directive';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { TransferConstants } from '../transfer-constants';

const { CODE, OTHER_NUMBER, OWN_NUMBER } = TransferConstants.AFFILIATION_STEP_TEXTS;

/** Confirms the customer's own number, or takes another one, with a code by SMS. */
@Component({
  selector: 'app-send-otp',
  imports: [
    CodeEntryComponent,
    FieldComponent,
    GenericBottomSheetControlComponent,
    NumericOnlyDirective,
    PrivateDirective,
  ],
  template: `
    <div>
      <h3 class="type-strong">{{ texts().title }}</h3>
      <p>{{ texts().subtitle }}</p>
    </div>
    @if (view() === 'code') {
      <app-code-entry
        label="Código SMS"
        [(code)]="otpCode"
        [(delivery)]="delivery"
        (requested)="delivery.set('fresh')"
      >
        <p>
          Te hemos enviado un SMS al <span appPrivate>{{ groupPhoneNumber(contactNumber()) }}</span> con un
          código de 6 dígitos
        </p>
      </app-code-entry>
    } @else if (view() === 'own') {
      <app-field label="Número de teléfono"><input readonly [value]="contactNumber()" /></app-field>
    } @else {
      <app-field label="Número de teléfono">
        <input
          #field
          type="tel"
          autocomplete="off"
          placeholder="987654321"
          [appNumericOnly]="numberLength"
          [value]="otherNumber()"
          (input)="otherNumber.set(field.value)"
        />
      </app-field>
    }
    <app-generic-bottom-sheet-control>
      <button type="button" class="brand-button secondary" (click)="notMyNumber()">No es mi número</button>
      <button type="button" class="brand-button" [disabled]="!canConfirm()" (click)="confirmNumber()">
        Confirmar
      </button>
    </app-generic-bottom-sheet-control>
  `,
  styles: `
    :host {
      display: contents;
    }
    p {
      color: var(--color-text);
    }
  `,
})
export class SendOtpComponent {
  private readonly customer = inject(UserService).userInformation;

  readonly stepOneSuccess = output<void>();

  protected readonly numberLength = AppConstants.PHONE_NUMBER_LENGTH;
  protected readonly view = signal<'own' | 'other' | 'code'>('own');
  protected readonly texts = computed((): { title: string; subtitle?: string } => {
    return { own: OWN_NUMBER, other: OTHER_NUMBER, code: CODE }[this.view()];
  });
  protected readonly otherNumber = signal('');
  protected readonly contactNumber = computed(
    () => this.otherNumber() || (this.customer()?.mobileNumber ?? ''),
  );
  protected readonly groupPhoneNumber = groupPhoneNumber;
  protected readonly otpCode = signal('');
  protected readonly delivery = signal<CodeDelivery>('fresh');

  protected readonly canConfirm = computed(() => {
    if (this.view() === 'code') return this.otpCode().length === OtpConstants.OTP_LENGTH;
    return this.view() === 'own' ? !!this.contactNumber() : this.otherNumber().length === this.numberLength;
  });

  /** A number that was typed before may only need a correction. */
  protected notMyNumber(): void {
    this.view.set('other');
  }

  protected confirmNumber(): void {
    if (this.view() === 'code') return this.stepOneSuccess.emit();
    this.otpCode.set('');
    this.delivery.set('fresh');
    this.view.set('code');
  }
}
