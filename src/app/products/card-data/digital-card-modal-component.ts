import { Component, computed, ElementRef, inject, input, type OnInit, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonModalToken, NavController } from '@ionic/angular';
import { Authorization, type AuthorizationView } from '@app/authorization/authorization';
import {
  AuthorizationComponent,
  type AuthorizationNotices,
} from '@app/authorization/authorization-component';
import type { WidgetResult } from '@app/authorization/widget/authorization-widget';
import type { AnalyticsEventEntry } from '@app/core/analytics/events/analytics-event-entry';
import { VDT_ANALYTICS_EVENTS } from '@app/core/analytics/events/card-data-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { CardDataConstants } from '@app/core/constants/card-data-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { WidgetResultCode, WidgetStatus } from '@app/core/constants/widget-status';
import { getWildField1 } from '@app/core/data/device-service';
import { UserService } from '@app/core/data/user-service';
import { appInForeground } from '@app/core/phone/app-lifecycle';
import { hideRecaptchaBadge, showRecaptchaBadge } from '@app/core/utils/recaptcha-badge';
import { ofuscateCardNumber } from '@app/core/utils/texts';
import { AlertService } from '@app/shared/alert/alert-service';
import { CountdownComponent } from '@app/shared/countdown/countdown-component';
import { takeFocusOnChange } from '@app/shared/focus/take-focus';
import { onPageChange } from '@app/shared/modal/way-out';
import {
  type CardDataActivation,
  type CardDataResult,
  type CardDataView,
  DatacardService,
} from './datacard-service';

const { CARD_DATA_OK, CARD_RESTRICTED_CODE, INTERNET_PURCHASES_OFF_CODE } = CardDataConstants;

/** For a bank that names no time. */
const DEFAULT_SECONDS = 60;

/** Shows a card's number, expiry date and code for a moment, once the customer has authorized it. */
@Component({
  selector: 'app-digital-card-modal',
  imports: [AuthorizationComponent, CountdownComponent, PrivateDirective],
  templateUrl: './digital-card-modal-component.html',
  styleUrls: ['../../shared/modal/titled-modal.scss', './digital-card-modal-component.scss'],
})
export class DigitalCardModalComponent implements OnInit {
  private readonly sheet = inject(IonModalToken);
  private readonly host: HTMLElement = inject(ElementRef).nativeElement;
  private readonly navigation = inject(NavController);
  private readonly alerts = inject(AlertService);
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly user = inject(UserService);
  private readonly datacard = inject(DatacardService);

  readonly keyCard = input('');
  readonly originalCardNumber = input('');
  /** What became of a reveal that the customer decided on with Kelvo, on this phone. */
  readonly decision = input<WidgetResult>();
  /** Reported as soon as the view is there. */
  readonly opened = input<AnalyticsEventEntry>();

  protected readonly name = this.user.getFullName().trim();
  /** Why the data may not be shown. */
  protected readonly obstacle = signal<'purchases-off' | 'restricted' | undefined>(undefined);
  protected readonly revealed = signal<(CardDataView & { seconds: number; until: number }) | undefined>(
    undefined,
  );
  private readonly inForeground = toSignal(appInForeground, { initialValue: true });
  /** Covered while the app is away. Whoever returns in time sees the data again: many type it into another app. */
  protected readonly legible = computed(() => {
    const data = this.revealed();
    return this.inForeground() && data && Date.now() < data.until ? data : undefined;
  });
  protected readonly maskedNumber = computed(() => ofuscateCardNumber(this.originalCardNumber()));
  protected readonly texts = CardDataConstants;
  protected readonly notices: AuthorizationNotices = {
    canceled: null,
    error: { icon: 'i-sad', text: 'No pudimos validar tu información. Por favor intenta más tarde' },
  };

  protected readonly authorization = new Authorization<CardDataResult>({
    transactionInfo: CardDataConstants.CARD_DATA_TRANSACTION_INFO,
    transactionData: ({ userId, deviceType, date }) => ({
      'S.Canal': 'Homebanking',
      'S.Operación': 'Visualización datos de tarjeta',
      flow: 'VDT',
      'D.Fecha': date,
      userId,
      deviceType,
      'VDT.name': this.name,
      'VDT.card': this.keyCard(),
    }),
    encryptData: false,
    doubt: null,
    getToken: () => this.getToken(),
    refused: (reason) => this.explain((reason ?? {}) as Partial<CardDataActivation>),
    validate: ({ uuidTransaction }) => this.datacard.validateWidget(uuidTransaction, this.method()),
    finish: (result) => this.show(result),
    reported: (result) => this.onReport(result),
    buttonPressed: (text) => this.onButton(text),
  });

  /** Set as the modal begins to leave. What arrives from then on is dropped. */
  private closed = false;

  constructor() {
    showRecaptchaBadge();
    void this.sheet.onWillDismiss().then(() => this.end());
    // Kelvo's approval page opens by itself, and leads back to a new modal.
    onPageChange(() => this.dismiss());
    takeFocusOnChange(
      () => !!this.revealed(),
      () => this.host.querySelector('.countdown span')!,
    );
  }

  ngOnInit(): void {
    const opened = this.opened();
    if (opened) this.push(opened);
    const decision = this.decision();
    if (decision) this.authorization.resume(decision);
    else void this.authorization.start();
  }

  protected dismissModal(): void {
    const event = this.closingEvent();
    if (event) this.push(event);
    this.dismiss();
  }

  protected goToCardSettings(): void {
    this.push(VDT_ANALYTICS_EVENTS.GO_TO_SETTINGS);
    void this.navigation.navigateForward(`/${HomeRoutes.ON_OFF_CARDS}`);
  }

  protected dismiss(): void {
    void this.sheet.dismiss();
  }

  private async getToken(): Promise<string> {
    const known = this.datacard.visualizationEnabled() && this.datacard.data();
    const { sessionId } = known || (await this.datacard.checkVisualizationActivate(this.keyCard()));
    return this.datacard.getWidgetToken(sessionId, this.keyCard(), this.originalCardNumber());
  }

  private explain({ code }: Partial<CardDataActivation>): void {
    if (this.closed) return;
    if (code === INTERNET_PURCHASES_OFF_CODE) {
      this.obstacle.set('purchases-off');
      this.push(VDT_ANALYTICS_EVENTS.MODAL_ONLINE_PURCHARSE_OFF);
      return;
    }
    this.dismiss();
    void this.alerts.simpleMessageError(
      'Error',
      code === CARD_RESTRICTED_CODE
        ? 'La tarjeta se encuentra restringida para visualizar los datos'
        : 'Ocurrió un error al intentar obtener las tarjetas',
    );
  }

  private show(result: CardDataResult): AuthorizationView {
    if (result.code === CARD_RESTRICTED_CODE) {
      this.obstacle.set('restricted');
      this.push(VDT_ANALYTICS_EVENTS.VDT_BLACK_LIST);
    }
    if (result.code !== CARD_DATA_OK || this.closed) return 'error';
    const { code, expirationDate, cvv } = this.datacard.decryptCard(result);
    const seconds = result.maximumViewTime || DEFAULT_SECONDS;
    this.revealed.set({
      code: code.replace(/.{4}(?=.)/g, '$& '),
      expirationDate: `${expirationDate.slice(0, 2)}/${expirationDate.slice(2, 4)}`,
      cvv,
      seconds,
      until: Date.now() + seconds * 1000,
    });
    this.push({ ...VDT_ANALYTICS_EVENTS.VDT_SUCCESSFUL, STEP_PART: this.method().toLowerCase() });
    return 'authorized';
  }

  private onReport({ status, message, details }: WidgetResult): void {
    if (message === WidgetStatus.initialized) this.push(VDT_ANALYTICS_EVENTS.MODAL_OPENED);
    if (status !== WidgetResultCode.failure) return;
    if (message === WidgetStatus.rejected) this.reportFailure(details?.uuidTransaction);
    if (message === WidgetStatus.canceled) {
      this.reportFailure();
      this.dismiss();
    }
  }

  private onButton(text: string): void {
    if (text.includes('SMS')) this.push(VDT_ANALYTICS_EVENTS.SMS_SELECTED);
    else if (text.includes('KELVO')) this.push(VDT_ANALYTICS_EVENTS.KELVO_SELECTED);
  }

  private end(): void {
    this.closed = true;
    this.revealed.set(undefined);
    hideRecaptchaBadge();
    // Only a code by SMS can be wrong, whatever the customer has chosen since.
    if (this.host.querySelector('.widget-auth-error-text-otp')) this.reportFailure('', 'SMS');
  }

  /** The bank watches for failures on desktops only. */
  private reportFailure(uuidTransaction = '', method = this.method()): void {
    if (getWildField1() === 'DESKTOP') void this.datacard.monitorViewCardFailure(uuidTransaction, method);
  }

  private method(): string {
    return this.authorization.method() || 'SMS';
  }

  private closingEvent(): AnalyticsEventEntry | undefined {
    if (this.obstacle() === 'restricted') return undefined;
    if (this.obstacle()) return VDT_ANALYTICS_EVENTS.VDT_CLOSED_PURCHARSE_ONLINE_OFF;
    return this.revealed() ? VDT_ANALYTICS_EVENTS.VDT_CLOSED_SUCCESSFULLY : VDT_ANALYTICS_EVENTS.MODAL_CLOSED;
  }

  private push(event: AnalyticsEventEntry): void {
    void this.analytics.pushEntry(event);
  }
}
