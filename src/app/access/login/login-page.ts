import { NgComponentOutlet } from '@angular/common';
import {
  afterNextRender,
  Component,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  Injector,
  signal,
  type Type,
  viewChild,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import type { LoginEvents } from '@app/core/analytics/events/login-events';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AuthService } from '@app/core/auth/auth-service';
import { hashPassword, LoginService } from '@app/core/auth/login-service';
import { SavedUserService } from '@app/core/auth/saved-user-service';
import type { AnniversaryMessage } from '@app/core/cloud/start-configuration';
import { AppConstants } from '@app/core/constants/app-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import type { TokenizedKeyboard } from '@app/core/data/device-service';
import { DocumentTypes } from '@app/core/environment/document-types';
import { needsNewStart } from '@app/core/environment/new-start';
import { isJudged, type LoginError, LoginResultCode } from '@app/core/http/login-errors';
import type { BiometricKind } from '@app/core/phone/biometric-service';
import { isNative } from '@app/core/phone/platform';
import { StorageService } from '@app/core/phone/storage-service';
import { StorageKeys } from '@app/core/session/session-keys';
import type { SignInCredentials } from '@app/core/session/session-token';
import { BrandComponent } from '@app/shared/brand/brand-component';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { CodeBoxesComponent } from '@app/shared/fields/code-boxes-component';
import { keepDocumentWhole } from '@app/shared/fields/keep-document-whole';
import { NumericOnlyDirective } from '@app/shared/fields/numeric-only-directive';
import { bankDomain } from '@app/shared/modal/messages/bank-contacts';
import {
  CHECK_YOUR_DATA_MODAL,
  INACTIVITY_SIGN_OUT_MODAL,
  LOGIN_SERVICE_ERROR_MODAL,
  MULTIPLE_SESSION_MODAL,
  SESSION_CLOSED_ELSEWHERE_MODAL,
} from '@app/shared/modal/messages/login-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { SwitchButtonComponent } from '@app/shared/switch/switch-button-component';
import { SimpleTooltipComponent } from '@app/shared/tooltip/simple-tooltip-component';
import type { BiometricSignInService } from './biometric-sign-in-service';
import { LoginForm } from './login-form';
import { LoginLock } from './login-lock';

/** Leaves a browser's connection to the form. A phone has the files already. */
const REST_DELAY_MS = 2000;

const PAYMENTS_ONLY_MODAL = {
  title: 'Tu acceso a la Banca en línea se encuentra temporalmente bloqueado',
  message:
    'Por favor, acércate a una de nuestras Agencias para orientarte con la reactivación. Puedes realizar tus pagos haciendo click aquí:',
  primaryButtonText: 'Pagar Tarjeta Zelmar',
  primaryButtonLink: AppConstants.PAYMENTS_URL,
  secondaryButtonText: 'Pagar Tiramo',
  secondaryButtonLink: AppConstants.PAYMENTS_URL,
};

const NEW_START_MESSAGE = 'Actualizamos la página. Ingresa tu contraseña otra vez.';

/** Why the last session ended, when it was not the customer who ended it. */
const notices = [
  [StorageKeys.FORCE_CLOSED_SESSION, SESSION_CLOSED_ELSEWHERE_MODAL],
  [StorageKeys.INACTIVITY_CLOSED_SESSION, INACTIVITY_SIGN_OUT_MODAL],
] as const;

/**
 * The front door. The form needs nothing but the device's own store, and on a phone the word that the app is not too
 * old. The rest loads while the customer types, and the button waits for what is still missing.
 */
@Component({
  selector: 'app-login',
  imports: [
    BrandComponent,
    BusyDirective,
    CodeBoxesComponent,
    IonContent,
    NgComponentOutlet,
    NumericOnlyDirective,
    PrivateDirective,
    RouterLink,
    SimpleTooltipComponent,
    SwitchButtonComponent,
  ],
  templateUrl: './login-page.html',
  styleUrl: './login-page.scss',
})
export class LoginPage implements ViewWillEnter, ViewWillLeave {
  private readonly injector = inject(Injector);
  private readonly auth = inject(AuthService);
  private readonly loginService = inject(LoginService);
  private readonly savedUsers = inject(SavedUserService);
  private readonly storage = inject(StorageService);
  private readonly modals = inject(ModalService);

  protected readonly native = isNative();
  protected readonly DocumentTypes = DocumentTypes;
  protected readonly AppConstants = AppConstants;
  protected readonly bankDomain = bankDomain;
  protected readonly enrollmentRoute = `/${RouteConstants.ENROLLMENT}`;

  protected readonly ready = signal(false);
  protected readonly form = new LoginForm();
  /** What signs the customer in when they need no password. */
  protected readonly biometrics = signal<BiometricKind | null>(null);
  protected readonly busy = signal(false);
  protected readonly errorMessage = signal('');
  protected readonly isPasswordBlocked = signal(false);
  /** Lines that the bank puts in place of its slogan. */
  protected readonly banner = signal<readonly string[] | undefined>(undefined);
  /** The last step of the start that failed, for whoever looks into it. */
  protected readonly visualCode = signal('');

  /** Shortcuts for those who don't sign in; only on phones. */
  protected readonly footer = signal<Type<unknown> | null>(null);

  private readonly passwordField = viewChild(CodeBoxesComponent);
  private readonly enterButton = viewChild<ElementRef<HTMLElement>>('enter');
  private readonly lock = new LoginLock();
  private tokenizedKeyboard?: Promise<TokenizedKeyboard>;
  private inView = false;
  private restLoaded = false;
  private firstUpdateCheck?: Promise<void>;
  /** The page was loaded anew for the sign-in under way. */
  private isNewStart = this.form.restoreCustomer();

  /** Prepared while Ionic still opens the page, the form is there with its first drawing. */
  private firstForm? = this.prepareForm();

  constructor() {
    if (this.isNewStart) this.errorMessage.set(NEW_START_MESSAGE);
    keepDocumentWhole((documentNumber, isPasted) => {
      // A foreigner's number may have lost its zeros on the way, and would read like a DNI.
      if (!isPasted || documentNumber.length > this.form.kind().length)
        this.form.chooseKindOf(documentNumber);
      return this.form.kind().length;
    });
    void this.tryStep('02ON_CD', () => this.loginService.getDeviceId());
    const rest = setTimeout(() => this.loadRest(), this.native ? 0 : REST_DELAY_MS);
    inject(DestroyRef).onDestroy(() => clearTimeout(rest));
    // After the last digit the phone's keyboard may still lie over the button.
    effect(() => {
      const button = this.enterButton()?.nativeElement;
      if (this.form.valid()) button?.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
    });
  }

  async ionViewWillEnter(): Promise<void> {
    this.inView = true;
    await (this.firstForm ?? this.prepareForm());
    this.firstForm = undefined;
    if (this.isNewStart) this.focusPassword();
    for (const [key, message] of notices) {
      if (!(await this.storage.get(key))) continue;
      await this.modals.open(message);
      await this.storage.remove(key);
    }
  }

  ionViewWillLeave(): void {
    this.inView = false;
    this.form.clear();
    this.errorMessage.set('');
  }

  protected changeCredentialType(value: string): void {
    this.form.changeCredentialType(value);
    this.errorMessage.set('');
  }

  protected closeBlockedPanel(): void {
    this.isPasswordBlocked.set(false);
  }

  protected focusKeyboard(): void {
    const facts = import('./sign-in').then((m) => this.injector.get(m.MonitorInputService).getMonitorInput());
    Promise.all([this.getTokenizedKeyboard(), facts]).catch(() => {
      // The button asks again, and says so if that fails as well.
    });
  }

  /** Enter can be faster than the button, which is still disabled right after the last digit. */
  protected async signIn(): Promise<void> {
    if (!this.form.valid()) return;
    await this.run(true, async () => {
      const password6 = hashPassword(this.form.password(), await this.getTokenizedKeyboard());
      return { ...this.form.customer(), password6 };
    });
  }

  protected async showBiometricLogin(): Promise<void> {
    const user = this.form.user()!;
    await this.run(false, async () => {
      const credentials = await (await this.biometricSignIn()).getCredentials(user);
      if (!credentials) this.biometrics.set(null);
      return credentials;
    });
    // Repeated at every start, an old password would get the customer blocked.
    if (this.form.passwordRefused()) await (await this.biometricSignIn()).forgetPassword(user);
  }

  protected async forgetAccount(): Promise<void> {
    const user = this.form.user();
    if (!user) return;
    this.report('LOGIN_NO_SOY');
    this.form.user.set(undefined);
    this.form.clear();
    this.errorMessage.set('');
    this.biometrics.set(null);
    await this.savedUsers.clearUserInfo();
    if (this.native) await (await this.biometricSignIn()).forget(user);
  }

  protected initEnroll(): void {
    this.report('LOGIN_CREAR_RECUPERAR_CLAVE', 'btn_olvidoClave');
  }

  /** `typed` tells a sign-in with the password from one that the phone repeats. */
  private async run(typed: boolean, getCredentials: () => Promise<SignInCredentials | null>): Promise<void> {
    if (this.busy()) return;
    this.busy.set(true);
    this.errorMessage.set('');
    this.loadRest();
    this.report('LOGIN_INGRESAR');
    let credentials: SignInCredentials | null | undefined;
    try {
      if (this.lock.isClosed()) return this.tell(this.lock.message);
      const [{ HomeEntryService, SignInService }] = await Promise.all([
        import('./sign-in'),
        // At home, nobody could be told any more how a payment has ended.
        import('@app/shared/modal/dialogs'),
      ]);
      credentials = await getCredentials();
      if (!credentials) return;
      await this.injector.get(SignInService).signIn(credentials);
      if (this.inView) await this.injector.get(HomeEntryService).enterHome(credentials, typed);
      else this.auth.signOut();
    } catch (failure) {
      if (!this.inView) return;
      // Once: where that doesn't help, the customer has to hear of it.
      if (!credentials && !this.isNewStart && (await needsNewStart(failure))) {
        this.form.keepCustomer();
        return location.reload();
      }
      this.isNewStart = false;
      this.explain(failure as LoginError | undefined, !!credentials);
    } finally {
      this.busy.set(false);
    }
  }

  /** `wasSent` tells a failed sign-in from one that never began. */
  private explain(failure: LoginError | undefined, wasSent: boolean): void {
    this.tokenizedKeyboard = undefined;
    if (isJudged(failure)) this.form.clearPassword();
    switch (failure?.error) {
      case LoginResultCode.WRONG_PASSWORD:
        // Typing it is the way to replace one that the phone repeats.
        this.biometrics.set(null);
        this.form.passwordRefused.set(true);
        this.errorMessage.set(failure.message);
        this.focusPassword();
        break;
      case LoginResultCode.NOT_NOW:
        this.errorMessage.set(failure.message);
        break;
      case LoginResultCode.PASSWORD_BLOCKED:
        this.isPasswordBlocked.set(true);
        break;
      case LoginResultCode.NOT_A_CUSTOMER:
        this.tell(CHECK_YOUR_DATA_MODAL);
        break;
      case LoginResultCode.ACCESS_BLOCKED:
        this.tell(PAYMENTS_ONLY_MODAL);
        break;
      case LoginResultCode.ANOTHER_SESSION:
        this.tell(MULTIPLE_SESSION_MODAL);
        break;
      default:
        // What the phone repeats may be tied to an identifier that the bank no longer takes.
        if (failure?.error) this.biometrics.set(null);
        this.tell(wasSent && this.lock.countFailure() ? this.lock.message : LOGIN_SERVICE_ERROR_MODAL);
    }
  }

  private focusPassword(): void {
    afterNextRender(
      () => {
        this.passwordField()?.focus();
        // Nothing else asks for the next keypad where the field has kept the focus.
        this.focusKeyboard();
      },
      { injector: this.injector },
    );
  }

  /** Without a connection there may be no dialog either: then a line under the fields has to do. */
  private tell(message: ModalOptions): void {
    this.modals.open(message).catch(() => this.errorMessage.set(message.message ?? ''));
  }

  private async prepareForm(): Promise<void> {
    // Since the last visit the phone may have come to know somebody else, or another password.
    this.ready.set(false);
    if (this.native) await this.preparePhone();
    await this.readBanner();
    const user = await this.tryStep('05VE_LS', () => this.savedUsers.getUserInfo());
    await this.tryStep('06VE_CD', async () => this.form.user.set(user));
    this.ready.set(true);
  }

  /** One for all sign-ins from this page, until one fails: for all that is known, the keypad was the trouble. */
  private getTokenizedKeyboard(): Promise<TokenizedKeyboard> {
    this.tokenizedKeyboard ??= this.loginService.getTokenizedKeyboard().catch((failure) => {
      this.tokenizedKeyboard = undefined;
      throw failure;
    });
    return this.tokenizedKeyboard;
  }

  private async readBanner(): Promise<void> {
    const banner = await this.storage.get<AnniversaryMessage>('anniversaryMsg');
    this.banner.set(banner?.hide ? [] : banner?.message);
  }

  private async preparePhone(): Promise<void> {
    const updated = this.tryStep('03VE_FU', async () => {
      const { ForcedUpdateService } = await import('./phone-start');
      await this.injector.get(ForcedUpdateService).forceUpdateAlert();
    });
    // From the second visit on, the dialog alone keeps an old app from being used.
    this.firstUpdateCheck ??= updated;
    await Promise.all([
      this.firstUpdateCheck,
      this.tryStep('01VE_LI', async () => {
        const { BiometricService, FooterLoginComponent } = await import('./phone-start');
        this.footer.set(FooterLoginComponent);
        const service = this.injector.get(BiometricService);
        const isEnabled = await service.isBiometricEnabled();
        const hardware = isEnabled && (await this.tryStep('02VE_BI', () => service.availableHardware()));
        this.biometrics.set(hardware || null);
      }),
    ]);
  }

  private async biometricSignIn(): Promise<BiometricSignInService> {
    const { BiometricSignInService } = await import('./phone-start');
    return this.injector.get(BiometricSignInService);
  }

  /** What the form does without: it comes a little later, or with the first press of the button. */
  private loadRest(): void {
    void this.tryStep('03ON_MM', async () => {
      const { FirebaseService, GoogleAnalyticsService, LoginEvents, NotificationService, SignInService } =
        await import('./sign-in');
      if (this.restLoaded) return;
      this.restLoaded = true;
      this.injector.get(SignInService).prepare();
      // Where nobody is signed in, nobody's inbox is followed.
      void this.tryStep('04VE_NS', async () =>
        this.injector.get(NotificationService).removeNotificationSubscription(),
      );
      void this.injector.get(GoogleAnalyticsService).pushEntry(LoginEvents.LOGIN_PAGE);
      const cloud = this.injector.get(FirebaseService);
      void cloud.queryInitConfig().then(() => this.readBanner());
      void cloud.getDataEmergency();
      this.lock.configure(await cloud.getMaintenanceModalConfig());
    });
  }

  /** `logged` names the event to the cloud project, too. */
  private report(event: keyof typeof LoginEvents, logged?: string): void {
    import('./sign-in')
      .then((m) => {
        if (logged) void this.injector.get(m.FirebaseLoggerService).logEvent(logged);
        return this.injector.get(m.GoogleAnalyticsService).pushEntry(m.LoginEvents[event]);
      })
      .catch(() => {
        // An event that gets lost is no concern of the customer's.
      });
  }

  /** The page goes on without a step that fails. */
  private async tryStep<T>(code: string, step: () => Promise<T>): Promise<T | undefined> {
    try {
      return await step();
    } catch {
      this.visualCode.set(code);
      return undefined;
    }
  }
}
