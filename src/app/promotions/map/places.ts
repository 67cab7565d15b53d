import type { GeoPosition } from '@app/core/utils/distances';
import { type GoogleMaps, type GooglePlace, type PlacesService, toLatLng } from './google-maps';

/** What the maps provider knows of shops and the like. What it can't answer counts as not found. */
export class Places {
  private readonly service: PlacesService;

  constructor(
    private readonly provider: GoogleMaps,
    map: object,
  ) {
    this.service = new provider.places.PlacesService(map);
  }

  /** The closest first. */
  search(center: GeoPosition, keyword: string): Promise<GooglePlace[]> {
    const request = { location: toLatLng(center), keyword, rankBy: this.provider.places.RankBy.DISTANCE };
    return new Promise((resolve) =>
      this.service.nearbySearch(request, (places, status) => resolve(status === 'OK' ? (places ?? []) : [])),
    );
  }

  find(placeId: string): Promise<GooglePlace | undefined> {
    const fields = ['name', 'vicinity', 'geometry'];
    return new Promise((resolve) =>
      this.service.getDetails({ placeId, fields }, (place) => resolve(place ?? undefined)),
    );
  }
}
