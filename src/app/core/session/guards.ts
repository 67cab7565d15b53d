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
import { AuthService } from './auth-service';
import { StorageKeys } from './session-keys';
import { SignOutService } from './sign-out-service';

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
    // A silent bank ends no session. Home says what can't be loaded.
    if (!status) return injector.get(Router).createUrlTree([RouteConstants.HOME]);
    // Nobody watches over the session yet.
    const reason = status === 401 ? StorageKeys.INACTIVITY_CLOSED_SESSION : undefined;
    void injector.get(SignOutService).signOut(reason);
    return false;
  }
};

/**
 * The browser's history outlives a session. Whoever goes back to a page of an earlier one does not get what that page
 * was handed: it may be another customer's.
 */
export const sessionStateGuard: CanActivateChildFn = () => {
  const session = inject(AuthService).currentToken?.sessionHash;
  const { extras } = inject(Router).currentNavigation()!;
  if (extras.state) {
    const { session: owner = session } = extras.state;
    extras.state = owner === session ? { ...extras.state, session } : undefined;
  }
  return true;
};

/**
 * For pages that work only with the record that the page before them hands over. A page that the customer left to
 * approve something with Kelvo still has it.
 */
export const navigationStateGuard: CanActivateFn = (_route, { url }) => {
  const router = inject(Router);
  const cameFrom = String(router.lastSuccessfulNavigation()?.finalUrl ?? '');
  if (router.currentNavigation()?.extras.state || cameFrom.startsWith(`/${RouteConstants.KELVO_AUTH}`)) {
    return true;
  }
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

function askToSignIn(returnUrl: string): RedirectCommand {
  const login = inject(Router).createUrlTree([RouteConstants.LOGIN], { queryParams: { returnUrl } });
  return new RedirectCommand(login, { replaceUrl: true });
}
