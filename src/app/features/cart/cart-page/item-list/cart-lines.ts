import type { CartItem } from '../../cart.records';

export interface DrawnLine {
  line: CartItem & { sku_details: NonNullable<CartItem['sku_details']> };
  /** Keeps a line's picture and stepper through a validation. */
  key: string;
}

const isDrawable = (line: CartItem): line is DrawnLine['line'] =>
  Boolean(
    line.sku_id &&
    line.sku_details?.name &&
    line.sku_details.media?.path &&
    line.sku_details.variant_unit,
  );

/** The lines that can be shown. The server may name one SKU twice on a day. */
export function toDrawnLines(lines: readonly CartItem[] | null | undefined): DrawnLine[] {
  const counts = new Map<string, number>();
  return (lines ?? []).filter(isDrawable).map((line) => {
    const id = [line.sku_id, line.is_reward_sku ? 'reward' : '', line.delivery_date].join();
    const count = counts.get(id) ?? 0;
    counts.set(id, count + 1);
    return { line, key: count ? `${id},${count}` : id };
  });
}
