import {
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  input,
  type OnInit,
  output,
  signal,
  viewChild,
} from '@angular/core';
import type { AnalyticsEventEntry } from '@app/core/analytics/events/analytics-event-entry';
import { KelvoActivationEvents, tapOn } from '@app/core/analytics/events/kelvo-activation-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { AuthService } from '@app/core/auth/auth-service';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { NotificationService } from '@app/core/cloud/notification-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { DeviceSdkConstants } from '@app/core/constants/device-sdk-constants';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { DeviceService } from '@app/core/data/device-service';
import { Environment } from '@app/core/environment/environment';
import { getDeviceOS } from '@app/core/phone/platform';
import { StorageService } from '@app/core/phone/storage-service';
import type { Person } from '@app/core/session/person';
import { isWideScreen } from '@app/core/utils/screen-width';
import { until } from '@app/core/utils/waiting';
import { AlertService } from '@app/shared/alert/alert-service';
import { takeFocusOnChange } from '@app/shared/focus/take-focus';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { CustomAlertsService } from '../custom-alerts-service';
import { DigitalAuthService } from '../digital-auth-service';
import { IdnowService } from '../idnow-service';
import { KelvoService } from '../kelvo-service';
import { loadOnboardingWidget } from '../widget/onboarding-widget';
import { CameraPermissionService } from './camera-permission-service';
import { CaptureInstructionsComponent } from './capture-instructions-component';
import { DniKindComponent } from './dni-kind-component';
import {
  DniKinds,
  EnrollmentEvents,
  EnrollmentLoaderTexts,
  KelvoDeviceMarkers,
  RepeatCodes,
} from './enrollment-constants';
import { KelvoActivatedComponent } from './kelvo-activated-component';
import { type Capture, KelvoErrorHandlerService } from './kelvo-error-handler-service';
import { KelvoFactorsComponent } from './kelvo-factors-component';
import { findKey, type OnboardingStepEvent } from './onboarding-step';
import { createStepToken, type DniKind, type EnrollmentState } from './onboarding-token';
import { CaptureCancelled, PhoneEnrollment } from './phone-enrollment';
import { PrepareKelvoComponent } from './prepare-kelvo-component';

type Question = 'dniKind' | 'dniPhotos' | 'selfie' | 'factor' | 'pin';

/** By which code the provider knows this kind of activation. */
const enrollmentTypes: Record<DniKind, string> = { CP: 'ZELMARPIN_', CPA: 'ZELMARPIN2' };

const captureEvents = {
  dniPhotos: {
    page: KelvoActivationEvents.DNI_INSTRUCTION,
    button: KelvoActivationEvents.DNI_INSTRUCTION_BTN,
  },
  selfie: {
    page: KelvoActivationEvents.FACE_INSTRUCTION,
    button: KelvoActivationEvents.FACE_INSTRUCTION_BTN,
  },
};

/** Going back to these pages is no news. */
const reportedOnce = [
  KelvoActivationEvents.FACE_INSTRUCTION,
  KelvoActivationEvents.SELECT_METHODS,
  KelvoActivationEvents.CREATE_PIN,
];

const USUAL_STEPS = 5;

const UNREACHABLE = {
  icon: 'i-alert-purple',
  title: 'Falta un paso',
  message:
    'Aún no podemos enviar a este teléfono las transacciones que debes autorizar. Revisa tu conexión y vuelve a intentarlo.',
};

const { KelvoFactorKeys, KelvoInitiativeKeys, KELVO_ACTIVATION_KEY } = DigitalAuthConstants;

const finalEvents: Partial<Record<string, AnalyticsEventEntry>> = {
  [KelvoFactorKeys.pin]: KelvoActivationEvents.FINAL_SCREEN,
  [KelvoFactorKeys.face]: KelvoActivationEvents.FINAL_SCREEN_FACEID,
};

/**
 * Gives a phone Kelvo. The onboarding provider leads: its widget answers each step with the next one, for which the
 * customer answers a question or the phone's security SDK does some work.
 */
@Component({
  selector: 'app-digital-auth',
  imports: [
    CaptureInstructionsComponent,
    DniKindComponent,
    KelvoActivatedComponent,
    KelvoFactorsComponent,
    PrepareKelvoComponent,
    ZelmarLoaderComponent,
  ],
  templateUrl: './digital-auth-component.html',
  styleUrl: './digital-auth-component.scss',
})
export class DigitalAuthComponent implements OnInit {
  private readonly alerts = inject(AlertService);
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly auth = inject(AuthService);
  private readonly camera = inject(CameraPermissionService);
  private readonly cloud = inject(FirebaseService);
  private readonly customAlerts = inject(CustomAlertsService);
  private readonly device = inject(DeviceService);
  private readonly digitalAuth = inject(DigitalAuthService);
  private readonly errors = inject(KelvoErrorHandlerService);
  private readonly idnow = inject(IdnowService);
  private readonly kelvo = inject(KelvoService);
  private readonly notifications = inject(NotificationService);
  private readonly storage = inject(StorageService);

  /** The customer's document number. */
  readonly rut = input.required<string>();
  /** Proves that the customer has signed in. */
  readonly jwToken = input.required<string>();
  /** Kelvo on another phone gives way, without a question. */
  readonly movesKelvo = input(false);
  /** Whatever comes next waits: the phone may not show messages yet, and Kelvo needs them. */
  readonly onHold = input(false);

  /** From 0 to 1. */
  readonly progressBarValueChange = output<number>();
  /** Whether Kelvo on another phone, or on this one, stands in the way. */
  readonly hasAnyActivatedDevice = output<boolean>();
  /** Kelvo is active. Tells the factor, as one of `KelvoFactorKeys`. */
  readonly widgetResult = output<string>();
  /** The customer gives up, or has to. */
  readonly gaveUp = output<void>();

  private readonly container = viewChild.required<ElementRef<HTMLElement>>('container');
  private readonly left = new AbortController();

  protected readonly loader = signal<{ title: string; message: string }>(
    EnrollmentLoaderTexts.initEnrollment,
  );
  protected readonly question = signal<Question | undefined>(undefined);
  protected readonly activePhone = signal<'this' | 'other' | undefined>(undefined);
  protected readonly moving = signal(false);
  /** Whoever has accepted the terms once is not asked again. */
  protected readonly asksForTerms = signal(true);
  protected readonly isUnconfigured = signal(false);
  private readonly dniKind = signal<DniKind | undefined>(undefined);
  protected readonly dniIcon = computed(() => DniKinds[this.dniKind() ?? 'CPA'].icon);

  private state!: EnrollmentState;
  private phone!: PhoneEnrollment;
  private reply: (answer: unknown) => void = () => undefined;
  private lastCapture?: Capture;
  private factor = '';
  private pin = '';
  private stepsSize?: number;
  private readonly reported = new Set<AnalyticsEventEntry>();
  /** Counts the provider's answers. A newer one ends what an older one has begun. */
  private turn = 0;

  constructor() {
    inject(DestroyRef).onDestroy(() => {
      this.turn++;
      this.left.abort();
    });
    const host: HTMLElement = inject(ElementRef).nativeElement;
    takeFocusOnChange(
      () => this.activePhone() ?? this.question() ?? this.loader().title,
      () => host.querySelector('h1')!,
    );
  }

  ngOnInit(): void {
    this.cloud.getInitiativesKelvo().then(
      (initiatives) => this.isUnconfigured.set(!initiatives),
      () => undefined,
    );
    void this.run(async () => {
      // Fetched meanwhile: on a slow connection each call keeps the customer waiting.
      const access = this.requestAccess();
      Promise.all([access, loadOnboardingWidget()]).catch(() => undefined);
      const activePhone = await this.wait(this.kelvo.findActivePhone(this.rut()));
      if (!activePhone) return this.start(access);
      this.activePhone.set(activePhone);
      this.hasAnyActivatedDevice.emit(true);
      if (this.movesKelvo() && activePhone === 'other') await this.moveToThisPhone();
    });
  }

  /** What the back arrow does. */
  async goBack(): Promise<void> {
    if (this.question() === 'pin') return this.answer('pin', undefined);
    const answer = await this.customAlerts.promptForCustomAction(
      {
        title: '¿Quieres salir?',
        message:
          'Si lo haces no podremos guardar tus datos y tendrás que volver a completarlos para crear tu Kelvo.',
      },
      { primary: 'Continuar', secondary: 'Salir' },
      this.left.signal,
    );
    if (answer === AppConstants.MODAL_SECONDARY_PRESSED) this.leave();
  }

  /** The second tap of a double one comes when the next question is asked already: it would answer that one. */
  protected answer(question: Question, answer: unknown): void {
    if (question !== this.question()) return;
    this.question.set(undefined);
    this.reply(answer);
  }

  protected moveToThisPhone(): Promise<void> {
    this.moving.set(true);
    this.endSession();
    return this.run(async () => {
      await this.wait(this.kelvo.unsubscribeActiveDevice(this.rut()));
      this.activePhone.set(undefined);
      this.hasAnyActivatedDevice.emit(false);
      await this.start(this.requestAccess());
    });
  }

  private requestAccess() {
    return Promise.all([this.device.getIP(), this.digitalAuth.getOAuthToken(this.rut())]);
  }

  private async start(access: ReturnType<typeof this.requestAccess>): Promise<void> {
    // The provider is told the customer's token, so their session ends first. With the question they can still go back.
    if (this.auth.currentToken) await this.chooseDniKind();
    const [{ ip }, token] = await this.wait(access);
    this.endSession();
    this.state = {
      rut: this.rut(),
      tokenIntrospect: this.jwToken(),
      token,
      ip,
      os: getDeviceOS().toUpperCase(),
      uuidDevice: '',
      deviceFingerprint: '',
    };
    this.phone = new PhoneEnrollment(this.state);
    const status = await this.wait(this.phone.getDeviceStatus());
    await this.send(EnrollmentEvents.DEVICE_STATUS, btoa(status));
  }

  private async handle(event: OnboardingStepEvent): Promise<void> {
    if (this.left.signal.aborted) return;
    this.turn++;
    await this.run(async () => {
      await this.wait(until(() => !this.onHold() || this.left.signal.aborted));
      this.follow(event);
      await this.takeStep(event);
    });
  }

  private takeStep(event: OnboardingStepEvent): Promise<void> {
    const steps = EnrollmentEvents;
    switch (event.evento) {
      case steps.NOT_ENROLLMENT:
      case steps.ENROLLMENT_BY_CONTEXT:
        this.state.appId = findKey(event, 'appId') || this.state.appId;
        return this.send(steps.ENROLLMENT_BY_CONTEXT);
      case steps.INITENROLLMENT:
        return this.beginEnrollment(event);
      case steps.REGISTERPATH:
        return this.registerPath(event);
      case steps.OCR_DNI:
        return this.photographDni();
      case steps.FACE_AUTH:
      case steps.BIOMETRIA:
        return this.filmFace();
      case steps.KELVO:
        return this.chooseFactor();
      case steps.FINISH_ENROLLEMENT:
        return this.keepFactor();
      case steps.PROCESS_FINISHENROLLMENT:
        return this.finish(event);
      case steps.INVALID_REQUEST:
      case steps.UNHANDLED_ERROR:
        return this.recover(event);
      case steps.FINISH_ENROLLMENT_CANCEL:
        return Promise.resolve(this.leave());
      default:
        throw new Error(`The onboarding provider asks for an unknown step: ${event.evento}`);
    }
  }

  private async beginEnrollment(event: OnboardingStepEvent): Promise<void> {
    const flowCode = findKey(event, 'flowCode');
    if (!this.state.documentType && Object.values(enrollmentTypes).some((type) => type === flowCode)) {
      this.state.documentType = this.dniKind() ?? (await this.chooseDniKind());
    }
    this.state.enrollmentType = flowCode ?? enrollmentTypes[this.dniKind() ?? 'CPA'];
    if (await this.wait(this.kelvo.checkKelvoInitiative(KelvoInitiativeKeys.DAR_DE_BAJA_KELVO))) {
      // A phone holds one Kelvo, whosever it was, and a customer has one.
      await this.wait(this.kelvo.unsubscribeActiveDevice());
      await this.wait(this.kelvo.unsubscribeActiveDevice(this.rut()));
    }
    await this.wait(this.idnow.clearEnrollmentIdNow());
    const request = await this.wait(this.phone.begin());
    await this.wait(this.idnow.saveSecureData(KelvoDeviceMarkers.INACTIVE, KelvoDeviceMarkers.KEY));
    await this.send(EnrollmentEvents.INITENROLLMENT, btoa(request));
  }

  private async chooseDniKind(): Promise<DniKind> {
    const { SELECT_DNI, SELECT_DNI_BTN } = KelvoActivationEvents;
    this.report(SELECT_DNI);
    const kind = await this.ask<DniKind>('dniKind');
    this.dniKind.set(kind);
    this.asksForTerms.set(false);
    this.report(tapOn(SELECT_DNI, SELECT_DNI_BTN));
    return kind;
  }

  private async registerPath(event: OnboardingStepEvent): Promise<void> {
    const answer = await this.wait(this.phone.processBeginning(event));
    await this.send(EnrollmentEvents.REGISTERPATH, btoa(answer));
  }

  /** With `isRepeated` the provider has refused the last photos: the customer knows what to do. */
  private async photographDni(isRepeated = false): Promise<void> {
    this.lastCapture = 'DNI';
    const events = KelvoActivationEvents;
    const finalAnalizeDNI = await this.capture('dniPhotos', isRepeated, async () => {
      const front = await this.wait(this.phone.photographDni('front'));
      if (!front) return undefined;
      const message = 'Ahora tomaremos una foto de tu DNI por detrás';
      await this.wait(
        this.customAlerts.promptForCustomAction(
          { icon: this.dniIcon(), title: '¡Bien hecho!', message },
          { primary: 'Continuar' },
          this.left.signal,
        ),
      );
      this.report(events.MODAL_BUTTON);
      this.report(events.FRONT_DNI);
      const back = await this.wait(this.phone.photographDni('back'));
      this.report(events.BACK_DNI);
      return back ? [front, back] : undefined;
    });
    this.load('default');
    await this.send(EnrollmentEvents.OCR_DNI, { finalAnalizeDNI });
  }

  private async filmFace(isRepeated = false): Promise<void> {
    this.lastCapture = 'SELFIE';
    const film = await this.capture('selfie', isRepeated, () => {
      this.load('matchFace');
      this.report(KelvoActivationEvents.MATCH_FACE);
      return this.wait(this.phone.filmFace());
    });
    this.report(KelvoActivationEvents.FINAL_MATCH_FACE);
    await this.send(EnrollmentEvents.BIOMETRIA, film);
  }

  /** Explains what to do and opens the camera, until there are pictures on which something can be read. */
  private async capture<Pictures>(
    instructions: 'dniPhotos' | 'selfie',
    isExplained: boolean,
    take: () => Promise<Pictures | undefined>,
  ): Promise<Pictures> {
    const { page, button } = captureEvents[instructions];
    for (; ; isExplained = false) {
      if (!isExplained) {
        this.report(page);
        await this.ask(instructions);
        if (instructions === 'selfie') this.asksForTerms.set(false);
        this.report(tapOn(page, button));
        if (!(await this.wait(this.camera.askForCameraPermission()))) continue;
      }
      try {
        const pictures = await take();
        if (pictures) return pictures;
        const unreadable = { evento: EnrollmentEvents.INVALID_REQUEST, code: RepeatCodes.DNI };
        await this.wait(this.errors.handleEvent(unreadable, undefined, this.left.signal));
      } catch (failure) {
        if (!(failure instanceof CaptureCancelled)) throw failure;
      }
    }
  }

  private async chooseFactor(): Promise<void> {
    const { SELECT_METHODS, CREATE_PIN, CREATE_PIN_BTN } = KelvoActivationEvents;
    this.pin = '';
    this.report(SELECT_METHODS);
    do {
      this.factor = await this.ask('factor');
      if (this.factor !== KelvoFactorKeys.pin) break;
      this.report(CREATE_PIN);
      this.pin = await this.ask('pin');
    } while (!this.pin);
    this.asksForTerms.set(false);
    if (this.pin) this.report(tapOn(CREATE_PIN, CREATE_PIN_BTN));
    this.load('mobileFinishEnrollment');
    await this.send(EnrollmentEvents.KELVO);
  }

  private async keepFactor(): Promise<void> {
    await this.wait(this.idnow.saveSecureData(this.factor, KelvoFactorKeys.factor));
    if (this.pin) await this.wait(this.kelvo.savePin(this.pin));
    const request = await this.wait(this.phone.requestFinish());
    await this.send(EnrollmentEvents.FINISH_ENROLLEMENT, btoa(request));
  }

  /** The provider knows the phone by now. What is left to do here goes on, even if the customer leaves. */
  private async finish(event: OnboardingStepEvent): Promise<void> {
    if (findKey(event, 'code') !== DeviceSdkConstants.SDK_SUCCESS_CODE)
      throw new Error('The activation is refused');
    await this.phone.finish(event);
    await this.idnow.saveSecureData(KelvoDeviceMarkers.ACTIVE, KelvoDeviceMarkers.KEY);
    this.idnow.activatedDevice = this.state.uuidDevice;
    await this.storage.set(KELVO_ACTIVATION_KEY, this.rut());
    const customer = { documentType: Environment.DNI_CODE, documentNumber: this.rut() };
    if (!(await this.register(customer))) return this.leave();
    // One after the other: both write the same record.
    void this.notifications.requestPermission(customer);
    this.report(finalEvents[this.factor] ?? KelvoActivationEvents.FINAL_SCREEN_TOUCHID);
    if (!this.left.signal.aborted) this.widgetResult.emit(this.factor);
  }

  /** Only the phone on record is asked for approvals. False when the customer gives up on it. */
  private async register(customer: Person): Promise<boolean> {
    const { uuidDevice } = this.state;
    const isRegistered = async () => {
      const userAgent = navigator.userAgent.toLowerCase();
      await this.notifications.requestPermission(customer, { uuidDevice, userAgent });
      // Whoever refuses messages reads about that in the end.
      if (!(await this.notifications.hasPermission())) return true;
      const authorizer = await this.cloud.getCurrentTokenKelvo(customer).catch(() => null);
      return authorizer?.uuidDevice === uuidDevice;
    };
    while (!(await isRegistered()) && !(await isRegistered())) {
      const answers = { primary: 'Volver a intentar', secondary: 'Salir' };
      const answer = await this.customAlerts.promptForCustomAction(UNREACHABLE, answers, this.left.signal);
      if (answer !== AppConstants.MODAL_PRIMARY_PRESSED) return false;
    }
    return true;
  }

  private async recover(event: OnboardingStepEvent): Promise<void> {
    const capture = await this.wait(this.errors.handleEvent(event, this.lastCapture, this.left.signal));
    if (capture === 'DNI') await this.photographDni(true);
    else if (capture === 'SELFIE') await this.filmFace(true);
    else this.leave();
  }

  /** Hands the result of a step to the provider, whose answer begins the next. */
  private async send(step: string, payload: string | object = ''): Promise<void> {
    const deviceType = isWideScreen() ? AppConstants.DESKTOP_LABEL : AppConstants.MOBILE_LABEL;
    const [data, widget] = await this.wait(
      Promise.all([
        createStepToken(this.state, step, payload, deviceType, Environment.ONBOARDING_JWT_KEY),
        loadOnboardingWidget(),
      ]),
    );
    const callback = (answer: OnboardingStepEvent) => void this.handle(answer);
    const start = {
      header: { alg: 'HS256', typ: 'JWT' },
      data,
      signature: Environment.WIDGET_SIGNATURE,
      callback,
    };
    widget.load({ widgetConfig: start }, this.container().nativeElement);
  }

  /** Later steps refer to what the provider said with earlier ones. */
  private follow(event: OnboardingStepEvent): void {
    const { evento, stepId, definitionWorkflow, sequenceNumber, stepsSize } = event;
    if (stepId) this.state.stepId = stepId;
    if (definitionWorkflow) this.state.definitionWorkflow = definitionWorkflow;
    // The steps after the DNI go on with its count, whatever number they name.
    if (evento === EnrollmentEvents.OCR_DNI) this.stepsSize = stepsSize || USUAL_STEPS;
    else this.stepsSize ||= stepsSize;
    if (!sequenceNumber) return;
    this.state.sequenceNumber = sequenceNumber;
    this.progressBarValueChange.emit(Number(sequenceNumber) / (this.stepsSize || USUAL_STEPS));
  }

  private ask<Answer>(question: Question): Promise<Answer> {
    this.question.set(question);
    return this.wait(new Promise<unknown>((resolve) => (this.reply = resolve)) as Promise<Answer>);
  }

  private load(step: keyof typeof EnrollmentLoaderTexts): void {
    this.loader.set(EnrollmentLoaderTexts[step]);
  }

  /** What fails ends the activation. */
  private async run(work: () => Promise<void>): Promise<void> {
    try {
      await work();
    } catch (failure) {
      console.error('The activation of Kelvo has failed', failure);
      if (this.left.signal.aborted) return;
      await this.alerts.simpleMessageError(
        'Lo sentimos',
        'Lo sentimos, en estos momentos no podemos atender tu solicitud',
      );
      this.leave();
    }
  }

  /** The result, good or bad, as long as neither the customer nor the provider has gone on. */
  private wait<T>(work: Promise<T>): Promise<T> {
    const { turn } = this;
    return new Promise((resolve, reject) => {
      work.then(
        (result) => turn === this.turn && resolve(result),
        (failure) => turn === this.turn && reject(failure),
      );
    });
  }

  /** Until here the customer can go back to what they were doing. What follows outlasts any session. */
  private endSession(): void {
    if (this.auth.currentToken) this.auth.signOut();
  }

  private leave(): void {
    if (!this.left.signal.aborted) this.gaveUp.emit();
  }

  private report(event: AnalyticsEventEntry): void {
    if (reportedOnce.includes(event) && this.reported.has(event)) return;
    this.reported.add(event);
    void this.analytics.pushEntry(event);
  }
}
