import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { type Observable, Subject, firstValueFrom, of, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { ApiStatusError } from '../../../core/api/api-request';
import { ApiService } from '../../../core/api/api.service';
import { cartReducer } from '../../cart/store/cart.reducer';
import { OffersAdapter } from '../offers.adapter';
import { OffersEffects } from './offers.effects';
import { offersReducer } from './offers.reducer';

const get = vi.fn<() => Observable<unknown>>();
const post = vi.fn<() => Observable<unknown>>();

function openAt(params: object, queryParams = {}): OffersAdapter {
  const router = { state: { params, queryParams } };
  TestBed.resetTestingModule().configureTestingModule({
    providers: [
      provideStore({
        offers: offersReducer,
        cart: cartReducer,
        router: (state = router) => state,
      }),
      provideEffects(OffersEffects),
      { provide: ApiService, useValue: { get, post } },
    ],
  });
  return TestBed.inject(OffersAdapter);
}

beforeEach(() => vi.resetAllMocks());

test.each([
  ['by its name', {}],
  ['by its name, although it has an id', { offerId: 7 }],
])('an offer is found %s', async (_case, more) => {
  const adapter = openAt({ offerName: 'FRESH50' });
  get.mockReturnValue(of({ offerName: 'FRESH50', ...more }));
  adapter.fetchOffersDetails();
  expect(get).toHaveBeenCalledWith({
    path: 'OFFERS_DETAILS',
    queryParams: { offerName: 'FRESH50' },
  });
  expect(await firstValueFrom(adapter.offerDetails$)).toMatchObject({ offerName: 'FRESH50' });
});

test.each([
  ['refused', of({ statusCode: 1, data: { offer_sections: [] } })],
  ['empty', of({ statusCode: 0, data: null })],
  ['lost', throwError(() => 'down')],
])('offers stay when the next answer is %s', async (_case, answer) => {
  const adapter = openAt({});
  const offer_sections = [{ offers: [{ offer_name: 'FRESH50' }] }];
  post.mockReturnValueOnce(of({ statusCode: 0, data: { offer_sections } }));
  adapter.fetchCartOffers();
  expect(post).toHaveBeenCalledWith({
    path: 'OFFERS_DISCOVERY',
    isRead: true,
    body: { items: [] },
  });
  post.mockReturnValueOnce(answer);
  adapter.fetchCartOffers();
  expect(await firstValueFrom(adapter.isOfferApiFailure$)).toBe(true);
  expect(await firstValueFrom(adapter.offers$)).toEqual(offer_sections);
});

test.each([{}, { offer_sections: null }])('%j is an empty list of offers', async (data) => {
  const adapter = openAt({});
  post.mockReturnValueOnce(of({ statusCode: 0, data }));
  adapter.fetchCartOffers();
  expect(await firstValueFrom(adapter.isOfferApiFailure$)).toBe(false);
  expect(await firstValueFrom(adapter.offers$)).toEqual([]);
});

test.each([
  [
    'refused',
    throwError(() => new ApiStatusError({ statusCode: 1, statusMessage: 'Over' })),
    'Over',
  ],
  ['empty', of(null), 'Oops something went wrong'],
])('an offer whose answer is %s says why there is none', async (_case, answer, text) => {
  const adapter = openAt({ offerName: 'FRESH50' });
  get.mockReturnValue(answer);
  adapter.fetchOffersDetails();
  expect(await firstValueFrom(adapter.offerDetails$)).toBeUndefined();
  expect(await firstValueFrom(adapter.offerDetailsError$)).toBe(text);
});

test('offers that come late leave the page of one offer alone', async () => {
  const adapter = openAt({ offerName: 'FRESH50' });
  const offers = new Subject<unknown>();
  const offer = new Subject<unknown>();
  post.mockReturnValue(offers);
  get.mockReturnValue(offer);
  adapter.fetchCartOffers();
  adapter.fetchOffersDetails();
  offers.next({ statusCode: 0, data: { offer_sections: [] } });
  expect(await firstValueFrom(adapter.isFetchingOffersDetails$)).toBe(true);
  offer.next({ offerName: 'FRESH50' });
  expect(await firstValueFrom(adapter.isFetchingOffersDetails$)).toBe(false);
});
