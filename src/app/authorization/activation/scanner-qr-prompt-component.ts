import { afterNextRender, Component, inject, Injector, output, signal } from '@angular/core';
import { form, FormField, pattern, required } from '@angular/forms/signals';
import { NavController } from '@ionic/angular/common';
import { KelvoActivationEvents, tapOn } from '@app/core/analytics/events/kelvo-activation-events';
import { FirebaseLoggerService } from '@app/core/analytics/firebase-logger-service';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { AuthService } from '@app/core/auth/auth-service';
import { LoginService } from '@app/core/auth/login-service';
import { NotificationService } from '@app/core/cloud/notification-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import { Environment } from '@app/core/environment/environment';
import { LoginResultCode } from '@app/core/http/login-errors';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { FieldComponent } from '@app/shared/fields/field-component';
import { keepDocumentWhole } from '@app/shared/fields/keep-document-whole';
import { NumericOnlyDirective } from '@app/shared/fields/numeric-only-directive';
import {
  ACTIVE_SESSION_MODAL,
  KELVO_ACTIVATION_BLOCKED_MODAL,
  KELVO_REQUEST_ERROR_MODAL,
  NOT_A_CUSTOMER_MODAL,
  PASSWORD_BLOCKED_MODAL,
} from '@app/shared/modal/messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';

/** Somebody who has proved their password. */
export interface ProvedCustomer {
  documentNumber: string;
  accessToken: string;
}

/** The digital identity is tied to this document. */
const DNI_LENGTH = 8;

/** Asks for the DNI and the password, before the phone may get Kelvo. */
@Component({
  selector: 'app-scanner-qr-prompt',
  imports: [
    BusyDirective,
    FieldComponent,
    FormField,
    GenericBottomSheetControlComponent,
    NumericOnlyDirective,
  ],
  template: `
    <h1 class="type-title">Ingresa a tu cuenta y verifica tu identidad</h1>
    <form novalidate [inert]="busy()" (submit)="login(); $event.preventDefault()">
      <app-field label="DNI">
        <input
          autocomplete="username"
          placeholder="12345678"
          [appNumericOnly]="DNI_LENGTH"
          [formField]="form.documentNumber"
          (input)="authenticationError.set('')"
        />
      </app-field>
      <app-field label="Clave de ingreso (6 dígitos)" [error]="authenticationError()">
        <input
          type="password"
          autocomplete="current-password"
          placeholder="******"
          [appNumericOnly]="PASSWORD_LENGTH"
          [formField]="form.password"
          (input)="authenticationError.set('')"
        />
      </app-field>
      <button type="submit" hidden></button>
    </form>
    <app-generic-bottom-sheet-control>
      <button type="button" class="brand-button secondary" [disabled]="busy()" (click)="goToEnrollment()">
        Crear o recuperar clave
      </button>
      <button
        type="button"
        class="brand-button"
        [disabled]="!form().valid()"
        [busy]="busy()"
        (click)="login()"
      >
        {{ busy() ? 'Cargando...' : 'Continuar' }}
      </button>
    </app-generic-bottom-sheet-control>
  `,
  styles: `
    :host {
      display: contents;
    }
    form {
      display: grid;
      gap: var(--space-5);
    }
  `,
})
export class ScannerQrPromptComponent {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly auth = inject(AuthService);
  private readonly injector = inject(Injector);
  private readonly logger = inject(FirebaseLoggerService);
  private readonly loginService = inject(LoginService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly notifications = inject(NotificationService);

  /** The password was right. By then the session that proved it is over. */
  readonly proved = output<ProvedCustomer>();

  protected readonly DNI_LENGTH = DNI_LENGTH;
  protected readonly PASSWORD_LENGTH = AppConstants.PASSWORD_LENGTH;
  private readonly entries = signal({ documentNumber: '', password: '' });
  protected readonly form = form(this.entries, (path) => {
    pattern(path.documentNumber, /^\d{8}$/, { message: 'Número de documento inválido' });
    pattern(path.password, /^\d{6}$/);
    required(path.documentNumber, { message: 'Número de documento inválido' });
    required(path.password);
  });
  readonly busy = signal(false);
  protected readonly authenticationError = signal('');

  constructor() {
    keepDocumentWhole(() => DNI_LENGTH);
    void this.analytics.pushEntry(KelvoActivationEvents.LOGIN_KELVO);
  }

  protected async login(): Promise<void> {
    if (this.busy() || !this.form().valid()) return;
    this.report('continuar');
    this.busy.set(true);
    this.authenticationError.set('');
    const { documentNumber, password } = this.entries();
    try {
      const { accessToken } = await this.loginService.simpleLogin(
        Environment.DNI_CODE,
        documentNumber,
        password,
      );
      void this.logger.logEvent('log_in');
      // What begins after it is not cut off with the session.
      this.auth.signOut();
      this.proved.emit({ documentNumber, accessToken });
      void this.notifications.requestPermission({ documentType: Environment.DNI_CODE, documentNumber });
    } catch (failure) {
      await this.explain((failure as { error?: string } | undefined)?.error);
    } finally {
      this.busy.set(false);
    }
  }

  protected goToEnrollment(): void {
    this.report('crear o recuperar contraseña');
    void this.navigation.navigateForward(`/${RouteConstants.ENROLLMENT}`);
  }

  private async explain(code?: string): Promise<void> {
    switch (code) {
      case LoginResultCode.WRONG_PASSWORD:
        this.authenticationError.set('Contraseña incorrecta');
        // A full field would take no other one.
        this.entries.update((entries) => ({ ...entries, password: '' }));
        afterNextRender(() => this.form.password().focusBoundControl(), { injector: this.injector });
        return;
      case LoginResultCode.NOT_A_CUSTOMER:
        await this.tell(NOT_A_CUSTOMER_MODAL);
        return;
      case LoginResultCode.PASSWORD_BLOCKED:
        if (await this.tell(PASSWORD_BLOCKED_MODAL)) {
          await this.navigation.navigateForward(`/${RouteConstants.PASSWORD_RESET}`);
        }
        return;
      case LoginResultCode.ACCESS_BLOCKED:
        await this.tell(KELVO_ACTIVATION_BLOCKED_MODAL);
        return;
      case LoginResultCode.ANOTHER_SESSION:
        await this.tell(ACTIVE_SESSION_MODAL);
        return;
      default:
        await this.tell(KELVO_REQUEST_ERROR_MODAL);
    }
  }

  /** Whether the customer wants what the message offers. */
  private async tell(message: ModalOptions): Promise<boolean> {
    const answer = await this.modals.open(message, { backdropDismiss: false });
    return answer === AppConstants.MODAL_PRIMARY_PRESSED;
  }

  private report(product: string): void {
    const { LOGIN_KELVO, LOGIN_KELVO_BTN } = KelvoActivationEvents;
    void this.analytics.pushEntry(tapOn(LOGIN_KELVO, LOGIN_KELVO_BTN, product));
  }
}
