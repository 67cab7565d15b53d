import { UiConstants } from '@app/core/constants/ui-constants';
import { settings } from '@settings';

/** Closes the login form from outside, or after too many errors. */
export interface MaintenanceModalConfig {
  active: boolean;
  mode: 'on-error' | 'on-submit';
  errorCountLimit: number;
  blockDurationSeconds: number;
  platformDesktop: boolean;
  platformMobile: boolean;
  subtitle: string;
  forbiddenDigits: string;
}

/** Where the app shows something. */
export interface PlatformSwitch {
  android: boolean;
  ios: boolean;
  web: boolean;
}

/** A button that the bank configures from outside. */
export interface ConfiguredButton {
  title: string;
  icon: string;
  /** A route, or an address outside the app. */
  navigateTo: string;
  /** One of `NavigateType`. */
  navigateType: string;
  /** Values of `PlatformKey`: where the button shows. */
  platform: string[];
  priority: number;
  'priority-android': number;
  'priority-android-sinNFC': number;
  'priority-web': number;
}

/** A button without these leads nowhere. */
export const BUTTON_FIELDS: Partial<ConfiguredButton> = { title: '', navigateTo: '', platform: [] };

export interface FooterButton extends ConfiguredButton {
  'footer-version': { version: number; visible: boolean };
}

export interface HeaderShortcut extends ConfiguredButton {
  visible: boolean | number | string;
  versionAndroid?: string;
  versionIos?: string;
}

const { NavigateType, PlatformKey } = UiConstants;
const EVERYWHERE = [PlatformKey.IOS, PlatformKey.NFC, PlatformKey.ANDROID, PlatformKey.WEB];
const CHAT_URL = settings.PUBLIC_CONTACTS.CHAT_URL;

/** What applies while the cloud's own configuration can't be read. */
export const ConfigDefaults = {
  MAINTENANCE_MODAL: {
    active: false,
    mode: 'on-error',
    errorCountLimit: 10,
    blockDurationSeconds: 10,
    platformDesktop: false,
    platformMobile: false,
    subtitle: '',
    forbiddenDigits: '',
  } as MaintenanceModalConfig,

  CAMPAIGNS: { android: false, ios: false, web: false } as PlatformSwitch,

  FOOTER_BUTTONS: [
    footerButton(1, 'Agencias', 'i-branch-office', 'zelmar-agencies'),
    footerButton(2, 'Kelvo', 'i-pin-card-kelvo', 'intro-kelvo', [
      PlatformKey.ANDROID,
      PlatformKey.IOS,
      PlatformKey.NFC,
    ]),
    { ...footerButton(3, 'Contáctanos', 'i-whatsapp', CHAT_URL), navigateType: NavigateType.EXTERNAL },
    footerButton(4, 'Emergencias', 'i-emergency', 'emergency'),
  ] as FooterButton[],

  HEADER_SHORTCUTS: [
    {
      title: 'whatsapp',
      icon: 'i-whatsappemergency-purple',
      navigateTo: CHAT_URL,
      navigateType: NavigateType.EXTERNAL,
      platform: EVERYWHERE,
      ...samePriority(1),
      visible: true,
      versionAndroid: '6.24.0',
      versionIos: '60.24',
    },
  ] as HeaderShortcut[],
};

function footerButton(
  priority: number,
  title: string,
  icon: string,
  route: string,
  platform: string[] = EVERYWHERE,
): FooterButton {
  return {
    title,
    icon,
    navigateTo: route,
    navigateType: NavigateType.INTERNAL,
    platform,
    ...samePriority(priority),
    'footer-version': { version: 660, visible: true },
  };
}

function samePriority(priority: number) {
  return {
    priority,
    'priority-android': priority,
    'priority-android-sinNFC': priority,
    'priority-web': priority,
  };
}
