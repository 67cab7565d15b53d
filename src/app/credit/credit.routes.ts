import { inject } from '@angular/core';
import { type CanActivateFn, Router, type Routes } from '@angular/router';
import { RouteConstants } from '@app/core/constants/route-constants';
import { navigationStateGuard } from '@app/core/session/guards';
import { isLike } from '@app/core/utils/shapes';
import type { CreditLineOffer } from './credit-line/credit-line-service';

/** A campaign opens the page with what it offers. Without that it leads home. */
const creditLineGuard: CanActivateFn = () => {
  const router = inject(Router);
  const sample: CreditLineOffer = { numberCard: '', initialLine: 0, promotionLine: 0 };
  return (
    isLike(router.currentNavigation()?.extras.state, sample) || router.parseUrl(`/${RouteConstants.HOME}`)
  );
};

export const creditRoutes: Routes = [
  {
    path: RouteConstants.CREDIT,
    title: 'Préstamos',
    loadComponent: () => import('./loans/credit-list-consum-page').then((m) => m.CreditListConsumPage),
  },
  {
    path: RouteConstants.EXTEND_CREDIT_LINE,
    title: 'Incrementar línea de crédito',
    canActivate: [creditLineGuard],
    loadComponent: () => import('./credit-line/extend-credit-line-page').then((m) => m.ExtendCreditLinePage),
  },
  {
    path: `${RouteConstants.EXTEND_CREDIT_LINE}/${RouteConstants.VOUCHER}`,
    title: 'Comprobante',
    canActivate: [navigationStateGuard],
    loadComponent: () => import('@app/shared/receipt/voucher-page').then((m) => m.VoucherPage),
  },
];
