/*
 * Runs the home effects against a real store with the API replaced by a mock, so each test covers
 * the way from a request through its answer to the state. The adapter and the record of dispatched
 * types are renewed before each test. Answers made with of() arrive synchronously, so the state
 * can be checked straight after the request.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { ScannedActionsSubject, Store, provideStore } from '@ngrx/store';
import { Subject, firstValueFrom, of, throwError } from 'rxjs';
import type { Observable } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { ApiService } from '../../../core/api/api.service';
import { cartReducer } from '../../cart/store/cart.reducer';
import { miscellaneousReducer } from '../../../core/config/store/miscellaneous.reducer';
import { productReducer } from '../../goods/store/product.reducer';
import { fetchBalanceRequestActionSuccess } from '../../wallet/store/wallet.actions';
import { walletReducer } from '../../wallet/store/wallet.reducer';
import { HomeAdapter } from '../home.adapter';
import { WidgetAdapter } from '../../widgets/widget.adapter';
import type { Widget } from '../../widgets/widget.records';
import { HomeEffects } from './home.effects';
import { homeReducer } from './home.reducer';

const widget: Widget = { widgetId: 1, widgetType: 'grid', rank: 1, widgetData: {} };

const get = vi.fn<(options: object) => Observable<unknown>>();
let home: HomeAdapter;
let dispatched: string[];
beforeEach(() => {
  // Removes answers queued by an earlier test, which the next one would otherwise receive.
  get.mockReset();
  TestBed.configureTestingModule({
    providers: [
      provideStore({
        home: homeReducer,
        product: productReducer,
        wallet: walletReducer,
        cart: cartReducer,
        miscellaneous: miscellaneousReducer,
      }),
      provideEffects(HomeEffects),
      { provide: ApiService, useValue: { get } },
    ],
  });
  home = TestBed.inject(HomeAdapter);
  dispatched = [];
  // Scanned actions are emitted after the reducers have run, so the record follows the order in
  // which the state took them.
  TestBed.inject(ScannedActionsSubject).subscribe(({ type }) => dispatched.push(type));
});

const balance = () => firstValueFrom(TestBed.inject(WidgetAdapter).selectWalletBalance$);

test('an answer fills the page, then the dictionaries and the wallet, an empty one too', async () => {
  // Starts the balance at 9, so the 0 expected below can only come from the answer; a truthiness
  // check in the effect would skip it and leave 9.
  TestBed.inject(Store).dispatch(fetchBalanceRequestActionSuccess({ balanceData: { online: 9 } }));
  dispatched = [];
  get.mockReturnValue(
    of({ widgets: [widget], itemData: {}, skuData: {}, pageData: { wallet: { balance: 0 } } }),
  );
  home.fetchHomePage();
  // Empty dictionaries are still objects, so both of their actions are expected.
  expect(dispatched).toEqual([
    '[HOME] Fetch home page request',
    '[HOME] Fetch home page request success',
    '[PRODUCT] Set items to itemdict',
    '[PRODUCT] Set skus to skudict',
    '[WALLET] Fetch balance request success',
  ]);
  expect(await firstValueFrom(home.widgets$)).toEqual([widget]);
  expect(await balance()).toBe(0);
});

test.each([
  ['an error', throwError(() => new Error())],
  ['an empty answer', of(null)],
])('%s ends the skeleton, and the page can be asked for again', async (_case, failure) => {
  get.mockReturnValueOnce(failure);
  home.fetchHomePage();
  expect(await firstValueFrom(home.loader$)).toBe(false);

  get.mockReturnValueOnce(of({ widgets: [widget] }));
  // Works only if the effect's stream outlived the failure.
  home.fetchHomePage();
  expect(await firstValueFrom(home.widgets$)).toEqual([widget]);
});

test('only the newest request counts', async () => {
  const slow = new Subject();
  get.mockReturnValueOnce(slow).mockReturnValueOnce(of({ widgets: [widget] }));
  home.fetchHomePage();
  home.fetchHomePage();
  // The second request has already unsubscribed from this answer, so its empty list must not
  // replace the widget.
  slow.next({ widgets: [] });
  expect(await firstValueFrom(home.widgets$)).toEqual([widget]);
});
