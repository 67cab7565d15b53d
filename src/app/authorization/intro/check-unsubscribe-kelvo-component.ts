import { Component } from '@angular/core';
import { RouterLink } from '@angular/router';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';

/** Kelvo was removed from this phone. */
@Component({
  selector: 'app-check-unsubscribe-kelvo',
  imports: [GenericBottomSheetControlComponent, RouterLink],
  template: `
    <section class="card outcome i-check-purple">
      <h1 class="type-title">¡Listo! tu Kelvo fue dado de baja</h1>
      <p>Si quieres activarlo nuevamente puedes hacerlo desde la app, en el botón de Kelvo</p>
    </section>
    <app-generic-bottom-sheet-control>
      <a class="brand-button" routerLink="/login" replaceUrl>Volver al inicio</a>
    </app-generic-bottom-sheet-control>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class CheckUnsubscribeKelvoComponent {}
