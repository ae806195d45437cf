import type { OrderDeliveryList } from './orders.records';

/** Deliveries, and items of one, that the server leaves out are none. */
export const readDeliveries = (list: OrderDeliveryList): OrderDeliveryList => ({
  ...list,
  deliveryInfo: (list.deliveryInfo ?? []).map((delivery) => ({
    ...delivery,
    orders: delivery.orders ?? [],
  })),
});
