/** A category of the points catalogue, such as gift cards or airline miles, with the texts of its pages. */
export interface ProductCategory {
  /** Products name their category by it. */
  categoryId: string;
  active: boolean;
  order: number;
  name: string;
  /** HTML. */
  bannerText: string;
  categoryTermsConditions?: { title: string; text: string }[];
  categoryTips?: { iconURL: string; title: string; subtitle: string }[];
  confirmationSelectedTitle?: string;
  /** How a redeemed code is drawn. */
  codeType: 'barcode' | 'qrcode' | 'normal' | 'normalPlusCode' | 'barcodePlusID';
  /** Stands above a redeemed code. */
  modalMessage: string;
  categoryInstructions?: { iconURL: string; text: string }[];
  /** A redeemed code is shown again only after the customer has authorized it. */
  activeKelvoViewRedeemed?: boolean;
}
