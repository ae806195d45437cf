/*
 * Checks the geometry of the product grid without drawing it: the height and place of rows, the
 * choice of rows for a part of the grid, and unique keys.
 */
import { expect, test } from 'vitest';
import type { WidgetItem } from '../../widgets/widget.records';
import { productRows, rowsWithin } from './product-rows';

const entry = (entityId: number, hideProposition = false) =>
  ({ itemData: { entityId, layoutMeta: { hideProposition } } }) as WidgetItem;

test('rows of two follow each other, lower where no product has a proposition', () => {
  // At width 358 a picture is (358 - 15) / 2 * 4 / 3, about 228.7 high. Adding 176 + 45 rounds to
  // 450, and 176 alone to 405.
  const rows = productRows([entry(1), entry(2), entry(3, true), entry(4, true), entry(5)], 358);
  expect(rows.map(({ top, height }) => [top, height])).toEqual([
    [0, 450],
    [450, 405],
    [855, 450],
  ]);
  expect(rows.map(({ tiles }) => tiles.map(({ index }) => index))).toEqual([[0, 1], [2, 3], [4]]);
});

test('only the rows around the screen are drawn, however long the list', () => {
  const rows = productRows(
    Array.from({ length: 1000 }, (_, id) => entry(id + 1)),
    358,
  );
  // The row at 1350 ends at 1800, before 2000, and the one at 3150 starts after 2800.
  expect(rowsWithin(rows, 2000, 2800).map(({ top }) => top)).toEqual([1800, 2250, 2700]);
  expect(rowsWithin(rows, -400, 0)).toHaveLength(1);
  expect(rowsWithin(rows, 1e6, 1e6 + 800)).toHaveLength(0);
});

test('a product that is listed twice has two rows of its own', () => {
  const keys = productRows([entry(1), entry(2), entry(1), entry(2)], 358).map(({ key }) => key);
  expect(new Set(keys).size).toBe(2);
});
