import type { LatLng } from '../../core/session/customer.records';
import { CITIES } from './constants/location';

type Point = Partial<LatLng> | null | undefined;

const EARTH_RADIUS_KM = 6371;
/** For a city that nobody knows. */
const COUNTRY_CENTRE: LatLng = { lat: 20.5937, lng: 78.9629 };

/** Zero stands for "unknown" in stored addresses. */
export function isValidLocation(location: Point): location is LatLng {
  return Boolean(location?.lat && location.lng);
}

/** Whether two places are one when written with so many decimals. */
export function compareLocations(a: Point, b: Point, digits: number): boolean {
  return (
    isValidLocation(a) &&
    isValidLocation(b) &&
    a.lat.toFixed(digits) === b.lat.toFixed(digits) &&
    a.lng.toFixed(digits) === b.lng.toFixed(digits)
  );
}

/** Kilometres along the ground; 0 when a place is missing. */
export function getDistance(a: Point, b: Point): number {
  if (a?.lat === undefined || a.lng === undefined) return 0;
  if (b?.lat === undefined || b.lng === undefined) return 0;
  const [from, to] = [deg2rad(a.lat), deg2rad(b.lat)];
  const h =
    Math.sin((to - from) / 2) ** 2 +
    Math.cos(from) * Math.cos(to) * Math.sin(deg2rad(b.lng - a.lng) / 2) ** 2;
  return EARTH_RADIUS_KM * 2 * Math.atan2(Math.sqrt(h), Math.sqrt(1 - h));
}

export function getCityLocation(cityId?: number): LatLng {
  return CITIES.find(({ id }) => id === cityId)?.location ?? COUNTRY_CENTRE;
}

export function getCityName(cityId?: number): string {
  return CITIES.find(({ id }) => id === cityId)?.name ?? '';
}

function deg2rad(degrees: number): number {
  return (degrees * Math.PI) / 180;
}
