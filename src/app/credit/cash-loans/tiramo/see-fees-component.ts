import { Component, computed, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import type { LoanDue } from '@app/core/data/simulator-service';
import { ModalTitleComponent } from '@app/shared/modal/modal-title-component';
import { onPageChange } from '@app/shared/modal/way-out';
import { AmountComponent } from '@app/shared/money/amount-component';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import { toCents } from '@app/shared/money/to-cents';

/** When each instalment of a loan is due, and what they come to. */
@Component({
  selector: 'app-see-fees',
  imports: [AmountComponent, ModalTitleComponent, PeruvianCurrencyPipe, PrivateDirective],
  template: `
    <header modalTitle="Vizualiza tus cuotas"></header>
    <p>Fecha de cuotas en S/.</p>
    <ol appPrivate tabindex="0" aria-label="Cuotas">
      @for (due of dues(); track $index) {
        <li [class.new-year]="$index && yearOf(due) !== yearOf(dues()[$index - 1])">
          <span>{{ due.numberOfDues }}</span>
          {{ due.expiryDateStr }}
          <app-amount [text]="due.totalDueAmount | peruvianCurrency" />
        </li>
      }
    </ol>
    <footer>
      <b>Total</b>
      <app-amount [text]="total() | peruvianCurrency" />
      <button type="button" class="brand-button fill" (click)="close()">Entendido</button>
    </footer>
  `,
  styleUrls: ['../../../shared/modal/titled-modal.scss', './see-fees-component.scss'],
})
export class SeeFeesComponent {
  private readonly sheet = inject(IonModalToken);

  readonly dues = input.required<readonly LoanDue[]>();

  protected readonly total = computed(
    () => this.dues().reduce((sum, { totalDueAmount }) => sum + toCents(totalDueAmount), 0) / 100,
  );

  constructor() {
    onPageChange(() => this.close());
  }

  /** The bank writes the date like this: 05/01/2027. */
  protected yearOf({ expiryDateStr }: LoanDue): string {
    return expiryDateStr.slice(-4);
  }

  protected close(): void {
    void this.sheet.dismiss();
  }
}
