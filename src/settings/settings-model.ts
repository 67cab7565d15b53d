/** What a deployment supplies: hosts, accounts, keys and phone numbers. Everything else is decided in the code. */
export interface Settings {
  ENV: 'production' | 'qa' | 'sandbox' | 'local';

  /** Base URL of the bank's API, without a trailing slash. */
  BASE_BACKEND_WORKER: string;
  /**
   * The keys of the bank's servers, by host: the apps on phones talk to no other. Each is the SHA-256 of a public key in
   * base64, and each host has a spare one, for the day on which its certificate must go:
   * `openssl x509 -pubkey -noout -in FILE | openssl pkey -pubin -outform der | openssl dgst -sha256 -binary | base64`
   */
  SERVER_KEYS: Record<string, string[]>;
  /** Answers whether the bank is up; only a production build asks here, others ask the API. */
  PRODUCTION_HEALTH_URL: string;
  CLIENT_ID: string;
  CLIENT_SECRET: string;
  /** Used until the bank answers with its current key. */
  PUBLIC_KEY_PEM: string;
  /** Presented to every host other than the bank's API. */
  API_KEY: string;
  /** Host of a public service that echoes the caller's address; it gets no credentials. Empty without one. */
  IP_ECHO_HOST: string;
  /** Services that tell the app its public address; the first answer counts. */
  IP_PROVIDERS: string[];

  /** Folder of the authorization widget's script, and the API that approves and rejects transactions. */
  WIDGET_AUTH_V3: string;
  WIDGET_AUTH: string;
  WIDGET_CLIENT_ID: string;
  /** Signs the transaction data that the authorization widget shows. */
  JWT_SECRET_WID_AUTH_V3: string;
  /** Folder of the onboarding widget's script, and its API. */
  WIDGET_ONB: string;
  WIDGET_ONB_API: string;
  /** Values that the widgets' and the device-security SDK's providers expect with every call. */
  WIDGET_SIGNATURE: string;
  ONBOARDING_JWT_KEY: string;
  SDK_SECRET_ARGUMENT: string;

  FIREBASE_CONFIG: {
    apiKey: string;
    authDomain: string;
    databaseURL: string;
    projectId: string;
    storageBucket: string;
    messagingSenderId: string;
    appId: string;
    vapidKey: string;
    measurementId: string;
  };

  /** The card processor's hosted payment form: its script, its style sheet, and a style sheet of its font. */
  PAYMENTS_CONFIG: { ENDPOINT_JS: string; ENDPOINT_CSS: string; FONT: string };
  RECAPTCHA_SITE_KEY: string;

  /** Script of the maps provider, with the key that it asks for and its library "places". */
  MAP_SCRIPT_URL: string;
  /** Where the phone's own maps show the way to a place: Apple's on iOS, Google's elsewhere. */
  APPLE_MAPS_URL: string;
  GOOGLE_MAPS_URL: string;

  /** Accounts of the services that watch how the app is used. An empty one is never loaded. */
  GA4_ID: string;
  /** The account itself must be told to leave out the browser's console, where failures say more than a page does. */
  SESSION_RECORDING_ID: string;
  TRACKER_KEY: string;
  /** Script of the engagement vendor to which `TRACKER_KEY` belongs. */
  TRACKER_SDK_URL: string;

  /**
   * The page loads nothing from a host that no setting names. These are further ones, such as "https://*.example.com":
   * those that the partners above send their scripts to, and those of the pictures that the bank publishes.
   */
  PARTNER_HOSTS: string[];
  PICTURE_HOSTS: string[];

  /** Where the app lives in the web, without a trailing slash. */
  APP_URL: string;

  /** Opens the installed app from a phone's browser. With an address, it is tried before the app's page in its store. */
  APP_DEEP_LINK: string;
  /** The player that shows how Kelvo is activated. Without an address there is none. */
  KELVO_VIDEO_URL: string;

  /** The bank's own code in the interbank system, with which the CCI of each of its accounts begins. */
  OWN_BANK_CODE: string;

  /** The app's number in Apple's store, without the "id" that stands before it in addresses. */
  APP_STORE_ID: string;
  /** Page of an online calendar that offers to save an event. */
  CALENDAR_EVENT_URL: string;
  PUBLIC_CONTACTS: PublicContacts;
  /** For loans: the contract with the insurer, where to read about both insurances, and whom to call for help. */
  LOAN_INSURANCE: {
    COMPANY: string;
    POLICY_NUMBER: string;
    RELIEF_URL: string;
    LIFE_URL: string;
    ASSISTANCE_LIMA: string;
    ASSISTANCE_PROVINCES: string;
  };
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
  PRIVACY_POLICY_URL: string;
  /** The bank's list of payment agents. */
  KASNET_AGENCIES_URL: string;
  /** For a customer whose access is blocked. */
  PAYMENTS_URL: string;
  /** Entry of the public payments site, for everybody while the app is in maintenance. */
  PUBLIC_PAYMENTS_LOGIN_URL: string;
  LOYALTY_PROGRAMME_URL: string;
  LOYALTY_SITE_URL: string;
  /** Where electronic gift cards are spent, as customers read it. */
  ONLINE_STORE_TEXT: string;
  /** Where the bank publishes its rates, fees and contracts, as customers read it. */
  RATES_PAGE_TEXT: string;
  /** Digits only, for "tel:" links. */
  CALL_CENTRE_NUMBER: string;
  /** With the area code in brackets. */
  CALL_CENTRE_NUMBER_TEXT: string;
  /** Opens a chat with the bank in a messaging app. */
  CHAT_URL: string;
  /** Opens a chat with the number that is added as `phone`, digits only. */
  CHAT_SEND_URL: string;
}
