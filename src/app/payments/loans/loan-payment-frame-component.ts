import { booleanAttribute, Component, inject, input, output } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { TermsCodes } from '@app/core/constants/terms-codes';
import { SavingAccountListComponent } from '@app/shared/accounts/saving-account-list-component';
import { BrandMarkComponent } from '@app/shared/brand/brand-mark-component';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { AmountComponent } from '@app/shared/money/amount-component';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { GenericModalWaitComponent } from '@app/shared/step-flow/generic-modal-wait-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { StepAsideComponent } from '@app/shared/step-flow/step-aside-component';
import { StepDirective } from '@app/shared/step-flow/step-directive';
import { TermsCheckComponent } from '@app/shared/terms/terms-check-component';
import type { LoanPayment } from './loan-payment';
import { NewGlobalHeaderComponent } from './new-global-header-component';

/** A whole page that pays a loan. What stands between its tags asks what to pay; it then asks from where. */
@Component({
  selector: 'app-loan-payment-frame',
  imports: [
    AmountComponent,
    BrandMarkComponent,
    BusyDirective,
    GenericBottomSheetControlComponent,
    GenericModalWaitComponent,
    GlobalHeaderComponent,
    IonContent,
    NewGlobalHeaderComponent,
    PeruvianCurrencyPipe,
    ProgressBarControlComponent,
    RetryComponent,
    SavingAccountListComponent,
    StepAsideComponent,
    StepDirective,
    TermsCheckComponent,
  ],
  templateUrl: './loan-payment-frame-component.html',
  styleUrls: [
    '../../shared/step-flow/step-form.scss',
    '../payment-form.scss',
    './loan-payment-frame-component.scss',
  ],
})
export class LoanPaymentFrameComponent {
  protected readonly navigation = inject(NavController);
  protected readonly atWork = inject(ExecutionService).atWork;

  readonly payment = input.required<LoanPayment>();
  /** Whether it is clear what to pay. */
  readonly ready = input(false);
  readonly amount = input<number>();
  /** Tells the amount already while the customer chooses. */
  readonly isAmountFixed = input(false, { transform: booleanAttribute });
  /** Whether a debit card may pay, too. */
  readonly takesCards = input(false, { transform: booleanAttribute });

  /** What to pay is settled. */
  readonly settled = output<void>();
  /** The customer has also chosen where the money comes from. */
  readonly confirmed = output<void>();

  protected readonly terms = TermsCodes.LOAN_PAYMENT;

  protected settle(event: Event): void {
    event.preventDefault();
    if (this.canSettle()) this.settled.emit();
  }

  protected canSettle(): boolean {
    return this.ready() && this.payment().termsAccepted();
  }

  protected confirm(event: Event): void {
    event.preventDefault();
    if (this.payment().source()) this.confirmed.emit();
  }
}
