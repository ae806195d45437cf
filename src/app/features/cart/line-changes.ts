/*
 * Works out what changed between two states of the cart and applies such changes to other lines.
 * Removal is addition of negative quantities, so everything runs through one sum by lineId.
 */
import type { CartItem } from './cart.records';
import { lineId } from './line-update';

/** The lines that were touched, with the pieces that came or, below zero, went. */
export const lineChanges = (before: readonly CartItem[], after: readonly CartItem[]): CartItem[] =>
  sumOf([...after, ...takenOut(before)]).filter(({ quantity }) => quantity);

export const withChanges = (lines: readonly CartItem[], changes: readonly CartItem[]): CartItem[] =>
  sumOf([...lines, ...changes]).filter(({ quantity }) => quantity > 0);

export const takenOut = (lines: readonly CartItem[]): CartItem[] =>
  lines.map((line) => ({ ...line, quantity: -line.quantity }));

/**
 * The first line with an id supplies all fields but the quantity. Before 2, after 5 gives 5 - 2 =
 * 3.
 */
function sumOf(lines: readonly CartItem[]): CartItem[] {
  const sums = new Map<string, CartItem>();
  for (const line of lines) {
    const held = sums.get(lineId(line));
    const quantity = line.quantity + (held?.quantity ?? 0);
    sums.set(lineId(line), { ...(held ?? line), quantity });
  }
  return [...sums.values()];
}
