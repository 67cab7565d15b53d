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

/** What the app uses of the provider's script. */
export interface GoogleMaps {
  Map: new (
    ground: HTMLElement,
    options: { center: LatLng; zoom: number; disableDefaultUI: boolean },
  ) => object;
  Marker: new (options: { map: object; position: LatLng; title: string; icon?: MarkerIcon }) => GoogleMarker;
  Size: new (width: number, height: number) => object;
}

export async function loadMaps(): Promise<GoogleMaps> {
  const { maps } = await loadWidgetScript<{ maps: GoogleMaps }>(Environment.MAP_SCRIPT_URL, 'google');
  return maps;
}

export function toLatLng({ latitude, longitude }: GeoPosition): LatLng {
  return { lat: latitude, lng: longitude };
}
