import { Component, input, output, signal } from '@angular/core';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { CheckboxPoliciesComponent } from './checkbox-policies-component';

/** How to take pictures that the bank can use. */
@Component({
  selector: 'app-capture-instructions',
  host: { '[attr.title]': 'null' },
  imports: [CheckboxPoliciesComponent, GenericBottomSheetControlComponent],
  template: `
    <h2 class="type-title">{{ title() }}</h2>
    <div class="card tips" [class]="icon()">
      <h3 class="type-strong">Algunos tips:</h3>
      <ul>
        @for (tip of tips(); track tip) {
          <li class="i-rule-kept">{{ tip }}</li>
        }
      </ul>
    </div>
    <app-generic-bottom-sheet-control>
      <div class="end">
        @if (asksForTerms()) {
          <app-checkbox-policies [(terms)]="terms" />
        }
        <button
          type="button"
          class="brand-button"
          [disabled]="asksForTerms() && !terms()"
          (click)="ready.emit()"
        >
          {{ button() }}
        </button>
      </div>
    </app-generic-bottom-sheet-control>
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

  protected readonly terms = signal(false);
}
