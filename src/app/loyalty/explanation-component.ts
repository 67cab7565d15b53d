import { Component, computed, inject, input } from '@angular/core';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { SimpleTooltipComponent } from '@app/shared/tooltip/simple-tooltip-component';

/** What the figure or list beside it means: phones open a message, wide screens show it to a resting pointer. */
@Component({
  selector: 'app-explanation',
  imports: [SimpleTooltipComponent],
  template: `
    <button
      type="button"
      class="icon-button i-info-purple phones-only"
      [attr.aria-label]="'Más información: ' + about().title"
      (click)="modals.open(about())"
    ></button>
    <app-simple-tooltip [text]="text()" />
  `,
  styles: `
    :host {
      --icon-size: 20px;
      --tooltip-width: 400px;
    }
  `,
})
export class ExplanationComponent {
  protected readonly modals = inject(ModalService);

  readonly about = input.required<ModalOptions>();
  protected readonly text = computed(() => `<b>${this.about().title}</b><br>${this.about().message}`);
}
