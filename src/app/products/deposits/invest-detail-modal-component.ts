import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AmountComponent } from '@app/shared/money/amount-component';
import { DolarCurrencyPipe } from './dolar-currency-pipe';
import type { FixedTermDeposit } from './investment-service';

/** All about one deposit. */
@Component({
  selector: 'app-invest-detail-modal',
  imports: [AmountComponent, DolarCurrencyPipe, PrivateDirective],
  templateUrl: './invest-detail-modal-component.html',
  styleUrls: ['../../shared/modal/titled-modal.scss', './invest-detail-modal-component.scss'],
})
export class InvestDetailModalComponent {
  private readonly sheet = inject(IonModalToken);

  readonly termsDetail = input.required<FixedTermDeposit>();

  protected dismissModal(): void {
    void this.sheet.dismiss();
  }
}
