/*
 * Pins down how updateLines replaces, adds and removes a line, and how groupByDate arranges lines
 * by day. The table gives the lines before, the change and the exact list expected, so the order
 * of lines is tested along with their content.
 */
import { expect, test } from 'vitest';
import type { CartItem } from './cart.records';
import { groupByDate } from './group-by-date';
import { updateLines } from './line-update';

/**
 * An ordinary paid line unless the last argument overrides a field.
 */
const line = (sku_id: number, quantity: number, more: Partial<CartItem> = {}): CartItem => ({
  type: 'addon',
  sku_id,
  quantity,
  ...more,
});
const reward = (sku_id: number, quantity: number) =>
  line(sku_id, quantity, { is_reward_sku: true });
/**
 * All recharges share SKU 1, also with the paid line in the table, so only the subscription id can
 * tell them apart.
 */
const recharge = (subscription_id: number, quantity: number) =>
  line(1, quantity, { type: 'subscription_recharge', subscription_id });

test.each<[string, CartItem[], CartItem, CartItem[]]>([
  ['the first line', [], line(1, 1), [line(1, 1)]],
  ['a removal that comes late leaves nothing', [], line(1, 0), []],
  ['a new line stands last', [line(1, 1)], line(2, 1), [line(1, 1), line(2, 1)]],
  ['a change keeps its place', [line(1, 1), line(2, 1)], line(1, 3), [line(1, 3), line(2, 1)]],
  [
    'one paid line a SKU, whatever the days',
    [line(1, 4, { delivery_date: '2026-01-01' }), line(2, 1), line(1, 4)],
    line(1, 5),
    [line(1, 5), line(2, 1)],
  ],
  ['a reward stays beside its paid line', [reward(1, 1)], line(1, 2), [reward(1, 1), line(1, 2)]],
  ['a removal spares the reward', [reward(1, 1), line(1, 2)], line(1, 0), [reward(1, 1)]],
  [
    'recharges go by subscription',
    [recharge(7, 1), recharge(8, 1), line(1, 1)],
    recharge(7, 2),
    [line(1, 1), recharge(7, 2), recharge(8, 1)],
  ],
])('%s', (_name, lines, change, expected) => {
  // toEqual passes over fields that are undefined but not over a different order.
  expect(updateLines(lines, change)).toEqual(expected);
});

// The first and third lines share a day and must keep their order within its group, which relies
// on the sort being stable.
test('lines are grouped by day, earliest first', () => {
  const on = (day: string, sku: number) => line(sku, 1, { delivery_date: day });
  const [a, b, c] = [on('2024-05-03', 1), on('2024-05-02', 2), on('2024-05-03', 3)];
  expect(groupByDate([a, b, c])?.oneTimeList).toEqual([
    { date: '2024-05-02', items: [b] },
    { date: '2024-05-03', items: [a, c] },
  ]);
  expect(groupByDate([])).toBeNull();
});
