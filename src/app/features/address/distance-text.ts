/*
 * Turns a distance in metres into a short label, in metres up to 1000 and in kilometres beyond.
 */
import { DISTANCE_METRES } from './constants/address';

const { THREE_HUNDRED_METRES, ONE_THOUSAND_METRES, TEN_KM_IN_METRES, THOUSAND_KM_IN_METRES } =
  DISTANCE_METRES;

/** The further away, the coarser; nothing for what isn't known or can't be near. */
export function formatDistanceToShow(metres?: number | null): string {
  // The negated comparison also turns NaN away, which `metres >= ...` would let through.
  if (typeof metres !== 'number' || !(metres < THOUSAND_KM_IN_METRES)) return '';
  if (metres <= THREE_HUNDRED_METRES) return `${roundTo(10, metres)} m`;
  if (metres <= ONE_THOUSAND_METRES) return `${roundTo(50, metres)} m`;
  // 1260 becomes 1300 and shows as '1.3 km'.
  if (metres < TEN_KM_IN_METRES) return `${roundTo(100, metres) / 1000} km`;
  return `${Math.floor(metres / 1000)} km`;
}

function roundTo(step: number, metres: number): number {
  return Math.round(metres / step) * step;
}
