import { positionOf, type Promotion } from './promotion';

it.each([
  [
    { lat: '-12.09', lng: -77.03 },
    { latitude: -12.09, longitude: -77.03 },
  ],
  // The map's provider would take none of the pins that follow.
  [{ lat: '-12,09', lng: '-77,03' }, undefined],
  [undefined, undefined],
])('a promotion at %o can be had at %o', (location, position) => {
  expect(positionOf({ location } as Promotion)).toEqual(position);
});
