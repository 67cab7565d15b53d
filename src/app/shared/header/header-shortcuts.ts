import { ConfigDefaults, type HeaderShortcut } from '@app/core/cloud/config-defaults';
import type { StartConfiguration } from '@app/core/cloud/start-configuration';
import { isNewEnough } from '@app/core/phone/required-version';
import { buttonsForPlatform } from '@app/shared/configured-buttons/configured-buttons';

/** What the header shows here. `installed` is the version of the phone's app; a browser has none. */
export function shortcutsToShow(
  stored: StartConfiguration['headerHome'] | undefined,
  installed = '0',
  nfcAccepted?: boolean,
): HeaderShortcut[] {
  const visible = (stored ?? [])
    .flatMap((entry) => Object.values(entry))
    .filter(({ visible }) => Number(visible) === 1);
  const shortcuts = visible.length ? visible : ConfigDefaults.HEADER_SHORTCUTS;
  return buttonsForPlatform(shortcuts, nfcAccepted).filter(({ versionAndroid, versionIos }) =>
    isNewEnough(installed, { android: versionAndroid, ios: versionIos }),
  );
}
