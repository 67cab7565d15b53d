import type { MenuConfiguration, MenuEntry } from '@app/core/constants/menu-constants';
import { entriesLike, fieldsLike, isLike } from '@app/core/utils/shapes';
import type { CloudData } from './cloud-backend';
import { BUTTON_FIELDS, type HeaderShortcut } from './config-defaults';
import type { ErrorMessagesMap, InformationLinks } from './configured-texts';

/** What the bank says at the start of the login page, in place of its slogan. */
export interface AnniversaryMessage {
  hide: boolean;
  message?: string[];
}

/**
 * The start configuration, each field of which the device keeps under its own name. Its list of customers is not among
 * them: their document numbers are no device's business.
 */
export interface StartConfiguration {
  anniversaryMsg: AnniversaryMessage;
  /** One shortcut per entry, each under a name of its own. */
  headerHome: Record<string, HeaderShortcut>[];
  errorMessages: ErrorMessagesMap;
  InformationLinks: InformationLinks;
  menu: Partial<MenuConfiguration>;
  synerise: { urlSliderImage?: string };
}

/** Takes what can be used of the document. */
export function readStartConfiguration(document: CloudData): StartConfiguration {
  const { anniversaryMsg: banner, headerHome, errorMessages, InformationLinks, menu, synerise } = document;
  return {
    anniversaryMsg: {
      hide: banner?.hide === true,
      message: Array.isArray(banner?.message) ? entriesLike<string>(banner.message, '') : undefined,
    },
    headerHome: entriesLike(headerHome, {}).map((entry) => fieldsLike<HeaderShortcut>(entry, BUTTON_FIELDS)),
    errorMessages: fieldsLike(errorMessages, {}),
    InformationLinks: fieldsLike(InformationLinks, {}),
    menu: { primary: readMenu(menu?.primary), secondary: readMenu(menu?.secondary) },
    synerise: isLike(synerise, { urlSliderImage: '' }) ? synerise : {},
  };
}

/** Nothing when no entry can be used: a menu without entries leads nowhere. */
function readMenu(group: unknown): Record<string, MenuEntry> | undefined {
  const entries = fieldsLike<MenuEntry>(group, { title: '', route: '' });
  return Object.keys(entries).length ? entries : undefined;
}
