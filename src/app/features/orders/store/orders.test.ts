/*
 * Runs the real reducer, effects and selectors against a store whose requests are answered by a
 * mock. Most answers are synchronous, so the state can be read straight after a dispatch; a
 * Subject stands in where a request has to stay open. Each helper queues its answer before it
 * dispatches, since the effect sends its request during the dispatch. Wallet and cart effects
 * aren't provided, so their actions are merely recorded.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { ScannedActionsSubject, Store, provideStore } from '@ngrx/store';
import { type Observable, Subject, firstValueFrom, of, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { ErrorService } from '../../../core/analytics/error.service';
import { ApiService } from '../../../core/api/api.service';
import { ToastService } from '../../../core/ui/toast.service';
import { setCartModied } from '../../cart/store/cart.actions';
import { selfServeReducer } from '../../support/store/self-serve.reducer';
import { OrdersAdapter } from '../orders.adapter';
import type { OrderDeliveryInfo, OrderDeliveryList, OrderItem } from '../orders.records';
import { RefundToast } from '../refund-toast';
import {
  cancelOrder,
  fetchFutureOrdersAction,
  fetchHomePageDataAction,
  setOrderForCancellation,
  setRefreshRequiredFlag,
} from './orders.actions';
import { OrdersEffects } from './orders.effects';
import { ordersReducer } from './orders.reducer';
import * as selectors from './orders.selectors';

const milk = {
  entityId: 7,
  entityType: 'addon',
  orderId: 7,
  status: 'ORDER_SCHEDULED',
} as OrderItem;
const delivery = (deliveryDate: string, ...orders: OrderItem[]): OrderDeliveryInfo => ({
  deliveryDate,
  orders,
});
const past = (page: number, ...dates: string[]): OrderDeliveryList => ({
  page,
  nextPageExists: true,
  deliveryInfo: dates.map((date) => delivery(date)),
});
/**
 * The additional count shows that normalising a list keeps its other fields.
 */
const tomorrow = { totalDeliveryCount: 1, deliveryInfo: [delivery('2026-01-03', milk)] };
/**
 * Can be used again and again: the error is created at each subscription.
 */
const failure = throwError(() => new Error());

/**
 * Gets method and path alone, which is enough to queue answers by order of request.
 */
const request = vi.fn<(method: string, path: string) => Observable<unknown>>();
const toast = vi.fn();
const refundToast = vi.fn();
const handleGenericError = vi.fn();
let store: Store;
let dispatched: string[];

beforeEach(() => {
  // Also drops answers that an earlier test queued and never used, which would otherwise go to the
  // wrong request.
  vi.resetAllMocks();
  TestBed.configureTestingModule({
    providers: [
      provideStore({ orders: ordersReducer, selfServe: selfServeReducer }),
      provideEffects(OrdersEffects),
      {
        provide: ApiService,
        useValue: {
          get: ({ path }: { path: string }) => request('get', path),
          delete: ({ path, urlParams = '' }: { path: string; urlParams?: string }) =>
            request('delete', path + urlParams),
        },
      },
      { provide: ToastService, useValue: { present: toast } },
      { provide: ErrorService, useValue: { handleGenericError } },
      { provide: RefundToast, useValue: { show: refundToast } },
    ],
  });
  store = TestBed.inject(Store);
  dispatched = [];
  // Sees every action that has passed the reducer, those from effects included. The callback reads
  // the variable anew each time, so a test may replace the array to start afresh.
  TestBed.inject(ScannedActionsSubject).subscribe(({ type }) => dispatched.push(type));
});

/**
 * The store emits its current state on subscription, so this resolves with the value of this
 * moment.
 */
const read = <T>(selector: (state: object) => T) => firstValueFrom(store.select(selector));
const load = (page: number, answer: Observable<unknown>) => {
  request.mockReturnValueOnce(answer);
  store.dispatch(fetchHomePageDataAction({ page, appendPastOrders: page > 1 }));
};
const loadAll = (answer: Observable<unknown>) => {
  request.mockReturnValueOnce(answer);
  store.dispatch(fetchFutureOrdersAction());
};
const firstPage = () =>
  load(1, of({ pageData: { pastOrders: past(1, '2026-01-02'), futureOrders: tomorrow } }));
const dates = async () =>
  (await read(selectors.selectPastOrdersDeliveryInfo)).map(({ deliveryDate }) => deliveryDate);

test('past deliveries grow page after page; a lost page leaves them, and can be asked again', async () => {
  firstPage();
  load(2, of({ pageData: { pastOrders: past(2, '2026-01-01') } }));
  // Three kinds of loss: a failed request, a page without sections and no answer at all.
  for (const lost of [failure, of({ pageData: {} }), of(null)]) load(3, lost);
  expect(await dates()).toEqual(['2026-01-02', '2026-01-01']);
  // Still page 2, so the next attempt asks for page 3 again.
  expect(await read(selectors.selectPastOrders)).toMatchObject({ page: 2, nextPageExists: true });
  expect(await read(selectors.selectPastOrdersLoadingState)).toBe(false);

  load(3, of({ pageData: { pastOrders: past(3, '2025-12-31') } }));
  expect(await dates()).toEqual(['2026-01-02', '2026-01-01', '2025-12-31']);
  // No past delivery has this date, so the search goes on to the upcoming ones.
  expect(await read(selectors.selectPastOrderDeliveryByDate('2026-01-03'))).toMatchObject({
    orders: [milk],
  });
});

test('the newest request wins, and a first page that fails leaves nothing old behind', async () => {
  const slow = new Subject();
  load(1, slow);
  firstPage();
  // Comes too late: the second load has unsubscribed from this one.
  slow.next({ pageData: { pastOrders: past(1, '1999-01-01') } });
  expect(await dates()).toEqual(['2026-01-02']);
  // Completes without data, which clears the page instead of leaving the old one on screen.
  load(1, failure);
  expect(await read(selectors.selectPastOrders)).toBeUndefined();
  expect(await read(selectors.selectLoadingState)).toBe(false);
});

test('what another page asks for in passing changes nothing when it fails', async () => {
  const fail = () => {
    request.mockReturnValueOnce(failure);
    store.dispatch(fetchHomePageDataAction({ page: 1, appendPastOrders: false, isAside: true }));
  };
  const slow = new Subject();
  load(1, slow);
  fail();
  // The ordinary load is still under way; its answer below must still be taken in.
  expect(await read(selectors.selectLoadingState)).toBe(true);
  slow.next({ pageData: { pastOrders: past(1, '2026-01-02'), futureOrders: tomorrow } });

  // An ordinary fetch would lower this flag at once, so its survival shows that the reducer
  // ignores asides.
  store.dispatch(setRefreshRequiredFlag({ flag: true }));
  fail();
  expect(handleGenericError).not.toHaveBeenCalled();
  expect(await dates()).toEqual(['2026-01-02']);
  expect(await read(selectors.selectHomePageFutureOrders)).toEqual(tomorrow);
  expect(await read(selectors.selectLoadingState)).toBe(false);
  expect(await read(selectors.selectRefreshRequiredFlag)).toBe(true);
});

test('a page that comes back asks again only for what is missing', async () => {
  const adapter = TestBed.inject(OrdersAdapter);
  load(1, failure);
  const slow = new Subject();
  // Forgets the failed request, so that the counts below begin with the adapter's own.
  request.mockClear().mockReturnValue(slow);
  adapter.fetchMissingHomePageData();
  // Asked while the first request is open, and once more below when the data is there: neither
  // sends another.
  adapter.fetchMissingHomePageData();
  expect(request).toHaveBeenCalledOnce();
  slow.next({ pageData: { pastOrders: past(1, '2026-01-02') } });
  adapter.fetchMissingHomePageData();
  expect(request).toHaveBeenCalledOnce();
  expect(await dates()).toEqual(['2026-01-02']);
});

// None of these holds a section that is an object, so each must end as a failure and not as a page
// without orders.
test.each([null, 'a text', {}, { pageData: {} }, { pageData: { pastOrders: null } }])(
  'a first page of %j is told like a refused one',
  (answer) => {
    load(1, of(answer));
    expect(handleGenericError).toHaveBeenCalledOnce();
  },
);

const none = { deliveryInfo: [] };
// Each row gives the answers for the home page and for all upcoming orders, then the two lists
// expected from them. A missing list becomes an empty one, and so do the missing orders of a
// delivery.
test.each([
  [{ pageData: { futureOrders: { deliveryInfo: null } } }, null, none, none],
  [{ pageData: { futureOrders: {}, pastOrders: null } }, {}, none, none],
  [
    {
      pageData: { futureOrders: { deliveryInfo: [{ deliveryDate: '2026-01-03', orders: null }] } },
    },
    { deliveryInfo: null },
    { deliveryInfo: [delivery('2026-01-03')] },
    none,
  ],
])('lists left out of %j and %j are empty', async (firstAnswer, allAnswer, first, all) => {
  load(1, of(firstAnswer));
  loadAll(of(allAnswer));
  expect(handleGenericError).not.toHaveBeenCalled();
  expect(await read(selectors.selectHomePageFutureOrders)).toEqual(first);
  expect(await read(selectors.selectFutureOrders)).toEqual(all);
});

// 2026-01-03 stands in both lists, with milk in one and bread in the other. Bread on that day is
// found only if the search doesn't stop at the first delivery of the date.
test('"Active Orders" keeps all deliveries whatever else loads, and both pages find their items', async () => {
  const bread = { ...milk, entityId: 8 };
  const all = { deliveryInfo: [delivery('2026-01-03', bread), delivery('2026-01-09', bread)] };
  loadAll(of(all));
  firstPage();
  // Failure of the full list must keep the deliveries that are already there.
  loadAll(failure);
  expect(await read(selectors.selectFutureOrders)).toEqual(all);
  expect(await read(selectors.selectHomePageFutureOrders)).toEqual(tomorrow);
  expect(await read(selectors.selectLoadingState)).toBe(false);
  for (const [item, deliveryDate] of [
    [milk, '2026-01-03'],
    [bread, '2026-01-03'],
    [bread, '2026-01-09'],
  ] as const) {
    store.dispatch(setOrderForCancellation({ ...item, deliveryDate }));
    expect(await read(selectors.selectOrderForCancellation)).toEqual(item);
  }
});

const cancelMilk = (answer: Observable<unknown>) => {
  store.dispatch(setOrderForCancellation({ ...milk, deliveryDate: '2026-01-03' }));
  // Drops the pick from the record, so that it begins with the cancellation itself.
  dispatched = [];
  // The first answer goes to the deletion. The reload after it gets a Subject that never emits, so
  // the state stays as the cancellation left it.
  request.mockReturnValueOnce(answer).mockReturnValue(new Subject());
  store.dispatch(cancelOrder({ entityId: milk.entityId, homePage: true }));
};

test.each([
  ['accepted', { statusCode: 0 }, undefined],
  ['refused', { statusCode: 1, statusMessage: 'Too late' }, 'Too late'],
  ['refused without a word', { statusCode: 1 }, 'Oops! Something went wrong'],
])('a cancellation that is %s refreshes balance and list', async (_case, answer, text) => {
  firstPage();
  cancelMilk(of(answer));
  expect(request).toHaveBeenCalledWith('delete', 'CANCEL_ORDER/7');
  // The order matters: completion lowers the loading flag and has to come before the fetch that
  // raises it. A refusal gives the same sequence as an acceptance.
  expect(dispatched).toEqual([
    '[ORDERS] Cancel selected order',
    '[WALLET] Fetch balance request',
    '[ORDERS] Order cancellation completed',
    '[ORDERS] Fetch home page data',
    setCartModied.type,
  ]);
  // Either the refund or a text is shown, never both.
  expect(refundToast).toHaveBeenCalledTimes(text ? 0 : 1);
  expect(toast.mock.calls).toEqual(text ? [[text]] : []);
});

test('after a cancellation among all upcoming orders, "My Orders" has to load anew', async () => {
  request.mockReturnValueOnce(of({ statusCode: 0 })).mockReturnValue(of(tomorrow));
  store.dispatch(cancelOrder({ entityId: milk.entityId, homePage: false }));
  expect(request).toHaveBeenLastCalledWith('get', 'FUTURE_ORDERS');
  // Loading the list of upcoming orders once more must not lower the flag, as that is up to "My
  // Orders".
  loadAll(of(tomorrow));
  expect(await read(selectors.selectRefreshRequiredFlag)).toBe(true);
});

test('a second item can be cancelled while the first is on its way, each once', async () => {
  const slow = new Subject();
  const bread = { ...milk, entityId: 8 };
  load(1, of({ pageData: { futureOrders: { deliveryInfo: [delivery('2026-01-03', bread)] } } }));
  request.mockClear().mockReturnValueOnce(slow).mockReturnValue(new Subject());
  const cancel = ({ entityId }: OrderItem) =>
    store.dispatch(cancelOrder({ entityId, homePage: true }));
  // The second tap on the same item falls into the running request and is ignored.
  for (const item of [milk, milk]) cancel(item);
  store.dispatch(setOrderForCancellation({ ...bread, deliveryDate: '2026-01-03' }));
  // Milk is done, but bread has been picked meanwhile, and its pick must survive.
  slow.next({ statusCode: 0 });
  expect(await read(selectors.selectOrderForCancellation)).toEqual(bread);
  // Bread goes out once although milk's stream is open. The Subject has emitted but not completed,
  // so milk still counts as running and its third tap is ignored as well.
  for (const item of [bread, bread, milk]) cancel(item);
  const deletions = request.mock.calls.filter(([method]) => method === 'delete');
  expect(deletions.map(([, path]) => path)).toEqual(['CANCEL_ORDER/7', 'CANCEL_ORDER/8']);
});

// The server's words are shown for a 400; a 500 and a request without any answer get the general
// text.
test.each([
  [400, { statusMessage: 'Already packed' }, 'Already packed'],
  [500, { statusMessage: 'Traceback' }, 'Oops! Something went wrong'],
  [0, null, 'Oops! Something went wrong'],
])('a cancellation that fails with %s says so and loads nothing', async (status, error, text) => {
  firstPage();
  cancelMilk(throwError(() => new HttpErrorResponse({ status, error })));
  expect(toast).toHaveBeenCalledWith(text);
  // Nothing follows the completion, so no list is loaded anew.
  expect(dispatched.at(-1)).toBe('[ORDERS] Order cancellation completed');
  expect(await read(selectors.selectOrderForCancellation)).toBeUndefined();
  // The item is still there and can be picked for another try.
  expect(await read(selectors.selectHomePageFutureOrders)).toEqual(tomorrow);
});
