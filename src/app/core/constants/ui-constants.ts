/** Default texts, the waiting animation, and the words with which the cloud store configures buttons. */
export const UiConstants = {
  ERROR_TITLE: 'Lo sentimos',
  DNI_PLACEHOLDER: '12345678',
  FOREIGN_CARD_PLACEHOLDER: '123456789',

  LoadingSpinnerConfig: {
    animation: { path: 'assets/json/loading-spinner-pwa.json', autoplay: true, loop: true, renderer: 'svg' },
    big: { height: '120px', width: '120px' },
    small: { height: '94px', width: '94px' },
  },

  /** Where a configured button leads: a modal, an app route or an outside address. */
  NavigateType: { MODAL: 'M', INTERNAL: 'I', EXTERNAL: 'E' },
  PlatformKey: { NFC: 'nfc', ANDROID: 'android', IOS: 'ios', WEB: 'web', ALL: 'all' },
  /** The field that orders configured buttons on each platform. */
  PriorityKey: {
    DEFAULT: 'priority',
    ANDROID: 'priority-android',
    ANDROID_NO_NFC: 'priority-android-sinNFC',
    WEB: 'priority-web',
  },
} as const;
