import { Component, inject, input, output, signal } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { TermsCodes } from '@app/core/constants/terms-codes';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { TCEA_TOOLTIP, TEA_TOOLTIP, TEM_TOOLTIP } from '@app/shared/modal/messages/credit-messages';
import { AmountComponent } from '@app/shared/money/amount-component';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import { TruncateDecimalsPipe } from '@app/shared/money/truncate-decimals-pipe';
import { ExplanationComponent } from '@app/shared/tooltip/explanation-component';
import { ConditionsCheckComponent } from '../conditions-check-component';
import { INSTALMENT_TOOLTIP } from './instalment-tooltip';
import type { SimulatedPlan } from './rescheduling-service';
import { SelectOtpComponent } from './select-otp-component';

/** Shows what the plan costs. Once the customer has accepted its conditions, a code can make it begin. */
@Component({
  selector: 'app-reprogramming-details',
  imports: [
    AmountComponent,
    ConditionsCheckComponent,
    ExplanationComponent,
    PeruvianCurrencyPipe,
    PrivateDirective,
    SelectOtpComponent,
    TruncateDecimalsPipe,
  ],
  templateUrl: './reprogramming-details-component.html',
  styleUrls: ['../../shared/step-flow/step-form.scss', './reprogramming-details-component.scss'],
})
export class ReprogrammingDetailsComponent {
  readonly data = input.required<SimulatedPlan>();
  /** The customer wants other instalments. */
  readonly simulateOutput = output<void>();

  protected readonly atWork = inject(ExecutionService).atWork;
  protected readonly accepted = signal(false);
  protected readonly conditions = TermsCodes.RESCHEDULING;
  protected readonly explanations = {
    tem: TEM_TOOLTIP,
    tea: TEA_TOOLTIP,
    tcea: TCEA_TOOLTIP,
    instalment: INSTALMENT_TOOLTIP,
  };
}
