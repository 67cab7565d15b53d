import { PointsCategoryConstants } from '@app/core/constants/points-category-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';

const benefitsPages: Partial<Record<string, string>> = {
  [PointsCategoryConstants.GOLD]: HomeRoutes.GOLD_BENEFITS,
  [PointsCategoryConstants.SILVER]: HomeRoutes.SILVER_BENEFITS,
  [PointsCategoryConstants.PLUS]: HomeRoutes.PLUS_BENEFITS,
};

/** Where the benefits of a category are; for customers without one, those of all. */
export function benefitsPage(category: string): string {
  return benefitsPages[category] ?? HomeRoutes.GOLD_SILVER_BENEFITS;
}

/** Class of the category's picture. */
export function categoryPicture(category: string): string {
  return `img-${benefitsPages[category] ? category : 'generic-category'}-card-big`;
}
