import type { GeoPosition } from '@app/core/utils/distances';

/** Defaults of the promotions' map. */
export const MapConstants = {
  MARKER_ICON: 'assets/icons/pin-purple.svg',
  SELECTED_MARKER_ICON: 'assets/icons/pin-yellow.svg',
  /** Where a customer is who doesn't say. */
  DEFAULT_POSITION: { latitude: -12.094094, longitude: -77.024895 } satisfies GeoPosition,
  /** Places that lie "in" one of these have no better address than the city. */
  CITY_VICINITIES: ['Perú', 'Lima'],
  CITY_ADDRESS: 'Lima, Perú',
  /** Id of the promotions that are shown by their distance. */
  REGIONAL_PROMOTIONS: 'regionales',
} as const;
