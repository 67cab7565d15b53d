import type { GeoPosition } from '@app/core/utils/distances';
import { delay } from '@app/core/utils/waiting';

/** Where the device is, or `fallback` when it can't or may not tell in time. */
export async function getPosition(fallback?: GeoPosition, timeout = 3500): Promise<GeoPosition | undefined> {
  // The device's own limit does not run while it asks the customer for permission.
  const position = await Promise.race([locate(timeout), delay(timeout)]).catch(() => undefined);
  return position ?? fallback;
}

async function locate(timeout: number): Promise<GeoPosition> {
  const { Geolocation } = await import('@capacitor/geolocation');
  const { coords } = await Geolocation.getCurrentPosition({ enableHighAccuracy: true, timeout });
  return { latitude: coords.latitude, longitude: coords.longitude };
}
