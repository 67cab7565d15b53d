import type { Routes } from '@angular/router';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';

const dashboard = `/${HomeRoutes.ZELMAR_POINTS_DASHBOARD}`;

export const loyaltyRoutes: Routes = [
  {
    path: RouteConstants.ZELMAR_POINTS_DASHBOARD,
    title: 'Explora tus Zelmar Oltrea',
    loadComponent: () =>
      import('./dashboard/zelmar-points-dashboard-page').then((m) => m.ZelmarPointsDashboardPage),
  },
  ...[
    RouteConstants.PRODUCT_LIST,
    RouteConstants.PRODUCT,
    RouteConstants.PRODUCT_VIEW_KELVO,
    RouteConstants.REDEEM,
    RouteConstants.GIFT_CARD,
    RouteConstants.ZELMAR_POINTS_DETAILS,
    RouteConstants.GOLD_SILVER_BENEFITS,
    RouteConstants.GOLD_BENEFITS,
    RouteConstants.SILVER_BENEFITS,
    RouteConstants.PLUS_BENEFITS,
  ].map((path) => ({ path, redirectTo: dashboard })),
];
