import { isNative } from '@app/core/phone/platform';
import type { VoucherButton, VoucherCell, VoucherTemplate } from './voucher-template';

/** What a receipt page shows. */
export interface Receipt {
  /** In the bar at the top of phones. */
  mobileTitle: string;
  /** HTML, for wide screens. */
  title: string;
  /** What was done: fixed and filled texts in turn. An amount among the filled ones is what the eye meets first. */
  sentence: readonly string[];
  note: string;
  /** Ends the note, in bold. */
  noteEnd?: string;
  rows: readonly ReceiptRow[];
  /** The operation failed: nobody may take this for the proof of it. */
  failed: boolean;
  /** Goes to the phone's share sheet, and is saved otherwise. */
  shared: boolean;
  /** Where to go next, the likeliest last. */
  buttons: readonly VoucherButton[];
}

export interface ReceiptRow {
  label: string;
  /** May have several lines. */
  value: string;
  /** Phones leave it out. */
  wideOnly?: boolean;
  /** Explains the label. Phones leave it out. */
  explanation?: string;
  /** The row stands out, with this below it. */
  remark?: string;
}

/** Reads a receipt as most flows fill it. A page replaces what it shows in another way. */
export function toReceipt(voucher: VoucherTemplate): Receipt {
  const { header, subHeader, leftSide, rightSide } = voucher.card;
  return {
    mobileTitle: voucher.mobileTitle,
    title: voucher.title,
    sentence: [
      header.staticText,
      header.dynamicText,
      header.staticText2,
      header.dynamicText2,
      header.staticText4,
      header.dynamicText4,
      header.staticText3,
      header.dynamicText3,
    ].map((text) => text ?? ''),
    note: subHeader.dynamicText && subHeader.staticText + subHeader.dynamicText,
    rows: toRows(leftSide, rightSide),
    failed: !!voucher.wasUnsuccessful,
    shared: voucher.channelCode === 'APP' && isNative(),
    buttons: [voucher.leftButton, voucher.rightButton],
  };
}

/** Labels and their values. */
export function toRows(labels: VoucherCell[], values: VoucherCell[]): ReceiptRow[] {
  return labels.map((label, i) => ({
    label: label.content,
    value: values[i].content,
    wideOnly: label.class.includes('hidden-mobile'),
  }));
}

/** A row from the cells of a column, which begins with its label. */
export function toColumn([label, ...values]: VoucherCell[]): ReceiptRow[] {
  return label ? [{ label: label.content, value: values.map(({ content }) => content).join('\n') }] : [];
}
