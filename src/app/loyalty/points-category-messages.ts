import { PointsCategoryConstants } from '@app/core/constants/points-category-constants';

type TargetCategory = keyof typeof PointsCategoryConstants.QUALIFYING_POINTS;

/** A card that says what separates the customer from a category. */
export interface CategoryProgressMessage {
  /** HTML. */
  message: string;
  category: TargetCategory;
  showBenefitsButton: boolean;
  isCongrats: boolean;
}

const higherCategories: Partial<Record<string, TargetCategory[]>> = {
  zelmar: ['plus', 'silver', 'gold'],
  plus: ['silver', 'gold'],
  silver: ['gold'],
};

/** One card for each category above the customer's own. */
export function categoryMessages(category: string, points: number | undefined): CategoryProgressMessage[] {
  if (category === PointsCategoryConstants.GOLD) return [congratulation()];
  return (higherCategories[category] ?? []).map((target) => progress(target, points));
}

export function formatPoints(points: number | undefined): string {
  return Number.isFinite(points) ? points!.toLocaleString('en-US') : 'N/D';
}

function progress(category: TargetCategory, points = NaN): CategoryProgressMessage {
  const missing = Math.max(0, PointsCategoryConstants.QUALIFYING_POINTS[category] - points);
  const amount = `<span class="category-points-amount ${category}-category">${formatPoints(missing)} Oltrea</span>`;
  return {
    message: `Para esta categoría te faltan ${amount}`,
    category,
    showBenefitsButton: true,
    isCongrats: false,
  };
}

function congratulation(): CategoryProgressMessage {
  return {
    message: '¡Felicidades! Eres categoría <span class="category-text gold-category">gold</span>',
    category: 'gold',
    showBenefitsButton: false,
    isCongrats: true,
  };
}
