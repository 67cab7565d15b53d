import type { Routes } from '@angular/router';
import { RouteConstants } from '@app/core/constants/route-constants';

export const paymentRoutes: Routes = [
  {
    path: RouteConstants.PAYMENTS,
    title: 'Pagos',
    loadComponent: () => import('./hub/payments-page').then((m) => m.PaymentsPage),
  },
];
