import { settings } from '@settings';

/** Values that many pages and services share. */
export const AppConstants = {
  ...settings.PUBLIC_CONTACTS,

  PASSWORD_LENGTH: 6,
  CARD_PIN_LENGTH: 4,
  PASSWORD_TOOLTIP_TEXT:
    'Contraseña que generaste al momento de registrarte a través del App o Banca por Internet.',
  EMAIL_PATTERN: /^[a-z0-9.*_%+-]+@[a-z0-9.-]+\.[a-z]{2,63}$/,
  EMAIL_PATTERN_STRICT: /^[a-z0-9._%+-]+@[a-z0-9.-]+\.[a-z]{2,63}$/,
  CONTACT_UPDATE_OK: 1,

  /** Window widths in pixels. */
  Breakpoints: { TABLET: 769, MOBILE: 481 },
  MOBILE_LABEL: 'mobile',
  DESKTOP_LABEL: 'desktop',
  SCROLL_INTO_VIEW_OPTIONS: { behavior: 'smooth', block: 'center' },
  /** A new window; inside the phone shell the in-app browser. */
  TARGET_BLANK: '_blank',
  TARGET_SYSTEM: '_system',
  LOCALE: 'es',

  MODAL_PRIMARY_PRESSED: 'primaryButtonPressed',
  MODAL_SECONDARY_PRESSED: 'secondaryButtonPressed',
  MODAL_THIRD_PRESSED: 'thirdButtonPressed',

  GENERIC_ERROR_TEXT: 'Ocurrio un error',
  NO_PHONE_TEXT: '<b>¡Ups! Aún no tenemos tu celular, </b>actualiza tus datos en la App Riraz Zelmar Perú.',
  NAME_ONLY_TEXT: '<b>¡Ups! Solo tenemos tu nombre, </b>agrega tus datos en la App Riraz Zelmar Perú.',
  PLAY_STORE_BUTTON_TEXT: 'Descargar en Play Store',
  APP_STORE_BUTTON_TEXT: 'Descargar en App Store',
  TERMS_TITLE: 'Términos y Condiciones',

  LOAN_TABLE_HEADER: [
    { class: 'description-label', text: 'Tipo de préstamo' },
    { class: 'description-label', text: 'Monto de préstamo' },
    { class: 'date-label', text: 'Fecha de desembolso ' },
    { class: 'description-label', text: 'Capital pendiente de pago' },
    { class: 'detail-label', text: 'Detalle' },
  ],

  TIMER_TICK_MS: 1000,
  ONE_MINUTE_MS: 60_000,
  /** Periods of 750 ms without a touch before the sign-out warning. */
  IDLE_SECONDS: 240,
  TIMEOUT_COUNTDOWN_SECONDS: 60,
  MAX_BACKGROUND_SECONDS: 20,
  MIN_LINE_INCREASE: 100,

  ACCOUNT_NUMBER_LENGTH: 10,
  /** Digits of an interbank account code. */
  CCI_LENGTH: 20,
  PHONE_NUMBER_LENGTH: 9,
  /** `codeCurrency` of an account in soles; any other is in dollars. */
  SOLES_CURRENCY_CODE: '001',
  /** Where an operation was made, on its receipt. */
  RECEIPT_CHANNELS: { WEB: 'Plataforma Web', APP: 'Aplicación' },

  CHANNEL_NATIVE: '06',
  CHANNEL_WEB: '01',
  CHANNEL_NAME: 'WebHB',
  /** Offers to reschedule the debt of a card. */
  PRODUCT_CODES_RESCHEDULING: ['006', '019'],
  /** The offer to reschedule for which home shows no banner. */
  RESCHEDULING_WITHOUT_BANNER: '006',
  SAVING_TYPE: 'savingType',
  CTS_TYPE: 'ctsType',

  /** Local-storage keys. */
  LOGIN_ERROR_COUNT_KEY: 'user_t',
  LOGIN_LOCKED_UNTIL_KEY: 'user_u',

  GiftCardType: {
    GIFTCARD: 'gift-card',
    E_GIFTCARD: 'gift-card-2',
    LATAM: 'latam',
    CENCOSUD: 'cencosud',
  },

  EARTH_DIAMETER_KM: 12742,
  DEG_TO_RAD: 0.017453292519943295,
} as const;
