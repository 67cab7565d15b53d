import { Component, computed, input } from '@angular/core';

/** A dot for each slide, filled up to the current one. */
@Component({
  selector: 'app-stepper',
  host: { role: 'img', '[attr.aria-label]': "currentStep() + ' de ' + amountOfSteps()" },
  template: `
    @for (step of steps(); track step) {
      <span [class]="step <= currentStep() ? 'completed' : 'uncompleted'"></span>
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-2);
    }
    span {
      width: 8px;
      height: 8px;
      border-radius: var(--radius-round);
      transition: background var(--motion-base);
    }
    .completed {
      background: var(--color-primary);
    }
    .uncompleted {
      background: #cdc6d8;
    }
  `,
})
export class StepperComponent {
  readonly amountOfSteps = input.required<number>();
  readonly currentStep = input.required<number>();

  protected readonly steps = computed(() => Array.from({ length: this.amountOfSteps() }, (_, i) => i + 1));
}
