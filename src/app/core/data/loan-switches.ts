import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import type { LoanOffer } from './loan-offer';

type LoanProduct = 'kwanta' | 'tiramo' | 'tiramoReengagement';

/** How the bank has switched its cash products, for everybody. */
export type LoanSwitchConfig = Partial<Record<LoanProduct, LoanProductSwitch>>;

export interface LoanProductSwitch extends Partial<Record<`${LoanProduct}Amount`, AmountRange>> {
  /** Only an offer within the product's amounts takes the automatic way. */
  overRideService?: boolean;
  /** The money may go to another bank, and may go there at once. */
  otherBanksEnabled?: boolean;
  tinEnabled?: boolean;
  phoneRequired?: boolean;
  insuranceConfig?: InsuranceConfig;
  /** A renewal may be taken online. */
  reengagementEnabled?: boolean;
  /** Leaves `tinEnabled` to the customer's entry in the whitelist. */
  enableWhiteListTin?: boolean;
  enableWhiteListReengagement?: boolean;
}

/** How the bank has switched the optional life insurance. */
export interface InsuranceConfig {
  isEnabled: boolean;
  /** The box for the insurance starts ticked. */
  isChecked: boolean;
  enableWhiteList?: boolean;
}

interface AmountRange {
  minAmount: number;
  maxAmount: number;
}

/** What a customer may do before everybody else. */
export interface LoanWhitelistEntry {
  tinEnabled?: boolean;
  insuranceLifeEnabled?: boolean;
  reengagementEnabled?: boolean;
}

const products: Partial<Record<string, LoanProduct>> = {
  [LoanOfferConstants.KWANTA_CODE]: 'kwanta',
  [LoanOfferConstants.TIRAMO_CODE]: 'tiramo',
  [LoanOfferConstants.TIRAMO_RENEWAL_CODE]: 'tiramoReengagement',
};

export function asksWhitelist(config: LoanSwitchConfig): boolean {
  return Object.values(config).some(
    (product) =>
      product.enableWhiteListTin ||
      product.enableWhiteListReengagement ||
      product.insuranceConfig?.enableWhiteList,
  );
}

/** The offer with its product's switches, as they stand for this customer. */
export function applyLoanSwitches(
  offer: LoanOffer,
  config: LoanSwitchConfig,
  customer: LoanWhitelistEntry,
): LoanOffer {
  const product = products[offer.codeProduct];
  const settings = product && config[product];
  if (!settings) return offer;
  const { [`${product}Amount` as const]: range, overRideService, ...switches } = settings;
  return {
    ...offer,
    ...(overRideService && range && limitAmounts(offer, product, range)),
    [`${product}Loan`]: switchFor(customer, switches),
  };
}

/** Kwanta has the product's limits; the other loans keep those of the offer. */
function limitAmounts(offer: LoanOffer, product: LoanProduct, range: AmountRange): Partial<LoanOffer> {
  const { minimumAmount, maximumAmount } = offer;
  const [least, most] =
    product === 'kwanta' ? [range.minAmount, range.maxAmount] : [minimumAmount, maximumAmount];
  return {
    minimumAmountLimit: least,
    maximumAmountLimit: most,
    loansV1: maximumAmount < least || maximumAmount > range.maxAmount,
  };
}

function switchFor(customer: LoanWhitelistEntry, general: LoanProductSwitch): LoanProductSwitch {
  const { insuranceConfig: insurance } = general;
  return {
    ...general,
    tinEnabled: general.enableWhiteListTin ? !!customer.tinEnabled : general.tinEnabled,
    reengagementEnabled: general.enableWhiteListReengagement
      ? !!customer.reengagementEnabled
      : general.reengagementEnabled,
    insuranceConfig: insurance?.enableWhiteList
      ? { isEnabled: !!customer.insuranceLifeEnabled, isChecked: false }
      : insurance,
  };
}
