/*
 * Checks how `DoorPhotos` keeps its list right while uploads finish late, fail, or outlive their
 * photo or page. The fake storage hands out numbered paths and leaves each upload pending until a
 * test ends it through `ends`, which makes the order of arrival a choice of the test. The toast
 * and analytics spies show what the customer and the reports get to see.
 */
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { S3UploadService } from '../../../core/media/s3-upload.service';
import { ToastService } from '../../../core/ui/toast.service';
import { DoorPhotos } from './door-photos';

const toast = vi.fn();
const trackImpression = vi.fn();
/** Ends the uploads, oldest first. */
let ends: ((status: number) => void)[];
let photos: DoorPhotos;

const add = () => photos.add(new Blob(['door']));
/**
 * An empty slot is null and shows up here as undefined.
 */
const paths = () =>
  [photos.slots().doorImage1, photos.slots().doorImage2].map((p) => p?.reference_path);

beforeEach(() => {
  ends = [];
  toast.mockClear();
  trackImpression.mockClear();
  let count = 0;
  TestBed.configureTestingModule({
    providers: [
      DoorPhotos,
      { provide: ToastService, useValue: { present: toast } },
      { provide: AnalyticsService, useValue: { trackImpression } },
      {
        provide: S3UploadService,
        useValue: {
          // `add` asks for its target before it first waits, so the numbers follow the order of
          // the calls: the first photo gets door/1, the second door/2.
          getS3Url: () =>
            of({ signed_url: 'https://store.test/?key=secret', reference_path: `door/${++count}` }),
          uploadBlobToPresignedUrl: () =>
            new Promise((resolve) => ends.push((status) => resolve({ ok: status < 300, status }))),
        },
      },
    ],
  });
  photos = TestBed.inject(DoorPhotos);
});

/**
 * The upload starts some microtasks after `add` returns, so `ends` has to fill before a test can
 * use it.
 */
const uploading = async (count: number) => vi.waitFor(() => expect(ends).toHaveLength(count));

test('two photos at once keep their places, whichever arrives first', async () => {
  const both = [add(), add()];
  await uploading(2);
  expect([photos.isUploading(), photos.isFull(), paths()]).toEqual([
    true,
    true,
    [undefined, undefined],
  ]);
  ends[1]?.(200);
  await both[1];
  // The second photo stands in the first slot for as long as the first has no path; it moves back
  // once door/1 arrives.
  expect([photos.isUploading(), paths()]).toEqual([true, ['door/2', undefined]]);
  ends[0]?.(200);
  await both[0];
  expect([photos.isUploading(), paths()]).toEqual([false, ['door/1', 'door/2']]);
});

test('a photo that the storage refuses is taken out and says so, without its address', async () => {
  const adding = add();
  await uploading(1);
  ends[0]?.(403);
  await adding;
  expect([photos.urls(), photos.isUploading()]).toEqual([[], false]);
  expect(toast).toHaveBeenCalledOnce();
  // The signed URL carries "secret", so these two lines prove that the status is reported and the
  // URL is not.
  expect(JSON.stringify(trackImpression.mock.calls)).toContain('403');
  expect(JSON.stringify(trackImpression.mock.calls)).not.toContain('secret');
});

// Success and failure take different ways through `add`: with 200 no entry matches the url any
// more, with 500 the catch block returns early.
test.each([200, 500])('a photo deleted on its way stays deleted (%s)', async (status) => {
  const adding = add();
  await uploading(1);
  photos.remove(photos.urls()[0] ?? '');
  ends[0]?.(status);
  await adding;
  expect([photos.urls(), paths()]).toEqual([[], [undefined, undefined]]);
  expect(toast).not.toHaveBeenCalled();
});

test('who leaves while a photo is on its way is told that it is missing', async () => {
  const adding = add();
  await uploading(1);
  // Destroys the injector that holds the service, which runs its `onDestroy` callback.
  TestBed.resetTestingModule();
  expect(toast.mock.calls).toEqual([[expect.stringContaining('not added'), expect.anything()]]);
  ends[0]?.(500);
  await adding;
  // The late failure adds no second toast, as the service is already destroyed.
  expect(toast).toHaveBeenCalledOnce();
});

test('of two saved photos the second moves up when the first is deleted', () => {
  const saved = (name: string) => ({ url: `https://store.test/${name}`, reference_path: name });
  photos.start({
    doorImage1: saved('a'),
    doorImage2: saved('b'),
    textInstruction: null,
    voiceInstruction: null,
    preferredDeliveryPlace: null,
  });
  photos.remove('https://store.test/a');
  expect(paths()).toEqual(['b', undefined]);
});
