import { isPlatform } from '@ionic/angular';
import { isNative, isNativePlatform } from '@app/core/phone/platform';

/** What the analytics reports call this device. */
export function channelLabel(): string {
  if (isNative()) return isNativePlatform('ios') ? 'iosapp' : 'androidapp';
  if (isPlatform('desktop')) return 'desktop';
  if (isPlatform('android')) return 'androidweb';
  return isPlatform('ios') ? 'iosWeb' : 'desktop';
}
