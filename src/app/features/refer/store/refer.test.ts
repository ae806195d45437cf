/*
 * Runs the refer feature through its adapter with the real store, reducer and effects, while the
 * API, the error service and the cart are mocks. The tests set what the API answers, start a
 * request, and then read the adapter's streams and the recorded action types. Most cases come in
 * tables whose first column completes the title of the test.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { ScannedActionsSubject, Store, provideStore } from '@ngrx/store';
import { EMPTY, type Observable, firstValueFrom, of, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { ErrorService } from '../../../core/analytics/error.service';
import { ApiService } from '../../../core/api/api.service';
import { CartService } from '../../cart/cart.service';
import { ReferAdapter } from '../refer.adapter';
import * as actions from './refer.actions';
import { ReferEffects } from './refer.effects';
import { referReducer } from './refer.reducer';

const get = vi.fn<() => Observable<unknown>>();
/**
 * Typed with its options, so that a test can look into the body that was sent.
 */
const post = vi.fn<(options: { body: object }) => Observable<unknown>>();
const validateCart = vi.fn();
const handleGenericError = vi.fn();
let adapter: ReferAdapter;
/**
 * The types of the actions in the order in which the store handled them, begun afresh for each
 * test.
 */
let dispatched: string[];

beforeEach(() => {
  // Drops both the recorded calls and the prepared answers, so call counts start at zero in each
  // test.
  vi.resetAllMocks();
  TestBed.configureTestingModule({
    providers: [
      provideStore({ refer: referReducer }),
      provideEffects(ReferEffects),
      { provide: ApiService, useValue: { get, post } },
      { provide: ErrorService, useValue: { handleGenericError } },
      { provide: CartService, useValue: { validateCart } },
    ],
  });
  adapter = TestBed.inject(ReferAdapter);
  dispatched = [];
  // This subject emits an action once the reducer has dealt with it. The subscription has to exist
  // before a test dispatches, or the first types would be missed.
  TestBed.inject(ScannedActionsSubject).subscribe(({ type }) => dispatched.push(type));
});

/**
 * Takes the first value and unsubscribes. The mocked answers come synchronously, so by then the
 * request has already ended.
 */
const now = <T>(stream: Observable<T>) => firstValueFrom(stream);

// Order is the point here: the result must not be in the store before the three refreshes have
// been dispatched.
test('a granted gift refreshes what it changes before the customer hears of it', async () => {
  const data = { modalMessage: { isClaimSuccess: true } };
  post.mockReturnValue(of({ statusCode: 0, data }));
  adapter.applyRefereeGiftCode('HI0001');
  expect(post.mock.lastCall?.[0].body).toEqual({ referralCode: 'HI0001' });
  expect(await now(adapter.refereeGiftApplyData$)).toEqual(data);
  // The last five are the request, the three refreshes and the success. The refreshes are matched
  // loosely, by a part of their type, so this test does not depend on their full wording.
  expect(dispatched.slice(-5)).toEqual([
    actions.applyRefereeGiftCodeRequestAction.type,
    expect.stringContaining('onfig'),
    expect.stringContaining('[Mini Cart]'),
    expect.stringMatching(/gift/i),
    actions.applyRefereeGiftCodeSuccessAction.type,
  ]);
});

/**
 * An answer that arrives but says no, with a status code of 1. The data are null unless a case
 * brings its own.
 */
const refused = (statusMessage: string, data: unknown = null) =>
  of({ statusCode: 1, statusMessage, data });
// Each row holds the title, the answer and the expected text. An envelope that just says "failure"
// is treated as having no words, so the general text takes its place. The thrown error leads to
// the error action, which leaves the claim result null, and the text is therefore undefined.
test.each([
  ['its own words', refused('x', { inlineErrorMessage: 'Used' }), 'Used'],
  ['those of the envelope', refused('Try tomorrow'), 'Try tomorrow'],
  ['ours, when the envelope has none', refused('failure'), 'Oops something went wrong'],
  ['ours, when nothing was answered', of(null), 'Oops something went wrong'],
  [
    'ours, when it was neither granted nor refused',
    of({ statusCode: 0 }),
    'Oops something went wrong',
  ],
  ['none after a broken connection, which has its own page', throwError(() => 0), undefined],
])('a refused claim tells %s', async (_, answer, text) => {
  post.mockReturnValue(answer);
  adapter.applyRefereeGiftCode('HI0001');
  expect((await now(adapter.refereeGiftApplyData$))?.inlineErrorMessage).toBe(text);
  expect(await now(adapter.isLoading$)).toBe(false);
  // The mini cart refresh stands for all of followGift: without a granted gift nothing of it may
  // be dispatched.
  expect(dispatched.some((type) => type.startsWith('[Mini Cart]'))).toBe(false);
});

// The last two columns are the info expected in the store and the number of cart validations.
// EMPTY completes without a value, the case in which just defaultIfEmpty ends the loading.
test.each([
  ['comes', of({ delightMessage: {} }), { delightMessage: {} }, 1],
  ['fails in silence', EMPTY, null, 0],
  ['is refused', throwError(() => new Error()), null, 0],
])('nobody waits on when the word of a gift %s', async (_, answer, info, validations) => {
  get.mockReturnValue(answer);
  TestBed.inject(Store).dispatch(actions.fetchRefereeDelightDataRequestAction());
  expect(await now(adapter.isLoading$)).toBe(false);
  expect(await now(adapter.refereeDelightInfo$)).toEqual(info);
  expect(validateCart).toHaveBeenCalledTimes(validations);
});

// The last column counts the calls of the error service. An empty record and null both give no
// landing and no error, while a plain text gives no landing and one error.
test.each([
  ['is the landing’s, heading or not', { referralCode: 'HI0001' }, { referralCode: 'HI0001' }, 0],
  ['is no landing when it is empty', {}, null, 0],
  ['is no landing when there is none', null, null, 0],
  ['is an error when it is no record', 'a text', null, 1],
])('what is said of the customer’s invitations %s', async (_, answer, landing, errors) => {
  get.mockReturnValue(of(answer));
  adapter.fetchReferrerData();
  expect(await now(adapter.referrerData$)).toEqual(landing);
  expect(handleGenericError).toHaveBeenCalledTimes(errors);
});
