import { Component, input, output, signal } from '@angular/core';
import { ActivationButtonComponent } from './activation-button-component';
import { DniKinds } from './enrollment-constants';
import type { DniKind } from './onboarding-token';

/** Which of the two identity cards the customer has. */
@Component({
  selector: 'app-dni-kind',
  imports: [ActivationButtonComponent],
  template: `
    <h1 class="type-title" id="dni-kind">Selecciona el DNI que tienes</h1>
    <div role="radiogroup" aria-labelledby="dni-kind">
      @for (kind of kinds; track kind.value) {
        <label class="card" [class]="kind.icon">
          {{ kind.label }}
          <input type="radio" name="dni-kind" (change)="selected.set(kind.value)" />
        </label>
      }
    </div>
    <app-activation-button
      [asksForTerms]="asksForTerms()"
      [disabled]="!selected()"
      (pressed)="chosen.emit(selected()!)"
    >
      Continuar
    </app-activation-button>
  `,
  styleUrl: './activation-step.scss',
})
export class DniKindComponent {
  readonly asksForTerms = input(false);
  readonly chosen = output<DniKind>();

  protected readonly kinds = (['CPA', 'CP'] as const).map((value) => ({ value, ...DniKinds[value] }));
  protected readonly selected = signal<DniKind | undefined>(undefined);
}
