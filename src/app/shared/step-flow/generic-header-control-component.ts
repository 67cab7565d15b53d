import { booleanAttribute, Component, inject, input, output } from '@angular/core';
import { BackButtonDirective } from '@app/shared/button/back-button-directive';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { FocusOnChangeDirective } from '@app/shared/focus/focus-on-change-directive';
import { ProgressBarControlComponent } from './progress-bar-control-component';

/** Top of a page that asks for one thing at a time. The page decides where its arrow and its cross lead. */
@Component({
  selector: 'app-generic-header-control',
  imports: [BackButtonDirective, FocusOnChangeDirective, ProgressBarControlComponent],
  template: `
    <header class="top-bar">
      <button
        type="button"
        class="icon-button i-back"
        aria-label="Volver"
        [appBackButton]="stepsBack()"
        [disabled]="atWork()"
        (click)="backButtonClick.emit()"
      ></button>
      <div class="text" [class.centred]="isCenterTitle()" [appFocusOnChange]="descriptionStep()">
        @if (totalActiveStepInText(); as step) {
          <span class="type-small">Paso {{ step }} de {{ totalStep() }}</span>
        }
        <span class="type-heading">{{ descriptionStep() }}</span>
      </div>
      <button
        type="button"
        class="icon-button i-close"
        aria-label="Cerrar"
        [disabled]="atWork()"
        (click)="closeButtonClick.emit()"
      ></button>
    </header>
    @if (totalStep()) {
      <app-progress-bar-control [totalStep]="totalStep()" [totalActiveStep]="totalActiveStep()" />
    }
  `,
  styles: `
    :host {
      flex: none;
      display: block;
    }
    .text {
      flex: 1;
      display: grid;
      padding-block: var(--space-1);
    }
    .type-small {
      color: var(--color-text);
    }
    @media (max-width: 768px) {
      .centred {
        text-align: center;
      }
    }
    /* Below the global header, as the heading of the page. */
    @media (min-width: 769px) {
      :host {
        display: flex;
        flex-direction: column-reverse;
      }
      .top-bar {
        gap: var(--space-2);
        width: 100%;
        max-width: calc(1120px + 2 * var(--page-margin));
        padding: var(--space-3) calc(var(--page-margin) - 12px) var(--space-2);
        border: 0;
      }
      .type-heading {
        font: var(--type-page);
        letter-spacing: -0.02em;
      }
    }
  `,
})
export class GenericHeaderControlComponent {
  /** Without steps, neither the counter nor the progress bar shows. */
  readonly totalStep = input(0);
  readonly totalActiveStep = input(0);
  readonly totalActiveStepInText = input(0);
  readonly descriptionStep = input('');
  readonly isCenterTitle = input(false, { transform: booleanAttribute });
  /** The arrow leads one step back in what the page asks. The phone's back button follows it there. */
  readonly stepsBack = input(false, { transform: booleanAttribute });

  protected readonly atWork = inject(ExecutionService).atWork;

  readonly backButtonClick = output<void>();
  readonly closeButtonClick = output<void>();
}
