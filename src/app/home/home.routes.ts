import type { Routes } from '@angular/router';

export const homeRoutes: Routes = [
  { path: '', loadComponent: () => import('./dashboard/dashboard-page').then((m) => m.DashboardPage) },
];
