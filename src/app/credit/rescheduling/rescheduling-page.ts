import { Component, ElementRef, inject, signal } from '@angular/core';
import type { ViewDidLeave, ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { BrandMarkComponent } from '@app/shared/brand/brand-mark-component';
import { takeFocusOnChange } from '@app/shared/focus/take-focus';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { scrollToTop } from '@app/shared/step-flow/scroll-to-top';
import { StepAsideComponent } from '@app/shared/step-flow/step-aside-component';
import { CardDebtComponent } from './card-debt-component';
import { ReprogrammingDetailsComponent } from './reprogramming-details-component';
import { ReprogrammingQuestionsComponent } from './reprogramming-questions-component';
import { ReschedulingDialogService } from './rescheduling-dialog-service';
import type { ReschedulableDebt, SimulatedPlan } from './rescheduling-service';
import { SimulatorComponent } from './simulator-component';

/** Leads a customer to a plan for the debt of the credit card: why, over how many months, and on which terms. */
@Component({
  selector: 'app-rescheduling',
  imports: [
    BrandMarkComponent,
    CardDebtComponent,
    GlobalHeaderComponent,
    IonContent,
    ProgressBarControlComponent,
    ReprogrammingDetailsComponent,
    ReprogrammingQuestionsComponent,
    SimulatorComponent,
    StepAsideComponent,
  ],
  templateUrl: './rescheduling-page.html',
  styleUrl: '../../shared/step-flow/step-form.scss',
})
export class ReschedulingPage implements ViewWillEnter, ViewDidLeave {
  protected readonly dialogs = inject(ReschedulingDialogService);
  private readonly page: HTMLElement = inject(ElementRef).nativeElement;

  /** 1 asks questions, 2 for the instalments, 3 for the code. 0 while the customer is elsewhere: all begins anew. */
  protected readonly step = signal(0);
  protected readonly simulationResponse = signal<ReschedulableDebt | undefined>(undefined);
  protected readonly simulationInformation = signal<SimulatedPlan | undefined>(undefined);

  constructor() {
    takeFocusOnChange(
      () => this.step() > 1 && this.step(),
      () => this.page.querySelector('h2')!,
    );
  }

  ionViewWillEnter(): void {
    this.step.set(1);
  }

  ionViewDidLeave(): void {
    this.step.set(0);
  }

  protected nextStepToSelectMonths(result: ReschedulableDebt): void {
    this.simulationResponse.set(result);
    this.simulationInformation.set(undefined);
    this.goTo(2);
  }

  protected nextStepToSimulation(plan: SimulatedPlan): void {
    this.simulationInformation.set(plan);
    this.goTo(3);
  }

  protected goTo(step: number): void {
    this.step.set(step);
    scrollToTop(this.page.querySelector('.page')!);
  }
}
