import { Component, computed, input } from '@angular/core';

@Component({
  selector: 'app-progress-bar-control',
  host: {
    role: 'progressbar',
    'aria-label': 'Avance',
    'aria-valuemin': '0',
    '[attr.aria-valuemax]': 'totalStep()',
    '[attr.aria-valuenow]': 'totalActiveStep()',
  },
  template: `
    @for (active of steps(); track $index) {
      <span [class.active]="active"></span>
    }
  `,
  styles: `
    :host {
      flex: none;
      display: flex;
      gap: 1px;
      height: 4px;
      forced-color-adjust: none;
    }
    span {
      flex: 1;
      background: #e1dbe9;
      transition: background var(--motion-base);
    }
    .active {
      background: var(--color-gold);
    }
    @media (min-width: 769px) {
      :host {
        gap: 5px;
      }
    }
  `,
})
export class ProgressBarControlComponent {
  readonly totalStep = input(0);
  readonly totalActiveStep = input(0);

  protected readonly steps = computed(() =>
    Array.from({ length: this.totalStep() }, (_, position) => position < this.totalActiveStep()),
  );
}
