import { Injectable, inject } from '@angular/core';
import { firstValueFrom, timeout } from 'rxjs';
import { ApiStatusError } from '../../core/api/api-request';
import { ApiService } from '../../core/api/api.service';
import { DateService } from '../../core/text/date.service';
import { isRecord } from '../../core/text/records';
import type {
  OrderDeliveryInfo,
  OrderDeliveryList,
  OrdersPageData,
} from '../orders/orders.records';
import type { KeptOrder } from './kept-orders';
import { findOrder, orderedLines } from './ordered-lines';

const LOOK_LIMIT_MS = 10_000;
const KNOWN_LIMIT_MS = 5000;

/** "unclear" when the list doesn't come, or can't tell. */
export type Sighting = ReturnType<typeof findOrder>;

/** Looks among the customer's orders for one that the server hasn't answered. */
@Injectable({ providedIn: 'root' })
export class OrderSearch {
  private readonly apiService = inject(ApiService);
  private readonly dateService = inject(DateService);

  /** When a list last failed, in epoch milliseconds; the other may have come all the same. */
  failedAt = 0;

  async look({ body, knownOrderIds }: KeptOrder): Promise<Sighting> {
    const days = body.items.map(({ delivery_date }) => delivery_date ?? '').sort();
    try {
      const lists = await Promise.all([this.upcoming(LOOK_LIMIT_MS), this.past(days[0])]);
      const isNew = ({ orderId }: { orderId: number }) => !knownOrderIds?.includes(orderId);
      const sighting = findOrder(body.items, orderedLines(lists.flat()).filter(isNew));
      // It may be an earlier order of the same goods.
      return sighting !== 'missing' && !knownOrderIds ? 'unclear' : sighting;
    } catch {
      return 'unclear';
    }
  }

  /** What is ordered by now, to tell a new order from it; nothing when the server doesn't say. */
  async knownOrderIds(): Promise<number[] | undefined> {
    try {
      return orderedLines(await this.upcoming(KNOWN_LIMIT_MS)).map(({ orderId }) => orderId);
    } catch {
      return undefined;
    }
  }

  private async upcoming(limit: number): Promise<OrderDeliveryInfo[]> {
    const read = (list?: OrderDeliveryList | null) =>
      deliveriesOf(list, list?.totalDeliveryCount === 0);
    try {
      return read(await this.ask<OrderDeliveryList>('FUTURE_ORDERS', limit));
    } catch {
      this.failedAt = Date.now();
      // "My Orders" begins with them, and mostly has room for all.
      const { futureOrders } = await this.myOrders(limit);
      if (futureOrders?.showViewAll || futureOrders?.nextPageExists) throw new ApiStatusError();
      return read(futureOrders);
    }
  }

  /** From its delivery day on an order may stand among the past ones. */
  private async past(day = ''): Promise<OrderDeliveryInfo[]> {
    if (!day || day > this.dateService.getTodayDateText()) return [];
    const { pastOrders } = await this.myOrders(LOOK_LIMIT_MS);
    const past = deliveriesOf(pastOrders, !pastOrders?.nextPageExists);
    return past.filter(({ deliveryDate }) => deliveryDate >= day);
  }

  private async myOrders(limit: number): Promise<OrdersPageData> {
    const page = await this.ask<{ pageData?: OrdersPageData }>('ORDERS', limit);
    if (!isRecord(page?.pageData)) throw new ApiStatusError();
    return page.pageData;
  }

  private ask<T>(path: 'FUTURE_ORDERS' | 'ORDERS', limit: number): Promise<T | null> {
    const options = { path, useCustomErrorHandler: true };
    return firstValueFrom(this.apiService.get<T | null>(options).pipe(timeout(limit)));
  }
}

/** A list that is left out is an empty one only where nothing speaks against it. */
function deliveriesOf(
  list: OrderDeliveryList | null | undefined,
  mayBeEmpty: boolean,
): OrderDeliveryInfo[] {
  if (Array.isArray(list?.deliveryInfo)) return list.deliveryInfo;
  if (mayBeEmpty && list?.deliveryInfo == null) return [];
  throw new ApiStatusError();
}
