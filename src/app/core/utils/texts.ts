export function capitalizeWords(text: string): string {
  return text.toLowerCase().replace(/(^|\s)\S/g, (start) => start.toUpperCase());
}

/** Only the first letter stands in upper case. */
export function toSentenceCase(text: string): string {
  return text.slice(0, 1).toUpperCase() + text.slice(1).toLowerCase();
}

/** Removes accents and the tildes of ñ. */
export function TakeOffAccentMark(text: string): string {
  return text.normalize('NFD').replace(/[\u0300-\u036f]/g, '');
}

export function ofuscateCardNumber(cardNumber: string): string {
  return `XXXX XXXX XXXX ${cardNumber.slice(-4)}`;
}

/** Leaves only the last four digits of the numbers of cards, accounts, documents and phones. */
export function hideNumbers(text: string): string {
  return text.replace(/\d(?:[ -]?\d){7,}/g, (number) => `****${number.replace(/\D/g, '').slice(-4)}`);
}
