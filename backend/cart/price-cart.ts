/*
 * Prices a cart request and shapes the answer that shows it. priceCart reads the lines against the
 * catalogue, bills those available and finds the slot; cartAnswer then dresses the result for the
 * app. The app sends parts of that answer back with its next request, which lets the checkout see
 * whether anything has changed since.
 */
import type { Catalogue } from '../catalogue/products.ts';
import { billFor, paidFor, worthOf, type Bill } from './bill.ts';
import { readLines, type AskedLine, type Line, type Lines } from './lines.ts';
import { discountInfo, metaOf } from './meta.ts';
import { slotOf, type Slot } from './slots.ts';

export interface CartRequest {
  items: AskedLine[];
  uuid?: string;
  /**
   * The total that the customer was last shown. It is compared at checkout and never charged.
   */
  meta?: { payment_data?: { real_amount?: number } } | null;
  coupon_code?: string | null;
  /**
   * Number or text, as slotOf converts it before comparing.
   */
  selected_slot_id?: number | string | null;
}

export interface PricedCart {
  lines: Lines;
  /**
   * Covers the available lines only; sold out ones add nothing to it.
   */
  bill: Bill;
  slot?: Slot;
}

/** Nothing that the app says about prices or stock counts: both are looked up. */
export function priceCart(
  request: CartRequest,
  catalogue: Catalogue,
  canChooseSlot: boolean,
): PricedCart {
  const lines = readLines(request.items, catalogue);
  return {
    lines,
    bill: billFor(lines.available, request.coupon_code ?? undefined),
    slot: slotOf(request.selected_slot_id, canChooseSlot),
  };
}

/**
 * The flag for choosing a slot should be the one given to priceCart, or the slot and its
 * configuration won't fit together.
 */
export function cartAnswer(
  request: CartRequest,
  { lines, bill, slot }: PricedCart,
  balance: number,
  canChooseSlot: boolean,
) {
  return {
    uuid: request.uuid ?? '',
    items: lines.available.map((line) => lineAnswer(line, bill, slot)),
    unavailable_items: lines.unavailable.map((line) => lineAnswer(line, bill, slot)),
    sections: [
      {
        section_key: 'addon_summary',
        section_name: 'Your items',
        delivery_time_info: slot?.title ?? null,
        disclaimer: null,
      },
    ],
    meta: metaOf({ lines, bill, balance, slot, canChooseSlot }),
  };
}

/**
 * Serves available and sold out lines alike. What only the app knows, such as tagInfo, is handed
 * back as it came.
 */
function lineAnswer(line: Line, bill: Bill, slot?: Slot) {
  const { asked, sku, quantity, deliveryDate } = line;
  const worth = worthOf(line);
  const isAvailable = !sku.oosInfo.outOfStock;
  // A sold out line has no share in the bill, so its plain worth stands in for the paid amount.
  const paid = isAvailable ? paidFor(line, bill) : worth;
  const { coupon } = bill;
  return {
    type: asked.type ?? 'addon',
    sku_id: sku.skuId,
    quantity,
    is_reward_sku: asked.is_reward_sku ?? false,
    delivery_date: deliveryDate,
    time_slot: slot?.title ?? null,
    coupon_code: coupon?.isApplied ? coupon.code : null,
    tagInfo: asked.tagInfo,
    validation: {
      is_valid: isAvailable,
      message: isAvailable ? 'Ok' : 'Sold out',
      status_code: isAvailable ? 0 : 1,
    },
    payment_data: { pre_discount: worth, post_discount: paid, real_amount: paid },
    discount_info: coupon ? discountInfo(coupon) : null,
    pricing_info: {
      unit_mrp: sku.pricingInfo.unitMrp,
      unit_price: sku.pricingInfo.unitPrice,
      pricing_type: 'normal',
    },
    sku_details: {
      id: sku.skuId,
      item_id: sku.itemId,
      name: sku.skuName,
      item_name: sku.skuName,
      variant_unit: sku.variantUnit,
      media: { type: 'image', path: sku.media[0]?.path ?? '' },
      quantity: sku.quantity,
      brand: { id: sku.brand.brandId, name: sku.brand.brandName },
    },
  };
}
