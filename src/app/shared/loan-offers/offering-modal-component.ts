import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import { LoanAnalyticsEvents } from '@app/core/analytics/events/loan-analytics-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { SyneriseService } from '@app/core/analytics/synerise-service';
import { CashLoanConstants } from '@app/core/constants/cash-loan-constants';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import { LoanLeadService } from '@app/core/data/loan-lead-service';
import type { LoanOffer } from '@app/core/data/loan-offer';
import { UserService } from '@app/core/data/user-service';
import { isLike } from '@app/core/utils/shapes';
import { capitalizeWords } from '@app/core/utils/texts';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { holdOpenWhile } from '@app/shared/modal/hold-open';
import { LEAD_NOT_REGISTERED_MODAL } from '@app/shared/modal/messages/cash-loan-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { AmountComponent } from '@app/shared/money/amount-component';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import { leadExistsModal } from './lead-exists-modal';
import { OfferingEvents } from './offering-events';

const { KWANTA_CODE, LEAD_EXECUTION_CODE, ORIGIN_LOAN_PWA, TIRAMO_CODE, TIRAMO_RENEWAL_CODE } =
  LoanOfferConstants;

/** The details of a loan offer. Tiramo and its renewal can be asked for here: an adviser then calls. */
@Component({
  selector: 'app-offering-modal',
  imports: [AmountComponent, BusyDirective, PeruvianCurrencyPipe, PrivateDirective],
  templateUrl: './offering-modal-component.html',
  styleUrls: ['../modal/generic-modal-component.scss', './offering-modal-component.scss'],
})
export class OfferingModalComponent implements OnInit {
  private readonly sheet = inject(IonModalToken);
  private readonly leads = inject(LoanLeadService);
  private readonly modals = inject(ModalService);
  private readonly user = inject(UserService);
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly engagement = inject(SyneriseService);

  readonly title = input.required<string>();
  readonly offer = input.required<LoanOffer>();
  /** Begins the line about the yearly cost. The asterisk points to the legal note. */
  readonly tcaLabel = input<'TCEA' | 'TCEA*'>('TCEA*');

  protected readonly isLoading = signal(false);
  protected readonly isKwanta = computed(() => this.offer().codeProduct === KWANTA_CODE);
  protected readonly canBeRequested = computed(() =>
    [TIRAMO_CODE, TIRAMO_RENEWAL_CODE].some((code) => code === this.offer().codeProduct),
  );
  protected readonly tca = computed(() => {
    const { rateTCA, minimumTimeMonth, maximumTimeMonth } = this.offer();
    if (!isLike(rateTCA, 0)) return '';
    const months = Math.max(minimumTimeMonth || 0, maximumTimeMonth || 0);
    return `${this.tcaLabel()} ${rateTCA.toFixed(2)}%${months ? ` a ${months} cuotas` : ''}.`;
  });

  constructor() {
    holdOpenWhile(this.isLoading);
  }

  ngOnInit(): void {
    this.report(LoanAnalyticsEvents.VIRTUAL_PAGE_EVENT, OfferingEvents.opened(this.offer()));
  }

  protected async onPrimaryClick(): Promise<void> {
    const offer = this.offer();
    this.reportClick('solicitalo aqui');
    this.report(LoanAnalyticsEvents.PURCHASE_EVENT, OfferingEvents.purchased(offer));
    if (!this.canBeRequested()) return this.close();

    this.isLoading.set(true);
    const code = await this.requestCall();
    // A modal that was closed meanwhile has nothing more to say.
    if (!(await this.sheet.dismiss())) return;
    if (code === 0) await this.confirmCall();
    else if (code === CashLoanConstants.CODE_LEAD_EXISTS || code === CashLoanConstants.CODE_LEAD_EXISTS_ALT)
      await this.modals.open(leadExistsModal(offer.productRealName));
    else await this.modals.open(LEAD_NOT_REGISTERED_MODAL);
  }

  protected onSecondaryClick(): void {
    this.reportClick('cancelar');
    this.close();
  }

  protected close(): void {
    void this.sheet.dismiss();
  }

  /** Answers the bank's code, or nothing when the request could not be made. */
  private async requestCall(): Promise<number | undefined> {
    const executionCode = sessionStorage.getItem(LEAD_EXECUTION_CODE);
    if (!executionCode) return undefined;
    const answer = this.leads.registerLoanLead({
      codeProduct: this.offer().codeProduct,
      executionCode,
      callCenterReason: '',
      originLoanPwa: sessionStorage.getItem(ORIGIN_LOAN_PWA),
    });
    return answer.then(
      ({ code }) => code,
      () => undefined,
    );
  }

  private confirmCall(): Promise<unknown> {
    const { names = '', mobileNumber = '' } = this.user.userInformation() ?? {};
    const isTiramo = this.offer().codeProduct === TIRAMO_CODE;
    const event = OfferingEvents.confirmed(this.offer());
    this.report(LoanAnalyticsEvents.VIRTUAL_PAGE_EVENT, event);
    this.report(LoanAnalyticsEvents.END_FLOW_EVENT, event);
    this.engagement.trackEvent(LoanAnalyticsEvents.END_FLOW_EVENT, event);
    return this.modals.open({
      icon: 'i-confirm-purple',
      title: `¡Listo! Bien, ${capitalizeWords(names)}`,
      message:
        `Un <b>asesor se comunicará contigo</b> pronto${mobileNumber && ` al número <b>${mobileNumber}</b>`} para ayudarte con la ` +
        `${isTiramo ? 'solicitud' : 'renovación'} de tu préstamo Tiramo.<br>` +
        '¡Gracias por formar parte de nuestra familia!',
      primaryButtonText: 'Cerrar',
    });
  }

  private reportClick(product: string): void {
    const event = OfferingEvents.clicked(this.offer(), product);
    this.report(LoanAnalyticsEvents.BTN_CLICK_EVENT, event);
    this.engagement.trackEvent(LoanAnalyticsEvents.BTN_CLICK_EVENT, event);
  }

  private report(event: string, parameters: object): void {
    void this.analytics.gtagPushEventWithId(event, parameters);
  }
}
