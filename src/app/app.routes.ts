import type { Routes } from '@angular/router';
import { kelvoRoutes } from '@app/authorization/authorization.routes';
import {
  authGuard,
  maintenanceGuard,
  maintenancePageGuard,
  nativeOnlyGuard,
  noAuthGuard,
} from '@app/core/auth/guards';
import { RouteConstants } from '@app/core/constants/route-constants';
import { branchRoutes } from '@app/promotions/promotions.routes';
import { LoginPage } from './access/login/login-page';
import { kitRoutes } from './kit.routes';

const enrollmentPage = () => import('./access/enrollment/enrollment-page').then((m) => m.EnrollmentPage);

export const routes: Routes = [
  ...kitRoutes,
  {
    path: RouteConstants.ENROLLMENT,
    title: 'Crear o recuperar tu contraseña',
    canMatch: [maintenanceGuard, noAuthGuard],
    loadComponent: enrollmentPage,
  },
  {
    path: RouteConstants.PASSWORD_RESET,
    title: 'Crear o recuperar tu contraseña',
    canMatch: [maintenanceGuard, noAuthGuard],
    data: { isReset: true },
    loadComponent: enrollmentPage,
  },
  {
    path: RouteConstants.LOGIN,
    title: 'Ingresa a tu banca',
    canMatch: [maintenanceGuard, noAuthGuard],
    // Nearly every visit begins here. Loaded apart, the page would cost a slow connection several trips more.
    component: LoginPage,
  },
  {
    path: RouteConstants.MAINTENANCE,
    title: 'Estamos en mantenimiento',
    canMatch: [maintenancePageGuard],
    loadComponent: () => import('./access/maintenance/maintenance-page').then((m) => m.MaintenancePage),
  },
  {
    path: RouteConstants.HOME,
    canMatch: [maintenanceGuard],
    canActivate: [authGuard],
    loadChildren: () => import('./home/home.routes').then((m) => m.homeRoutes),
  },
  ...kelvoRoutes,
  {
    path: RouteConstants.KELVO_AUTH,
    title: 'Autorización',
    canActivate: [nativeOnlyGuard],
    loadComponent: () =>
      import('./products/approval/digital-auth-form-page').then((m) => m.DigitalAuthFormPage),
  },
  {
    path: RouteConstants.EMERGENCY,
    title: 'Emergencias',
    canMatch: [maintenanceGuard],
    loadComponent: () => import('./card-control/emergency/emergency-page').then((m) => m.EmergencyPage),
  },
  ...branchRoutes,
  { path: '**', redirectTo: RouteConstants.LOGIN },
];
