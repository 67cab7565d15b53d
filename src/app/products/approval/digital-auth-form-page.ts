import { Component, computed, DestroyRef, inject, signal, viewChild } from '@angular/core';
import { ActivatedRoute, NavigationEnd, Router } from '@angular/router';
import { NavController, type ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { filter, firstValueFrom } from 'rxjs';
import { type CustomAlertContent, CustomAlertsService } from '@app/authorization/custom-alerts-service';
import { DigitalAuthService, type TransactionAnswer } from '@app/authorization/digital-auth-service';
import { IdnowService } from '@app/authorization/idnow-service';
import { KelvoService } from '@app/authorization/kelvo-service';
import { type OperationState, OwnOperations } from '@app/authorization/widget/own-operations';
import { USE_KELVO_GA4 } from '@app/core/analytics/events/use-kelvo-ga4';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AuthService } from '@app/core/auth/auth-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { DeviceSdkConstants } from '@app/core/constants/device-sdk-constants';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import { WidgetResultCode, WidgetStatus } from '@app/core/constants/widget-status';
import { DeviceService } from '@app/core/data/device-service';
import { getUserInfo } from '@app/core/session/session-values';
import { isLike } from '@app/core/utils/shapes';
import { until } from '@app/core/utils/waiting';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { CountdownComponent } from '@app/shared/countdown/countdown-component';
import { FocusOnChangeDirective } from '@app/shared/focus/focus-on-change-directive';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import {
  APPROVAL_RESULT_TEXTS,
  AUTHORIZATION_FAILED_MODAL,
  REJECT_TRANSACTION_CONFIRM,
  REJECTION_FAILED_MODAL,
  TRANSACTION_DETAILS_ERROR_MODAL,
} from '@app/shared/modal/messages/authenticator-messages';
import { AmountComponent } from '@app/shared/money/amount-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { CardDataModalService } from '../card-data/card-data-modal-service';
import { DatacardService } from '../card-data/datacard-service';
import { ApprovalMemory, type GivenAnswer } from './approval-memory';
import {
  type FactorVerdict,
  KelvoAuthenticationComponent,
  MAX_PIN_TRIES,
} from './kelvo-authentication-component';
import { readTransaction, type TransactionMessage } from './transaction-message';

/** Waiting for the customer, for their factor or second thoughts, for the bank, or answered. */
type TransactionStatus = FactorVerdict | 'pendingAuthorization' | 'pendingRejection' | GivenAnswer;

const { KelvoAuthResults, KelvoFactorKeys, IDNOW_SERVICES_DATA } = DigitalAuthConstants;
const { MAIN_AUTH } = USE_KELVO_GA4;

const APPROVAL_SECONDS = 120;
/** Whoever taps as the page comes has read nothing of it, and a face is recognised without another word. */
const READING_MS = 1000;
/** For a transaction that names no time of its own. */
const DEFAULT_TIMEOUT = '300';
const NO_PROOF = { challengeData: '', uuidDevice: '' };

/** The service has answered, but not as the customer has decided. */
class NotTaken extends Error {}

/**
 * A transaction, begun in a browser or in this app, that the customer lets happen or not. It opens from a push message, with
 * or without a session, and may end in the view of a card's data.
 */
@Component({
  selector: 'app-digital-auth-form',
  host: { '(window:resize)': 'showFocused()' },
  imports: [
    AmountComponent,
    BusyDirective,
    CountdownComponent,
    FocusOnChangeDirective,
    GenericBottomSheetControlComponent,
    GlobalHeaderComponent,
    IonContent,
    KelvoAuthenticationComponent,
    PrivateDirective,
    ZelmarLoaderComponent,
  ],
  templateUrl: './digital-auth-form-page.html',
  styleUrl: './digital-auth-form-page.scss',
})
export class DigitalAuthFormPage implements ViewWillEnter {
  private readonly alerts = inject(CustomAlertsService);
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly auth = inject(AuthService);
  private readonly cardData = inject(CardDataModalService);
  private readonly datacard = inject(DatacardService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly device = inject(DeviceService);
  private readonly digitalAuth = inject(DigitalAuthService);
  private readonly idnow = inject(IdnowService);
  private readonly kelvo = inject(KelvoService);
  private readonly memory = inject(ApprovalMemory);
  private readonly navigation = inject(NavController);
  private readonly operations = inject(OwnOperations);
  private readonly router = inject(Router);
  /** Another message opens another page. */
  private readonly message = inject(ActivatedRoute).snapshot.paramMap;

  protected readonly prompt = viewChild(KelvoAuthenticationComponent);

  protected readonly SECONDS = APPROVAL_SECONDS;
  protected readonly RESULTS = KelvoAuthResults;
  protected readonly transaction = signal<TransactionMessage | undefined>(undefined);
  protected readonly factorKelvo = signal('');
  protected readonly transactionStatus = signal<TransactionStatus>('pending');
  /** Until the customer's decision is on its way. */
  protected readonly counting = signal(true);
  protected readonly isAuthorizing = computed(() =>
    ['pendingAuthorization', 'pendingServiceAuthorization'].includes(this.transactionStatus()),
  );
  protected readonly isRejecting = computed(() =>
    ['pendingRejection', 'pendingServiceRejection'].includes(this.transactionStatus()),
  );
  /** What became of a transaction that this app itself has begun, in this session. */
  private readonly operation = signal<(() => OperationState) | undefined>(undefined);
  /** Nothing while there is something to decide. */
  protected readonly outcome = computed(() => {
    const status = this.transactionStatus();
    const state = this.operation()?.();
    if (this.isRejecting()) return undefined;
    if (status === 'rejected') return status;
    if (state === 'abandoned') return state;
    if (state === 'approved' && !this.isAuthorizing()) return 'authorized';
    return status === 'authorized' || status === 'unknown' ? status : undefined;
  });
  protected readonly result = computed(() => {
    const outcome = this.outcome();
    return outcome && APPROVAL_RESULT_TEXTS[outcome];
  });

  /** The transaction has been in sight for as long as it takes to read it. */
  protected readonly isReadable = signal(false);
  private reading?: ReturnType<typeof setTimeout>;

  private oAuthToken?: Promise<string>;

  constructor() {
    void this.openTransaction();
  }

  /** Another transaction may have lain over this one. */
  ionViewWillEnter(): void {
    this.letRead();
  }

  protected async authorize(): Promise<void> {
    if (this.transactionStatus() !== 'pending') return;
    this.transactionStatus.set('pendingAuthorization');
    const verdict = await this.prompt()!.validateTransaction();
    this.push('STEP_AUTHORIZE');
    if (verdict === 'pendingServiceRejection') {
      this.push(this.factorKelvo() === KelvoFactorKeys.pin ? 'STEP_LIMIT_PIN' : 'STEP_LIMIT_FACTORID');
      await this.answer('rejected', KelvoAuthResults.maxIntento);
    } else if (verdict === 'pendingServiceAuthorization' && !this.outcome()) {
      await this.answer('authorized', KelvoAuthResults.aprobado);
    } else {
      this.transactionStatus.set('pending');
    }
  }

  protected async reject(): Promise<void> {
    if (this.transactionStatus() !== 'pending') return;
    this.transactionStatus.set('pendingRejection');
    this.push('STEP_CLICK_REJECT');
    this.push('STEP_REJECTED_MODAL');
    const answers = { primary: 'Rechazar', secondary: 'Volver' };
    const pressed = await this.alerts.promptForCustomAction(REJECT_TRANSACTION_CONFIRM, answers);
    if (pressed === AppConstants.MODAL_PRIMARY_PRESSED) {
      this.push('STEP_RMODAL_CLICK');
      await this.answer('rejected', KelvoAuthResults.rechazado);
    } else {
      this.push('STEP_GOBACK_CLICK');
      this.transactionStatus.set('pending');
    }
  }

  /** What waits for an answer from the Kelvo that the customer has just given up gets a no. */
  protected async replaceKelvo(): Promise<void> {
    // The activation is for whoever is signed in.
    if (this.auth.isAuthenticated() && !this.isOwnSession()) this.auth.signOut();
    this.refuse().catch(() => {
      // It will expire.
    });
    await this.navigation.navigateRoot(`/${RouteConstants.INTRO_KELVO}`, { replaceUrl: true });
  }

  protected close(): void {
    this.push('STEP_FINAL_CLICK');
    this.leave();
  }

  /** What began in this app goes on there, or begins anew: home would cost the customer their page. */
  protected leave(): void {
    if (this.operation() && this.auth.isAuthenticated()) this.navigation.back();
    else void this.navigation.navigateRoot(`/${RouteConstants.HOME}`, { replaceUrl: true });
  }

  protected reportResult(authResult: string): void {
    const { userId = '' } = this.transaction()!.record;
    this.digitalAuth.saveKelvoData({ authResult, kelvoFactor: this.factorKelvo(), userId }).catch(() => {
      // The bank's monitor can do without.
    });
  }

  protected reportCardDataFailure(): void {
    const { keyCard } = this.transaction()!;
    if (keyCard) void this.datacard.monitorViewCardFailure('', 'KELVO', keyCard);
  }

  /** The phone's keyboard has come up. */
  protected showFocused(): void {
    document.activeElement?.scrollIntoView({ block: 'center' });
  }

  private async openTransaction(): Promise<void> {
    const factor = await this.kelvo.getKelvoFactor().catch(() => undefined);
    if (factor === undefined) {
      this.push('STEP_ERROR_MODAL');
      return this.tellFailure(AUTHORIZATION_FAILED_MODAL);
    }
    try {
      const rows = await this.idnow.openMessage(this.message.get('extraData') ?? '');
      const transaction = readTransaction(rows);
      const uuidTransaction = this.message.get('uuidTransaction');
      const authId = this.message.get('authId');
      if (uuidTransaction && authId) Object.assign(transaction.record, { uuidTransaction, authId });
      const { tried, answer = 'pending' } = await this.memory.find(transaction.record.uuidTransaction ?? '');
      // The view of a card's data closes while its approval is open, and is opened anew.
      const isReopened = transaction.record.flow === 'VDT' && this.datacard.reveal;
      this.operation.set(isReopened ? () => 'awaited' : await this.operations.find(rows));
      this.factorKelvo.set(factor ?? '');
      this.transactionStatus.set(answer);
      this.transaction.set(transaction);
      this.letRead();
      this.push('STEP_PAGEVIEW');
      if (this.outcome()) return;
      // Fetched while the customer reads. What fails now is tried again with their answer.
      this.getToken().catch(() => undefined);
      // The rejection that followed from the last try has not reached the bank.
      if (tried >= MAX_PIN_TRIES) await this.answer('rejected', KelvoAuthResults.maxIntento);
    } catch (failure) {
      console.error('The transaction can not be shown', failure);
      await this.tellFailure(TRANSACTION_DETAILS_ERROR_MODAL);
    }
  }

  private letRead(): void {
    clearTimeout(this.reading);
    this.isReadable.set(false);
    this.reading = setTimeout(() => this.isReadable.set(true), READING_MS);
  }

  private async answer(decision: 'authorized' | 'rejected', authResult: string): Promise<void> {
    const isApproved = decision === 'authorized';
    this.transactionStatus.set(isApproved ? 'pendingServiceAuthorization' : 'pendingServiceRejection');
    this.counting.set(false);
    this.reportResult(authResult);
    if (!isApproved) this.reportCardDataFailure();
    try {
      await (isApproved ? Promise.race([this.approve(), this.hearOfApproval()]) : this.refuse());
    } catch (failure) {
      if (failure instanceof Error) console.error(failure);
      if (!(failure instanceof NotTaken)) this.push(isApproved ? 'STEP_ERROR_MODAL' : 'STEP_REJECTED_ERROR');
      this.oAuthToken = undefined;
      this.transactionStatus.set('pending');
      await this.tellFailure(isApproved ? AUTHORIZATION_FAILED_MODAL : REJECTION_FAILED_MODAL);
      return;
    }
    if (!this.destroyRef.destroyed) await this.finish(decision);
  }

  /** Fails only when the approval does not count. While nobody knows, it waits, and nobody approves a second time. */
  private async approve(): Promise<void> {
    const [answer, token] = await this.prepareAnswer(this.prove());
    const { challengeData, uuidDevice, uuidTransaction } = answer;
    if (!challengeData || !uuidDevice) throw new Error('The phone gives no proof');
    await this.memory.note(uuidTransaction, { answer: 'unknown' });
    const result = await this.digitalAuth.authorizeTransaction(answer, token).catch((failure) => {
      this.push('STEP_ERROR_MODAL');
      return failure;
    });
    const verdict = readVerdict(result);
    if (verdict === 'unknown') {
      this.transactionStatus.set(verdict);
      return this.hearOfApproval();
    }
    await this.memory.note(uuidTransaction, {
      answer: verdict === 'done' ? this.judgeApproval() : undefined,
    });
    if (verdict === 'refused') throw new NotTaken('The bank does not take the approval');
  }

  /**
   * A customer has one session. Whoever has signed in here since has ended the one that waits for the approval, though
   * that page may not have heard of it yet.
   */
  private judgeApproval(): GivenAnswer {
    const isOver = !this.operation() && this.isOwnSession();
    return isOver ? 'unknown' : 'authorized';
  }

  private isOwnSession(): boolean {
    return this.auth.isAuthenticated() && getUserInfo()?.documentNumber === this.transaction()!.record.userId;
  }

  /** Resolves when the app's page that waits for the approval has heard of it: before this one, or alone. */
  private async hearOfApproval(): Promise<void> {
    await until(() => this.operation()?.() === 'approved' || this.destroyRef.destroyed);
  }

  /** Goes out without the phone's proof, if need be. */
  private async refuse(): Promise<void> {
    const [answer, token] = await this.prepareAnswer(this.prove().catch(() => NO_PROOF));
    if (readVerdict(await this.digitalAuth.rejectTransaction(answer, token)) !== 'done')
      throw new NotTaken('The bank does not take the rejection');
    await this.memory.note(answer.uuidTransaction, { answer: 'rejected' });
  }

  private async prove(): Promise<typeof NO_PROOF> {
    const { userId = '', uuidTransaction = '', timeout } = this.transaction()!.record;
    const [challengeData, { uuidDevice }] = await Promise.all([
      this.idnow.getChallenge(timeout || DEFAULT_TIMEOUT, uuidTransaction),
      this.idnow.getDeviceStatusSDK(userId),
    ]);
    return { challengeData, uuidDevice };
  }

  private async prepareAnswer(
    proving: Promise<typeof NO_PROOF>,
  ): Promise<[answer: TransactionAnswer, token: string]> {
    const { userId = '', uuidTransaction = '', authId = '' } = this.transaction()!.record;
    const [proof, { ip }, token] = await Promise.all([proving, this.device.getIP(), this.getToken()]);
    const { userAgent } = navigator;
    const answer = { ...IDNOW_SERVICES_DATA, uuidTransaction, authId, userId, forwardedIp: ip, userAgent };
    return [{ ...answer, ...proof }, token];
  }

  private getToken(): Promise<string> {
    this.oAuthToken ??= this.digitalAuth.getOAuthToken(this.transaction()!.record.userId ?? '');
    this.oAuthToken.catch(() => (this.oAuthToken = undefined));
    return this.oAuthToken;
  }

  private async finish(decision: 'authorized' | 'rejected'): Promise<void> {
    const { flow, uuidTransaction = '' } = this.transaction()!.record;
    // Without the session in which it began, no page of this app waits for the answer.
    if (!this.operation() || !this.auth.isAuthenticated()) {
      this.transactionStatus.set(decision === 'authorized' ? this.judgeApproval() : decision);
      this.push(decision === 'authorized' ? 'STEP_FINAL_AUTH' : 'STEP_FINAL_REJECTED');
      return;
    }
    const arrivals = this.router.events.pipe(filter((event) => event instanceof NavigationEnd));
    // A later message may have opened another approval over this one.
    while (this.router.url.startsWith(`/${RouteConstants.KELVO_AUTH}`)) {
      const arrival = firstValueFrom(arrivals);
      this.navigation.back();
      await arrival;
    }
    if (flow !== 'VDT') return;
    const isApproved = decision === 'authorized';
    await this.cardData.resume({
      status: isApproved ? WidgetResultCode.success : WidgetResultCode.failure,
      message: isApproved ? WidgetStatus.authorized : WidgetStatus.rejected,
      details: { uuidTransaction },
    });
  }

  private async tellFailure(entry: CustomAlertContent): Promise<void> {
    if (this.destroyRef.destroyed) return;
    await this.alerts.promptForCustomAction(entry);
    this.leave();
  }

  private push(event: keyof typeof MAIN_AUTH): void {
    void this.analytics.pushGAEventTracker(MAIN_AUTH[event]);
  }
}

/** Only the service's own word tells: what was cut off, or broke there, may count all the same. */
function readVerdict(result: unknown): 'done' | 'refused' | 'unknown' {
  if (isLike(result, { code: 0, data: { code: '' } }) && result.code === 200)
    return result.data.code === DeviceSdkConstants.SDK_SUCCESS_CODE ? 'done' : 'refused';
  const { code, status = code } = Object(result);
  return status >= 400 && status < 500 ? 'refused' : 'unknown';
}
