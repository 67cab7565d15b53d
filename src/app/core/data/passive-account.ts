/** A savings or severance-pay (CTS) account. */
export interface PassiveAccount {
  /** 10 digits. */
  account: string;
  /** 20 digits. */
  cci: string;
  symbolCurrency: string;
  /** "001" soles, any other dollars. */
  codeCurrency: string;
  totalAmount: number;
  availableAmount: number;
  productType: string;
  productName: string;
  /** The debit card that belongs to the account. */
  cardNumber: string;
  /** "SIMPLE", "PLUS" or "CTS". */
  benefits: string;
  /** Stand for the numbers in the requests of the cash loans. */
  hashAccount: string;
  hashCCI: string;
  /** Held jointly, for one: no transfer may start from it. */
  hasRestrictions: boolean;
  statusAccount: string;
  isAvailableForInterbankTransfer: boolean;
  isAvailableForOwnAccountsTransfer: boolean;
  isAvailableForImmediateInterbankTransfer: boolean;
  isAvailableForThirdPartiesTransfer: boolean;
  isAvailableForOwnAccountsTransferAsDestiny: boolean;
  isAvailableForInteroperabilityTransfer: boolean;
  /** Written by home on its copies. */
  type?: string;
  footerLabel?: string;
}

/** Stands in for an account that is still to be opened. */
export const EmptyAccount: Readonly<PassiveAccount> = {
  account: '',
  cci: '',
  symbolCurrency: '',
  codeCurrency: '',
  totalAmount: 0,
  availableAmount: 0,
  productType: '',
  productName: '',
  cardNumber: '',
  benefits: '',
  hashAccount: '',
  hashCCI: '',
  hasRestrictions: false,
  statusAccount: '',
  isAvailableForInterbankTransfer: false,
  isAvailableForOwnAccountsTransfer: false,
  isAvailableForImmediateInterbankTransfer: false,
  isAvailableForThirdPartiesTransfer: false,
  isAvailableForOwnAccountsTransferAsDestiny: false,
  isAvailableForInteroperabilityTransfer: false,
  type: '',
  footerLabel: '',
};

export interface SavingMovement {
  /** DD/MM/YYYY */
  operationDate: string;
  description: string;
  /** "C" money in, anything else money out. */
  movementIndicator: string;
  amount: number;
  /** The account's, when absent. */
  symbolCurrency?: string;
}
