import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';

/** What the customer's points are, what they buy, and what they bought. */
@Component({
  selector: 'app-zelmar-points-dashboard',
  imports: [GlobalHeaderComponent, IonContent],
  template: `
    <app-global-header title="Zelmar Oltrea" />
    <ion-content>
      <div class="page"><h1 class="page-title">Explora tus Zelmar Oltrea</h1></div>
    </ion-content>
  `,
})
export class ZelmarPointsDashboardPage {}
