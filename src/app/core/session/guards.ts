import { inject } from '@angular/core';
import { RedirectCommand, Router, type CanActivateFn, type CanMatchFn } from '@angular/router';
import { RouteConstants } from '@app/core/constants/route-constants';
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

/** Asks for a sign-in first, which then leads to the address that was wanted. */
export const authGuard: CanActivateFn = (_route, state) => {
  const router = inject(Router);
  if (inject(AuthService).isAuthenticated()) return true;
  const login = router.createUrlTree([RouteConstants.LOGIN], { queryParams: { returnUrl: state.url } });
  return new RedirectCommand(login, { replaceUrl: true });
};
