/** A receipt: a flow takes one from `VoucherTemplates`, fills it, and hands it to a receipt page as navigation state. */
export interface VoucherTemplate {
  /** The receipt pages choose their layout by it. */
  type: 'EXTEND_CREDIT_LINE_VOUCHER' | 'TRANSFER_VOUCHER' | 'PAYMENTS_VOUCHER' | 'REDEEM_VOUCHER';
  /** HTML, for wide screens; phones show `mobileTitle` in the header. */
  title: string;
  mobileTitle: string;
  card: {
    header: VoucherSentence;
    /** The line with the customer's e-mail address. */
    subHeader: { staticText: string; dynamicText: string; hidden: boolean };
    leftSide: VoucherCell[];
    rightSide: VoucherCell[];
    footerLeftSide: VoucherCell[];
    footerRightSide: VoucherCell[];
    /** A loan instalment was paid: the receipt reminds of `dues` overdue ones. */
    hidden?: boolean;
    dues?: number;
  };
  leftButton: VoucherButton;
  rightButton: VoucherButton;

  /** The operation failed: what only a success has stays away. */
  wasUnsuccessful?: boolean;
  productType?: string;
  /** What was paid, as the analytics reports call it. */
  paymentType?: string;
  channelCode?: 'APP' | 'WEB';
  /** How the customer authorized the operation. */
  typeAuth?: string;

  transferTypeCode?: string;
  transferTypeDes?: string;
  isDeferredTransfer?: boolean;
  /** Name of the destination bank. */
  finantialInstitution?: string;

  /** For a redemption: the gift's code, its authorization code and the product's category. */
  code?: string;
  authCode?: string;
  category?: string;
}

/** The main sentence: fixed and filled pieces in turn. */
export interface VoucherSentence {
  staticText: string;
  dynamicText: string;
  staticText2?: string;
  dynamicText2?: string;
  staticText3?: string;
  dynamicText3?: string;
  staticText4?: string;
  dynamicText4?: string;
}

/** A text with its style classes: "title" for a label, "description" for a value, "right", "hidden-mobile". */
export interface VoucherCell {
  class: string;
  content: string;
}

export interface VoucherButton {
  title: string;
  route: string;
  /** What the page at `route` is handed. */
  customState: Record<string, unknown>;
}
