/** Where the session lives in the tab's session storage. */
export const SessionKeys = {
  TOKEN: 'rescueSessionToken',
  REFRESH_TOKEN: 'rescueRefreshToken',
  IDENTIFIER: 'rescueIdentifier',
  TOKEN_EXPIRES: 'rescueTokenExpires',
  USER_ID: 'user_id',
  /** Presents the customer to the cloud, as long as it doesn't know them. */
  CLOUD_TOKEN: 'cloudToken',
  /** The document that the customer signed in with. */
  USER_INFO: 'userInfo',
  INFORMATIVE_MODALS_VIEWED: 'informativeModalsViewed',
  /** Whose sign-in the page has interrupted, to load anew. */
  INTERRUPTED_SIGN_IN: 'interruptedSignIn',
} as const;

/** The customer's loyalty category, for a reload of the page. */
export const SEGMENT_KEY = 'segmentDirectionStorage';

/** What the customer has begun and sent to the bank. */
export const SPENT_ERRANDS_KEY = 'spentErrands';

/** What the pages in the tab's history were handed. */
export const HANDED_RECORDS_KEY = 'handedRecords';

/** Other things that features keep in the tab for the signed-in customer. */
export const CustomerSessionKeys = [
  'OFFERS_LOAN',
  'LEAD_EXECUTION_CODE',
  'ORIGIN_LOAN_PWA',
  'openAccount',
  'CODE',
  'STEP',
  'identifierId',
  'identifierId-prestamo',
  'amount',
  SEGMENT_KEY,
  SPENT_ERRANDS_KEY,
  HANDED_RECORDS_KEY,
] as const;

type SessionKey = (typeof SessionKeys)[keyof typeof SessionKeys] | (typeof CustomerSessionKeys)[number];

/** Keeps something of the customer in the tab. Their session takes every one of these keys with it. */
export function keepInSession(key: SessionKey, value: string): void {
  sessionStorage.setItem(key, value);
}

/** Keys of the device's own store, which outlives the tab. */
export const StorageKeys = {
  DOCUMENT_TYPE: 'documentType',
  DOCUMENT_NUMBER: 'documentNumber',
  USER_NAME: 'userName',
  CUSTOMER_ID: 'customerId',
  SAVED_IDENTIFIER: 'savedIdentifier',
  /** Whose push messages belong on this phone, and whose records in the cloud may name it. */
  PHONE_OWNER: 'phoneOwner',
  PHONE_RECORDS: 'phoneRecords',
  INACTIVITY_CLOSED_SESSION: 'inactivityClosedSession',
  FORCE_CLOSED_SESSION: 'forceClosedSession',
  /** Absent until the customer was asked. */
  BIOMETRIC_ENABLED: 'biometricEnabled',
  /** Whether this phone pays by touch. */
  NFC_ACCEPTED: 'nfcAccepted',
  /** Document number of a customer who creates or recovers a password, while that lasts. */
  ENROLL_DOCUMENT: 'enroll_document',
} as const;
