import { inject, Injector } from '@angular/core';
import { RedirectCommand, Router, type CanActivateFn, type CanMatchFn } from '@angular/router';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { Environment } from '@app/core/environment/environment';
import { isNative } from '@app/core/phone/platform';
import { AuthService } from './auth-service';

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
  const auth = inject(AuthService);
  const router = inject(Router);
  const injector = inject(Injector);
  if (!auth.isAuthenticated()) return askToSignIn(router, url);
  if (url === `/${RouteConstants.HOME}`) return true;
  try {
    const { UserService } = await import('@app/core/data/user-service');
    await injector.get(UserService).getUserInformation();
    return true;
  } catch {
    await auth.signOut();
    return askToSignIn(router, `/${RouteConstants.HOME}`);
  }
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

function askToSignIn(router: Router, returnUrl: string): RedirectCommand {
  const login = router.createUrlTree([RouteConstants.LOGIN], { queryParams: { returnUrl } });
  return new RedirectCommand(login, { replaceUrl: true });
}
