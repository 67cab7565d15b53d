/** Labels, table styles and codes of the pages that show a card, a loan or savings in detail. */
export const StatementConstants = {
  ADDITIONAL_CARD_CLASS: 'tc-card-ad',
  HOLDER_CARD_CLASS: 'tc-card',

  LAST_PAYMENT_DAY_LABEL: 'Último día de pago',
  DUE_DATE_LABEL: 'Vencimiento',
  MONTH_TOTAL_PAYMENT_LABEL: 'Pago total mes',
  MONTH_TOTAL_LABEL: 'Total mes',
  MONTH_MINIMUM_PAYMENT_LABEL: 'Pago mínimo mes',
  MONTH_MINIMUM_LABEL: 'Mínimo mes',
  INSTALMENT_VALUE_LABEL: 'Valor cuota',

  DATE_CELL_CLASS: 'date',
  CARD_DATE_CELL_CLASS: 'tc_date',
  DESCRIPTION_CELL_CLASS: 'description',
  TIRAMO_DESCRIPTION_CELL_CLASS: 'description-tiramo',
  SAVING_DESCRIPTION_CELL_CLASS: 'description-saving',
  VALUE_CELL_CLASS: 'value',
  SAVING_VALUE_CELL_CLASS: 'value-saving',
  DETAIL_CELL_CLASS: 'detail',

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
  VALIDITY_FILTERS: { Todos: 'Todos', Vigentes: 'Vigentes', Expirados: 'Expirados' },
} as const;
