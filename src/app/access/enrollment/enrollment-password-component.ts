import {
  afterNextRender,
  Component,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  signal,
} from '@angular/core';
import { form, FormField, validate } from '@angular/forms/signals';
import { Router } from '@angular/router';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { OtpConstants } from '@app/core/constants/otp-constants';
import { PdfService } from '@app/core/data/pdf-service';
import { HttpErrorConstants } from '@app/core/http/http-error-constants';
import { AlertService } from '@app/shared/alert/alert-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { type CodeRule, CodeRulesComponent } from '@app/shared/fields/code-rules-component';
import { FieldComponent } from '@app/shared/fields/field-component';
import { NewCodeComponent } from '@app/shared/fields/new-code-component';
import { WEAK_PASSWORD_MODAL } from '@app/shared/modal/messages/enrollment-messages';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import type { Applicant, IdentityCheck } from './applicant';
import { passwordRefusals } from './enrollment-errors';
import { EnrollmentEvents } from './enrollment-events';
import { EnrollmentScreen } from './enrollment-screen';
import { AnswerLost, EnrollmentService } from './enrollment-service';
import { hasCombinations } from './password-rules';
import { readReason } from './read-reason';

const { EMAIL_PATTERN, PASSWORD_LENGTH } = AppConstants;
const { ALREADY_ENROLLED_CODE, ENROLLMENT_SESSION_ENDED_CODE, PASSWORD_MISMATCH_CODE, WEAK_PASSWORD_CODE } =
  OtpConstants;

/** The bank alone can tell whether the second and the third are kept. */
const RULES = [
  'Tener sólo 6 dígitos numéricos.',
  'No debes utilizar la contraseña anterior.',
  'No usar información personal (DNI, fecha de nacimiento, teléfono)',
];
const COMBINATIONS_RULE = 'Tener combinaciones de números (no repetir números o usar números consecutivos)';

/** The new password, for an applicant who has proved who they are. */
@Component({
  selector: 'app-enrollment-password',
  imports: [
    BusyDirective,
    CodeRulesComponent,
    FieldComponent,
    FormField,
    GenericBottomSheetControlComponent,
    NewCodeComponent,
    PrivateDirective,
  ],
  templateUrl: './enrollment-password-component.html',
  styleUrl: './enrollment-password-component.scss',
})
export class EnrollmentPasswordComponent {
  private readonly alerts = inject(AlertService);
  private readonly enrollment = inject(EnrollmentService);
  private readonly events = inject(EnrollmentEvents);
  private readonly pdf = inject(PdfService);
  private readonly url = inject(Router).url;
  private readonly screen = new EnrollmentScreen();

  readonly applicant = input.required<Applicant>();
  /** What the applicant has proved themselves by. */
  readonly check = input.required<IdentityCheck>();
  /** So many digits in a row must not count up or down. */
  readonly run = input.required<number>();
  readonly saved = output<void>();

  private readonly knownEmail = computed(() => this.applicant().contact.mail ?? '');
  private readonly entries = linkedSignal(() => ({
    password: '',
    confirmation: '',
    email: this.knownEmail(),
    acceptsDataProtection: false,
    acceptsTerms: false,
  }));
  protected readonly form = form(this.entries, (path) => {
    validate(path.password, () => (this.hasCombinations() ? undefined : { kind: 'weak' }));
    validate(path.confirmation, ({ value, valueOf }) =>
      value() === valueOf(path.password) ? undefined : { kind: 'different' },
    );
    validate(path.email, ({ value }) =>
      EMAIL_PATTERN.test(value()) || (value() && value() === this.knownEmail())
        ? undefined
        : { kind: 'email', message: 'El email es inválido' },
    );
    validate(path.acceptsTerms, ({ value }) => (value() ? undefined : { kind: 'required' }));
  });

  private readonly hasCombinations = computed(() => hasCombinations(this.entries().password, this.run()));
  protected readonly rules = computed<CodeRule[]>(() => {
    const complete = this.entries().password.length === PASSWORD_LENGTH;
    const combined = this.hasCombinations() ? 'kept' : 'broken';
    return [
      ...RULES.map((text) => ({ text, state: complete ? 'kept' : 'open' }) as const),
      { text: COMBINATIONS_RULE, state: complete ? combined : 'open' },
    ];
  });
  protected readonly isBroken = computed(() => this.rules().some(({ state }) => state === 'broken'));
  protected readonly confirmationError = computed(() => {
    const { password, confirmation } = this.entries();
    const differs = confirmation.length === PASSWORD_LENGTH && confirmation !== password;
    return (differs && passwordRefusals[PASSWORD_MISMATCH_CODE]) || '';
  });
  protected readonly finalButtonText = computed(() =>
    this.applicant().hasPassword ? 'Cambiar contraseña' : 'Crear contraseña',
  );
  readonly saving = signal(false);
  /** The answer to an attempt got lost. Should it have worked, the bank takes this applicant for done with. */
  private inDoubt = false;

  constructor() {
    this.events.push('CREATE_6DIGITS_PAGE');
    afterNextRender(() => this.form.password().focusBoundControl());
  }

  protected async submitSelectedForm(): Promise<void> {
    this.events.push('CREATE_BUTTON_CONFIRM_6DIGITS', { product: this.finalButtonText() });
    this.saving.set(true);
    try {
      await this.screen.wait(this.save());
      this.saved.emit();
    } catch (failure) {
      void this.explain(failure);
    } finally {
      this.saving.set(false);
    }
  }

  protected setDocumentToDownload(code: 'DPDP' | 'DTYC'): void {
    this.pdf.openPdf(this.pdf.getPdf(code)).catch(() => {
      const header = HttpErrorConstants.DOCUMENT_UNAVAILABLE_TEXT;
      void this.alerts.openErrorAlert(this.url, { header });
    });
  }

  protected reportTick(event: 'CREATE_POLITICS_6DIGITS' | 'CREATE_TERMS_6DIGITS', { target }: Event): void {
    if ((target as HTMLInputElement).checked) this.events.push(event);
  }

  protected cancel(): void {
    this.events.push('CREATE_BUTTON_CANCEL_6DIGITS');
    void this.screen.confirmExit();
  }

  private save(): Promise<void> {
    const { email, ...entries } = this.entries();
    const unchanged = email === this.knownEmail() && !this.form.email().touched();
    const request = { ...entries, email: unchanged ? '' : email };
    return this.applicant().hasPassword
      ? this.enrollment.changePassword(this.applicant(), this.check(), request)
      : this.enrollment.enrollUser(this.applicant(), this.check(), request);
  }

  private async explain(failure: unknown): Promise<void> {
    const { hasPassword } = this.applicant();
    const { code } = readReason(failure);
    this.inDoubt ||= failure instanceof AnswerLost;
    const isOver = code === ENROLLMENT_SESSION_ENDED_CODE;
    if ((isOver && this.inDoubt) || (code === ALREADY_ENROLLED_CODE && !hasPassword)) {
      await this.screen.tellOfExistingPassword();
    } else if (code === WEAK_PASSWORD_CODE) {
      await this.screen.tell(WEAK_PASSWORD_MODAL);
    } else if (passwordRefusals[code]) {
      await this.alerts.openErrorAlert(this.url, { subHeader: passwordRefusals[code], hideRetry: true });
    } else if (hasPassword && !isOver) {
      await this.alerts.openErrorAlert(this.url, { hideExit: true });
    } else {
      await this.screen.tellOfFailure(failure);
    }
  }
}
