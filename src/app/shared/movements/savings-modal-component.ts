import { Component, computed, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { capitalizeWords } from '@app/core/utils/texts';
import { CopyButtonComponent } from '@app/shared/copy/copy-button-component';
import { MOVEMENT_RECEIPT_MODAL } from '@app/shared/modal/messages/product-messages';
import { ModalTitleComponent } from '@app/shared/modal/modal-title-component';
import type { Movement } from './movement';

/** The receipt of one movement. */
@Component({
  selector: 'app-savings-modal',
  imports: [CopyButtonComponent, ModalTitleComponent, PrivateDirective],
  template: `
    <header [modalTitle]="texts.title"></header>
    <p appPrivate class="type-heading">{{ description() }}</p>
    <dl appPrivate class="rows">
      <div>
        <dt>Monto operación</dt>
        <dd>{{ movement().receipt?.amount }}</dd>
      </div>
      <div>
        <dt>Fecha</dt>
        <dd>{{ movement().date }}</dd>
      </div>
    </dl>
    <app-copy-button icon="i-share-pink" [textToCopy]="movement().receipt?.textToCopy ?? ''" />
    <button type="button" class="brand-button fill" (click)="dismissModal()">
      {{ texts.primaryButtonText }}
    </button>
  `,
  styleUrl: '../modal/titled-modal.scss',
})
export class SavingsModalComponent {
  private readonly sheet = inject(IonModalToken);

  readonly movement = input.required<Movement>();

  protected readonly texts = MOVEMENT_RECEIPT_MODAL;
  protected readonly description = computed(() => capitalizeWords(this.movement().description));

  protected dismissModal(): void {
    void this.sheet.dismiss();
  }
}
