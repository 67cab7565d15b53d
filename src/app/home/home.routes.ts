import type { Routes } from '@angular/router';
import { authorizationRoutes } from '@app/authorization/authorization.routes';
import { cardControlRoutes } from '@app/card-control/card-control.routes';
import { returnUrlGuard, visitGuard } from '@app/core/auth/guards';
import { creditRoutes } from '@app/credit/credit.routes';
import { loyaltyRoutes } from '@app/loyalty/loyalty.routes';
import { paymentRoutes } from '@app/payments/payments.routes';
import { productRoutes } from '@app/products/products.routes';
import { promotionRoutes } from '@app/promotions/promotions.routes';
import { savingsOpeningRoutes } from '@app/savings-opening/savings-opening.routes';
import { transferRoutes } from '@app/transfers/transfers.routes';
import { MainPage } from './shell/main-page';

const pages: Routes = [
  {
    path: '',
    pathMatch: 'full',
    title: 'Inicio',
    canActivate: [returnUrlGuard],
    loadComponent: () => import('./dashboard/home-page').then((m) => m.HomePage),
  },
  ...productRoutes,
  ...transferRoutes,
  ...paymentRoutes,
  ...cardControlRoutes,
  ...creditRoutes,
  ...promotionRoutes,
  ...loyaltyRoutes,
  ...savingsOpeningRoutes,
  ...authorizationRoutes,
  { path: '**', redirectTo: '/home' },
];

/**
 * The signed-in area. Each feature lists its own pages; the first path that fits wins, and a path that none of them
 * knows leads to the dashboard.
 */
export const homeRoutes: Routes = [
  {
    path: '',
    component: MainPage,
    canActivateChild: [visitGuard],
    // By itself, the router asks no guard about the address where it is, though another record may come with it.
    children: pages.map((page) => ({ ...page, runGuardsAndResolvers: 'always' })),
  },
];
