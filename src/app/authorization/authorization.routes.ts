import type { Routes } from '@angular/router';
import { RouteConstants } from '@app/core/constants/route-constants';
import { mobileUserAgentGuard, nativeOnlyGuard } from '@app/core/session/guards';

/** Pages around Kelvo that need nobody to be signed in. */
export const kelvoRoutes: Routes = [
  {
    path: RouteConstants.INTRO_KELVO,
    canActivate: [nativeOnlyGuard],
    children: toCome(),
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
    canActivate: [nativeOnlyGuard],
    children: toCome(),
  },
  {
    path: RouteConstants.KELVO_QR_REDIRECT,
    canActivate: [mobileUserAgentGuard],
    children: toCome(),
  },
  {
    path: RouteConstants.CHANGE_KELVO_PASSWORD,
    canActivate: [nativeOnlyGuard],
    children: toCome(),
  },
];

/** Within the signed-in area. */
export const authorizationRoutes: Routes = [{ path: RouteConstants.UNSUBSCRIBE_KELVO, children: toCome() }];

/** Stands in for a page that is still to come. */
function toCome(): Routes {
  return [{ path: '**', redirectTo: `/${RouteConstants.LOGIN}` }];
}
