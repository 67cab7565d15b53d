import type { Settings } from './settings-model';

/** Copy this file to `settings.production.ts`, which stays out of the repository, and fill in the deployment. */
export const settings: Settings = {
  ENV: 'production',

  BASE_BACKEND_WORKER: 'https://api.bank.example/mobile',
  SERVER_KEYS: {
    'api.bank.example': [
      'AAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAA=',
      'BBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBA=',
    ],
  },
  PRODUCTION_HEALTH_URL: 'https://api.bank.example/user/health',
  CLIENT_ID: 'appmobile',
  CLIENT_SECRET: '',
  PUBLIC_KEY_PEM: '-----BEGIN PUBLIC KEY----- … -----END PUBLIC KEY-----',
  API_KEY: '',
  IP_ECHO_HOST: 'ip.example',
  IP_PROVIDERS: ['https://api.bank.example/mobile/ip'],

  WIDGET_AUTH_V3: 'https://authorization.example/widget',
  WIDGET_AUTH: 'https://authorization.example',
  WIDGET_CLIENT_ID: '',
  JWT_SECRET_WID_AUTH_V3: '',
  WIDGET_ONB: 'https://onboarding.example/widget',
  WIDGET_ONB_API: 'https://onboarding.example/api',
  WIDGET_SIGNATURE: '',
  ONBOARDING_JWT_KEY: '',
  SDK_SECRET_ARGUMENT: '',

  FIREBASE_CONFIG: {
    apiKey: '',
    authDomain: '',
    databaseURL: '',
    projectId: '',
    storageBucket: '',
    messagingSenderId: '',
    appId: '',
    vapidKey: '',
    measurementId: '',
  },

  PAYMENTS_CONFIG: {
    ENDPOINT_JS: 'https://payments.example/form.js',
    ENDPOINT_CSS: 'https://payments.example/form.css',
    FONT: '',
  },
  RECAPTCHA_SITE_KEY: '',

  MAP_SCRIPT_URL: 'https://maps.example/api.js?libraries=places&key=',
  APPLE_MAPS_URL: 'https://apple-maps.example',
  GOOGLE_MAPS_URL: 'https://maps.example',

  GA4_ID: '',
  SESSION_RECORDING_ID: '',
  TRACKER_KEY: '',
  TRACKER_SDK_URL: 'https://engagement.example/sdk.js',

  PARTNER_HOSTS: [],
  PICTURE_HOSTS: ['https://pictures.bank.example'],

  APP_URL: 'https://app.bank.example',

  APP_DEEP_LINK: '',
  KELVO_VIDEO_URL: '',

  OWN_BANK_CODE: '',

  APP_STORE_ID: '0000000000',
  CALENDAR_EVENT_URL: 'https://calendar.example/event',
  PUBLIC_CONTACTS: {
    PLAY_STORE_SEARCH_URL: 'https://play.example/store/search?q=bank',
    APP_STORE_URL: 'https://apps.example/app/bank/id0000000000',
    APP_GALLERY_URL: 'https://appgallery.example/app/bank',
    PLAY_STORE_APP_URL: 'https://play.example/store/apps/details?id=example.bank.app',
    APP_STORE_APP_URL: 'https://apps.example/app/id0000000000',
    BANK_SITE_URL: 'https://www.bank.example',
    CARD_REQUEST_URL: 'https://www.bank.example/card',
    PRIVACY_POLICY_URL: 'https://www.bank.example/privacy',
    KASNET_AGENCIES_URL: 'https://www.bank.example/agents.pdf',
    PAYMENTS_URL: 'https://www.bank.example/pagos',
    PUBLIC_PAYMENTS_LOGIN_URL: 'https://payments.bank.example',
    LOYALTY_PROGRAMME_URL: 'https://www.bank.example/points',
    LOYALTY_SITE_URL: 'https://points.bank.example',
    ONLINE_STORE_TEXT: 'store.bank.example',
    RATES_PAGE_TEXT: 'www.bank.example/tasas-tarifas-y-contratos',
    CALL_CENTRE_NUMBER: '015550100',
    CALL_CENTRE_NUMBER_TEXT: '(01) 555-0100',
    CHAT_URL: '',
    CHAT_SEND_URL: '',
  },
  LOAN_INSURANCE: {
    COMPANY: '',
    POLICY_NUMBER: '',
    RELIEF_URL: 'https://www.bank.example/seguro-desgravamen',
    LIFE_URL: 'https://www.bank.example/seguro-de-vida',
    ASSISTANCE_LIMA: '',
    ASSISTANCE_PROVINCES: '',
  },
};
