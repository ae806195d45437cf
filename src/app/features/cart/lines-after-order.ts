import type { CartItem } from './cart.records';
import { lineKey } from './store/lines-by-key';

/** What has come into the cart while its order was under way. */
export function linesAfterOrder(
  lines: readonly CartItem[],
  ordered: readonly CartItem[],
): CartItem[] {
  const countOf = (key: string): number =>
    ordered.reduce((sum, line) => sum + (lineKey(line) === key ? line.quantity : 0), 0);
  return lines
    .map((line) => ({ ...line, quantity: line.quantity - countOf(lineKey(line)) }))
    .filter(({ quantity }) => quantity > 0);
}
