const CALLING_CODES = /^(\+51|\+1|01|\+01|(00)?51(?=\d{9}$))/;

/** In groups of three, as people read it out. */
export function groupPhoneNumber(phoneNumber: string): string {
  return phoneNumber.replace(/.{3}(?=.)/g, '$& ');
}

/** An address book keeps numbers in any form, down to marks that nobody sees. The directory knows them by digits alone. */
export function cleanPhoneNumber(phoneNumber: string): string {
  return phoneNumber.replace(/[^\d+]/g, '').replace(CALLING_CODES, '');
}
