import type { Routes } from '@angular/router';
import { RouteConstants } from '@app/core/constants/route-constants';
import { navigationStateGuard } from '@app/core/session/guards';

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
    path: RouteConstants.TRANSFER_OLD,
    canActivate: [navigationStateGuard],
    loadComponent: () => import('./transfer-old/transfer-old-page').then((m) => m.TransferOldPage),
  },
  {
    path: RouteConstants.VOUCHER_TRANSFER,
    canActivate: [navigationStateGuard],
    loadComponent: () => import('./receipt/voucher-transfer-page').then((m) => m.VoucherTransferPage),
  },
  {
    path: RouteConstants.VOUCHER_TRANSFER_NEW,
    canActivate: [navigationStateGuard],
    loadComponent: () => import('./receipt/voucher-transfer-new-page').then((m) => m.VoucherTransferNewPage),
  },
  // The receipt page that other features end on, too.
  ...['transfer', 'payments/zelmar-card', 'zelmar-points/redeem', 'extend-credit-line'].map((flow) => ({
    path: `${flow}/${RouteConstants.VOUCHER}`,
    canActivate: [navigationStateGuard],
    loadComponent: () => import('./receipt/voucher-page').then((m) => m.VoucherPage),
  })),
];
