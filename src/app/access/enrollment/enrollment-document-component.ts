import { Component, computed, inject, input, output, signal } from '@angular/core';
import { form, FormField, validate } from '@angular/forms/signals';
import { LoginService } from '@app/core/auth/login-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { OtpConstants } from '@app/core/constants/otp-constants';
import { documentTypeOptions, DocumentTypes } from '@app/core/environment/document-types';
import { HttpErrorConstants } from '@app/core/http/http-error-constants';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { FieldComponent } from '@app/shared/fields/field-component';
import { keepDocumentWhole } from '@app/shared/fields/keep-document-whole';
import { NumericOnlyDirective } from '@app/shared/fields/numeric-only-directive';
import {
  ACCOUNT_BLOCKED_MODAL,
  NO_AUTH_METHOD_MODAL,
  NOT_A_CUSTOMER_MODAL,
} from '@app/shared/modal/messages/enrollment-messages';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { SwitchButtonComponent } from '@app/shared/switch/switch-button-component';
import type { Applicant } from './applicant';
import { EnrollmentEvents } from './enrollment-events';
import { EnrollmentScreen } from './enrollment-screen';
import { EnrollmentService } from './enrollment-service';
import { readReason } from './read-reason';

/** Asks who wants a password, and whether the bank knows them. */
@Component({
  selector: 'app-enrollment-document',
  imports: [
    BusyDirective,
    FieldComponent,
    FormField,
    GenericBottomSheetControlComponent,
    NumericOnlyDirective,
    SwitchButtonComponent,
  ],
  template: `
    <section [inert]="answered() || checking()" [class.answered]="answered()">
      <h2 class="type-heading">Selecciona e ingresa tu documento</h2>
      <app-switch-button
        aria-label="Tipo de documento"
        [firstSegment]="DocumentTypes.DNI"
        [secondSegment]="DocumentTypes.FOREIGN_CARD"
        [value]="kind().value"
        (valueChange)="changeCredentialType($event)"
      />
      <app-field label="Número de documento">
        <input
          autocomplete="off"
          [appNumericOnly]="kind().length"
          [placeholder]="placeholder()"
          [formField]="form.documentNumber"
          (input)="reportInput()"
        />
      </app-field>
    </section>
    @if (!answered()) {
      <app-generic-bottom-sheet-control>
        <button type="button" class="brand-button secondary" (click)="cancel()">Cancelar</button>
        <button
          type="button"
          class="brand-button"
          [disabled]="!form().valid()"
          [busy]="checking()"
          (click)="checkEnrollment()"
        >
          Continuar
        </button>
      </app-generic-bottom-sheet-control>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
    section {
      display: grid;
      gap: var(--space-5);
    }
    .answered {
      opacity: 0.35;
    }
    @media (max-width: 567px) {
      .answered {
        display: none;
      }
    }
  `,
})
export class EnrollmentDocumentComponent {
  private readonly enrollment = inject(EnrollmentService);
  private readonly events = inject(EnrollmentEvents);
  private readonly screen = new EnrollmentScreen();

  /** What was entered stays in sight where there is room, until the customer has proved that it is theirs. */
  readonly answered = input(false);
  readonly found = output<Applicant>();

  protected readonly DocumentTypes = DocumentTypes;
  private readonly person = signal({ documentType: DocumentTypes.DNI.value, documentNumber: '' });
  protected readonly form = form(this.person, (path) => {
    validate(path.documentNumber, ({ value }) =>
      value().length === this.kind().length
        ? undefined
        : { kind: 'length', message: 'El número de documento es inválido' },
    );
  });
  protected readonly kind = computed(() =>
    documentTypeOptions.find(({ value }) => value === this.person().documentType)!,
  );
  protected readonly placeholder = computed(() => '123456789'.slice(0, this.kind().length));
  protected readonly checking = signal(false);

  constructor() {
    keepDocumentWhole((documentNumber) => {
      const kind = documentTypeOptions.find(({ length }) => length === documentNumber.length);
      if (kind && documentNumber.length > this.kind().length)
        this.person.update((person) => ({ ...person, documentType: kind.value }));
      return this.kind().length;
    });
    // A phone that has just scanned the address is new to the bank. It introduces itself while the customer types.
    void inject(LoginService).generateDeviceId();
  }

  /** Begins anew, for somebody else. */
  clear(): void {
    this.changeCredentialType(DocumentTypes.DNI.value);
  }

  protected changeCredentialType(documentType: string): void {
    this.form().reset({ documentType, documentNumber: '' });
  }

  protected async checkEnrollment(): Promise<void> {
    this.events.push('CREATE_BOTTON_CONT');
    this.checking.set(true);
    try {
      const person = this.person();
      const hasPassword = await this.screen.wait(this.enrollment.checkUserEnrollment(person));
      void this.events.identify(person.documentNumber);
      const applicant = await this.screen.wait(this.enrollment.findApplicant(person, hasPassword));
      if (applicant.checks.length) this.found.emit(applicant);
      else void this.screen.tell(NO_AUTH_METHOD_MODAL);
    } catch (failure) {
      void this.explain(failure);
    } finally {
      this.checking.set(false);
    }
  }

  protected cancel(): void {
    this.events.push('CREATE_BOTTON_CANC');
    void this.screen.confirmExit();
  }

  protected reportInput(): void {
    if (this.person().documentNumber.length === DocumentTypes.DNI.length) this.events.push('CREATE_INPUT');
  }

  private async explain(failure: unknown): Promise<void> {
    switch (readReason(failure).code) {
      case OtpConstants.NOT_A_CUSTOMER_CODE:
        this.events.push('CREATE_POP_NO_USER');
        await this.screen.tell(NOT_A_CUSTOMER_MODAL);
        break;
      case HttpErrorConstants.ALREADY_ENROLLED_CODE:
      case OtpConstants.ALREADY_ENROLLED_CODE:
        await this.screen.tellOfExistingPassword();
        break;
      case OtpConstants.ALREADY_ENROLLED_BLOCKED_CODE:
        await this.screen.tell(ACCOUNT_BLOCKED_MODAL, AppConstants.MODAL_PRIMARY_PRESSED);
        break;
      default:
        await this.screen.tellOfFailure(failure);
    }
  }
}
