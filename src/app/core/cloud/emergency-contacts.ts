import { AppConstants } from '@app/core/constants/app-constants';

/** The bank's phone numbers, as people write them. */
export interface EmergencyContacts {
  desdeCelular: string;
  desdeEEUU: string;
  desdeOtrosPaises: string;
  whatsApp: string;
}

/** Opens a chat with the bank, if it has a number for that. */
export function getChatLink({ whatsApp }: Partial<EmergencyContacts>): string | null {
  return whatsApp ? `${AppConstants.CHAT_SEND_URL}?phone=${whatsApp.replace(/\D/g, '')}` : null;
}
