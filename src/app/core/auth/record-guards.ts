import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { RouteConstants } from '@app/core/constants/route-constants';
import { navigationState } from '@app/core/utils/navigation-state';
import { isLike } from '@app/core/utils/shapes';
import { navigationStateGuard } from './guards';

/** Names the navigations that the engagement vendor's campaigns begin, records included. */
export const CAMPAIGN = 'campaign';

/** Opens a page only with the record that it works on: the page before, or a campaign, hands over one like the sample. */
export const needs =
  (sample: object): CanActivateFn =>
  (route, snapshot) => {
    const record = navigationState();
    if (!record) return navigationStateGuard(route, snapshot);
    return isLike(record, sample) || inject(Router).createUrlTree([RouteConstants.HOME]);
  };

/** For a page that would do harm in the hands of a stranger. */
export const noCampaignGuard: CanActivateFn = () => {
  const router = inject(Router);
  return router.currentNavigation()?.extras.info !== CAMPAIGN || router.createUrlTree([RouteConstants.HOME]);
};
