/** Texts and codes of the pages that show a card, a loan or savings in detail. */
export const StatementConstants = {
  STATEMENT_LOAD_ERROR: 'No se ha podido cargar el estado de cuenta. Intenta más tarde.',

  /** A reminder is offered when fewer days than this are left to pay. */
  CALENDAR_LINK_DAYS: 15,
  CALENDAR_EVENT_TEMPLATE: {
    title: 'Último día de pago',
    location: '',
    description: '¡Hola! Recuerda pagar tu tarjeta Zelmar antes de que venza el plazo',
  },

  /** Sub-products that only the bank's own shops take. */
  CLOSED_CARD_SUBPRODUCTS: ['11', '12', '13', '14'],

  PARTNER_VOUCHER_NOT_GENERATED: 'No se pudo cargar el canje, por lo tanto no se generó el vale Cencosud',
  PARTNER_VOUCHER_LOAD_ERROR: 'No se ha podido cargar el vale Cencosud. Intenta más tarde.',
} as const;
