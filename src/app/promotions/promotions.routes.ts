import { inject } from '@angular/core';
import { Router, type CanActivateFn, type Route, type Routes } from '@angular/router';
import { mapDirectEntryGuard } from '@app/core/auth/guards';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';

/** The map shows the branch that was chosen on the list. Without one, the list comes first. */
const chosenBranchGuard: CanActivateFn = (_route, { url }) => {
  const router = inject(Router);
  return !!router.currentNavigation()?.extras.state || router.parseUrl(url.replace(/\/mapa.*/, ''));
};

const branchList: Route = {
  path: RouteConstants.ZELMAR_AGENCIES,
  title: 'Red de Agencias',
  loadComponent: () => import('./branches/branch-office-page').then((m) => m.BranchOfficePage),
};
const branchMap: Route = {
  path: RouteConstants.ZELMAR_AGENCIES_MAP,
  title: 'Tu local más cercano',
  data: { menuEntry: `/${HomeRoutes.ZELMAR_AGENCIES}` },
  canActivate: [chosenBranchGuard],
  loadComponent: () => import('./branches/branch-office-map-page').then((m) => m.BranchOfficeMapPage),
};

/** For whoever is not signed in. */
export const branchRoutes: Routes = [branchList, branchMap];

export const promotionRoutes: Routes = [
  branchList,
  { ...branchMap, canActivate: [mapDirectEntryGuard, chosenBranchGuard] },
  {
    path: RouteConstants.PROMOTIONS,
    title: 'Promociones',
    loadComponent: () => import('./list/promotions-list-page').then((m) => m.PromotionsListPage),
  },
  {
    path: RouteConstants.PROMOTIONS_MAP,
    title: 'Mapa de promociones',
    data: { menuEntry: `/${HomeRoutes.PROMOTIONS}` },
    loadComponent: () => import('./promotions-map/promotions-map-page').then((m) => m.PromotionsMapPage),
  },
  {
    path: `${RouteConstants.PROMOTIONS}/:promotionId`,
    title: 'Promoción',
    data: { menuEntry: `/${HomeRoutes.PROMOTIONS}` },
    loadComponent: () => import('./details/promotion-details-page').then((m) => m.PromotionDetailsPage),
  },
];
