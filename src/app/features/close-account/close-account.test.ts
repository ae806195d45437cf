import { TestBed } from '@angular/core/testing';
import { EMPTY, type Observable, firstValueFrom, of, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { ErrorService } from '../../core/analytics/error.service';
import type { ApiResponseEnvelope } from '../../core/api/api-request';
import { ApiService } from '../../core/api/api.service';
import { ToastService } from '../../core/ui/toast.service';
import { CloseAccountAdapter } from './close-account.adapter';
import { CloseAccountService } from './close-account.service';

const post = vi.fn<(options: { path: string; body?: unknown }) => Observable<unknown>>();
const get = vi.fn<() => Observable<unknown>>();
const walletBalance = vi.fn<() => number>();
const handleGenericError = vi.fn();
const fetchModelDataFromRes = (answer: ApiResponseEnvelope | null) =>
  ApiService.prototype.fetchModelDataFromRes(answer);
const present = vi.fn();
const setFaqListCloseAccount = vi.fn();
const refreshWallet = vi.fn();
let service: CloseAccountService;

beforeEach(() => {
  vi.clearAllMocks();
  TestBed.configureTestingModule({
    providers: [
      CloseAccountService,
      { provide: ApiService, useValue: { get, post, fetchModelDataFromRes } },
      { provide: ErrorService, useValue: { handleGenericError } },
      { provide: ToastService, useValue: { present } },
      {
        provide: CloseAccountAdapter,
        useValue: { setFaqListCloseAccount, refreshWallet, walletBalance },
      },
    ],
  });
  service = TestBed.inject(CloseAccountService);
});

const accepted = of({ statusCode: 0, data: null });
const refused = of({ statusCode: 1, statusMessage: 'Not today', data: { error: 'no' } });
const failed = throwError(() => new Error('cut off'));
const holds = (online: number) => of({ online });

test.each([
  ['is accepted', 2000, accepted, EMPTY, true, 0, 0],
  ['is refused', 2000, refused, holds(2000), false, 1, 0],
  ['fails', 2000, failed, holds(2000), false, 0, 1],
  ['fails, as the look at the wallet does', 2000, failed, failed, false, 0, 1],
  ['fails, or not, with nothing in the wallet to know it by', 0, failed, holds(0), false, 0, 1],
  ['is answered with nothing', 2000, of(null), holds(2000), false, 1, 0],
  ['is done, though its answer was lost', 2000, failed, holds(0), true, 0, 0],
  ['was done before, and is refused by now', 2000, refused, holds(0), true, 0, 0],
])(
  'a request that %s is told as such',
  async (_name, before, answer, wallet, isDone, toasts, errors) => {
    post.mockReturnValue(answer);
    get.mockReturnValue(wallet);
    walletBalance.mockReturnValue(before);
    expect(await firstValueFrom(service.refundWallet())).toBe(isDone);
    expect(await firstValueFrom(service.closeAccount('Other issues', ''))).toBe(isDone);
    expect(present).toHaveBeenCalledTimes(2 * toasts);
    expect(handleGenericError).toHaveBeenCalledTimes(2 * errors);
    expect(refreshWallet).toHaveBeenCalledTimes(isDone ? 2 : 0);
    expect(post.mock.lastCall?.[0]).toMatchObject({
      path: 'CLOSE_ACCOUNT',
      body: { reason: 'Other issues', comments: '' },
    });
  },
);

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
