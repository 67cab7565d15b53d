/*
 * Lays out the brand buttons, links and icon buttons in their resting, focused, disabled and busy
 * looks. The states are fixed in the template, except for the first busy button, whose signal is
 * raised by its own click and lowered by a timer. The kitFocused attribute draws the focus on
 * several controls at once.
 */
import { Component, signal } from '@angular/core';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { FocusedDirective } from './focused-directive';

@Component({
  imports: [BusyDirective, FocusedDirective],
  template: `
    <div class="kit-row">
      <button class="brand-button primary">Continuar</button>
      <button class="brand-button secondary">Volver al inicio</button>
    </div>
    <div class="kit-row">
      <button class="brand-button primary" kitFocused>Continuar</button>
      <button class="brand-button secondary" kitFocused>Volver al inicio</button>
    </div>
    <div class="kit-row">
      <button class="brand-button primary" disabled>Continuar</button>
      <button class="brand-button secondary" disabled>Volver al inicio</button>
    </div>
    <div class="kit-row">
      <button class="brand-button primary" [busy]="busy()" (click)="work()">Tocar</button>
      <button class="brand-button primary" [busy]="true">Transferir</button>
      <button class="brand-button secondary" [busy]="true">Reenviar</button>
    </div>
    <div class="kit-row">
      <a class="link" href="/kit">¿Necesitas crear o recuperar tu contraseña?</a>
      <button class="link i-download">Descargar comprobante</button>
      <button class="icon-button i-menu" aria-label="Menú"></button>
      <button class="icon-button i-menu" aria-label="Menú" kitFocused></button>
    </div>
  `,
})
export class ButtonsPiece {
  protected readonly busy = signal(false);

  /**
   * The click returns at once and the timer ends the busy state after 2000 ms, long enough to see
   * the change in both directions.
   */
  protected work(): void {
    this.busy.set(true);
    setTimeout(() => this.busy.set(false), 2000);
  }
}
