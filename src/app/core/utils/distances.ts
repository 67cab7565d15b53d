import { AppConstants } from '@app/core/constants/app-constants';

/** Decimal degrees. */
export interface GeoPosition {
  latitude: number;
  longitude: number;
}

/** Great-circle distance (haversine). */
export function getDistanceFromLatLonInKm(from: GeoPosition, to: GeoPosition): number {
  const [latitude1, longitude1, latitude2, longitude2] = [
    from.latitude,
    from.longitude,
    to.latitude,
    to.longitude,
  ].map((degrees) => degrees * AppConstants.DEG_TO_RAD);
  const haversine =
    0.5 -
    Math.cos(latitude2 - latitude1) / 2 +
    (Math.cos(latitude1) * Math.cos(latitude2) * (1 - Math.cos(longitude2 - longitude1))) / 2;
  return AppConstants.EARTH_DIAMETER_KM * Math.asin(Math.sqrt(haversine));
}

export function addDistanceUnit(km: number): string {
  return km < 1 ? `${Math.ceil(km * 1000)} mts` : `${Math.round(km * 10) / 10} km`;
}

/** How far it is, as customers read it and in kilometres. */
export function getCurrentDistance(from: GeoPosition, to: GeoPosition): { distance: string; value: number } {
  const value = getDistanceFromLatLonInKm(from, to);
  return { distance: addDistanceUnit(value), value };
}
