import { Component, computed, input, output, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { type CodeRule, CodeRulesComponent } from '@app/shared/fields/code-rules-component';
import { NewCodeComponent } from '@app/shared/fields/new-code-component';
import { ActivationButtonComponent } from './activation-button-component';
import { describePinRules, pinRule } from './kelvo-pin-rules';

/** The PIN by which the customer will approve transactions. */
@Component({
  selector: 'app-prepare-kelvo',
  imports: [ActivationButtonComponent, CodeRulesComponent, FormField, NewCodeComponent],
  template: `
    <h2 class="type-title">Crea tu Kelvo</h2>
    <p>Con esta clave autorizarás tus transacciones</p>
    <app-new-code named label="Clave" [wrong]="isBroken()" [formField]="form.pin" />
    <app-new-code
      named
      label="Confirmar clave"
      [wrong]="rules()[2].state === 'broken'"
      [formField]="form.repeatPin"
    />
    <div>
      <h3 class="type-control">Tu clave debe ser:</h3>
      <app-code-rules [rules]="rules()" />
    </div>
    <app-activation-button
      [asksForTerms]="asksForTerms()"
      [disabled]="!isReady()"
      (pressed)="saveKelvoFactor.emit(entries().pin)"
    >
      Crear Kelvo
    </app-activation-button>
  `,
  styleUrl: './activation-step.scss',
  styles: `
    h3 {
      margin-bottom: var(--space-3);
    }
  `,
})
export class PrepareKelvoComponent {
  readonly asksForTerms = input(false);
  readonly saveKelvoFactor = output<string>();

  protected readonly entries = signal({ pin: '', repeatPin: '' });
  protected readonly form = form(this.entries);

  protected readonly rules = computed<CodeRule[]>(() => {
    const { pin, repeatPin } = this.entries();
    return [...describePinRules(pin), pinRule('Igual en ambos campos.', repeatPin, pin === repeatPin)];
  });
  protected readonly isBroken = computed(() => this.rules().some(({ state }) => state === 'broken'));
  protected readonly isReady = computed(() => this.rules().every(({ state }) => state === 'kept'));
}
