/**
 * Names the commerce events; the object serves as value, the type as union.
 */
export const CommerceEvent = {
  PRODUCT_ADDED: 'Product Added',
  PRODUCT_REMOVED: 'Product Removed',
  PRODUCT_VIEWED: 'Product Viewed',
  CHECKOUT_STARTED: 'Checkout Started',
  ORDER_COMPLETED: 'Order Completed',
  CART_VIEWED: 'Cart Viewed',
} as const;

export type CommerceEvent = (typeof CommerceEvent)[keyof typeof CommerceEvent];
