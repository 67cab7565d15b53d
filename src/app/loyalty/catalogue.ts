/** What the bank's cloud documents say of the points catalogue. Any text may be absent. */
export interface Product {
  active: boolean;
  /** Id of a `ProductGroup`. */
  productGroupId?: string;
  /** `categoryId` of a `ProductCategory`. */
  category: string;
  fullName: string;
  message?: string;
  image?: string;
  imageBannerDesktop?: string;
  imageBannerMobile?: string;
  points: number;
  /** In money. */
  value?: number;
  /** Redemptions for each customer and year. Without it, there are none. */
  limit?: number;
  /** Codes left when somebody last looked. */
  stock?: number;
  stockActive?: boolean;
  /** Stands before the number. */
  stockMessage?: string;
  /** Miles can be redeemed. They need no code, and so no stock. */
  isLatamActive?: boolean;
  errorMessages?: { outOfStock?: string; limitExceeded?: string };
  /** A "$" in it tells that the value is in dollars. */
  selectedTitle?: string;
  selectedSubtitle?: string;
  confirmationSelectedTitle?: string;
  successMessage?: string;
  termsAndConditionsPDF?: string;
  termsAndConditionsURL?: string;
  termsAndConditionsText?: string;
  /** How long a code must still be valid to count as stock. */
  daysToRedeemBeforeItExpires?: number;
  /** Leads to where the product's code is spent. */
  button?: { show?: boolean; text?: string; url?: string };
  giftcardColor?: string;
  giftcardMultiplier?: number;
  hasMultiplier?: boolean;
  backendID?: string;
  promotionCode?: string;
  successfulExchanges?: number;
  updatedAt?: Date;
  enoughPoints?: boolean;
}

/** A product on its way to the page that redeems it, or that shows the code it became. */
export interface CatalogueProduct extends Product {
  /** The SKU, as is `refId`. */
  id: string;
  refId: string;
  /** Names the group or set in which the customer found the product. */
  categoryTitle: string;
  isDisabled: false;
  /** Whether this year's limit leaves room for another. */
  canRedeem?: boolean;
  daysToRedeemBeforeItExpires: number;
  /** Once it is redeemed. */
  code?: string;
}

export interface ProductGroup {
  id: string;
  active: boolean;
  name: string;
  icon: string;
  order: number;
}

/** A set of products from any group. */
export interface FeaturedRedeem {
  id: string;
  isActive: boolean;
  order: number;
  title: string;
  subtitle?: string;
  logo?: string;
  /** The ground on phones, and on wide screens. */
  imgXS?: string;
  imgLG?: string;
  /** SKUs. */
  products?: string[];
}

/** Such as gift cards or airline miles, with the texts of its pages. */
export interface ProductCategory {
  categoryId: string;
  active: boolean;
  order: number;
  name: string;
  /** HTML. */
  bannerText?: string;
  categoryTermsConditions?: { title: string; text: string }[];
  categoryTips?: { iconURL: string; title: string; subtitle: string }[];
  confirmationSelectedTitle?: string;
  /** How a redeemed code is drawn. */
  codeType?: 'barcode' | 'qrcode' | 'normal' | 'normalPlusCode' | 'barcodePlusID';
  /** Stands above a redeemed code. */
  modalMessage?: string;
  categoryInstructions?: { iconURL: string; text: string }[];
  /** A redeemed code is shown again only after the customer has authorized it. */
  activeKelvoViewRedeemed?: boolean;
}

/** A redemption. The bank writes it; customers can only mark it as used. */
export interface ProductTransaction {
  userId: string;
  sku: string;
  status: 'pending' | 'completed';
  yearRedeem: number;
  createdAt: Date;
  updatedAt: Date;
  /** Older redemptions have a text or a number. Without it, a code is valid for a year. */
  expirationDate?: Date | string | number;
  markAsUsed?: boolean | null;
  category: string;
  categoryId?: string;
  code: string;
  /** The second code: a password, or an authorizer's. */
  password?: string;
  /** The third code, of a physical card. */
  cvv?: string;
  image?: string;
  fullName: string;
  points: number;
  value?: number;
  successMessage?: string;
  successMessagePWA?: string;
}

/** Until when a redeemed code can be used. */
export function expirationOf({ createdAt, expirationDate }: ProductTransaction): Date {
  const given = new Date(
    typeof expirationDate === 'string' ? endOfDay(expirationDate) : (expirationDate ?? NaN),
  );
  if (!Number.isNaN(given.getTime())) return given;
  return new Date(new Date(createdAt).setFullYear(createdAt.getFullYear() + 1));
}

/**
 * A day ends by the bank's clocks. `Date` takes it for an American's, and one written as computers do for the day before.
 */
function endOfDay(text: string): string {
  const day = text.replace(/^(\d\d)\/(\d\d)\/(\d{4})$/, '$3-$2-$1');
  return day.replace(/^\d{4}-\d\d-\d\d$/, '$&T23:59:59-05:00');
}

export function isUsable(transaction: ProductTransaction): boolean {
  return !transaction.markAsUsed && expirationOf(transaction).getTime() >= Date.now();
}

export function toCatalogueProduct(
  sku: string,
  product: Product,
  details: Pick<CatalogueProduct, 'categoryTitle' | 'canRedeem' | 'code'>,
): CatalogueProduct {
  return {
    ...product,
    ...details,
    id: sku,
    refId: sku,
    isDisabled: false,
    daysToRedeemBeforeItExpires: product.daysToRedeemBeforeItExpires ?? 0,
  };
}

/** Where the product is spent, if that is a web address. */
export function productLink(product: Product | undefined): { text: string; url: string } | undefined {
  const { show, text = '', url = '' } = product?.button ?? {};
  return show && /^https?:\/\//i.test(url) ? { text, url } : undefined;
}
