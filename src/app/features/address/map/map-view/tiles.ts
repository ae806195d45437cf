import { WORLD_SIZE } from './mercator';

/** A square picture of the map and its place on the layer. */
export interface Tile {
  key: string;
  url: string;
  left: number;
  top: number;
  size: number;
}

interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** The squares under a part of the map, and a ring around it, so that a drag finds them drawn. */
export function tilesIn(view: Rect, zoom: number): { column: number; row: number }[] {
  const last = 2 ** zoom - 1;
  const along = (start: number, length: number) => {
    const first = Math.max(0, Math.floor(start / WORLD_SIZE) - 1);
    const end = Math.min(last, Math.floor((start + length) / WORLD_SIZE) + 1);
    return Array.from({ length: Math.max(0, end - first + 1) }, (_, index) => first + index);
  };
  const rows = along(view.y, view.height);
  return along(view.x, view.width).flatMap((column) => rows.map((row) => ({ column, row })));
}
