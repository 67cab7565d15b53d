import type { Routes } from '@angular/router';
import { navigationStateGuard } from '@app/core/auth/guards';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { withReceipt } from '@app/core/utils/with-receipt';

/** For the pages that the transfers menu leads to. */
const behindMenu = {
  canActivate: [navigationStateGuard],
  data: { menuEntry: `/${HomeRoutes.TRANSFERS}` },
};

export const transferRoutes: Routes = [
  {
    path: RouteConstants.TRANSFERS,
    title: 'Transferencias',
    loadComponent: () => import('./menu/transfers-page').then((m) => m.TransfersPage),
  },
  {
    ...behindMenu,
    path: RouteConstants.TRANSFER,
    title: 'Transferencia',
    loadComponent: () =>
      withReceipt(import('./transfer/transfer-page'), import('./receipt/voucher-transfer-page')).then(
        (m) => m.TransferPage,
      ),
  },
  {
    ...behindMenu,
    path: RouteConstants.OTHER_BANK,
    title: 'Transferencia a cuenta de otro banco',
    loadComponent: () =>
      withReceipt(import('./other-bank/other-bank-page'), import('./receipt/voucher-transfer-new-page')).then(
        (m) => m.OtherBankPage,
      ),
  },
  {
    ...behindMenu,
    path: RouteConstants.TRANSFER_TO_CONTACT,
    title: 'Transferencia a un contacto',
    loadComponent: () =>
      withReceipt(
        import('./contact/transfer-to-number-page'),
        import('./receipt/voucher-transfer-page'),
      ).then((m) => m.TransferToNumberPage),
  },
  {
    ...behindMenu,
    path: RouteConstants.AFFILIATION,
    title: 'Afiliación de datos',
    loadComponent: () =>
      import('./affiliation/account-affiliation-page').then((m) => m.AccountAffiliationPage),
  },
  {
    ...behindMenu,
    path: RouteConstants.AFFILIATION_INVITATION,
    title: 'Tus contactos',
    loadComponent: () =>
      import('./affiliation/affiliation-invitation-page').then((m) => m.AffiliationInvitationPage),
  },
  {
    ...behindMenu,
    path: RouteConstants.TRANSFER_OLD,
    title: 'Realizar transferencia',
    loadComponent: () =>
      withReceipt(
        import('./transfer-old/transfer-old-page'),
        import('@app/shared/receipt/voucher-page'),
      ).then((m) => m.TransferOldPage),
  },
  {
    ...behindMenu,
    path: RouteConstants.VOUCHER_TRANSFER,
    title: 'Comprobante',
    loadComponent: () => import('./receipt/voucher-transfer-page').then((m) => m.VoucherTransferPage),
  },
  {
    ...behindMenu,
    path: RouteConstants.VOUCHER_TRANSFER_NEW,
    title: 'Comprobante',
    loadComponent: () => import('./receipt/voucher-transfer-new-page').then((m) => m.VoucherTransferNewPage),
  },
  {
    ...behindMenu,
    path: `${RouteConstants.TRANSFER}/${RouteConstants.VOUCHER}`,
    title: 'Comprobante',
    loadComponent: () => import('@app/shared/receipt/voucher-page').then((m) => m.VoucherPage),
  },
];
