import type { Catalogue, ProductSku } from '../catalogue/products.ts';
import { dayFromNow } from '../text.ts';

/** A line as the app sends it; what it knows from earlier answers comes along and is read anew. */
export interface AskedLine {
  sku_id: number;
  quantity: number;
  type?: string;
  is_reward_sku?: boolean;
  delivery_date?: string;
  pricing_info?: { unit_price?: number };
  tagInfo?: unknown;
}

export interface Line {
  asked: AskedLine;
  sku: ProductSku;
  quantity: number;
  deliveryDate: string;
  /** The customer had been promised an earlier day. */
  isLater: boolean;
}

export interface Lines {
  available: Line[];
  unavailable: Line[];
}

/** What can be delivered of the asked lines, how much of it, and when. */
export function readLines(asked: AskedLine[], catalogue: Catalogue): Lines {
  const lines = asked.flatMap((one) => {
    const sku = catalogue.skus.get(one.sku_id);
    return sku && one.quantity > 0 ? [readLine(one, sku)] : [];
  });
  return {
    available: lines.filter(({ sku }) => !sku.oosInfo.outOfStock),
    unavailable: lines.filter(({ sku }) => sku.oosInfo.outOfStock),
  };
}

function readLine(asked: AskedLine, sku: ProductSku): Line {
  const tomorrow = dayFromNow(1);
  const next = sku.oosInfo.nextAvailableDate ?? tomorrow;
  const earliest = next > tomorrow ? next : tomorrow;
  const day = asked.delivery_date ?? earliest;
  return {
    asked,
    sku,
    quantity: Math.min(asked.quantity, sku.quantity.max),
    deliveryDate: day < earliest ? earliest : day,
    // A line without prices comes from a stepper, which doesn't know the line's day.
    isLater: day < earliest && asked.pricing_info !== undefined,
  };
}
