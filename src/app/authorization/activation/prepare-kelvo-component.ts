import { Component, computed, input, output, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { type CodeRule, CodeRulesComponent } from '@app/shared/fields/code-rules-component';
import { NewCodeComponent } from '@app/shared/fields/new-code-component';
import { ActivationButtonComponent } from './activation-button-component';
import { describePinRules, pinRule } from './kelvo-pin-rules';

const usualTexts = {
  title: 'Crea tu Kelvo',
  purpose: 'Con esta clave autorizarás tus transacciones',
  pin: 'Clave',
  repeatPin: 'Confirmar clave',
  mismatch: '',
  advice: '',
};

const unconfiguredTexts = {
  title: '¡Paso final! Crea tu clave Kelvo',
  purpose: 'Lo utilizarás para autorizar tus transacciones',
  pin: 'Crea un Kelvo de 6 dígitos',
  repeatPin: 'Repite tu Kelvo para confirmar',
  mismatch: 'El Kelvo de confirmación no coincide con el ingresado anteriormente.',
  advice:
    'La clave Kelvo debe ser distinta a tu clave digital con la que ingresas a todos los canales digitales. Este Kelvo es personal e intransferible.',
};

/** The PIN by which the customer will approve transactions. */
@Component({
  selector: 'app-prepare-kelvo',
  imports: [ActivationButtonComponent, CodeRulesComponent, FormField, NewCodeComponent],
  template: `
    @let shown = texts();
    <h1 class="type-title">{{ shown.title }}</h1>
    <p>{{ shown.purpose }}</p>
    <app-new-code named closesKeyboard [label]="shown.pin" [wrong]="isBroken()" [formField]="form.pin" />
    <app-new-code
      named
      closesKeyboard
      [label]="shown.repeatPin"
      [wrong]="differs()"
      [error]="differs() ? shown.mismatch : ''"
      [formField]="form.repeatPin"
    />
    <div>
      <h2 class="type-control">Tu clave debe ser:</h2>
      <app-code-rules [rules]="rules()" />
    </div>
    @if (shown.advice) {
      <p class="notice i-info-purple">
        <span>{{ shown.advice }}</span>
      </p>
    }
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
    h2 {
      margin-bottom: var(--space-3);
    }
  `,
})
export class PrepareKelvoComponent {
  readonly asksForTerms = input(false);
  /** For a bank that has configured nothing about Kelvo yet. */
  readonly unconfigured = input(false);
  readonly saveKelvoFactor = output<string>();

  protected readonly texts = computed(() => (this.unconfigured() ? unconfiguredTexts : usualTexts));
  protected readonly entries = signal({ pin: '', repeatPin: '' });
  protected readonly form = form(this.entries);

  private readonly sameness = computed(() => {
    const { pin, repeatPin } = this.entries();
    return pinRule('Igual en ambos campos.', repeatPin, pin === repeatPin);
  });
  protected readonly rules = computed<CodeRule[]>(() => [
    ...describePinRules(this.entries().pin),
    this.sameness(),
  ]);
  protected readonly differs = computed(() => this.sameness().state === 'broken');
  protected readonly isBroken = computed(() => this.rules().some(({ state }) => state === 'broken'));
  protected readonly isReady = computed(() => this.rules().every(({ state }) => state === 'kept'));
}
