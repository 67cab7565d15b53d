import { Component, effect, input, model } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { fromEvent, map } from 'rxjs';
import { AppConstants } from '@app/core/constants/app-constants';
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
    const query = matchMedia(`(max-width: ${AppConstants.Breakpoints.TABLET - 1}px)`);
    const isNarrow = toSignal(fromEvent(query, 'change').pipe(map(() => query.matches)), {
      initialValue: query.matches,
    });
    effect(() => {
      if (isNarrow()) this.selectedTab.set('Movimientos');
    });
  }
}
