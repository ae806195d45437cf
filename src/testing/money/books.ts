import type { KnownCustomer, PlacedOrder } from './local-backend';

/** One tap on a pay button: it is for one order at most, and only while its page is in front. */
export interface Tap {
  isSpent: boolean;
}

export interface SentOrder {
  transaction: string;
  tap?: Tap;
  /** What stood on the cart pages when they were last paid for. */
  shown: string[];
  /** Filled when the server has taken it up. */
  placed: PlacedOrder[];
  /** The app has the server's own word on it, and needn't look whether it was cancelled since. */
  isAnswered?: boolean;
  /** What the app has said of it. */
  told?: 'placed' | 'not placed';
}

/** The list that told of an order may be as old as that: answers wait while steps follow at once. */
const LIST_AGE_MS = 2000;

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
  /** Rupees. */
  spentElsewhere = 0;
  /** Pieces that the customer has put into the cart, by SKU. */
  private readonly taken = new Map<number, number>();
  private readonly dropped = new Map<number, number>();
  private readonly cancelledAt = new Map<number, number>();

  constructor(
    readonly openingBalance: number,
    private readonly now: () => number,
  ) {}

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
      if (isCancelled && !this.cancelledAt.has(orderId)) this.cancelledAt.set(orderId, this.now());
  }

  /** The order's own lines are those that nobody has seen before. */
  notePlaced(order: SentOrder, { placedOrders }: KnownCustomer): void {
    const known = new Set(this.sent.flatMap(({ placed }) => placed.map((one) => one.orderId)));
    const placed = placedOrders.orders.filter(({ orderId }) => !known.has(orderId));
    if (!placed.length) return;
    order.placed = placed;
    const text = orderText(placed);
    if (order.told === 'not placed') this.faults.push(`"Not placed" was said too early: ${text}`);
    if (!order.tap) this.faults.push(`Nobody has tapped for ${text}`);
    else if (order.tap.isSpent) this.faults.push(`One tap has ordered again: ${text}`);
    else order.tap.isSpent = true;
    if (!order.shown.includes(text))
      this.faults.push(`Ordered ${text}, shown was ${order.shown.join(' or ')}`);
  }

  /** The list of orders has always come: the app could find each order in it. */
  checkTold(): void {
    for (const { placed, told } of this.sent)
      if (!told && placed.some(({ orderId }) => !this.cancelledAt.has(orderId)))
        this.faults.push(`Nobody was told of ${orderText(placed)}`);
  }

  /** The app says how an order ended: the last one that its tab has sent, or else any tab. */
  noteOutcome(told: 'placed' | 'not placed', order = this.sent.at(-1)): void {
    const isThere = !!order?.placed.some(
      ({ orderId }) => (this.cancelledAt.get(orderId) ?? Infinity) + LIST_AGE_MS > this.now(),
    );
    const isOwnWord = order?.isAnswered && order.placed.length > 0;
    if (told === 'placed' && !isThere && !isOwnWord)
      this.faults.push('"Order Success!" without an order');
    // Once its fate is known, a "not placed" is about a tap for which nothing was sent.
    if (!order || order.told === 'placed') return;
    if (told === 'not placed' && isThere)
      this.faults.push(`"Not placed" was said of ${orderText(order.placed)}`);
    order.told = told;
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
    if (new Set(this.sent.map(({ transaction }) => transaction)).size < this.sent.length)
      this.faults.push('An order request went out twice under one transaction');
    const captured = payments.orders.filter(({ status }) => status === 'captured');
    const added = captured.reduce((sum, { amount }) => sum + amount / 100, 0);
    const spent = ordered.reduce((sum, { paid }) => sum + paid, this.spentElsewhere);
    if (this.openingBalance + added !== (app.balance ?? NaN) + spent)
      this.faults.push(
        `₹${this.openingBalance} and ₹${added} added are not ₹${app.balance} and ₹${spent} spent`,
      );
    if (payments.orders.some(({ status }) => status === 'paid'))
      this.faults.push('A payment has not reached the wallet');
  }
}
