import type { Routes } from '@angular/router';
import { navigationStateGuard } from '@app/core/auth/guards';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { withReceipt } from '@app/core/utils/with-receipt';
import { productNames } from './card/product-names';

/** For the pages that the list of debts leads to. */
const behindHub = {
  canActivate: [navigationStateGuard],
  data: { menuEntry: `/${HomeRoutes.PAYMENTS}` },
};

export const paymentRoutes: Routes = [
  {
    path: RouteConstants.PAYMENTS,
    title: 'Pagos',
    loadComponent: () => import('./hub/payments-page').then((m) => m.PaymentsPage),
  },
  {
    ...behindHub,
    path: `${RouteConstants.PAY_CARD}/${RouteConstants.VOUCHER}`,
    title: 'Comprobante',
    loadComponent: () => import('@app/shared/receipt/voucher-page').then((m) => m.VoucherPage),
  },
  ...Object.entries(productNames).map(([productType, name]) => ({
    ...behindHub,
    path: `${RouteConstants.PAY_CARD}/${productType}`,
    title: `Pagar ${name}`,
    loadComponent: () =>
      withReceipt(import('./card/pay-zelmar-card-page'), import('@app/shared/receipt/voucher-page')).then(
        (m) => m.PayZelmarCardPage,
      ),
  })),
  {
    ...behindHub,
    path: RouteConstants.PAY_LOAN,
    title: 'Pagar préstamo',
    loadComponent: () =>
      withReceipt(
        import('./loans/pay-loans-page'),
        import('./loans/voucher-payment-page'),
        import('@app/shared/receipt/voucher-page'),
      ).then((m) => m.PayLoansPage),
  },
  {
    ...behindHub,
    path: `${RouteConstants.PAY_LOAN}/${RouteConstants.VOUCHER}`,
    title: 'Comprobante',
    loadComponent: () => import('./loans/voucher-payment-page').then((m) => m.VoucherPaymentPage),
  },
  {
    ...behindHub,
    path: RouteConstants.PREPAY_LOAN,
    title: 'Pagar préstamo',
    loadComponent: () =>
      withReceipt(import('./loans/advance-payment-page'), import('./loans/voucher-payment-page')).then(
        (m) => m.AdvancePaymentPage,
      ),
  },
];
