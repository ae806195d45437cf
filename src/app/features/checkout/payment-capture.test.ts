/*
 * Checks when a payment is remembered, asked for again and forgotten, with the real
 * `PaymentCapture`, `KeptPayments` and tab locks over a mocked API, session and analytics. `post`
 * plays the server's answer, `kept` shows what is still remembered for the current user, and
 * `dispatched` collects the store's actions. The user is one shared object that tests change to
 * switch customers.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { ScannedActionsSubject, provideStore } from '@ngrx/store';
import { NEVER, type Observable, of, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { AnalyticsService } from '../../core/analytics/analytics.service';
import { ApiService } from '../../core/api/api.service';
import { ONE_DAY_MS } from '../../core/constants/dates';
import { UserService } from '../../core/session/user.service';
import { DbService } from '../../core/storage/db.service';
import type { PaymentCaptureRequest } from '../wallet/payment.records';
import { KeptPayments } from './kept-payments';
import { PaymentCapture } from './payment-capture';

/**
 * The customer's number appears only at the end of the transaction id, after the time in
 * milliseconds; ownership and age both hang on that format.
 */
const payment = (customer: number, more: Partial<PaymentCaptureRequest> = {}) => ({
  order_id: 'order_1',
  payment_id: 'pay_1',
  payment_partner: 'RAZORPAY',
  amount: 50_000,
  transaction_id: `${Date.now()}${customer}`,
  ...more,
});
const post = vi.fn<(options: object) => Observable<unknown>>();
const user = { id: 7 };
let capture: PaymentCapture;
let dispatched: string[];

// Kept payments, mock answers and the user's id would otherwise leak from one test into the next.
beforeEach(() => {
  vi.resetAllMocks();
  localStorage.clear();
  user.id = 7;
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      { provide: ApiService, useValue: { post } },
      { provide: UserService, useValue: { getUser: () => user } },
      {
        provide: AnalyticsService,
        useValue: { trackExplicitImpression: vi.fn(), getAttributeMap: () => ({}) },
      },
    ],
  });
  capture = TestBed.inject(PaymentCapture);
  dispatched = [];
  TestBed.inject(ScannedActionsSubject).subscribe(({ type }) => dispatched.push(type));
});

const kept = () => TestBed.inject(KeptPayments).own();
/**
 * Even status 200 arrives here as an error, as when Angular can't parse a page as JSON, so
 * `capture` leaves the payment open.
 */
const refusedBy = (status: number) => throwError(() => new HttpErrorResponse({ status }));

test.each([
  ['a yes', of({ statusCode: 0, success: true }), 'captured'],
  ['a no', of({ statusCode: 200 }), 'refused'],
  ['a refused envelope', of({ statusCode: 1, success: false }), 'open'],
  ['something that is no envelope', of(null), 'open'],
  ['a page of the hotel', refusedBy(200), 'open'],
  ['too many requests', refusedBy(429), 'open'],
  ['a broken server', refusedBy(502), 'open'],
])(
  '%s: money is forgotten only when the server itself has answered',
  async (_, answer, outcome) => {
    post.mockReturnValue(answer);
    expect(await capture.capture(payment(7))).toBe(outcome);
    expect(await kept()).toHaveLength(outcome === 'open' ? 1 : 0);
    expect(dispatched.length > 0).toBe(outcome === 'captured');
  },
);

test('payments of two customers outlive a sign-out, and each is asked for by its own', async () => {
  post.mockReturnValue(refusedBy(0));
  await capture.capture(payment(7));
  await capture.capture(payment(8));
  await TestBed.inject(DbService).clearAllDatabases();
  user.id = 8;
  // Forgets the two captures above, so that the count below covers `settle` alone: one call, for
  // customer 8.
  post.mockClear();
  post.mockReturnValue(of({ statusCode: 0, success: true }));
  expect(await capture.settle()).toHaveLength(1);
  expect(post).toHaveBeenCalledTimes(1);
  expect(await kept()).toEqual([]);
  user.id = 7;
  expect(await kept()).toHaveLength(1);
});

test('a payment that cannot be remembered does not begin, and leaves no lock', async () => {
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  const data = payment(7);
  expect(await capture.begin(data)).toBeUndefined();
  full.mockRestore();
  post.mockReturnValue(of({ statusCode: 0, success: true }));
  // The same transaction id gives the same lock name, so this second `begin` meets whatever the
  // failed one left behind.
  expect(await capture.begin(data)).toBeDefined();
});

test.each([
  ['a payment without an answer', 0, refusedBy(0), true],
  ['one whose question hangs', 0, NEVER, true],
  ['one that comes through now', 0, of({ statusCode: 0, success: true }), false],
  ['one of the day before yesterday', 2, NEVER, false],
])('%s: money is expected only of a recent one that is open', async (_, days, answer, expected) => {
  const transaction_id = `${Date.now() - days * ONE_DAY_MS}7`;
  // Kept directly rather than through `begin`, so no lock is held and `settle` really asks the
  // server.
  await TestBed.inject(KeptPayments).keep({ data: payment(7, { transaction_id }) });
  post.mockReturnValue(answer);
  // A question that hangs ends only at the ten-second limit in `isMoneyExpected`; this mode moves
  // the fake clock on to each next timer, so the test needn't wait.
  vi.useFakeTimers().setTimerTickMode('nextTimerAsync');
  expect(await capture.isMoneyExpected()).toBe(expected);
  vi.useRealTimers();
});

test('nobody asks for a payment whose gateway is open, or for one that a push was wrong about', async () => {
  const running = payment(7);
  const end = await capture.begin(running);
  post.mockReturnValue(of({ statusCode: 0, success: false }));
  // A silent push is neither kept nor allowed to forget on a refusal, so the record still holds
  // `running` with its own payment id.
  await capture.capture({ ...running, payment_id: 'mangoes', is_auto_capture: true });
  post.mockClear();
  expect(await capture.settle()).toEqual([{ data: running, outcome: 'open' }]);
  expect(post).not.toHaveBeenCalled();
  // Releases the lock that `begin` took. `mockClear` dropped only the recorded calls, so the
  // refusal still answers, and this time the payment is forgotten.
  end?.();
  expect(await capture.settle()).toEqual([{ data: running, outcome: 'refused' }]);
  expect(await kept()).toEqual([]);
});
