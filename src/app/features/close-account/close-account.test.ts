import { TestBed } from '@angular/core/testing';
import { EMPTY, type Observable, firstValueFrom, of, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import type { ApiResponseEnvelope } from '../../core/api/api-request';
import { ApiService } from '../../core/api/api.service';
import { ToastService } from '../../core/ui/toast.service';
import { CloseAccountAdapter } from './close-account.adapter';
import { CloseAccountService } from './close-account.service';

const post = vi.fn<(options: { path: string; body?: unknown }) => Observable<unknown>>();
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
      { provide: ApiService, useValue: { post, fetchModelDataFromRes } },
      { provide: ToastService, useValue: { present } },
      { provide: CloseAccountAdapter, useValue: { setFaqListCloseAccount, refreshWallet } },
    ],
  });
  service = TestBed.inject(CloseAccountService);
});

const refused = of({ statusCode: 1, data: { error: 'no' } });
const failed = throwError(() => new Error('cut off'));

test.each([
  ['accepted', of({ statusCode: 0, data: null }), true, 0],
  ['refused', refused, false, 1],
  ['failed', failed, false, 0],
  ['unanswered', EMPTY, false, 0],
])('a request that was %s is told as such', async (_name, answer, isDone, toasts) => {
  post.mockReturnValue(answer);
  expect(await firstValueFrom(service.refundWallet())).toBe(isDone);
  expect(await firstValueFrom(service.closeAccount('Other issues', ''))).toBe(isDone);
  expect(present).toHaveBeenCalledTimes(2 * toasts);
  expect(post).toHaveBeenLastCalledWith({
    path: 'CLOSE_ACCOUNT',
    body: { reason: 'Other issues', comments: '' },
  });
});

test.each([
  ['refused', refused],
  ['failed', failed],
  ['empty', of({ statusCode: 0, data: null })],
])('slides whose answer is %s leave the earlier ones alone', async (_name, answer) => {
  post.mockReturnValue(answer);
  expect(await service.getFaqNodesById('', 1258)).toBe(false);
  expect(setFaqListCloseAccount).not.toHaveBeenCalled();
});

test('slides are asked for by their node, or else by the root of all help', async () => {
  const node = { templates: [] };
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
