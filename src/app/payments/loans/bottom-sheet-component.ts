import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { ModalTitleComponent } from '@app/shared/modal/modal-title-component';
import { onceReadable } from '@app/shared/modal/once-readable';
import { onPageChange, onWayOut } from '@app/shared/modal/way-out';

/** The customer's last look at a payment. Closes with `true` when they confirm it. */
@Component({
  selector: 'app-bottom-sheet',
  imports: [ModalTitleComponent, PrivateDirective],
  template: `
    <header [modalTitle]="title()"></header>
    <dl appPrivate class="rows">
      @for (row of rows(); track row.label) {
        <div>
          <dt>{{ row.label }}</dt>
          <dd [class.type-title]="$last">{{ row.value }}</dd>
        </div>
      }
    </dl>
    <button type="button" class="brand-button fill" [disabled]="!isReadable()" (click)="sheet.dismiss(true)">
      Confirmar
    </button>
  `,
  styleUrl: '../../shared/modal/titled-modal.scss',
})
export class BottomSheetComponent {
  protected readonly sheet = inject(IonModalToken);
  protected readonly isReadable = onceReadable();

  readonly title = input.required<string>();
  /** The last one is the amount. */
  readonly rows = input.required<readonly { label: string; value: string }[]>();

  constructor() {
    onWayOut(() => void this.sheet.dismiss());
    onPageChange(() => void this.sheet.dismiss());
  }
}
