import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { callCentreLink } from '@app/shared/modal/messages/bank-contacts';
import { TRANSFER_CHECK_BALANCE_ERROR_MODAL } from '@app/shared/modal/messages/transfer-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';

export interface Doubt {
  advice: ModalOptions;
  /** The page that shows what became of the operation. */
  page: string;
  state?: object;
}

/** The money may come from another bank, and no account here show it. */
const CHARGE_ADVICE = advise(
  'Antes de realizar otro pago, revisa si tu deuda ya bajó o si el monto ya fue cobrado a tu tarjeta de débito.',
);

/** What customers are told to look at when nobody knows whether something was done, and where they can. */
export const doubts = {
  balance: { advice: TRANSFER_CHECK_BALANCE_ERROR_MODAL, page: RouteConstants.HOME },
  payment: {
    advice: advise('Antes de realizar otro pago, revisa si el monto ya fue descontado de tu cuenta.'),
    page: RouteConstants.HOME,
  },
  /** What is owed on a credit card, and was paid with a debit card. */
  cardDebt: { advice: CHARGE_ADVICE, page: RouteConstants.HOME },
  /** What is owed of a loan, and was paid with a debit card. Home shows no loans. */
  loanDebt: { advice: CHARGE_ADVICE, page: HomeRoutes.PAYMENTS },
  // A loan that was approved, but not transferred, waits for somebody at the bank: nobody can ask for it again here.
  loan: {
    advice: advise(
      `Antes de solicitar otro préstamo, revisa si el monto ya fue abonado en tu cuenta. Si no lo recibes, llámanos al ${callCentreLink}.`,
    ),
    page: HomeRoutes.CREDIT,
  },
  /** A loan that the bank pays out within a day. */
  loanByTomorrow: {
    advice: advise(
      'Antes de solicitar otro préstamo, revisa si el monto fue abonado en tu cuenta. Puede tardar 24 horas.',
    ),
    page: HomeRoutes.CREDIT,
  },
  // Home shows how much is owed, and not when.
  rescheduling: {
    advice: advise('Antes de intentarlo otra vez, revisa si tu deuda ya fue reprogramada.'),
    page: HomeRoutes.PAYMENTS,
  },
  creditLine: {
    advice: advise('Antes de intentarlo otra vez, revisa si el monto de tu línea ya aumentó.'),
    page: RouteConstants.HOME,
  },
  redemption: {
    advice: advise('Antes de realizar otro canje, revisa si ya está en Mis Canjes.'),
    page: HomeRoutes.ZELMAR_POINTS_DASHBOARD,
    state: { tabindex: 2 },
  },
  // No list shows miles: they go to the customer's account as a traveller.
  miles: {
    advice: advise('Antes de realizar otro canje, revisa si tus puntos ya fueron descontados.'),
    page: HomeRoutes.ZELMAR_POINTS_DASHBOARD,
    state: { tabindex: 1 },
  },
  opening: {
    advice: advise('Antes de solicitar otra cuenta, revisa si ya aparece entre tus productos.'),
    page: RouteConstants.HOME,
  },
  card: {
    advice: {
      title: 'No pudimos confirmar los cambios',
      message: 'Revisa el estado de tu tarjeta antes de intentarlo otra vez.',
      primaryButtonText: 'Revisar',
      icon: 'i-alert-purple',
      showCloseButton: false,
    },
    page: HomeRoutes.ON_OFF_CARDS,
  },
} as const satisfies Record<string, Doubt>;

export type DoubtName = keyof typeof doubts;

function advise(message: string): ModalOptions {
  return { ...TRANSFER_CHECK_BALANCE_ERROR_MODAL, message };
}
