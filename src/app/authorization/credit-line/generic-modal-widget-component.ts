import { Component, computed, effect, inject, input, linkedSignal, type OnInit, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { IonModalToken, NavController } from '@ionic/angular';
import { filter } from 'rxjs';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { SyneriseService } from '@app/core/analytics/synerise-service';
import { CustomerIdService } from '@app/core/auth/customer-id-service';
import { CardDataConstants } from '@app/core/constants/card-data-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import { WidgetStatus } from '@app/core/constants/widget-status';
import { CardStoreService } from '@app/core/data/card-store-service';
import { type CreditCardDetail, isHolder } from '@app/core/data/credit-products';
import { ProductService } from '@app/core/data/product-service';
import { UserService } from '@app/core/data/user-service';
import { isNative } from '@app/core/phone/platform';
import { bankClock } from '@app/core/utils/dates';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { onWayOut } from '@app/shared/modal/way-out';
import { type Approval, Authorization } from '../authorization';
import { AuthorizationComponent } from '../authorization-component';
import { WidgetService } from './widget-service';

interface IncreaseAnswer {
  /** "OK", or why the bank refuses. */
  sms: string;
  html: string;
  details?: { label: string; value: string }[];
  Code?: string | number;
  message?: string;
}

const TRANSACTION = 'Incremento de Línea';

/** Raises the credit line that a campaign offers, once the customer has authorized it. */
@Component({
  selector: 'app-generic-modal-widget',
  imports: [AuthorizationComponent, PrivateDirective, ZelmarLoaderComponent],
  templateUrl: './generic-modal-widget-component.html',
  styleUrls: ['../../shared/modal/titled-modal.scss', './generic-modal-widget-component.scss'],
})
export class GenericModalWidgetComponent implements OnInit {
  private readonly sheet = inject(IonModalToken);
  private readonly navigation = inject(NavController);
  private readonly widgets = inject(WidgetService);
  private readonly synerise = inject(SyneriseService);
  private readonly user = inject(UserService);
  private readonly cardStore = inject(CardStoreService);
  private readonly customerIds = inject(CustomerIdService);
  private readonly products = inject(ProductService);

  private card?: CreditCardDetail;

  /** The new line and the current one, in soles. */
  readonly increase = input.required<string>();
  readonly beforeLine = input.required<string>();

  private readonly atWork = inject(ExecutionService).atWork;
  /** The bank is raising the line. Until the customer has approved that, it is at work for something else. */
  protected readonly isFetch = computed(() => {
    const { starting, view } = this.authorization;
    return this.atWork() && !starting() && ['loading', 'error'].includes(view());
  });
  /** The customer does not want to watch the bank at work. The outcome brings the modal back. */
  private readonly isLeft = linkedSignal({ source: this.isFetch, computation: () => false });
  /** Kelvo's approval page opens by itself, and leads back here. */
  private readonly isCovered = signal(false);
  private isAside = false;
  protected readonly sendIncreaseResult = signal<IncreaseAnswer | undefined>(undefined);
  protected readonly isOver = computed(() =>
    ['authorized', 'rejected', 'failed'].includes(this.authorization.view()),
  );

  protected readonly authorization = new Authorization<IncreaseAnswer>({
    transactionInfo: CardDataConstants.CREDIT_LINE_TRANSACTION_INFO,
    transactionData: ({ userId, deviceType, date }) => ({
      'S.Nombre': this.nameOf('names', 'lastName'),
      'S.Transacción': TRANSACTION,
      'S.Monto de línea a incrementar': writeLine(this.increase()),
      'S.Monto de línea anterior': writeLine(this.beforeLine()),
      flow: 'ILC',
      'D.Fecha': date,
      userId,
      deviceType,
    }),
    getToken: () => this.getToken(),
    doubt: 'creditLine',
    awaitsTurn: true,
    validate: (approval) => this.sendIncrease(approval),
    isAnswer: (answer) => !!answer?.sms,
    finish: (answer) => this.show(answer),
    lost: (failure) => this.reportError(500, failure instanceof Error ? failure.message : ''),
    reported: ({ message }) => {
      if (message === WidgetStatus.canceled || message === WidgetStatus.activate_kelvo) this.close();
    },
  });

  constructor() {
    onWayOut(() => this.close());
    inject(Router)
      .events.pipe(
        filter((event) => event instanceof NavigationEnd),
        takeUntilDestroyed(),
      )
      .subscribe(({ url }) => this.isCovered.set(url.startsWith(`/${RouteConstants.KELVO_AUTH}`)));
    effect(() => this.stepAside(this.isCovered() || this.isLeft()));
  }

  ngOnInit(): void {
    void this.authorization.start();
  }

  protected close(): void {
    if (this.isFetch()) this.isLeft.set(true);
    else void this.sheet.dismiss();
  }

  protected async goHome(): Promise<void> {
    await this.sheet.dismiss();
    await this.navigation.navigateRoot(`/${RouteConstants.HOME}`);
  }

  private stepAside(isAside: boolean): void {
    if (isAside === this.isAside) return;
    this.isAside = isAside;
    this.sheet.classList.toggle('overlay-hidden', isAside);
    // While a modal is open, screen readers find no page.
    document.querySelector('ion-app > ion-router-outlet')!.ariaHidden = isAside ? null : 'true';
  }

  private async getToken(): Promise<string | undefined> {
    const [card, token] = await Promise.all([
      this.cardStore.getCardProduct() ?? this.loadCard().catch(() => undefined),
      this.widgets.getWidgetToken(),
    ]);
    this.card = card;
    if (card?.cardPayment) return token.access_token;
    this.reportError(400, 'La TC no cargo correctamente');
    return undefined;
  }

  /** For whoever has not seen home, which keeps it. */
  private async loadCard(): Promise<CreditCardDetail | undefined> {
    const customerId = await this.customerIds.getCustomerId();
    const [account] = await this.products.getCreditCardAccounts({ customerId });
    const card = account?.products.find(isHolder);
    return card && this.products.getCreditCardInformation({ KeyCard: card.keyCard });
  }

  private sendIncrease({ uuid }: Approval): Promise<IncreaseAnswer> {
    return this.widgets.sendIncrease<IncreaseAnswer>({
      userName: this.nameOf('names', 'lastName', 'secondLastName'),
      documentNumber: this.user.userInformation()?.documentNumber,
      transaction: TRANSACTION,
      amount: this.increase(),
      isWidget: 1,
      structureWidget: uuid,
      extraData: JSON.stringify({
        channel: isNative() ? 'APP' : 'HBK',
        credit: this.card?.cardPayment,
        date: new Date().toISOString(),
        currentAmount: this.beforeLine(),
      }),
    });
  }

  private show(answer: IncreaseAnswer): void {
    if (answer.sms !== 'OK') {
      this.reportError(answer.Code, answer.message);
      this.sendIncreaseResult.set(answer);
      return;
    }
    this.synerise.sendFormUpdate({ line: '0' });
    const { details = [] } = answer;
    const lines = [
      { label: 'Nueva línea', value: writeLine(this.increase()) },
      { label: 'Línea anterior', value: writeLine(this.beforeLine()) },
    ];
    const time = { label: 'Hora', value: writeTime(bankClock()) };
    this.sendIncreaseResult.set({
      ...answer,
      details: [...details.slice(0, 1), ...lines, ...details.slice(1), time],
    });
  }

  private reportError(code?: string | number, messageServer?: string): void {
    this.synerise.trackEvent('error.ilc', { code, messageServer });
  }

  private nameOf(...parts: ('names' | 'lastName' | 'secondLastName')[]): string {
    const profile = this.user.userInformation();
    return parts.map((part) => profile?.[part]).join(' ');
  }
}

/** S/12.000 */
function writeLine(soles: string): string {
  return `S/${soles.replace(/\B(?=(\d{3})+$)/g, '.')}`;
}

/** 1:40 pm */
function writeTime(time: Date): string {
  const text = time.toLocaleTimeString('en-US', { hour: 'numeric', minute: '2-digit' });
  return text.toLowerCase().replace(/\s/, ' ');
}
