/*
 * Shows checkboxes, radio buttons, switches and the terms check, some bound to a small form and
 * the others left to the browser. Unbound controls keep their own state, and the disabled ones
 * show how a choice looks when it cannot be changed.
 */
import { Component, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { TermsCodes } from '@app/core/constants/terms-codes';
import { TermsCheckComponent } from '@app/shared/terms/terms-check-component';
import { FocusedDirective } from './focused-directive';

@Component({
  imports: [FocusedDirective, FormField, TermsCheckComponent],
  template: `
    <div class="kit-row">
      <label class="check"><input type="checkbox" [formField]="form.terms" /> Acepto los términos</label>
      <label class="check"><input type="checkbox" /> Recordarme</label>
      <label class="check"><input type="checkbox" kitFocused /> Con el foco</label>
      <label class="check"><input type="checkbox" checked disabled /> No se puede cambiar</label>
    </div>
    <div class="kit-row">
      <label class="check"><input type="radio" value="now" [formField]="form.when" /> Inmediata</label>
      <label class="check"><input type="radio" value="later" [formField]="form.when" /> Diferida</label>
      <label class="check"><input type="radio" disabled /> No disponible</label>
    </div>
    <div class="kit-row">
      <label class="check"
        ><input type="checkbox" class="switch" [formField]="form.terms" /> Compras por internet</label
      >
      <label class="check"><input type="checkbox" class="switch" /> Retiros</label>
      <label class="check"><input type="checkbox" class="switch" disabled /> Viajes</label>
    </div>
    <app-terms-check [code]="terms" />
  `,
})
export class ChoicesPiece {
  protected readonly terms = TermsCodes.LOAN_PAYMENT;
  /**
   * The terms value drives both the first checkbox and the first switch, so changing one moves the
   * other. The two bound radio buttons share when: it starts as now, which selects Inmediata, and
   * choosing Diferida sets it to later.
   */
  protected readonly form = form(signal({ terms: true, when: 'now' }));
}
