import { PointsCategoryConstants } from '@app/core/constants/points-category-constants';

type TargetCategory = keyof typeof PointsCategoryConstants.QUALIFYING_POINTS;

/** What separates the customer from a category. */
export interface CategoryProgressMessage {
  category: TargetCategory;
  /** Absent once the category is reached. */
  missing?: string;
  /** How much of the way lies behind the customer, from 0 to 1. */
  progress: number;
}

const higherCategories: Partial<Record<string, TargetCategory[]>> = {
  zelmar: ['plus', 'silver', 'gold'],
  plus: ['silver', 'gold'],
  silver: ['gold'],
};

/** One for each category above the customer's own; whoever has the highest is congratulated. */
export function categoryMessages(category: string, points = NaN): CategoryProgressMessage[] {
  if (category === PointsCategoryConstants.GOLD) return [{ category, progress: 1 }];
  return (higherCategories[category] ?? []).map((target) => {
    const threshold = PointsCategoryConstants.QUALIFYING_POINTS[target];
    return {
      category: target,
      missing: formatPoints(Math.max(0, threshold - points)),
      progress: Math.min(1, (points || 0) / threshold),
    };
  });
}

export function formatPoints(points: number | undefined): string {
  return Number.isFinite(points) ? points!.toLocaleString('en-US') : 'N/D';
}
