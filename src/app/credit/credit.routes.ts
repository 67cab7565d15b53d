import type { Routes } from '@angular/router';
import { navigationStateGuard } from '@app/core/auth/guards';
import { needs } from '@app/core/auth/record-guards';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { withReceipt } from '@app/core/utils/with-receipt';
import type { CreditLineOffer } from './credit-line/credit-line-service';

const creditLineOffer: CreditLineOffer = { numberCard: '', initialLine: 0, promotionLine: 0 };
/** For the pages to which home and campaigns lead. */
const behindHome = { menuEntry: `/${RouteConstants.HOME}` };
/** The way to the money lies behind the loans page. */
const data = { menuEntry: `/${HomeRoutes.CREDIT}` };
const chosenOffer = { offeringData: { codeProduct: '' } };
const settledLoan = { ...chosenOffer, simulatorOption: { amount: 0 } };
const paidOutLoan = { ...settledLoan, transferType: '' };

export const creditRoutes: Routes = [
  {
    path: RouteConstants.CREDIT,
    title: 'Préstamos',
    loadComponent: () => import('./loans/credit-list-consum-page').then((m) => m.CreditListConsumPage),
  },
  {
    path: RouteConstants.EXTEND_CREDIT_LINE,
    title: 'Incrementar línea de crédito',
    data: behindHome,
    canActivate: [needs(creditLineOffer)],
    loadComponent: () =>
      withReceipt(
        import('./credit-line/extend-credit-line-page'),
        import('@app/shared/receipt/voucher-page'),
      ).then((m) => m.ExtendCreditLinePage),
  },
  {
    path: `${RouteConstants.EXTEND_CREDIT_LINE}/${RouteConstants.VOUCHER}`,
    title: 'Comprobante',
    data: behindHome,
    canActivate: [navigationStateGuard],
    loadComponent: () => import('@app/shared/receipt/voucher-page').then((m) => m.VoucherPage),
  },
  {
    path: RouteConstants.RESCHEDULING,
    title: 'Reprogramación de deuda',
    data: behindHome,
    canActivate: [navigationStateGuard],
    loadComponent: () =>
      withReceipt(
        import('./rescheduling/rescheduling-page'),
        import('./rescheduling/rescheduling-voucher-page'),
      ).then((m) => m.ReschedulingPage),
  },
  {
    path: `${RouteConstants.RESCHEDULING}/${RouteConstants.VOUCHER}`,
    title: 'Reprogramación exitosa',
    data: behindHome,
    canActivate: [needs({ debtAmount: 0 })],
    loadComponent: () =>
      import('./rescheduling/rescheduling-voucher-page').then((m) => m.ReschedulingVoucherPage),
  },
  {
    path: RouteConstants.KWANTA_AUTO,
    title: 'Kwanta',
    data,
    canActivate: [needs(chosenOffer)],
    loadComponent: () =>
      import('./cash-loans/kwanta-auto/kwanta-automatic-page').then((m) => m.KwantaAutomaticPage),
  },
  {
    path: `${RouteConstants.KWANTA_AUTO}/${RouteConstants.DETAIL}`,
    title: 'Autorización',
    data,
    canActivate: [needs(settledLoan)],
    loadComponent: () =>
      withReceipt(
        import('./cash-loans/disbursement/detail-page'),
        import('./cash-loans/kwanta-auto/kwanta-voucher-page'),
      ).then((m) => m.DetailPage),
  },
  {
    path: `${RouteConstants.KWANTA_AUTO}/${RouteConstants.SUCCESS}`,
    title: 'Comprobante',
    data,
    canActivate: [needs(paidOutLoan)],
    loadComponent: () =>
      import('./cash-loans/kwanta-auto/kwanta-voucher-page').then((m) => m.KwantaVoucherPage),
  },
  {
    path: RouteConstants.KWANTA,
    title: 'Kwanta',
    data,
    canActivate: [needs({ codeProduct: '' })],
    loadComponent: () =>
      withReceipt(
        import('./cash-loans/kwanta/select-amount-page'),
        import('./cash-loans/kwanta/success-kwanta-page'),
      ).then((m) => m.SelectAmountPage),
  },
  {
    path: `${RouteConstants.KWANTA}/${RouteConstants.VOUCHER}`,
    title: 'Kwanta aceptado',
    data,
    canActivate: [needs({ amount: 0, months: 0 })],
    loadComponent: () => import('./cash-loans/kwanta/success-kwanta-page').then((m) => m.SuccessKwantaPage),
  },
  {
    path: RouteConstants.TIRAMO,
    title: 'Préstamo Tiramo',
    data,
    canActivate: [needs(chosenOffer)],
    loadComponent: () =>
      import('./cash-loans/tiramo/tiramo-automatic-page').then((m) => m.TiramoAutomaticPage),
  },
  {
    path: `${RouteConstants.TIRAMO}/${RouteConstants.DETAIL}`,
    title: 'Autorización',
    data,
    canActivate: [needs(settledLoan)],
    loadComponent: () =>
      withReceipt(
        import('./cash-loans/disbursement/detail-page'),
        import('./cash-loans/tiramo/tiramo-voucher-page'),
      ).then((m) => m.DetailPage),
  },
  {
    path: `${RouteConstants.TIRAMO}/${RouteConstants.SUCCESS}`,
    title: 'Comprobante',
    data,
    canActivate: [needs(paidOutLoan)],
    loadComponent: () => import('./cash-loans/tiramo/tiramo-voucher-page').then((m) => m.TiramoVoucherPage),
  },
];
