import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject, signal } from '@angular/core';
import { firstValueFrom, timeout } from 'rxjs';
import { ApiStatusError } from '../../core/api/api-request';
import { ApiService } from '../../core/api/api.service';
import { DateService } from '../../core/text/date.service';
import type {
  OrderDeliveryInfo,
  OrderDeliveryList,
  OrdersPageData,
} from '../orders/orders.records';
import type { KeptOrder } from './kept-orders';
import { type OrderedLine, findOrder, orderedLines } from './ordered-lines';

const LOOK_LIMIT_MS = 10_000;
const KNOWN_LIMIT_MS = 3000;
/** By then the server has taken up an order, or never will. */
const TAKEN_UP_AFTER_MS = 60_000;

/** "open" while nobody can tell. */
export type OrderFate = 'placed' | 'notPlaced' | 'open';

/** Looks among the customer's orders for one that the server hasn't answered. */
@Injectable({ providedIn: 'root' })
export class OrderSearch {
  private readonly apiService = inject(ApiService);
  private readonly dateService = inject(DateService);

  private refusals = 0;
  /** The list doesn't help, now and again: the customer has to look at the orders himself. */
  readonly isHopeless = signal(false);

  async look(order: KeptOrder): Promise<OrderFate> {
    const isTakenUp = Date.now() - order.sentAt >= TAKEN_UP_AFTER_MS;
    const found = await this.find(order);
    this.refusals = found === 'refused' ? this.refusals + 1 : 0;
    this.isHopeless.set(isTakenUp && this.refusals > 1);
    if (found === 'placed') return 'placed';
    if (found === 'cancelled') return 'notPlaced';
    return found === 'missing' && isTakenUp ? 'notPlaced' : 'open';
  }

  /** What is ordered by now, to tell a new order from it; nothing when the server doesn't say. */
  async knownOrderIds(): Promise<number[] | undefined> {
    try {
      return orderedLines(await this.upcoming(KNOWN_LIMIT_MS)).map(({ orderId }) => orderId);
    } catch {
      return undefined;
    }
  }

  private async find({
    body,
    knownOrderIds,
  }: KeptOrder): Promise<ReturnType<typeof findOrder> | 'refused' | 'unread'> {
    const days = body.items.map(({ delivery_date }) => delivery_date ?? '').sort();
    let ordered: OrderedLine[];
    try {
      const lists = await Promise.all([this.upcoming(LOOK_LIMIT_MS), this.past(days[0])]);
      ordered = orderedLines(lists.flat());
    } catch (error) {
      return isAnswer(error) ? 'refused' : 'unread';
    }
    const found = findOrder(
      body.items,
      ordered.filter(({ orderId }) => !knownOrderIds?.includes(orderId)),
    );
    // It may be an earlier order of the same goods: looking again won't tell either.
    return found !== 'missing' && !knownOrderIds ? 'refused' : found;
  }

  private async upcoming(limit: number): Promise<OrderDeliveryInfo[]> {
    return deliveriesOf(await this.ask<OrderDeliveryList>('FUTURE_ORDERS', limit));
  }

  /** From its delivery day on an order may stand among the past ones. */
  private async past(day = ''): Promise<OrderDeliveryInfo[]> {
    if (!day || day > this.dateService.getTodayDateText()) return [];
    const page = await this.ask<{ pageData?: OrdersPageData }>('ORDERS', LOOK_LIMIT_MS);
    const past = deliveriesOf(page?.pageData?.pastOrders);
    return past.filter(({ deliveryDate }) => deliveryDate >= day);
  }

  private ask<T>(path: 'FUTURE_ORDERS' | 'ORDERS', limit: number): Promise<T | null> {
    const options = { path, useCustomErrorHandler: true };
    return firstValueFrom(this.apiService.get<T | null>(options).pipe(timeout(limit)));
  }
}

function deliveriesOf(list?: OrderDeliveryList | null): OrderDeliveryInfo[] {
  if (!Array.isArray(list?.deliveryInfo)) throw new ApiStatusError();
  return list.deliveryInfo;
}

/** The server can be reached, and says no. */
const isAnswer = (error: unknown): boolean =>
  error instanceof ApiStatusError || (error instanceof HttpErrorResponse && error.status > 0);
