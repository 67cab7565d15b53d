/** What a deployment supplies: hosts, accounts, keys and phone numbers. Everything else is decided in the code. */
export interface Settings {
  ENV: 'production' | 'qa' | 'sandbox' | 'local';
  /** Base URL of the bank's API, without a trailing slash. */
  BASE_BACKEND_WORKER: string;
  CLIENT_ID: string;
  CLIENT_SECRET: string;
  /** Used until the bank answers with its current key. */
  PUBLIC_KEY_PEM: string;
  API_KEY: string;
  /** Host of a public service that echoes the caller's address; it gets no credentials. */
  IP_ECHO_HOST: string;
  IP_PROVIDERS: string[];

  /** The app in the phones' stores. */
  ANDROID_PACKAGE_ID: string;
  APP_STORE_ID: string;
  /** Page of an online calendar that offers to save an event. */
  CALENDAR_EVENT_URL: string;
  CATEGORY_WARNING_ICON_URL: string;
  PUBLIC_CONTACTS: PublicContacts;
}

/** Addresses and phone numbers that screens show or open. */
export interface PublicContacts {
  PLAY_STORE_SEARCH_URL: string;
  APP_STORE_URL: string;
  APP_GALLERY_URL: string;
  PLAY_STORE_APP_URL: string;
  APP_STORE_APP_URL: string;
  BANK_SITE_URL: string;
  CARD_REQUEST_URL: string;
  CLAIMS_BOOK_URL: string;
  /** For a customer whose access is blocked. */
  PAYMENTS_URL: string;
  LOYALTY_PROGRAMME_URL: string;
  LOYALTY_SITE_URL: string;
  /** Digits only, for "tel:" links. */
  CALL_CENTRE_NUMBER: string;
  /** With the area code in brackets. */
  CALL_CENTRE_NUMBER_TEXT: string;
  CALL_CENTRE_NUMBER_SHORT_TEXT: string;
}
