/*
 * Runs the real CloseAccountService against stubbed collaborators and checks what its refund,
 * closure and slide requests report back. Each test first scripts the answers of `post` and `get`,
 * then calls the service, then looks at its result and at the calls the shared mocks received. The
 * set-up before each test clears those mocks and injects a new service, so no test relies on what
 * an earlier one left behind.
 */
import { TestBed } from '@angular/core/testing';
import { type Observable, firstValueFrom, lastValueFrom, of, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { ErrorService } from '../../core/analytics/error.service';
import type { ApiResponseEnvelope } from '../../core/api/api-request';
import { ApiService } from '../../core/api/api.service';
import { ToastService } from '../../core/ui/toast.service';
import { OrderRoad } from '../checkout/order-road';
import { PaymentCapture } from '../checkout/payment-capture';
import { CloseAccountAdapter } from './close-account.adapter';
import { CloseAccountService } from './close-account.service';

const post = vi.fn<(options: { path: string; body?: unknown }) => Observable<unknown>>();
const get = vi.fn<() => Observable<unknown>>();
const isMoneyExpected = vi.fn<() => Promise<boolean>>();
const handleGenericError = vi.fn();
/**
 * The real unwrapping of an answer is used, so the status codes below are judged by production
 * code. It is called on the prototype, without an instance, which works only as long as that
 * method needs no instance fields.
 */
const fetchModelDataFromRes = (answer: ApiResponseEnvelope | null) =>
  ApiService.prototype.fetchModelDataFromRes(answer);
const present = vi.fn();
const setFaqListCloseAccount = vi.fn();
const refreshWallet = vi.fn();
let service: CloseAccountService;

beforeEach(() => {
  // The reset also drops return values and queued answers, so the default for expected money has
  // to be set after it.
  vi.resetAllMocks();
  isMoneyExpected.mockResolvedValue(false);
  TestBed.configureTestingModule({
    providers: [
      CloseAccountService,
      { provide: ApiService, useValue: { get, post, fetchModelDataFromRes } },
      { provide: ErrorService, useValue: { handleGenericError } },
      { provide: ToastService, useValue: { present } },
      { provide: CloseAccountAdapter, useValue: { setFaqListCloseAccount, refreshWallet } },
      { provide: OrderRoad, useValue: { whenReady: async () => undefined } },
      { provide: PaymentCapture, useValue: { isMoneyExpected } },
    ],
  });
  service = TestBed.inject(CloseAccountService);
});

const accepted = of({ statusCode: 0, data: null });
const refused = of({ statusCode: 1, statusMessage: 'Not today', data: { error: 'no' } });
/**
 * The error is made on subscription, so this one constant can serve many rows, both as the answer
 * to a request and as a failed look at the wallet.
 */
const failed = throwError(() => new Error('cut off'));

const REFUND = 'REFUND_WALLET';
const CLOSURE = 'CLOSE_ACCOUNT';

// The columns after the path are the answer to the request, the wallet balances in the order they
// are read, the expected result, and the number of toasts and of reported errors. A failed refund
// counts as done only if the wallet went from a known positive balance to zero: [2000, 0] gives
// true, while [0, 0] and [undefined, 0] prove nothing and give false.
test.each([
  ['is accepted', REFUND, accepted, [2000], true, 0, 0],
  ['is accepted', CLOSURE, accepted, [], true, 0, 0],
  ['is refused', REFUND, refused, [2000, 0], false, 1, 0],
  ['is refused, with an empty wallet', CLOSURE, refused, [0, 0], false, 1, 0],
  ['is answered with nothing', REFUND, of(null), [2000, 0], false, 1, 0],
  ['fails', REFUND, failed, [2000, 2000], false, 0, 1],
  ['fails, as the look at the wallet does', REFUND, failed, [2000, undefined], false, 0, 1],
  ['fails, with a wallet emptied before', REFUND, failed, [0, 0], false, 0, 1],
  ['fails, with a wallet unknown before', REFUND, failed, [undefined, 0], false, 0, 1],
  ['fails, with an empty wallet', CLOSURE, failed, [0, 0], false, 0, 1],
  ['is done, though its answer was lost', REFUND, failed, [2000, 0], true, 0, 0],
])(
  'a request that %s is told as such: %s',
  async (_name, path, answer, balances, isDone, toasts, errors) => {
    post.mockReturnValue(answer);
    // Each balance answers one read, in order: first the look before the request, then the look
    // after it. An undefined balance becomes a read that fails.
    balances.forEach((online) =>
      get.mockReturnValueOnce(online === undefined ? failed : of({ online })),
    );
    const result =
      path === REFUND
        ? service.refundWallet(() => true)
        : service.closeAccount('Other issues', 'Moving');
    // This would reject if the stream failed or ended without a value, so it also checks that a
    // failed request is turned into a plain false.
    expect(await firstValueFrom(result)).toBe(isDone);
    expect(present).toHaveBeenCalledTimes(toasts);
    expect(handleGenericError).toHaveBeenCalledTimes(errors);
    expect(refreshWallet).toHaveBeenCalledTimes(isDone ? 1 : 0);
    // Exactly one call also rules out a second attempt after a failure.
    expect(post).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ path }));
  },
);

test('nothing is sent while money is expected, or once the customer has left', async () => {
  get.mockReturnValue(of({ online: 2000 }));
  // A customer who has left gets a stream that ends without a value. The default turns that into
  // null, which keeps it apart from the false of a refused request.
  expect(
    await lastValueFrom(
      service.refundWallet(() => false),
      { defaultValue: null },
    ),
  ).toBeNull();
  isMoneyExpected.mockResolvedValue(true);
  expect(await firstValueFrom(service.refundWallet(() => true))).toBe(false);
  expect(await firstValueFrom(service.closeAccount('Other issues', ''))).toBe(false);
  // Two texts for three calls: the refund that was no longer wanted ended silently.
  expect(present.mock.calls.map(([text]) => text)).toEqual(
    Array(2).fill("We're still checking your earlier payment"),
  );
  expect(post).not.toHaveBeenCalled();
});

// A good status is not enough: an answer with status 0 still fails when it has no data or an empty
// list of templates.
test.each([
  ['refused', refused],
  ['failed', failed],
  ['empty', of({ statusCode: 0, data: null })],
  ['without slides', of({ statusCode: 0, data: { templates: [] } })],
])('slides whose answer is %s leave the earlier ones alone', async (_name, answer) => {
  post.mockReturnValue(answer);
  expect(await service.getFaqNodesById('', 1258)).toBe(false);
  expect(setFaqListCloseAccount).not.toHaveBeenCalled();
  expect(handleGenericError).toHaveBeenCalledOnce();
});

test('slides are asked for by their node, or else by the root of all help', async () => {
  const node = { templates: [{ name: 'Next' }] };
  post.mockReturnValue(of({ statusCode: 200, data: node }));
  // NaN stands for an address without a usable node, and the body below shows that node 25 is
  // asked for instead.
  expect(await service.getFaqNodesById('', NaN)).toBe(true);
  expect(setFaqListCloseAccount).toHaveBeenCalledExactlyOnceWith(node);
  expect(post.mock.lastCall?.[0].body).toEqual({
    node_id: 25,
    interaction_id: 'testing',
    version: 'V7',
    coupon_code: '',
    complaint_id: null,
  });
});
