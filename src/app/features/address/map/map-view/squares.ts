import { WORLD_SIZE } from './mercator';

/** One picture of the map: at each step of the zoom the world has twice as many across. */
export interface Square {
  zoom: number;
  column: number;
  row: number;
}

interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** The squares under a part of the map, and a ring around it, so that a drag finds them drawn. */
export function squaresIn(view: Rect, zoom: number): Square[] {
  const last = 2 ** zoom - 1;
  const along = (start: number, length: number) => {
    const first = Math.max(0, Math.floor(start / WORLD_SIZE) - 1);
    const end = Math.min(last, Math.floor((start + length) / WORLD_SIZE) + 1);
    return Array.from({ length: Math.max(0, end - first + 1) }, (_, index) => first + index);
  };
  const rows = along(view.y, view.height);
  return along(view.x, view.width).flatMap((column) => rows.map((row) => ({ zoom, column, row })));
}

/** Views begin and end with a corner of their own. */
export function isSameView(a: Square[], b: Square[]): boolean {
  const isSame = (one?: Square, other?: Square) =>
    one?.zoom === other?.zoom && one?.column === other?.column && one?.row === other?.row;
  return a.length === b.length && isSame(a[0], b[0]) && isSame(a.at(-1), b.at(-1));
}
