import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { RouteConstants } from '@app/core/constants/route-constants';
import { navigationState } from '@app/core/utils/navigation-state';

/** Names the navigations that the engagement vendor's campaigns begin, records included. */
export const CAMPAIGN = 'campaign';

/** Opens a page only with the record that it works on, of which `field` is a part. */
export const needs =
  <Record>(field: keyof Record): CanActivateFn =>
  () =>
    !!navigationState<Record>()?.[field] || inject(Router).createUrlTree([RouteConstants.HOME]);

/** For a page that would do harm in the hands of a stranger. */
export const noCampaignGuard: CanActivateFn = () => {
  const router = inject(Router);
  return router.currentNavigation()?.extras.info !== CAMPAIGN || router.createUrlTree([RouteConstants.HOME]);
};
