import type { Routes } from '@angular/router';
import { RouteConstants } from '@app/core/constants/route-constants';

export const transferRoutes: Routes = [
  {
    path: RouteConstants.TRANSFERS,
    loadComponent: () => import('./menu/transfers-page').then((m) => m.TransfersPage),
  },
];
