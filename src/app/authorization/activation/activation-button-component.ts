import { Component, input, output, signal } from '@angular/core';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { CheckboxPoliciesComponent } from './checkbox-policies-component';

/** Leads on from a screen of the activation. The first one also asks for the terms. */
@Component({
  selector: 'app-activation-button',
  imports: [CheckboxPoliciesComponent, GenericBottomSheetControlComponent],
  template: `
    <app-generic-bottom-sheet-control>
      <div>
        @if (asksForTerms()) {
          <app-checkbox-policies [(terms)]="terms" />
        }
        <button
          type="button"
          class="brand-button"
          [disabled]="disabled() || (asksForTerms() && !terms())"
          (click)="pressed.emit()"
        >
          <ng-content />
        </button>
      </div>
    </app-generic-bottom-sheet-control>
  `,
  styles: `
    :host {
      display: contents;
    }
    div {
      display: grid;
      gap: var(--space-2);
    }
  `,
})
export class ActivationButtonComponent {
  readonly asksForTerms = input(false);
  readonly disabled = input(false);
  readonly pressed = output<void>();

  protected readonly terms = signal(false);
}
