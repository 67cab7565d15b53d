import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular';

/** Stands on top of a modal that is drawn by `titled-modal.scss`, with the cross that closes it without an answer. */
@Component({
  selector: 'header[modalTitle]',
  template: `
    <h2 class="type-title">{{ modalTitle() }}</h2>
    <button type="button" class="icon-button i-close" aria-label="Cerrar" (click)="sheet.dismiss()"></button>
  `,
})
export class ModalTitleComponent {
  protected readonly sheet = inject(IonModalToken);

  readonly modalTitle = input.required<string>();
}
