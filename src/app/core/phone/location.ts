import type { GeoPosition } from '@app/core/utils/distances';
import { delay } from '@app/core/utils/waiting';
import { isNative } from './platform';

/** Time for a device to find itself. */
const LIMIT_MS = 8000;

/**
 * Where the device is, unless it can't or may not tell. The customer may be asked for permission first, and never answer:
 * this is for what can come later. With `offersSwitch`, an Android phone also offers to switch its location on where that is
 * off. On page after page, nobody wants to be asked that.
 */
export async function getPosition({ offersSwitch = false } = {}): Promise<GeoPosition | undefined> {
  try {
    const { Geolocation } = await import('@capacitor/geolocation');
    // Fails where the phone's location is off.
    if (isNative() && !offersSwitch) await Geolocation.checkPermissions();
    const { coords } = await Geolocation.getCurrentPosition({ enableHighAccuracy: true, timeout: LIMIT_MS });
    return { latitude: coords.latitude, longitude: coords.longitude };
  } catch {
    return undefined;
  }
}

/** For what has to wait for it, but not for ever. */
export function awaitPosition(search = getPosition()): Promise<GeoPosition | undefined> {
  return Promise.race([search, delay(LIMIT_MS).then(() => undefined)]);
}

/** Whether the customer has allowed it before, and is not asked again. */
export async function isPositionAllowed(): Promise<boolean> {
  try {
    const { Geolocation } = await import('@capacitor/geolocation');
    return (await Geolocation.checkPermissions()).location === 'granted';
  } catch {
    return false;
  }
}
