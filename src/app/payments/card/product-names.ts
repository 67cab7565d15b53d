/** What a debit card can pay, by the bank's name for the kind of product. */
export const productNames: Record<string, string> = {
  TC: 'Tarjeta de Crédito',
  TIRAMO: 'Préstamo Tiramo',
};
