import type { LatLng } from '../../../../core/session/customer.records';

/** A place on the flat map of the world, which is 256 units wide; y grows to the south. */
export interface WorldPoint {
  x: number;
  y: number;
}

export const WORLD_SIZE = 256;

export function project({ lat, lng }: LatLng): WorldPoint {
  const sine = Math.sin((lat * Math.PI) / 180);
  return {
    x: (lng / 360 + 0.5) * WORLD_SIZE,
    y: (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * WORLD_SIZE,
  };
}

export function unproject({ x, y }: WorldPoint): LatLng {
  const latitude = Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / WORLD_SIZE)));
  return { lat: (latitude * 180) / Math.PI, lng: (x / WORLD_SIZE - 0.5) * 360 };
}
