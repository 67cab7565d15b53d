import { booleanAttribute, Component, computed, inject, input } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { StatementConstants } from '@app/core/constants/statement-constants';
import { saveInCalendar } from '@app/core/phone/calendar';
import { CardPaymentService, type ProductBill } from './card-payment-service';

const { CALENDAR_EVENT_TEMPLATE, CALENDAR_LINK_DAYS } = StatementConstants;

export interface BillingSummaryRow {
  label: string;
  /** For phones, where the rows stand side by side. */
  shortLabel: string;
  value: string;
}

/** The bill of a card or a loan, with what can be done about it. */
@Component({
  selector: 'app-card-details-box',
  imports: [PrivateDirective],
  host: { class: 'card' },
  templateUrl: './card-details-box-component.html',
  styleUrl: './card-details-box-component.scss',
})
export class CardDetailsBoxComponent {
  private readonly payment = inject(CardPaymentService);

  readonly boxInformation = input.required<readonly BillingSummaryRow[]>();
  readonly infoPayment = input.required<ProductBill & { lastDatePayment: string; numberDaysLeft?: number }>();
  /** Only tells. */
  readonly readonly = input(false, { transform: booleanAttribute });

  protected readonly showLink = computed(() => {
    const { lastDatePayment, numberDaysLeft = 0, totalMonthPayment = 0 } = this.infoPayment();
    return (
      !!lastDatePayment && numberDaysLeft > 0 && numberDaysLeft < CALENDAR_LINK_DAYS && totalMonthPayment > 0
    );
  });

  protected goToPayment(): void {
    void this.payment.goToPayment(this.infoPayment());
  }

  protected saveOnCalendar(): void {
    void saveInCalendar({ ...CALENDAR_EVENT_TEMPLATE, start: this.infoPayment().lastDatePayment });
  }
}
