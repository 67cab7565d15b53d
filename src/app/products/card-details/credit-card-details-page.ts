import { Component, inject, input, resource, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular/common';
import { VDT_ANALYTICS_EVENTS } from '@app/core/analytics/events/card-data-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { countVisits } from '@app/core/data/count-visits';
import { type CreditCardDetail, isAdditional } from '@app/core/data/credit-products';
import { ProductService } from '@app/core/data/product-service';
import { isWideScreen } from '@app/core/utils/screen-width';
import { formatAmount } from '@app/shared/money/format-amount';
import { ZelmarCardComponent } from '@app/shared/product-card/zelmar-card-component';
import { HideTextPipe } from '@app/shared/text/hide-text-pipe';
import { BillingSummaryComponent } from '../billing-summary-component';
import { CardDataButtonComponent } from '../card-data/card-data-button-component';
import { DatacardService } from '../card-data/datacard-service';
import { DetailFrameComponent } from '../detail-frame/detail-frame-component';
import { InfoLinkComponent } from '../info-link-component';
import { InfoLinkConstants } from '../info-link-constants';
import { LatestMovementsComponent } from '../latest-movements-component';
import { DesktopCardStatementsComponent } from '../statements/desktop-card-statements-component';
import { StatementButtonComponent } from '../statements/statement-button-component';
import { Statements } from '../statements/statements';
import { describeCardMovement } from './card-movement';
import { findCardRecord } from './card-record';

const { INFO_LINK_ADDITIONAL_CARD, INFO_LINK_CREDIT_CARD, INFO_LINK_GENERAL_CARD } = InfoLinkConstants;

/** A credit card: what is left of its line, what is to be paid, and what it was used for. */
@Component({
  selector: 'app-credit-card-details',
  imports: [
    BillingSummaryComponent,
    CardDataButtonComponent,
    DesktopCardStatementsComponent,
    DetailFrameComponent,
    HideTextPipe,
    InfoLinkComponent,
    LatestMovementsComponent,
    PrivateDirective,
    StatementButtonComponent,
    ZelmarCardComponent,
  ],
  templateUrl: './credit-card-details-page.html',
  styleUrl: './credit-card-details-page.scss',
})
export class CreditCardDetailsPage implements ViewWillEnter {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly datacard = inject(DatacardService);
  private readonly products = inject(ProductService);

  /** "1" for the statements, which phones have no tab for. */
  readonly defaultTab = input<string>();

  private readonly record = findCardRecord()!;
  protected readonly card = this.record.products;
  protected readonly isAdditional = isAdditional(this.card);
  protected readonly infoLink = this.isAdditional ? INFO_LINK_ADDITIONAL_CARD : INFO_LINK_CREDIT_CARD;
  protected readonly generalInfoLink = INFO_LINK_GENERAL_CARD;

  protected readonly tabs = this.isAdditional
    ? []
    : [
        { name: 'Movimientos', icon: 'i-list-pink' },
        { name: 'Estado de cuenta', icon: 'i-viewdoc-pink' },
      ];
  protected readonly selectedTab = signal('Movimientos');

  protected readonly visit = countVisits();

  protected readonly bill = resource({
    params: () => (this.isAdditional ? undefined : this.visit()),
    loader: async ({ params: visit }) =>
      describeBill(
        (visit === 1 && this.record.productDetail) ||
          (await this.products.getCreditCardInformation({ KeyCard: this.card.keyCard })),
      ),
  });

  protected readonly statements = new Statements(() =>
    this.bill.hasValue() ? this.bill.value() : undefined,
  );

  protected readonly movements = resource({
    params: this.visit,
    loader: async () => {
      const movements = await this.products.getActiveMovements({ cardNumber: this.card.cardNumber });
      return movements.map(describeCardMovement);
    },
  });

  ionViewWillEnter(): void {
    if (Number(this.defaultTab()) === 1 && isWideScreen()) this.selectedTab.set('Estado de cuenta');
    if (!this.isAdditional) void this.checkCardData();
  }

  protected amount(value?: number): string {
    return formatAmount(value, this.card.currencySymbol);
  }

  /** The customer may have switched internet purchases on since the bank was asked last. */
  private async checkCardData(): Promise<void> {
    try {
      if (!this.datacard.visualizationEnabled())
        await this.datacard.checkVisualizationActivate(this.card.keyCard);
      await this.analytics.pushEntry(VDT_ANALYTICS_EVENTS.MOVEMENTS_PAGE);
    } catch {
      // Then the card doesn't offer its data.
    }
  }
}

function describeBill(bill: CreditCardDetail) {
  const row = (label: string, shortLabel: string, value: string) => ({ label, shortLabel, value });
  return {
    ...bill,
    productType: 'TC',
    rows: [
      row('Último día de pago', 'Vencimiento', bill.lastDatePayment),
      row('Pago total mes', 'Total mes', formatAmount(bill.totalMonthPayment)),
      row('Pago mínimo mes', 'Mínimo mes', formatAmount(bill.minimunMonthPayment)),
    ],
  };
}
