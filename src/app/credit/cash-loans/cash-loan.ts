import { CardDataConstants } from '@app/core/constants/card-data-constants';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import type { WidgetTransactionInfo } from '@app/core/constants/widget-transaction-info';
import type { LoanOffer } from '@app/core/data/loan-offer';
import type { LoanProductSwitch } from '@app/core/data/loan-switches';
import type { PassiveAccount } from '@app/core/data/passive-account';
import type {
  LoanProductCode,
  LoanSimulatorOption,
  ReengagementDetail,
} from '@app/core/data/simulator-service';

/** The plan that the customer accepts: all that follows shows its figures, and the bank knows it by its keys. */
export interface LoanSimulationSummary extends LoanSimulatorOption {
  /** Names the simulation. Empty for a promoted loan, which needs none. */
  keySimulator: string;
  /** In soles, what the customer receives. */
  amount: number;
  /** What they owe for it, with the premium of the life insurance and the loan that a renewal pays off. */
  contractedAmount: number;
  prime: number;
}

/** An account at another bank. */
export interface ExtraAccount {
  bankName: string;
  bankCode: string;
  cci: string;
  /** Money takes days to get there. */
  inmediateBlocked: boolean;
}

/** Where the money goes. "newAccount" is one that the bank opens for it. */
export type DestinationAccount = PassiveAccount | ExtraAccount | 'newAccount';

/** A loan that the customer has settled on, but for the account. */
export interface SettledLoan {
  offeringData: LoanOffer;
  simulatorOption: LoanSimulationSummary;
  /** Tiramo only, as all that follow: the insurance of the debt gives its premiums back. */
  ensuranceType?: boolean;
  chkLifeInsurance?: boolean;
  /** The loan that a renewal pays off. */
  reengagement?: ReengagementDetail;
  /** What the customer has entered for a renewal, while it is being simulated: the events tell that. */
  enteredAmount?: number;
}

/** What the disbursement page works with. */
export interface LoanDetailNavState extends SettledLoan {
  destinationAccount: DestinationAccount;
}

/** What the receipts show. The new account has its numbers by now. */
export interface LoanVoucherNavState extends SettledLoan {
  destinationAccount: PassiveAccount | ExtraAccount;
  isNewSimpleAccount: boolean;
  email: string;
  date: string;
  transactionNumber: string;
  transferType: string;
  typeAuth: string;
  /** What a renewal has paid off. */
  totalTiramoAmount?: number;
}

interface CashLoan {
  name: 'Tiramo' | 'Kwanta';
  /** As sentences call the loan. */
  title: string;
  /** As the log of simulations calls the loan. */
  loggedName: string;
  /** As the authorization calls the loan. */
  operation: string;
  transactionInfo: WidgetTransactionInfo;
  /** Leads to the simulator. The pages for disbursement and receipt lie below it. */
  route: string;
}

const tiramo = {
  name: 'Tiramo',
  title: 'préstamo Tiramo',
  loggedName: 'tiramo',
  route: HomeRoutes.TIRAMO,
} as const;

export const cashLoans: Record<LoanProductCode, CashLoan> = {
  '001': { ...tiramo, operation: 'Tiramo', transactionInfo: CardDataConstants.TIRAMO_TRANSACTION_INFO },
  '032': {
    ...tiramo,
    operation: 'Reenganche Tiramo',
    transactionInfo: CardDataConstants.TIRAMO_REENGAGEMENT_TRANSACTION_INFO,
  },
  '005': {
    name: 'Kwanta',
    title: 'Kwanta',
    loggedName: 'kwanta auto',
    operation: 'Kwanta',
    transactionInfo: CardDataConstants.KWANTA_TRANSACTION_INFO,
    route: HomeRoutes.KWANTA_AUTO,
  },
};

export function productOf({ codeProduct }: LoanOffer): LoanProductCode {
  return codeProduct as LoanProductCode;
}

export function detailRoute(offer: LoanOffer): string {
  return `/${cashLoans[productOf(offer)].route}/${RouteConstants.DETAIL}`;
}

export function receiptRoute(offer: LoanOffer): string {
  return `/${cashLoans[productOf(offer)].route}/${RouteConstants.SUCCESS}`;
}

/** What is missing is off. */
export function switchesOf(offer: LoanOffer): LoanProductSwitch {
  const { kwantaLoan, tiramoLoan, tiramoReengagementLoan } = offer;
  return { '001': tiramoLoan, '005': kwantaLoan, '032': tiramoReengagementLoan }[productOf(offer)] ?? {};
}

export function isAtOtherBank(account: DestinationAccount): account is ExtraAccount {
  return typeof account === 'object' && 'bankCode' in account;
}
