import { Component, input, type ResourceRef } from '@angular/core';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { DescriptionTableComponent } from '@app/shared/movements/description-table-component';
import type { Movement } from '@app/shared/movements/movement';
import { RetryComponent } from '@app/shared/retry/retry-component';

/** A product's movements, as soon as they are there. */
@Component({
  selector: 'app-latest-movements',
  imports: [DescriptionTableComponent, RetryComponent, ZelmarLoaderComponent],
  template: `
    <h2 class="type-heading">Tus últimos movimientos</h2>
    @let list = movements();
    @if (list.hasValue()) {
      <app-description-table [emptyMessage]="emptyMessage()" [movements]="list.value()" />
    } @else if (list.error()) {
      <app-retry what="tus movimientos" (retry)="list.reload()" />
    } @else {
      <app-zelmar-loader size="big" />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
    }
  `,
})
export class LatestMovementsComponent {
  readonly movements = input.required<ResourceRef<Movement[] | undefined>>();
  readonly emptyMessage = input('Aún no tienes movimientos en tu tarjeta');
}
