import type { AnalyticsEventEntry } from './analytics-event-entry';

const START = 'step inicio pagos';
const DEBT = 'step detalle deuda';
const METHOD = 'step seleccionar metodo de pago';
const CARD = 'step realizar pago';
const PAID = 'step pago exitoso';

/**
 * The way of a payment, by what is paid: a loan, Tiramo or the credit card. Whoever sends an entry adds the `type`: the
 * loan's name, or which amount of a card's debt was chosen.
 */
export const PaymentsAnalyticsTags = {
  INIT_PAGE: view(START),
  PRESTAMO: entriesOf('prestamos'),
  TIRAMO: entriesOf('tiramo'),
  TC: entriesOf('tarjeta de credito'),
};

/** By the bank's name for the kind of product. Whatever is neither the card nor Tiramo is a loan. */
export function paymentEventsOf(productType = ''): ReturnType<typeof entriesOf> {
  const { TC, TIRAMO, PRESTAMO } = PaymentsAnalyticsTags;
  return { TC, TIRAMO }[productType] ?? PRESTAMO;
}

function entriesOf(SUB_CATEGORY: string) {
  return {
    PAY_CLICK: { ...click(START), SUB_CATEGORY, PRODUCT: 'pagar' },
    DETAILS_PAGE: { ...view(DEBT), SUB_CATEGORY },
    CONTINUE_CLICK: { ...click(DEBT), SUB_CATEGORY, PRODUCT: 'continuar' },
    NEXT_STEP_VP: { ...view(METHOD), SUB_CATEGORY },
    /** With the method as `pay_selection`. */
    NEXT_STEP_CLICK: { ...click(METHOD), SUB_CATEGORY },
    NIUBIZ_MODAL: { ...view(CARD), SUB_CATEGORY },
    /** With the button as `product`. */
    NIUBIZ_CLICK: { ...click(CARD), SUB_CATEGORY },
    ERROR_PAYMENT: { ...view(CARD, 'functional_error'), SUB_CATEGORY, STEP_ERROR: 'error - operacion' },
    /** With the card's brand, or the method, as `pay_selection`. */
    VOUCHER_PAGE: { ...view(PAID, 'end_flow'), SUB_CATEGORY },
    /** With the button as `product`. */
    VOUCHER_CLICK: { ...click(PAID), SUB_CATEGORY },
  };
}

function view(STEP: string, EVENT = 'virtual_page'): AnalyticsEventEntry {
  return { EVENT, ACTION: 'pageview', CATEGORY: 'pagos', STEP };
}

function click(STEP: string): AnalyticsEventEntry {
  return { EVENT: 'btn_click', ACTION: 'click', CATEGORY: 'pagos', STEP };
}
