import { CartItemType, type CartItem } from './cart.records';

/**
 * The lines after a change of one. The changed line takes the place of its old one, whatever day
 * that was for: a SKU has one paid line. Rewards are only added or removed, never replaced.
 */
export function updateLines(lines: readonly CartItem[], change: CartItem): CartItem[] {
  const ofKind = lines.filter((line) => isRecharge(line) === isRecharge(change));
  const others = lines.filter((line) => isRecharge(line) !== isRecharge(change));
  const isSame = (line: CartItem): boolean => lineId(line) === lineId(change);

  if (!change.quantity) return [...others, ...ofKind.filter((line) => !isSame(line))];
  const place = change.is_reward_sku ? -1 : ofKind.findIndex(isSame);
  if (place < 0) return [...others, ...ofKind, change];
  const unchanged = (line: CartItem): boolean => !isSame(line);
  return [
    ...others,
    ...ofKind.slice(0, place).filter(unchanged),
    change,
    ...ofKind.slice(place).filter(unchanged),
  ];
}

const isRecharge = ({ type }: CartItem): boolean => type === CartItemType.SUBSCRIPTION_RECHARGE;

/** Equal for lines that take each other's place. */
export const lineId = (line: CartItem): string =>
  [
    isRecharge(line),
    isRecharge(line) ? line.subscription_id : line.sku_id,
    Boolean(line.is_reward_sku),
  ].join();
