import { Location } from '@angular/common';
import { inject, Injector } from '@angular/core';
import {
  RedirectCommand,
  Router,
  type CanActivateChildFn,
  type CanActivateFn,
  type CanMatchFn,
} from '@angular/router';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { Environment } from '@app/core/environment/environment';
import type { MappedHttpError } from '@app/core/http/error-interceptor';
import { isNative } from '@app/core/phone/platform';
import { navigationState } from '@app/core/utils/navigation-state';
import { AuthService } from './auth-service';
import { SignOutService } from './sign-out-service';
import { Visits } from './visits';

/** Closes the area while the bank is in maintenance. */
export const maintenanceGuard: CanMatchFn = () =>
  !Environment.MAINTENANCE || inject(Router).createUrlTree([RouteConstants.MAINTENANCE]);

export const maintenancePageGuard: CanMatchFn = () =>
  Environment.MAINTENANCE || inject(Router).createUrlTree([RouteConstants.LOGIN]);

/** Sends a signed-in customer home. */
export const noAuthGuard: CanMatchFn = () =>
  !inject(AuthService).isAuthenticated() || inject(Router).createUrlTree([RouteConstants.HOME]);

export const nativeOnlyGuard: CanActivateFn = () =>
  isNative() || inject(Router).createUrlTree([RouteConstants.HOME]);

export const mobileUserAgentGuard: CanActivateFn = () =>
  /iphone|android/i.test(navigator.userAgent) || inject(Router).createUrlTree([RouteConstants.HOME]);

/**
 * Asks for a sign-in first, which then leads to the address that was wanted. Home finds out by itself who the
 * customer is; the pages behind it take that for known.
 */
export const authGuard: CanActivateFn = async (_route, { url }) => {
  const injector = inject(Injector);
  if (!inject(AuthService).isAuthenticated()) return askToSignIn(url);
  if (url === `/${RouteConstants.HOME}`) return true;
  try {
    const { UserService } = await import('@app/core/data/user-service');
    await injector.get(UserService).getUserInformation();
    return true;
  } catch (failure) {
    const { status } = failure as MappedHttpError;
    // A silent bank ends no session: home says what can't be loaded. It also finds out why the bank has ended one.
    if (!status || status === 401) return injector.get(Router).createUrlTree([RouteConstants.HOME]);
    void injector.get(SignOutService).signOut();
    return false;
  }
};

/**
 * Nobody gets back what another customer's page was handed, nor what led to something that was sent to the bank: it
 * would be offered anew.
 */
export const visitGuard: CanActivateChildFn = (route, { url }) => {
  const router = inject(Router);
  const visits = inject(Visits);
  visits.begin(route);
  const visit = visits.current();
  const isOver = visit && visits.isSpent(visit) && !comesFromApproval(router);
  if (!isOver || url === `/${RouteConstants.HOME}`) return true;
  return router.parseUrl(route.data['menuEntry'] ?? `/${RouteConstants.HOME}`);
};

/** For pages that work only with the record that the page before them hands over. */
export const navigationStateGuard: CanActivateFn = (_route, { url }) => {
  const router = inject(Router);
  if (navigationState() || comesFromApproval(router)) return true;
  const { TRANSFER, TRANSFERS, VOUCHER_TRANSFER, VOUCHER_TRANSFER_NEW } = HomeRoutes;
  const ofTransfers = [TRANSFER, VOUCHER_TRANSFER, VOUCHER_TRANSFER_NEW].some((path) => url === `/${path}`);
  return router.parseUrl(`/${ofTransfers ? TRANSFERS : RouteConstants.HOME}`);
};

/** For the map of a branch, and others that show what was chosen on a fresh page before: they can't open first. */
export const mapDirectEntryGuard: CanActivateFn = () => {
  const router = inject(Router);
  return router.url !== '/' || router.parseUrl('/');
};

/** After a sign-in: leads to the page that was asked for, from which the way back is home. */
export const returnUrlGuard: CanActivateFn = ({ queryParams }) => {
  const returnUrl: string | undefined = queryParams['returnUrl'];
  if (!returnUrl) return true;
  inject(Location).replaceState(`/${RouteConstants.HOME}`);
  return new RedirectCommand(inject(Router).parseUrl(returnUrl), { replaceUrl: false });
};

/** A page that the customer left to approve something with Kelvo is still theirs. */
function comesFromApproval(router: Router): boolean {
  const before = String(router.lastSuccessfulNavigation()?.finalUrl ?? '');
  return before.startsWith(`/${RouteConstants.KELVO_AUTH}`);
}

function askToSignIn(returnUrl: string): RedirectCommand {
  const login = inject(Router).createUrlTree([RouteConstants.LOGIN], { queryParams: { returnUrl } });
  return new RedirectCommand(login, { replaceUrl: true });
}
