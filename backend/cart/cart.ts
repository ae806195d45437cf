/*
 * Connects the cart endpoints to pricing and checkout. No cart is kept here: each request brings
 * its items, which are priced anew against the present catalogue, so a checkout does not rest on
 * an earlier validation. What is remembered per customer is whether a slot can be chosen.
 */
import type { Api } from '../api.ts';
import { customerState } from '../state.ts';
import { balanceOf } from '../wallet.ts';
import { checkOut } from './checkout.ts';
import { miniCartOf } from './mini-cart.ts';
import { cartAnswer, priceCart, type CartRequest } from './price-cart.ts';

interface CartMemory {
  /** Else the slot is given. */
  canChooseSlot: boolean;
}

const memoryOf = customerState<CartMemory>('cart', () => ({ canChooseSlot: false }));

/** The app holds the cart and sends it whole each time. */
export function cart(api: Api): void {
  const { world } = api;

  api.on<CartRequest>(
    'POST cart/v3/validate',
    ({ account, body }) => {
      const { canChooseSlot } = memoryOf(account);
      // Pricing and answer get the same `canChooseSlot`, and checkout reads it from the same
      // memory, so the three agree.
      const priced = priceCart(body, world.catalogue, canChooseSlot);
      return {
        cart: cartAnswer(body, priced, balanceOf(account), canChooseSlot),
        hasAddress: account.customer.address.hasAddress,
      };
    },
    cartSchema,
  );

  // Takes just the bill from the pricing, and passes false instead of reading the customer's
  // memory.
  api.on<CartRequest>(
    'POST cart/v1/mini-cart',
    ({ body }) => miniCartOf(priceCart(body, world.catalogue, false).bill),
    cartSchema,
  );

  // Each request is an order of its own, whatever transaction it names.
  api.on<CartRequest>(
    'POST cart/v1/checkout',
    ({ account, body }) =>
      checkOut(account, body, priceCart(body, world.catalogue, memoryOf(account).canChooseSlot)),
    cartSchema,
  );
}

/**
 * Shared by the three endpoints. A quantity of 0 is accepted, a fraction or a negative one is not,
 * and a null coupon code is allowed.
 */
const cartSchema = {
  type: 'object',
  required: ['items'],
  properties: {
    items: {
      type: 'array',
      items: {
        type: 'object',
        required: ['sku_id', 'quantity'],
        properties: {
          sku_id: { type: 'number' },
          quantity: { type: 'integer', minimum: 0 },
          delivery_date: { type: 'string' },
        },
      },
    },
    coupon_code: { type: ['string', 'null'] },
  },
};
