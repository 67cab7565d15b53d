import { settings } from '@settings';

const { CALL_CENTRE_NUMBER, CALL_CENTRE_NUMBER_TEXT, BANK_SITE_URL } = settings.PUBLIC_CONTACTS;

/** For texts that hold markup. */
export const callCentreNumber = `<span class="phone-number">${CALL_CENTRE_NUMBER_TEXT}</span>`;
export const callCentreAddress = `tel:${CALL_CENTRE_NUMBER}`;
export const callCentreLink = `<a class="modal-link" href="${callCentreAddress}">${CALL_CENTRE_NUMBER_TEXT}</a>`;

export const bankHost = new URL(BANK_SITE_URL).host;
export const bankDomain = bankHost.replace(/^www\./, '');
