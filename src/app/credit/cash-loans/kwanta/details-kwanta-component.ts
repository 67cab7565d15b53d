import { Component, input, signal } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { CountdownComponent } from '@app/shared/countdown/countdown-component';
import { TCEA_INFO_MODAL } from '@app/shared/modal/messages/cash-loan-messages';
import { AmountComponent } from '@app/shared/money/amount-component';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import { ExplanationComponent } from '@app/shared/tooltip/explanation-component';
import type { KwantaPromotional } from '../kwanta-service';
import { secondsToCutoff } from './cutoff';

/** What the chosen offer costs, and how long these terms still hold at the moment of the choice. */
@Component({
  selector: 'app-details-kwanta',
  imports: [
    AmountComponent,
    CountdownComponent,
    ExplanationComponent,
    PeruvianCurrencyPipe,
    PrivateDirective,
  ],
  templateUrl: './details-kwanta-component.html',
  styleUrl: './details-kwanta-component.scss',
})
export class DetailsKwantaComponent {
  readonly info = input.required<KwantaPromotional>();

  protected readonly secondsLeft = signal(secondsToCutoff());
  protected readonly tceaInfo = TCEA_INFO_MODAL;
}
