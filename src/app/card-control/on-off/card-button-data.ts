import type { CardProduct, ConsolidatedProducts } from '@app/core/data/credit-products';

/** A card as the customer chooses it. */
export interface CardButtonData {
  id: string;
  title: string;
  /** The whole number. */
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
      const holder = products.find(({ partyRelationshipType }) => partyRelationshipType === 'TI');
      if (!holder) return [];
      return [holder, ...products.filter(({ partyRelationshipType }) => partyRelationshipType === 'BE')];
    })
    .map(describe);
}

function describe(card: CardProduct): CardButtonData {
  return {
    id: card.identityCardNumber,
    title: 'Tarjeta de Crédito',
    subtitle: card.cardNumber,
    key: card.keyCard,
    isAdditional: card.partyRelationshipType === 'BE',
  };
}
