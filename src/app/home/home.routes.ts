import type { Routes } from '@angular/router';
import { transferRoutes } from '@app/transfers/transfers.routes';

export const homeRoutes: Routes = [
  { path: '', loadComponent: () => import('./dashboard/dashboard-page').then((m) => m.DashboardPage) },
  ...transferRoutes,
];
