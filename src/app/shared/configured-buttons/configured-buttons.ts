import { isPlatform } from '@ionic/core/components';
import type { ConfiguredButton } from '@app/core/cloud/config-defaults';
import { UiConstants } from '@app/core/constants/ui-constants';
import { isNativePlatform } from '@app/core/phone/platform';

const { PlatformKey, PriorityKey } = UiConstants;

/**
 * The buttons that the bank configured for the place where the app runs, in that place's order. `nfcAccepted` tells an
 * Android phone that pays by touch.
 */
export function buttonsForPlatform<Button extends ConfiguredButton>(
  buttons: readonly Button[],
  nfcAccepted = false,
): Button[] {
  const [platform, priority] = currentPlatform(nfcAccepted);
  return buttons
    .filter((button) => button.platform.includes(platform))
    .sort((one, other) => one[priority] - other[priority]);
}

/** The desktop has no name: no button is made for it. */
function currentPlatform(nfcAccepted: boolean) {
  if (isNativePlatform('ios')) return [PlatformKey.IOS, PriorityKey.DEFAULT] as const;
  if (isNativePlatform('android')) {
    if (nfcAccepted) return [PlatformKey.NFC, PriorityKey.ANDROID] as const;
    return [PlatformKey.ANDROID, PriorityKey.ANDROID_NO_NFC] as const;
  }
  return [isPlatform('mobile') ? PlatformKey.WEB : '', PriorityKey.WEB] as const;
}
