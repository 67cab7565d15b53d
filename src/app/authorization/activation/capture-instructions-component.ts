import { Component, input, output } from '@angular/core';
import { ActivationButtonComponent } from './activation-button-component';

/** How to take pictures that the bank can use. */
@Component({
  selector: 'app-capture-instructions',
  host: { '[attr.title]': 'null' },
  imports: [ActivationButtonComponent],
  template: `
    <h1 class="type-title">{{ title() }}</h1>
    <div class="card tips" [class]="icon()">
      <h2 class="type-strong">Algunos tips:</h2>
      <ul>
        @for (tip of tips(); track tip) {
          <li class="i-rule-kept">{{ tip }}</li>
        }
      </ul>
    </div>
    <app-activation-button [asksForTerms]="asksForTerms()" (pressed)="ready.emit()">
      {{ button() }}
    </app-activation-button>
  `,
  styleUrl: './activation-step.scss',
})
export class CaptureInstructionsComponent {
  readonly title = input.required<string>();
  readonly button = input.required<string>();
  readonly icon = input.required<string>();
  readonly tips = input.required<string[]>();
  readonly asksForTerms = input(false);
  readonly ready = output<void>();
}
