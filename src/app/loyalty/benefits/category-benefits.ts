export type BenefitsCategory = 'plus' | 'silver' | 'gold';

/** What a category brings, as the bank's cloud documents say. The texts below the title are HTML. */
export interface CategoryBenefit {
  icon?: string;
  title: string;
  description?: string;
  asterisk?: string;
}

export type CategoryBenefits = Partial<Record<BenefitsCategory, CategoryBenefit[]>>;

/** Points that lead to a category. */
export const thresholds: Record<BenefitsCategory, string> = {
  plus: 'de 2,500 a 4,999 puntos',
  silver: 'de 5,000 a 10,999 puntos',
  gold: 'desde 11,000 puntos',
};
