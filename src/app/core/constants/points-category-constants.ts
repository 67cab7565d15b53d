/** Categories of the loyalty programme, and the points of a year that lead there. */
export const PointsCategoryConstants = {
  /** For everybody without another category. */
  ZELMAR: 'zelmar',
  PLUS: 'plus',
  SILVER: 'silver',
  GOLD: 'gold',
  QUALIFYING_POINTS: { plus: 2500, silver: 5000, gold: 11_000 },
} as const;
