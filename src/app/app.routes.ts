import type { Routes } from '@angular/router';
import { RouteConstants } from '@app/core/constants/route-constants';
import { authGuard, maintenanceGuard, maintenancePageGuard, noAuthGuard } from '@app/core/session/guards';

export const routes: Routes = [
  {
    path: RouteConstants.LOGIN,
    canMatch: [maintenanceGuard, noAuthGuard],
    loadComponent: () => import('./access/login/login-page').then((m) => m.LoginPage),
  },
  {
    path: RouteConstants.MAINTENANCE,
    canMatch: [maintenancePageGuard],
    loadComponent: () => import('./access/maintenance/maintenance-page').then((m) => m.MaintenancePage),
  },
  {
    path: RouteConstants.HOME,
    canMatch: [maintenanceGuard],
    canActivate: [authGuard],
    loadChildren: () => import('./home/home.routes').then((m) => m.homeRoutes),
  },
  { path: '**', redirectTo: RouteConstants.LOGIN },
];
