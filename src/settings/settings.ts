import type { Settings } from './settings-model';

/** The sandbox bank's settings. A production build reads `settings.production.ts` in this file's place. */
export const settings: Settings = {
  ENV: 'sandbox',

  BASE_BACKEND_WORKER: `${location.origin}/api`,
  SERVER_KEYS: { [location.hostname]: [] },
  PRODUCTION_HEALTH_URL: '',
  CLIENT_ID: 'appmobile',
  CLIENT_SECRET: '00000000-0000-4000-8000-000000000000',
  PUBLIC_KEY_PEM: '',
  API_KEY: '',
  IP_ECHO_HOST: 'ip-echo.invalid',
  IP_PROVIDERS: [`${location.origin}/api/ip`],

  WIDGET_AUTH_V3: `${location.origin}/widgets/authorization`,
  WIDGET_AUTH: `${location.origin}/widgets/authorization`,
  WIDGET_CLIENT_ID: '00000000000000000000000000000000',
  JWT_SECRET_WID_AUTH_V3: 'sandbox-sandbox-sandbox-sandbox-',
  WIDGET_ONB: `${location.origin}/widgets/onboarding`,
  WIDGET_ONB_API: `${location.origin}/widgets/onboarding`,
  WIDGET_SIGNATURE: 'sandbox',
  ONBOARDING_JWT_KEY: 'sandbox',
  SDK_SECRET_ARGUMENT: 'sandbox',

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
    ENDPOINT_JS: `${location.origin}/widgets/payment-form.js`,
    ENDPOINT_CSS: `${location.origin}/widgets/payment-form.css`,
    FONT: '',
  },
  RECAPTCHA_SITE_KEY: '',

  MAP_SCRIPT_URL: `${location.origin}/widgets/map.js`,
  APPLE_MAPS_URL: 'https://apple-maps.example',
  GOOGLE_MAPS_URL: 'https://maps.example',

  GA4_ID: '',
  SESSION_RECORDING_ID: '',
  TRACKER_KEY: '',
  TRACKER_SDK_URL: '',

  PARTNER_HOSTS: [],
  PICTURE_HOSTS: [],

  APP_URL: location.origin,

  APP_DEEP_LINK: '',
  KELVO_VIDEO_URL: `${location.origin}/pictures/kelvo-video.svg`,

  OWN_BANK_CODE: '809',

  APP_STORE_ID: '1000000001',
  CALENDAR_EVENT_URL: 'https://calendar.example/event',
  PUBLIC_CONTACTS: {
    PLAY_STORE_SEARCH_URL: 'https://play.example/store/search?q=riraz+zelmar',
    APP_STORE_URL: 'https://apps.example/app/riraz-zelmar/id1000000001',
    APP_GALLERY_URL: 'https://appgallery.example/app/C1000001',
    PLAY_STORE_APP_URL: 'https://play.example/store/apps/details?id=example.zelmar.app',
    APP_STORE_APP_URL: 'https://apps.example/app/id1000000001',
    BANK_SITE_URL: 'https://www.zelmar.example',
    CARD_REQUEST_URL: 'https://www.zelmar.example/tarjetas/solicitud',
    PRIVACY_POLICY_URL: 'https://www.zelmar.example/politica-de-privacidad',
    KASNET_AGENCIES_URL: 'https://www.zelmar.example/agentes-kasnet.pdf',
    PAYMENTS_URL: 'https://www.zelmar.example/pagos',
    PUBLIC_PAYMENTS_LOGIN_URL: 'https://pagos.zelmar.example',
    LOYALTY_PROGRAMME_URL: 'https://www.zelmar.example/zelmar-puntos',
    LOYALTY_SITE_URL: 'https://puntos.zelmar.example',
    ONLINE_STORE_TEXT: 'tiendas.zelmar.example',
    RATES_PAGE_TEXT: 'www.zelmar.example/tasas-tarifas-y-contratos',
    CALL_CENTRE_NUMBER: '015550100',
    CALL_CENTRE_NUMBER_TEXT: '(01) 555-0100',
    CHAT_URL: 'https://chat.example/51955501000',
    CHAT_SEND_URL: 'https://chat.example/send',
  },
  LOAN_INSURANCE: {
    COMPANY: 'Halvent Seguros',
    POLICY_NUMBER: 'HV-0000001',
    RELIEF_URL: 'https://www.zelmar.example/seguro-desgravamen',
    LIFE_URL: 'https://www.zelmar.example/seguro-de-vida',
    ASSISTANCE_LIMA: '(01) 555-0190',
    ASSISTANCE_PROVINCES: '0800-55190',
  },
};
