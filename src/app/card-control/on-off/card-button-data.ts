import {
  type CardProduct,
  type ConsolidatedProducts,
  isAdditional,
  isHolder,
} from '@app/core/data/credit-products';

/** A card as the customer chooses it. */
export interface CardButtonData {
  title: string;
  /** The card's whole number. */
  subtitle: string;
  key: string;
  isAdditional: boolean;
}

/** The holder's cards, each followed by its additional ones. */
export function listCards({ reasonCode, accounts }: ConsolidatedProducts): CardButtonData[] {
  if (reasonCode !== 1) return [];
  return accounts
    .filter(({ productType }) => productType === 'TC')
    .flatMap(({ products }) => {
      const holder = products.find(isHolder);
      return holder ? [holder, ...products.filter(isAdditional)] : [];
    })
    .map(describe);
}

function describe(card: CardProduct): CardButtonData {
  return {
    title: 'Tarjeta de Crédito',
    subtitle: card.cardNumber,
    key: card.keyCard,
    isAdditional: isAdditional(card),
  };
}
