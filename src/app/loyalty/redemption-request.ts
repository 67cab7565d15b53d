import { AppConstants } from '@app/core/constants/app-constants';
import { Environment } from '@app/core/environment/environment';
import { encryptPayload } from '@app/core/http/request-encryption';
import { isNative } from '@app/core/phone/platform';
import type { SessionToken } from '@app/core/session/session-token';
import type { DoubtName } from '@app/shared/execution/doubts';
import type { Product } from './catalogue';
import { PROCESS_TYPE } from './redeem-widget-constants';

const CURRENCY = { SOLES: '604', DOLLARS: '840' };

/** What the bank keeps of the product as the customer saw it, in its order. */
const SNAPSHOT_FIELDS = [
  'active',
  'backendID',
  'category',
  'fullName',
  'image',
  'isLatamActive',
  'limit',
  'points',
  'promotionCode',
  'selectedSubtitle',
  'selectedTitle',
  'stock',
  'successfulExchanges',
  'termsAndConditionsPDF',
  'termsAndConditionsText',
  'termsAndConditionsURL',
  'updatedAt',
  'value',
  'giftcardColor',
  'hasMultiplier',
  'giftcardMultiplier',
  'errorMessages',
  'button',
  'canRedeem',
  'ref',
  'enoughPoints',
  'stockActive',
  'stockMessage',
  'successMessage',
] as const;

/** What is redeemed, and with which points. */
export interface Exchange {
  sku: string;
  product: Product;
  availablePoints: number;
}

/** Where customers look for a redemption whose outcome nobody knows. */
export function doubtAbout(category?: string): DoubtName {
  return category === AppConstants.GiftCardType.LATAM ? 'miles' : 'redemption';
}

export function describePoints({ product, availablePoints }: Omit<Exchange, 'sku'>): object {
  return {
    monitorInput: {
      totalPoints: availablePoints,
      productPoints: product.points,
      valueMoney: product.value,
      currency: product.selectedTitle?.includes('$') ? CURRENCY.DOLLARS : CURRENCY.SOLES,
    },
    maskedPAN: '',
  };
}

/** The part of the request that is the same however the customer approved it. */
export async function describeExchange(exchange: Exchange, session: SessionToken): Promise<object> {
  const { sku, product } = exchange;
  const known: Partial<Record<(typeof SNAPSHOT_FIELDS)[number], unknown>> = {
    ...product,
    // Nobody else gets this far.
    canRedeem: true,
    enoughPoints: true,
    ref: `products/${sku}`,
  };
  return {
    processType: PROCESS_TYPE,
    ...describePoints(exchange),
    activeProduct: Object.fromEntries(SNAPSHOT_FIELDS.map((field) => [field, known[field]])),
    sku,
    token: Environment.ENV === 'production' ? session : await hideAccess(session),
    origin: isNative() ? 'apppwa' : 'pwa',
  };
}

/** Test systems write their requests down. */
async function hideAccess(session: SessionToken): Promise<SessionToken> {
  return { ...session, accessToken: await encryptPayload(`Bearer ${session.accessToken}`) };
}
