import type { Routes } from '@angular/router';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { navigationStateGuard } from '@app/core/session/guards';

/** Of the pages that the transfers menu leads to. */
const behindMenu = {
  canActivate: [navigationStateGuard],
  data: { menuEntry: `/${HomeRoutes.TRANSFERS}` },
};
const loadVoucherPage = () => import('./receipt/voucher-page').then((m) => m.VoucherPage);

export const transferRoutes: Routes = [
  {
    path: RouteConstants.TRANSFERS,
    loadComponent: () => import('./menu/transfers-page').then((m) => m.TransfersPage),
  },
  {
    ...behindMenu,
    path: RouteConstants.TRANSFER,
    loadComponent: () => import('./transfer/transfer-page').then((m) => m.TransferPage),
  },
  {
    ...behindMenu,
    path: RouteConstants.TRANSFER_OLD,
    loadComponent: () => import('./transfer-old/transfer-old-page').then((m) => m.TransferOldPage),
  },
  {
    ...behindMenu,
    path: RouteConstants.VOUCHER_TRANSFER,
    loadComponent: () => import('./receipt/voucher-transfer-page').then((m) => m.VoucherTransferPage),
  },
  {
    ...behindMenu,
    path: RouteConstants.VOUCHER_TRANSFER_NEW,
    loadComponent: () => import('./receipt/voucher-transfer-new-page').then((m) => m.VoucherTransferNewPage),
  },
  {
    ...behindMenu,
    path: `${RouteConstants.TRANSFER}/${RouteConstants.VOUCHER}`,
    loadComponent: loadVoucherPage,
  },
  // Other features end on the same receipt page.
  ...['payments/zelmar-card', 'zelmar-points/redeem', 'extend-credit-line'].map((flow) => ({
    path: `${flow}/${RouteConstants.VOUCHER}`,
    canActivate: [navigationStateGuard],
    loadComponent: loadVoucherPage,
  })),
];
