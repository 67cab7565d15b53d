import { Component, inject, input, output } from '@angular/core';
import { LoanAnalyticsEvents } from '@app/core/analytics/events/loan-analytics-events';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { UserService } from '@app/core/data/user-service';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { StepDirective } from '@app/shared/step-flow/step-directive';
import { cashLoans, productOf, type SettledLoan } from '../cash-loan';
import { LoanEventsService } from '../loan-events-service';
import { LoanExitService } from '../loan-exit-service';
import { loanStepEvents } from '../loan-step-events';

/**
 * The step in which the customer accepts what a loan comes to. Its figures stand in the element, and in one with the
 * attribute `lasting` what works also when it is another step's turn.
 */
@Component({
  selector: 'app-loan-plan',
  imports: [GenericBottomSheetControlComponent, PrivateDirective, StepDirective],
  template: `
    <section correctable [appStep]="current()">
      <h2 class="type-heading" [inert]="!current()">{{ heading() }}</h2>
      @if (loan()) {
        <div class="plan">
          <div [inert]="!current()"><ng-content /></div>
          <ng-content select="[lasting]" />
        </div>
        @if (repeatable()) {
          <p [inert]="!current()">
            ¿Necesitas solicitar otro monto y cuotas?
            <button type="button" class="link in-sentence" (click)="repeated.emit()">Vuelve a Simular</button>
          </p>
        }
        @if (profile()?.email; as email) {
          <p [inert]="!current()">
            Te enviaremos la información contractual al siguiente correo <b appPrivate>{{ email }}</b>. Si
            requieres actualizarlo acércate a una agencia.
          </p>
        }
        <app-generic-bottom-sheet-control [inert]="!current()">
          <button type="button" class="brand-button secondary" (click)="cancel()">Cancelar</button>
          <button type="button" class="brand-button" (click)="accept()">Continuar</button>
        </app-generic-bottom-sheet-control>
      }
    </section>
  `,
  styleUrls: ['../../../shared/step-flow/step-form.scss', '../loan-steps.scss', './loan-plan-component.scss'],
})
export class LoanPlanComponent {
  private readonly events = inject(LoanEventsService);
  private readonly exit = inject(LoanExitService);

  readonly heading = input.required<string>();
  /** Once there is one. */
  readonly loan = input<SettledLoan>();
  readonly current = input.required<boolean>();
  readonly repeatable = input(true);
  readonly accepted = output<void>();
  /** The customer wants another plan. */
  readonly repeated = output<void>();

  protected readonly profile = inject(UserService).userInformation;

  protected accept(): void {
    this.reportClick('accept');
    this.accepted.emit();
  }

  protected cancel(): void {
    this.reportClick('cancel');
    void this.exit.confirmLeaving(this.loan()!);
  }

  private reportClick(button: 'accept' | 'cancel'): void {
    const loan = this.loan()!;
    const event = loanStepEvents[cashLoans[productOf(loan.offeringData)].name].plan[button];
    this.events.reportEverywhere(LoanAnalyticsEvents.BTN_CLICK_EVENT, loan, event);
  }
}
