import { Component, input, output, signal } from '@angular/core';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { CheckboxPoliciesComponent } from './checkbox-policies-component';
import { DniKinds } from './enrollment-constants';
import type { DniKind } from './onboarding-token';

/** Which of the two identity cards the customer has. */
@Component({
  selector: 'app-dni-kind',
  imports: [CheckboxPoliciesComponent, GenericBottomSheetControlComponent],
  template: `
    <h2 class="type-title" id="dni-kind">Selecciona el DNI que tienes</h2>
    <div role="radiogroup" aria-labelledby="dni-kind">
      @for (kind of kinds; track kind.value) {
        <label class="card" [class]="kind.icon">
          {{ kind.label }}
          <input type="radio" name="dni-kind" (change)="selected.set(kind.value)" />
        </label>
      }
    </div>
    <app-generic-bottom-sheet-control>
      <div class="end">
        @if (asksForTerms()) {
          <app-checkbox-policies [(terms)]="terms" />
        }
        <button
          type="button"
          class="brand-button"
          [disabled]="!selected() || (asksForTerms() && !terms())"
          (click)="chosen.emit(selected()!)"
        >
          Continuar
        </button>
      </div>
    </app-generic-bottom-sheet-control>
  `,
  styleUrl: './activation-step.scss',
})
export class DniKindComponent {
  readonly asksForTerms = input(false);
  readonly chosen = output<DniKind>();

  protected readonly kinds = (['CPA', 'CP'] as const).map((value) => ({ value, ...DniKinds[value] }));
  protected readonly selected = signal<DniKind | undefined>(undefined);
  protected readonly terms = signal(false);
}
