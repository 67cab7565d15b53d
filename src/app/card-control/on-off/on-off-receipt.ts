import { AppConstants } from '@app/core/constants/app-constants';
import { isNative } from '@app/core/phone/platform';
import { bankClock } from '@app/core/utils/dates';
import type { VoucherTemplate } from '@app/shared/receipt/voucher-template';
import { VoucherTemplates } from '@app/shared/receipt/voucher-templates';
import type { CardButtonData } from './card-button-data';
import { CARD_STATUS_ITEM, type CardRestriction } from './card-restriction';

export interface OnOffReceiptState extends VoucherTemplate {
  /** The changes that the bank did not apply, by name. */
  missing: string[];
}

export function fillOnOffReceipt(
  { title }: CardButtonData,
  missing: CardRestriction[],
  email: string | null,
): OnOffReceiptState {
  const { WEB, APP } = AppConstants.RECEIPT_CHANNELS;
  const now = bankClock();
  const { leftButtonAux, ...voucher } = VoucherTemplates.CARD_ON_OFF_VOUCHER({
    Tarjeta: title,
    Operación: 'On/Off',
    Fecha: now.toLocaleDateString(AppConstants.LOCALE),
    Hora: now.toLocaleTimeString(AppConstants.LOCALE),
    Canal: isNative() ? APP : WEB,
  });
  const { card } = voucher;
  card.subHeader.dynamicText = email?.toLowerCase() ?? '';
  if (missing.length) {
    card.header = { staticText: card.header.staticText2!, dynamicText: '' };
    voucher.leftButton = leftButtonAux;
  } else {
    card.header = { staticText: card.header.staticText, dynamicText: '' };
  }
  return {
    ...voucher,
    missing: missing.map((item) => (item === CARD_STATUS_ITEM ? 'Bloqueo de tarjeta' : item.title_save)),
  };
}
