import type { GeoPosition } from '@app/core/utils/distances';

/** Where the device is, or `fallback` when it can't or may not tell in time. */
export async function getPosition(fallback?: GeoPosition, timeout = 3500): Promise<GeoPosition | undefined> {
  try {
    const { Geolocation } = await import('@capacitor/geolocation');
    const { coords } = await Geolocation.getCurrentPosition({ enableHighAccuracy: true, timeout });
    return { latitude: coords.latitude, longitude: coords.longitude };
  } catch {
    return fallback;
  }
}
