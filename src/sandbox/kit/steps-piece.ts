import { Component, signal } from '@angular/core';
import { FieldComponent } from '@app/shared/fields/field-component';
import { MoneyInputDirective } from '@app/shared/money/money-input-directive';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { StepAsideComponent } from '@app/shared/step-flow/step-aside-component';
import { StepDirective } from '@app/shared/step-flow/step-directive';

@Component({
  imports: [
    FieldComponent,
    GenericBottomSheetControlComponent,
    MoneyInputDirective,
    ProgressBarControlComponent,
    StepAsideComponent,
    StepDirective,
  ],
  template: `
    <app-progress-bar-control [totalStep]="2" [totalActiveStep]="step()" />
    <div class="page">
      <app-step-aside
        heading="Transferencia entre mis cuentas"
        notice="No disponible para cuentas mancomunadas."
      />
      <form [appStep]="step() === 1" (submit)="$event.preventDefault(); step.set(2)">
        <h2 class="type-heading">Ingresar datos</h2>
        <div class="questions">
          <app-field label="Cuenta de origen"><input /></app-field>
          <app-field label="Cuenta de destino"><input /></app-field>
          <app-field class="whole" label="Monto"><input moneyInput placeholder="S/" /></app-field>
        </div>
        <app-generic-bottom-sheet-control>
          <button class="brand-button">Continuar</button>
        </app-generic-bottom-sheet-control>
      </form>
      <section [appStep]="step() === 2">
        <h2 class="type-heading">Autorización</h2>
        <div class="details">
          <h3 class="type-strong">Detalle</h3>
          <dl class="rows">
            <div>
              <dt>Monto</dt>
              <dd class="type-heading">S/ 350.00</dd>
            </div>
          </dl>
        </div>
        <button class="link" (click)="step.set(1)">Volver</button>
      </section>
    </div>
  `,
  styleUrl: '../../app/shared/step-flow/step-form.scss',
  styles: '.page { padding: var(--space-5) 0; }',
})
export class StepsPiece {
  protected readonly step = signal(1);
}
