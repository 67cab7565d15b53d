import type { Routes } from '@angular/router';
import { RouteConstants } from '@app/core/constants/route-constants';

export const creditRoutes: Routes = [
  {
    path: RouteConstants.CREDIT,
    title: 'Préstamos',
    loadComponent: () => import('./loans/credit-list-consum-page').then((m) => m.CreditListConsumPage),
  },
];
