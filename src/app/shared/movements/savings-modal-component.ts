import { Component, computed, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { capitalizeWords } from '@app/core/utils/texts';
import { CopyButtonComponent } from '@app/shared/copy/copy-button-component';
import { MOVEMENT_RECEIPT_MODAL } from '@app/shared/modal/messages/product-messages';
import type { Movement } from './movement';

/** The receipt of one movement. */
@Component({
  selector: 'app-savings-modal',
  imports: [CopyButtonComponent, PrivateDirective],
  template: `
    <header>
      <h2 class="type-title">{{ texts.title }}</h2>
      <button type="button" class="icon-button i-close" aria-label="Cerrar" (click)="dismissModal()"></button>
    </header>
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
