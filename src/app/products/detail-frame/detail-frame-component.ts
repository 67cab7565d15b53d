import { Component, effect, input, model } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { watchWideScreen } from '@app/core/utils/screen-width';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';

interface DetailTab {
  name: string;
  icon: string;
}

/**
 * The page behind a product: its picture, what can be done with it (`action`) and its figures (`side`), then its
 * movements. Tabs stand above them on wide screens alone; phones stay with the first.
 */
@Component({
  selector: 'app-detail-frame',
  imports: [GlobalHeaderComponent, IonContent],
  templateUrl: './detail-frame-component.html',
  styleUrl: './detail-frame-component.scss',
})
export class DetailFrameComponent {
  readonly title = input.required<string>();
  readonly tabs = input<readonly DetailTab[]>([]);
  /** Name of the tab that is shown. */
  readonly selectedTab = model('Movimientos');

  constructor() {
    const isWide = watchWideScreen();
    effect(() => {
      if (!isWide()) this.selectedTab.set('Movimientos');
    });
  }
}
