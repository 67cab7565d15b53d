import { inject } from '@angular/core';
import { Router, type CanActivateFn, type Routes } from '@angular/router';
import { AuthService } from '@app/core/auth/auth-service';
import { mobileUserAgentGuard, nativeOnlyGuard } from '@app/core/auth/guards';
import { RouteConstants } from '@app/core/constants/route-constants';

/** Whoever is signed in needs no introduction: the activation knows them. */
const signedOutGuard: CanActivateFn = () =>
  !inject(AuthService).isAuthenticated() || inject(Router).createUrlTree([RouteConstants.DIGITAL_AUTH]);

/** Pages around Kelvo that need nobody to be signed in. */
export const kelvoRoutes: Routes = [
  {
    path: RouteConstants.INTRO_KELVO,
    title: 'Kelvo',
    canActivate: [nativeOnlyGuard, signedOutGuard],
    loadComponent: () => import('./intro/intro-kelvo-page').then((m) => m.IntroKelvoPage),
  },
  {
    path: RouteConstants.DIGITAL_AUTH,
    title: 'Activación Kelvo',
    canActivate: [nativeOnlyGuard],
    loadComponent: () =>
      import('./activation/digital-auth-activation-page').then((m) => m.DigitalAuthActivationPage),
  },
  {
    path: RouteConstants.HELP_KELVO,
    title: 'Ayuda',
    canActivate: [nativeOnlyGuard],
    loadComponent: () => import('./help/help-kelvo-page').then((m) => m.HelpKelvoPage),
  },
  {
    path: RouteConstants.KELVO_QR_REDIRECT,
    title: 'Redireccionando...',
    canActivate: [mobileUserAgentGuard],
    loadComponent: () => import('./help/kelvo-qr-redirect-page').then((m) => m.KelvoQrRedirectPage),
  },
  {
    path: RouteConstants.CHANGE_KELVO_PASSWORD,
    title: 'Cambiar clave Kelvo',
    canActivate: [nativeOnlyGuard],
    loadComponent: () =>
      import('./pin-change/change-kelvo-password-page').then((m) => m.ChangeKelvoPasswordPage),
  },
];

/** Within the signed-in area. */
export const authorizationRoutes: Routes = [
  {
    path: RouteConstants.UNSUBSCRIBE_KELVO,
    title: 'Kelvo',
    loadComponent: () => import('./management/unsubscribe-kelvo-page').then((m) => m.UnsubscribeKelvoPage),
  },
];
