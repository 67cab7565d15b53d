import { ConfigDefaults, type HeaderShortcut } from '@app/core/cloud/config-defaults';
import { isNativePlatform } from '@app/core/phone/platform';
import { buttonsForPlatform } from '@app/shared/configured-buttons/configured-buttons';

/** One shortcut per entry, each under a name of its own. */
export type StoredShortcuts = Record<string, HeaderShortcut>[];

/** What the header shows here. `installed` is the version of the phone's app; a browser has none. */
export function shortcutsToShow(stored: StoredShortcuts | undefined, installed?: string): HeaderShortcut[] {
  const visible = (stored ?? [])
    .flatMap((entry) => Object.values(entry))
    .filter(({ visible }) => Number(visible) === 1);
  return buttonsForPlatform(visible.length ? visible : ConfigDefaults.HEADER_SHORTCUTS).filter((shortcut) => {
    const { android, ios } = ConfigDefaults.MINIMUM_SHORTCUT_VERSION;
    if (isNativePlatform('android')) return reaches(installed, shortcut.versionAndroid ?? android);
    if (isNativePlatform('ios')) return reaches(installed, shortcut.versionIos ?? ios);
    return true;
  });
}

/** Version parts compare as numbers; parts that the installed version lacks do not count. */
function reaches(installed = '0', minimum: string): boolean {
  const parts = installed.split('.').map(Number);
  const required = minimum.split('.').map(Number);
  const differs = parts.findIndex((part, position) => part !== required[position]);
  return differs < 0 || differs >= required.length || parts[differs] > required[differs];
}
