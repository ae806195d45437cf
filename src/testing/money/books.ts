import type { KnownCustomer, PlacedOrder } from './local-backend';

/** One tap on a pay button: it is for one order at most, and only while its page is in front. */
export interface Tap {
  isSpent: boolean;
}

export interface SentOrder {
  transaction: string;
  /** What was asked for. */
  goods: string;
  tap?: Tap;
  /** What stood on the cart pages when they were last paid for. */
  shown: string[];
  sentAt: number;
  /** Filled when the server has taken it up. */
  placed: PlacedOrder[];
}

/** The list that told of an order may be as old as that. */
const LIST_AGE_MS = 1000;

const textOf = (lines: readonly string[], sum: number): string =>
  `${[...lines].sort().join(', ') || 'nothing'} for ₹${Math.round(sum * 100) / 100}`;

export const cartText = (
  lines: readonly { skuId: number; quantity: number; day?: string; slot?: string | null }[],
  sum: number,
): string =>
  textOf(
    lines.map(({ skuId, quantity, day, slot }) => `${quantity} × ${skuId} on ${day}, ${slot}`),
    sum,
  );

const orderText = (orders: readonly PlacedOrder[]): string =>
  cartText(
    orders.map((one) => ({ ...one, day: one.deliveryDate, slot: one.timeSlot })),
    orders.reduce((sum, { paid }) => sum + paid, 0),
  );

/** What a customer did and was told, to be compared with what the server knows of it. */
export class Books {
  readonly faults: string[] = [];
  readonly sent: SentOrder[] = [];
  /** Pieces that the customer has put into the cart, by SKU. */
  private readonly taken = new Map<number, number>();
  private readonly dropped = new Map<number, number>();
  private readonly cancelledAt = new Map<number, number>();

  constructor(readonly openingBalance: number) {}

  noteGoods(skuId: number): void {
    this.taken.set(skuId, (this.taken.get(skuId) ?? 0) + 1);
  }

  /** A sign-out has emptied the cart. */
  noteDropped(inCart: ReadonlyMap<number, number>): void {
    for (const [skuId, pieces] of inCart)
      this.dropped.set(skuId, (this.dropped.get(skuId) ?? 0) + pieces);
  }

  noteCancelled({ placedOrders }: KnownCustomer): void {
    for (const { orderId, isCancelled } of placedOrders.orders)
      if (isCancelled && !this.cancelledAt.has(orderId)) this.cancelledAt.set(orderId, Date.now());
  }

  /** The order's own lines are those that nobody has seen before. */
  notePlaced(order: SentOrder, { placedOrders }: KnownCustomer): void {
    const known = new Set(this.sent.flatMap(({ placed }) => placed.map((one) => one.orderId)));
    const placed = placedOrders.orders.filter(({ orderId }) => !known.has(orderId));
    if (!placed.length) return;
    order.placed = placed;
    const text = orderText(placed);
    if (!order.tap) this.faults.push(`Nobody has tapped for ${text}`);
    else if (order.tap.isSpent) this.faults.push(`One tap has ordered again: ${text}`);
    else order.tap.isSpent = true;
    if (!order.shown.includes(text))
      this.faults.push(`Ordered ${text}, shown was ${order.shown.join(' or ')}`);
  }

  /** The app says that an order was placed: the one that it has sent last. */
  noteSuccess(last?: SentOrder): void {
    const { placed } = this.sent.find(
      (one) => one.transaction === last?.transaction && one.placed.length,
    ) ?? { placed: [] };
    const isThere = placed.some(
      ({ orderId }) =>
        (this.cancelledAt.get(orderId) ?? Infinity) + LIST_AGE_MS > (last?.sentAt ?? 0),
    );
    if (!isThere) this.faults.push('"Order Success!" without an order');
  }

  /** Once nothing is under way any more. */
  check(
    server: KnownCustomer,
    app: { balance: number | null; inCart: ReadonlyMap<number, number> },
  ): void {
    const { placedOrders, payments } = server;
    const ordered = placedOrders.orders.filter(({ isCancelled }) => !isCancelled);
    for (const [skuId, taken] of this.taken) {
      const piecesIn = (orders: readonly PlacedOrder[]) =>
        orders.reduce((sum, one) => sum + (one.skuId === skuId ? one.quantity : 0), 0);
      const kept = (app.inCart.get(skuId) ?? 0) + (this.dropped.get(skuId) ?? 0);
      if (piecesIn(ordered) > taken)
        this.faults.push(`${piecesIn(ordered)} × ${skuId} ordered, ${taken} wanted`);
      if (piecesIn(placedOrders.orders) + kept < taken)
        this.faults.push(`${skuId} has vanished from the cart without an order`);
    }
    for (const { transaction, goods } of this.sent) {
      const first = this.sent.find((one) => one.transaction === transaction);
      if (first?.goods !== goods)
        this.faults.push(`One transaction carried ${first?.goods} and ${goods}`);
    }
    const captured = payments.orders.filter(({ status }) => status === 'captured');
    const added = captured.reduce((sum, { amount }) => sum + amount / 100, 0);
    const spent = ordered.reduce((sum, { paid }) => sum + paid, 0);
    if (this.openingBalance + added !== (app.balance ?? NaN) + spent)
      this.faults.push(
        `₹${this.openingBalance} and ₹${added} added are not ₹${app.balance} and ₹${spent} spent`,
      );
    if (payments.orders.some(({ status }) => status === 'paid'))
      this.faults.push('A payment has not reached the wallet');
  }
}
