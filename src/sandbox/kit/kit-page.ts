import { NgComponentOutlet } from '@angular/common';
import { Component, ViewEncapsulation } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { pieces } from './pieces';

/** Every piece of the screen in every state. */
@Component({
  selector: 'app-kit',
  imports: [IonContent, NgComponentOutlet],
  template: `<ion-content>
    <div class="page">
      <h1 class="type-page">Piezas</h1>
      @for (piece of pieces; track piece.name) {
        <section [id]="piece.name">
          <h2 class="type-title">{{ piece.name }}</h2>
          <ng-container *ngComponentOutlet="piece.component" />
        </section>
      }
    </div>
  </ion-content>`,
  encapsulation: ViewEncapsulation.None,
  styles: `
    app-kit {
      section {
        margin-top: var(--space-10);
      }

      section > h2 {
        margin-bottom: var(--space-4);
      }
    }

    .kit-columns {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(100%, 340px), 1fr));
      gap: var(--space-5);
    }

    .kit-row {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3);
      margin-bottom: var(--space-4);
    }
  `,
})
export class KitPage {
  protected readonly pieces = pieces;
}
