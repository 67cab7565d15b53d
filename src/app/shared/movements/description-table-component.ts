import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { ModalService } from '@app/shared/modal/modal-service';
import type { Movement } from './movement';
import { SavingsModalComponent } from './savings-modal-component';

/** The movements of a product, each month on a sheet of its own. One with a receipt opens it. */
@Component({
  selector: 'app-description-table',
  hostDirectives: [PrivateDirective],
  imports: [NgTemplateOutlet],
  templateUrl: './description-table-component.html',
  styleUrl: './description-table-component.scss',
})
export class DescriptionTableComponent {
  private readonly modals = inject(ModalService);

  /** In the order in which they are shown. */
  readonly movements = input.required<readonly Movement[]>();
  readonly emptyMessage = input.required<string>();

  protected readonly months = computed(() => {
    const months: { name: string; movements: Movement[] }[] = [];
    for (const movement of this.movements()) {
      // One without a date stays with those around it.
      const name = movement.date.slice(-7) || (months.at(-1)?.name ?? '');
      if (months.at(-1)?.name !== name) months.push({ name, movements: [] });
      months.at(-1)!.movements.push(movement);
    }
    return months;
  });

  protected showMovementDetailModal(movement: Movement): void {
    void this.modals.show(
      SavingsModalComponent,
      'Constancia de movimiento',
      { movement },
      { cssClass: 'small' },
    );
  }
}
