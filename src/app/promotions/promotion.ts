import type { GeoPosition } from '@app/core/utils/distances';

/** A promotion as the bank's cloud documents have it. Any text may be absent. */
export interface Promotion {
  id: string;
  active: boolean;
  expirationDate: Date;
  /** Id of a `PromotionType`. */
  promotionType: string;
  /** For every customer; others are offered to some alone. */
  isGlobal?: boolean;
  /** Customers with the right products may see or ask for a code. */
  hasCode?: boolean;
  isSearchable?: boolean;
  /** What the map looks for around the customer. */
  searchKeyword?: string;
  location?: { lat: number | string; lng: number | string; address?: string };
  list: PromotionSummary;
  details: PromotionDetails;
}

export interface PromotionSummary {
  title?: string;
  subtitle?: string;
  image?: string;
  currentSale?: string;
  previousSale?: string;
  /** With a `slideOrder`, it stands in the slider. */
  featuredProduct?: boolean;
  slideOrder?: number;
  slideTag?: string;
  slideImage?: string;
}

export interface PromotionDetails {
  title?: string;
  subtitle?: string;
  image?: string;
  currentSale?: string;
  previousSale?: string;
  description?: PromotionCondition[];

  /** One code for everybody, or one for each customer who asks. */
  codeSubType?: 'unique' | 'variable';
  /** "barcode", "qrcode" or "normal". */
  codeType?: string;
  uniqueCode?: string;
  isZelmarMastercardRequiredForCode?: boolean;
  isZelmarCardRequiredForCode?: boolean;
  isCtsAccountRequiredForCode?: boolean;
  isPlusAccountRequiredForCode?: boolean;
  isSimpleAccountRequiredForCode?: boolean;

  /** What the main button does: a word of the app's own, or an address. */
  dynamicUrl?: string;
  siteUrl?: string;
  showLink?: boolean;
  linkText?: string;
  linkSubscribedText?: string;
  subscribeSuccessMsg?: string;
  subscribeFailureMsg?: string;
  buttonTitle?: string;
  buttonRedirect?: string;

  termsHighlight?: string;
  termsDescription?: string;
  termsExample?: string;
  conditions?: string;
}

export interface PromotionCondition {
  icon?: string;
  label: string;
}

/** A section of the list. */
export interface PromotionType {
  id: string;
  title: string;
  icon?: string;
  order: number;
}

export interface PromotionsConfig {
  /** In kilometres: how near regional promotions must be. */
  maxDistance: number;
  /** Off, the list has no regional promotions, and the map takes them for any other. */
  regionals: boolean;
}

/** The type whose promotions are for customers nearby. */
export const REGIONAL_PROMOTIONS = 'regionales';

/** Where a promotion can be had, when it has a place of its own. */
export function positionOf({ location }: Promotion): GeoPosition | undefined {
  const [latitude, longitude] = [Number(location?.lat), Number(location?.lng)];
  return latitude && longitude ? { latitude, longitude } : undefined;
}
