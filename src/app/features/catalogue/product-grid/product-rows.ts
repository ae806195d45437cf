import type { WidgetItem } from '../../widgets/widget.records';

export interface ProductRow {
  key: string;
  /** Pixels from the first row's top. */
  top: number;
  height: number;
  tiles: { item: WidgetItem; index: number }[];
}

const COLUMNS = 2;
/** Between the columns and to the grid's edges, as in the style sheet. */
export const GRID_GAP = 15;
/** What stands below a tile's picture, and the space to the next row. */
const TEXTS = 176;
const PROPOSITION = 45;

/**
 * Where each row stands, known before any is drawn: a tile's texts have a fixed number of lines.
 * `textScale` is 2 where text is twice as large as drawn.
 */
export function productRows(
  items: readonly WidgetItem[],
  width: number,
  textScale = 1,
): ProductRow[] {
  const pictureHeight = (((width - GRID_GAP) / COLUMNS) * 4) / 3;
  const rows: ProductRow[] = [];
  const seen = new Map<string, number>();
  let top = 0;
  for (let first = 0; first < items.length; first += COLUMNS) {
    const row = items.slice(first, first + COLUMNS);
    const hideProposition = row[0]?.itemData.layoutMeta?.hideProposition;
    const texts = TEXTS + (hideProposition ? 0 : PROPOSITION);
    const height = Math.round(pictureHeight + texts * textScale);
    const ids = row.map(({ itemData }) => itemData.entityId).join();
    // A server may list a product twice.
    const repeated = seen.get(ids) ?? 0;
    seen.set(ids, repeated + 1);
    rows.push({
      key: `${ids}#${repeated}`,
      top,
      height,
      tiles: row.map((item, column) => ({ item, index: first + column })),
    });
    top += height;
  }
  return rows;
}

/** The rows that reach into this part of the grid. */
export function rowsWithin(rows: readonly ProductRow[], from: number, to: number): ProductRow[] {
  return rows.filter(({ top, height }) => top + height >= from && top <= to);
}
