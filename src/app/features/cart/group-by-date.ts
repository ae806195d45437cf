import { CartItemType, type CartItem, type CartItemGroups } from './cart.records';

/** By day of delivery, earliest first; nothing for an empty cart. */
export function groupByDate(lines: readonly CartItem[]): CartItemGroups | null {
  if (!lines.length) return null;
  const oneTimeList: CartItemGroups['oneTimeList'] = [];
  for (const line of [...lines].sort((a, b) => dayOf(a).localeCompare(dayOf(b)))) {
    const date = line.delivery_date ?? '';
    const last = oneTimeList.at(-1);
    if (last?.date === date) last.items.push(line);
    else oneTimeList.push({ date, items: [line] });
  }
  return { oneTimeList };
}

/** Subscriptions have days of their own and stand before the dated lines. */
const dayOf = ({ type, delivery_date }: CartItem): string =>
  type === CartItemType.ADDON ? (delivery_date ?? '') : '';
