import { Component, computed, inject, input, linkedSignal, output, signal } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { UserService } from '@app/core/data/user-service';
import { watchPresence } from '@app/core/utils/presence';
import { isLike } from '@app/core/utils/shapes';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { CertificateEmailComponent } from '@app/shared/fields/certificate-email-component';
import { FieldComponent } from '@app/shared/fields/field-component';
import { PeruvianCurrencyPipe } from '@app/shared/money/peruvian-currency-pipe';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { CardDebtComponent } from './card-debt-component';
import { ReschedulingDialogService } from './rescheduling-dialog-service';
import {
  type ReschedulableDebt,
  ReschedulingService,
  type ReschedulingSimulation,
  type SimulatedPlan,
} from './rescheduling-service';

/** Asks over how many months the debt shall be paid, and who gets the certificate. */
@Component({
  selector: 'app-simulator',
  imports: [
    BusyDirective,
    CardDebtComponent,
    CertificateEmailComponent,
    FieldComponent,
    GenericBottomSheetControlComponent,
    PeruvianCurrencyPipe,
    PrivateDirective,
  ],
  templateUrl: './simulator-component.html',
  styleUrls: ['../../shared/step-flow/step-form.scss', './simulator-component.scss'],
})
export class SimulatorComponent {
  protected readonly dialogs = inject(ReschedulingDialogService);
  private readonly isShown = watchPresence();
  private readonly rescheduling = inject(ReschedulingService);

  readonly reschedulingData = input.required<ReschedulableDebt>();
  /** Where the certificate of the plan before should have gone. */
  readonly chosenEmail = input<string>();
  readonly simulatorValidation = output<SimulatedPlan>();

  protected readonly quotaSelected = linkedSignal(() => this.reschedulingData().quotas[0]);
  /** It may be masked or empty. */
  private readonly bankEmail = inject(UserService).userInformation()?.email?.trim() ?? '';
  protected readonly knownEmail = computed(() => this.chosenEmail() ?? this.bankEmail);
  protected readonly email = linkedSignal(this.knownEmail);
  protected readonly isEmailValid = computed(() => {
    const email = this.email();
    return !email || email.includes('*') || AppConstants.EMAIL_PATTERN.test(email.toLowerCase());
  });
  protected readonly simulating = signal(false);

  protected async simulate(event: Event): Promise<void> {
    event.preventDefault();
    if (!this.isEmailValid()) return;
    const { reschedulingKey, debtAmount, card } = this.reschedulingData();
    const email = this.email();
    this.simulating.set(true);
    const { code, ...simulation } = await this.rescheduling.simulateRescheduling({
      reschedulingKey,
      codeQuota: this.quotaSelected().code,
      email,
      debtAmount,
    });
    if (!this.isShown()) return;
    this.simulating.set(false);
    if (isLike(simulation, { reschedulingKey: '', quotaAmount: 0 }))
      this.simulatorValidation.emit({ ...(simulation as ReschedulingSimulation), email, debtAmount, card });
    else await this.dialogs.tellRefusal('simulation', code);
  }
}
