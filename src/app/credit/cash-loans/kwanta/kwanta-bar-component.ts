import { Component, inject, output } from '@angular/core';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';

/** Away from a step: to the one before, or out of the page. */
export type KwantaWay = 'back' | 'out';

/** The ways away from a step, beside the button that ends it, which stands in the element. */
@Component({
  selector: 'app-kwanta-bar',
  imports: [GenericBottomSheetControlComponent],
  template: `
    <app-generic-bottom-sheet-control>
      <button type="button" class="link i-back" [disabled]="atWork()" (click)="left.emit('back')">
        Volver
      </button>
      <button type="button" class="brand-button secondary" [disabled]="atWork()" (click)="left.emit('out')">
        Cancelar
      </button>
      <ng-content />
    </app-generic-bottom-sheet-control>
  `,
  styles: `
    :host {
      display: contents;
    }
    .link {
      align-self: center;
    }
    /* The header of phones has an arrow. */
    @media (max-width: 768px) {
      .link {
        display: none;
      }
    }
    @media (min-width: 769px) {
      app-generic-bottom-sheet-control {
        flex-wrap: wrap;
      }
      .link {
        margin-right: auto;
      }
    }
  `,
})
export class KwantaBarComponent {
  readonly left = output<KwantaWay>();

  protected readonly atWork = inject(ExecutionService).atWork;
}
