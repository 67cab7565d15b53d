import { booleanAttribute, Component, input, output } from '@angular/core';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';

/** The customer has Kelvo: on this phone, or on another one, from which it can be moved here. */
@Component({
  selector: 'app-kelvo-activated',
  imports: [BusyDirective, GenericBottomSheetControlComponent],
  template: `
    <section class="card outcome i-pin-card-kelvo" [class.folded]="!isElsewhere()">
      @if (isElsewhere()) {
        <h1 class="type-title">Ya tienes tu Token Digital<br />Kelvo activo en otro dispositivo!</h1>
        <p>
          Por tu seguridad solo puedes tener un Token Digital Kelvo activo. Puedes activarlo en este teléfono,
          dando de baja el anterior.
        </p>
      } @else {
        <h1 class="type-title">Ya tienes tu Token Digital<br />Kelvo activo!</h1>
        <p>Autoriza tus transacciones<br />de manera fácil y segura.</p>
      }
    </section>
    @if (isElsewhere()) {
      <app-generic-bottom-sheet-control>
        <button type="button" class="brand-button" [busy]="moving()" (click)="activate.emit()">
          Activar en este teléfono
        </button>
      </app-generic-bottom-sheet-control>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class KelvoActivatedComponent {
  readonly isElsewhere = input(false, { transform: booleanAttribute });
  readonly moving = input(false);
  /** The customer wants Kelvo on this phone, in the other one's place. */
  readonly activate = output<void>();
}
