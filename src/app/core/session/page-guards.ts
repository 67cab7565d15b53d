import { Location } from '@angular/common';
import { inject } from '@angular/core';
import { RedirectCommand, Router, type CanActivateFn } from '@angular/router';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';

/** After a sign-in: leads to the page that the customer wanted, from which the way back is home. */
export const returnUrlGuard: CanActivateFn = ({ queryParams }) => {
  const returnUrl: string | undefined = queryParams['returnUrl'];
  if (!returnUrl) return true;
  inject(Location).replaceState(`/${RouteConstants.HOME}`);
  return new RedirectCommand(inject(Router).parseUrl(returnUrl), { replaceUrl: false });
};

/** For pages that show what the page before them hands over. The approval page returns to them without it. */
export const navigationStateGuard: CanActivateFn = (_route, { url }) => {
  const router = inject(Router);
  const previous = String(router.lastSuccessfulNavigation()?.finalUrl ?? '');
  if (router.currentNavigation()?.extras.state || previous.startsWith(`/${RouteConstants.KELVO_AUTH}`)) {
    return true;
  }
  return router.createUrlTree([
    url === `/${HomeRoutes.TRANSFER}` ? HomeRoutes.TRANSFERS : RouteConstants.HOME,
  ]);
};

/** The map of branches shows what the list hands over: it can't be the first page. */
export const mapDirectEntryGuard: CanActivateFn = () => {
  const router = inject(Router);
  return router.url !== '/' || router.createUrlTree(['/']);
};
