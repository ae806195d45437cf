/*
 * Turns a priced cart into placed orders. The refusals come first, then the wallet is charged, one
 * order is stored for each line, and the answer tells the app about a first purchase. A refusal
 * throws before money moves, so it costs the customer nothing. The cart has to be priced from this
 * same request, because the two are compared.
 */
import { Refusal } from '../envelope.ts';
import { placedOrders, placeOrders } from '../placed-orders.ts';
import { rupees } from '../text.ts';
import { take } from '../wallet.ts';
import type { Account } from '../world.ts';
import { paidFor } from './bill.ts';
import type { CartRequest, PricedCart } from './price-cart.ts';

/** Takes the money and keeps the orders; refuses whatever the customer has not been shown. */
export function checkOut(account: Account, request: CartRequest, cart: PricedCart) {
  const { lines, bill, slot } = cart;
  if (!lines.available.length) throw new Refusal('Your cart is empty.');
  if (lines.unavailable.length) throw new Refusal('Some items are sold out.');
  if (!account.customer.address.hasAddress) throw new Refusal('Where shall we deliver?');
  if (!slot) throw new Refusal('Choose when we shall come.');
  if (hasChanged(request, cart)) throw new Refusal('Prices have changed. Have another look.');

  // Read before placeOrders, since afterwards the list could already hold this very order.
  const isFirstPurchase = placedOrders(account).length === 0;
  const count = lines.available.length;
  if (bill.toPay > 0) {
    // Charged ahead of placeOrders: if this throws, no order is kept.
    take(account, bill.toPay, {
      kind: 'Paid',
      title: 'Grocery order',
      description: count === 1 ? '1 item' : `${count} items, ${rupees(bill.toPay)}`,
    });
  }
  placeOrders(
    account,
    lines.available.map((line) => ({
      skuId: line.sku.skuId,
      quantity: line.quantity,
      unitPrice: line.sku.pricingInfo.unitPrice,
      unitMrp: line.sku.pricingInfo.unitMrp,
      paid: paidFor(line, bill),
      deliveryDate: line.deliveryDate,
      timeSlot: slot.title,
      placedAt: Date.now(),
    })),
  );
  return {
    meta: { collectDoorImage: false },
    isFirstPurchase,
    isFirstGroceryPurchase: isFirstPurchase,
    isFirstMilkPurchase: false,
    isFirstNondicountedPurchase: isFirstPurchase && !bill.discount,
    isFirstBigPurchase: isFirstPurchase && bill.toPay >= 1000,
    firstRevenueOfGrocery: isFirstPurchase ? bill.toPay : 0,
    appsFlyerEventNames: [],
  };
}

/**
 * Without a shown total only the lines are compared. Asking for 12 where 10 is the most gives a
 * quantity of 10, which counts as a change.
 */
function hasChanged({ meta }: CartRequest, { lines, bill }: PricedCart): boolean {
  const shown = meta?.payment_data?.real_amount;
  return (
    (shown !== undefined && shown !== bill.toPay) ||
    lines.available.some(({ asked, quantity, deliveryDate, sku }) => {
      // A price or day that the app left out falls back to the current one and so can't differ.
      const price = asked.pricing_info?.unit_price ?? sku.pricingInfo.unitPrice;
      const day = asked.delivery_date ?? deliveryDate;
      return (
        quantity !== asked.quantity || price !== sku.pricingInfo.unitPrice || day !== deliveryDate
      );
    })
  );
}
