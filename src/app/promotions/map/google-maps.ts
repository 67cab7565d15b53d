import { loadWidgetScript } from '@app/authorization/widget/widget-script';
import { Environment } from '@app/core/environment/environment';
import type { GeoPosition } from '@app/core/utils/distances';

export interface LatLng {
  lat: number;
  lng: number;
}

interface MarkerIcon {
  url: string;
  scaledSize: object;
}

export interface GoogleMarker {
  addListener(event: 'click', listener: () => void): void;
  setIcon(icon: MarkerIcon): void;
}

export interface GooglePlace {
  place_id: string;
  name?: string;
  /** A short address. */
  vicinity?: string;
  geometry: { location: { lat(): number; lng(): number } };
}

export interface PlacesService {
  nearbySearch(
    request: { location: LatLng; keyword: string; rankBy: number },
    answer: (places: GooglePlace[] | null, status: string) => void,
  ): void;
  getDetails(
    request: { placeId: string; fields: string[] },
    answer: (place: GooglePlace | null, status: string) => void,
  ): void;
}

/** What the app uses of the provider's script. */
export interface GoogleMaps {
  Map: new (
    ground: HTMLElement,
    options: { center: LatLng; zoom: number; disableDefaultUI: boolean },
  ) => object;
  Marker: new (options: { map: object; position: LatLng; title: string; icon?: MarkerIcon }) => GoogleMarker;
  Size: new (width: number, height: number) => object;
  places: { PlacesService: new (map: object) => PlacesService; RankBy: { DISTANCE: number } };
}

export async function loadMaps(): Promise<GoogleMaps> {
  const { maps } = await loadWidgetScript<{ maps: GoogleMaps }>(Environment.MAP_SCRIPT_URL, 'google');
  return maps;
}

export function toLatLng({ latitude, longitude }: GeoPosition): LatLng {
  return { lat: latitude, lng: longitude };
}
