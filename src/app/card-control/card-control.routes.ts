import type { Routes } from '@angular/router';
import { RouteConstants } from '@app/core/constants/route-constants';

export const cardControlRoutes: Routes = [
  {
    path: RouteConstants.EMERGENCY,
    title: 'Emergencias',
    loadComponent: () => import('./emergency/emergency-page').then((m) => m.EmergencyPage),
  },
];
