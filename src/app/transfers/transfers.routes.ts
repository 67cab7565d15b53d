import { inject } from '@angular/core';
import { type CanActivateFn, Router, type Routes } from '@angular/router';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { navigationStateGuard } from '@app/core/session/guards';

/** A receipt without its record has nothing to show. */
const receiptGuard: CanActivateFn = () => {
  const router = inject(Router);
  return !!router.currentNavigation()?.extras.state || router.parseUrl(`/${HomeRoutes.TRANSFERS}`);
};

export const transferRoutes: Routes = [
  {
    path: RouteConstants.TRANSFERS,
    loadComponent: () => import('./menu/transfers-page').then((m) => m.TransfersPage),
  },
  {
    path: RouteConstants.TRANSFER,
    canActivate: [navigationStateGuard],
    loadComponent: () => import('./transfer/transfer-page').then((m) => m.TransferPage),
  },
  {
    path: RouteConstants.VOUCHER_TRANSFER,
    canActivate: [receiptGuard],
    loadComponent: () => import('./receipt/voucher-transfer-page').then((m) => m.VoucherTransferPage),
  },
  {
    path: RouteConstants.VOUCHER_TRANSFER_NEW,
    canActivate: [receiptGuard],
    loadComponent: () => import('./receipt/voucher-transfer-new-page').then((m) => m.VoucherTransferNewPage),
  },
];
