import { Component, computed, inject, input } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { StatementConstants } from '@app/core/constants/statement-constants';
import { saveInCalendar } from '@app/core/phone/calendar';
import { CardPaymentService, type ProductBill } from '@app/shared/billing/card-payment-service';

const { CALENDAR_EVENT_TEMPLATE, CALENDAR_LINK_DAYS } = StatementConstants;

export interface BillingSummary extends ProductBill {
  /** DD/MM/YYYY */
  lastDatePayment: string;
  numberDaysLeft?: number;
  rows: readonly BillingSummaryRow[];
}

interface BillingSummaryRow {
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

  readonly bill = input.required<BillingSummary>();
  /** False where the bill only tells. */
  readonly payable = input(true);

  protected readonly showLink = computed(() => {
    const { lastDatePayment, numberDaysLeft = 0, totalMonthPayment = 0 } = this.bill();
    return (
      !!lastDatePayment && numberDaysLeft > 0 && numberDaysLeft < CALENDAR_LINK_DAYS && totalMonthPayment > 0
    );
  });

  /** Then only a phone is worth a reminder. */
  protected readonly isDueTomorrow = computed(() => this.bill().numberDaysLeft === 1);

  protected goToPayment(): void {
    const { rows: _, ...bill } = this.bill();
    void this.payment.goToPayment(bill);
  }

  protected saveOnCalendar(): void {
    void saveInCalendar({ ...CALENDAR_EVENT_TEMPLATE, start: this.bill().lastDatePayment });
  }
}
