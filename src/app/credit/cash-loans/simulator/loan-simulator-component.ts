import { Component, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { StepAsideComponent } from '@app/shared/step-flow/step-aside-component';
import { LoanAmountComponent } from '../loan-amount-component';

/** The frame of a page on which customers put a loan together. Its steps stand in the element. */
@Component({
  selector: 'app-loan-simulator',
  imports: [
    GlobalHeaderComponent,
    IonContent,
    LoanAmountComponent,
    ProgressBarControlComponent,
    StepAsideComponent,
  ],
  template: `
    <app-global-header
      customBackEvent
      stepsBack
      hideMenu
      [title]="title()"
      (backButtonClick)="backStep.emit()"
    />
    <app-progress-bar-control [totalStep]="5" [totalActiveStep]="progress()" />
    <ion-content>
      <div class="page numbered">
        <app-step-aside heading="Préstamos" picture="credit-card">
          <app-loan-amount label="Tienes disponible hasta" [amount]="available()" />
        </app-step-aside>
        <ng-content />
      </div>
    </ion-content>
  `,
  styleUrls: ['../../../shared/step-flow/step-form.scss', '../loan-steps.scss'],
  // Header and content belong to the page around them.
  styles: ':host { display: contents; }',
})
export class LoanSimulatorComponent {
  /** Says what the current step is about. */
  readonly title = input.required<string>();
  /** Steps done, with the current one. The pages that follow have the last two. */
  readonly progress = input.required<number>();
  /** The most that the customer can get. */
  readonly available = input.required<number>();
  readonly backStep = output<void>();
}
