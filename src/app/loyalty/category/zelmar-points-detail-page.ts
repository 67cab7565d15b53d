import { Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { FirebaseLoggerService } from '@app/core/analytics/firebase-logger-service';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { PerseguidoraComponent } from './perseguidora-component';

/** The customer's category as a page of its own, for whoever has its address. */
@Component({
  selector: 'app-zelmar-points-detail',
  imports: [GlobalHeaderComponent, IonContent, PerseguidoraComponent, RouterLink],
  template: `
    <app-global-header title="Puntos Categoría" />
    <ion-content>
      <div class="page">
        <a class="link i-purple-arrow-left" [routerLink]="dashboard">Volver</a>
        <h1 class="page-title">Tus Puntos Categoría</h1>
        <app-perseguidora ownPage (opened)="report($event)" />
      </div>
    </ion-content>
  `,
  styles: `
    @media (max-width: 768px) {
      .link {
        display: none;
      }
    }
  `,
})
export class ZelmarPointsDetailPage {
  private readonly logger = inject(FirebaseLoggerService);

  protected readonly dashboard = `/${HomeRoutes.ZELMAR_POINTS_DASHBOARD}`;

  protected report({ category, isOwn }: { category: string; isOwn: boolean }): void {
    const event = isOwn ? 'btn_verMisBeneficios' : 'btn_verBeneficiosSlider';
    void this.logger.logEvent(event, { categoria: category });
  }
}
