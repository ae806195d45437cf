export const INDICATOR_TRACK = 48;

/** How much of the track the thumb covers, as the tiles in view do of the row. */
export function indicatorWidth(tiles: number, tilesInView: number): number {
  return INDICATOR_TRACK / Math.max(1, tiles - (tilesInView - 1));
}
