/** The town lies on a plane of metres around its clock tower: x to the east, y to the north. */
export interface Spot {
  x: number;
  y: number;
}

export interface LatLng {
  lat: number;
  lng: number;
}

export const centre: LatLng = { lat: 12.9716, lng: 77.5946 };

const METRES_PER_DEGREE = 111_195;
const lngScale = METRES_PER_DEGREE * Math.cos(radians(centre.lat));

export function toSpot({ lat, lng }: LatLng): Spot {
  return { x: (lng - centre.lng) * lngScale, y: (lat - centre.lat) * METRES_PER_DEGREE };
}

export function toLatLng({ x, y }: Spot): LatLng {
  const lat = centre.lat + y / METRES_PER_DEGREE;
  const lng = centre.lng + x / lngScale;
  return { lat: Number(lat.toFixed(6)), lng: Number(lng.toFixed(6)) };
}

/** Metres along the ground. */
export function distanceBetween(a: LatLng, b: LatLng): number {
  const half = (from: number, to: number) => Math.sin(radians(to - from) / 2) ** 2;
  const h =
    half(a.lat, b.lat) + Math.cos(radians(a.lat)) * Math.cos(radians(b.lat)) * half(a.lng, b.lng);
  return Math.round(2 * 6_371_000 * Math.asin(Math.sqrt(h)));
}

export function radians(degrees: number): number {
  return (degrees * Math.PI) / 180;
}
