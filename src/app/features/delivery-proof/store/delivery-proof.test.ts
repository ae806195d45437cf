/*
 * Runs the real adapter, effects, reducer and selectors against stubbed services, and looks at
 * what the adapter's streams deliver. The feedback tests rate a single photo and control when and
 * how the server replies. Subjects stand for replies that are still open, while of and throwError
 * reply at once.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { type Observable, Subject, firstValueFrom, of, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { ErrorService } from '../../../core/analytics/error.service';
import { ApiService } from '../../../core/api/api.service';
import { ToastService } from '../../../core/ui/toast.service';
import { DeliveryProofAdapter } from '../delivery-proof.adapter';
import { DeliveryProofEffects } from './delivery-proof.effects';
import { deliveryProofReducer } from './delivery-proof.reducer';

const get = vi.fn<() => Observable<unknown>>();
const post = vi.fn<() => Observable<unknown>>();
const present = vi.fn();
const handleGenericError = vi.fn();
let adapter: DeliveryProofAdapter;

beforeEach(() => {
  // Also clears queued return values, so a reply left over from one test cannot reach the next.
  vi.resetAllMocks();
  TestBed.configureTestingModule({
    providers: [
      provideStore({ deliveryProof: deliveryProofReducer }),
      provideEffects(DeliveryProofEffects),
      { provide: ApiService, useValue: { get, post } },
      { provide: ErrorService, useValue: { handleGenericError } },
      { provide: ToastService, useValue: { present } },
    ],
  });
  adapter = TestBed.inject(DeliveryProofAdapter);
});

/**
 * Queues the reply before sending. The effect may call post much later, when the previous request
 * has completed, but it calls in sending order, so each answer still meets its own reply.
 */
const judge = (key: string, answer: Observable<unknown>) => {
  post.mockReturnValueOnce(answer);
  adapter.sendDeliveryProofFeedback(
    { answer: { key }, image_type: 'door', delivery_date: '2026-01-02' },
    'door.jpg',
  );
};
/**
 * Takes the current mark of the one photo: the store emits its present state on subscription, so
 * nothing has to be waited for.
 */
const marked = async () => (await firstValueFrom(adapter.answers$))['door.jpg'];

// Covers both ways to fail. The refusal with status 1 leaves no mark, as nothing was held before,
// and shows its message; after an accepted 'positive', the failing 'negative' falls back to it.
test('a rating that the server does not take gives way to the one it has', async () => {
  judge('positive', of({ statusCode: 1, statusMessage: 'Too late' }));
  expect(await marked()).toBeUndefined();
  expect(present.mock.calls).toEqual([['Too late', expect.anything()]]);

  judge('positive', of({ statusCode: 0 }));
  judge(
    'negative',
    throwError(() => new Error()),
  );
  expect(await marked()).toBe('positive');
});

// Both answers are pending while the first reply is open, and the later one is what shows.
test('a refusal that comes late leaves a newer rating marked', async () => {
  const slow = new Subject();
  judge('positive', slow);
  judge('negative', of({ statusCode: 0 }));
  slow.next({ statusCode: 1 });
  // Needed for the queue to move on: concatMap posts 'negative' only after the first request has
  // completed.
  slow.complete();
  expect(await marked()).toBe('negative');
});

// The refused first answer leaves nothing held; then 'negative' and the second 'positive' are
// taken in turn, so 'positive' remains. The first and third answers have equal contents but are
// distinct objects.
test('up, down and up again: the last answer counts, though the first was refused', async () => {
  const first = new Subject();
  judge('positive', first);
  judge('negative', of({ statusCode: 0 }));
  judge('positive', of({ statusCode: 0 }));
  first.next({ statusCode: 1 });
  first.complete();
  expect(await marked()).toBe('positive');
});

// Null and an empty array both count as a delivery without photos and raise no error. A text is a
// failure: the photos stay undefined and the error handler is called once.
test.each([
  [null, [], 0],
  [[], [], 0],
  ['a text', undefined, 1],
])('photos that are %j are read as %j', async (answer, photos, errors) => {
  get.mockReturnValue(of(answer));
  adapter.fetchDeliveryProof({ delivery_date: '2026-01-02' });
  expect(await firstValueFrom(adapter.deliveryProof$)).toEqual(photos);
  expect(handleGenericError).toHaveBeenCalledTimes(errors);
});
