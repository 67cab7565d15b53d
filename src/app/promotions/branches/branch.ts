import type { Agency } from '@app/core/data/agencies-service';
import { getPosition } from '@app/core/phone/location';
import type { GeoPosition } from '@app/core/utils/distances';

/** `distance` is a text, absent while nobody knows where the visitor is. */
export type Branch = Agency & { distance?: string };

export function locateVisitor(): Promise<GeoPosition | undefined> {
  return getPosition(undefined, 8000);
}
