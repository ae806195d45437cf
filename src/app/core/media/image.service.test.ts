/*
 * Checks the addresses that the image service builds, word by word, and when its preloading ends.
 * The settings service is replaced by one mocked function, which thus decides whether image paths
 * are switched to AVIF.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { SettingsService } from '../config/settings.service';
import { IMAGE_CDN_BASE_URL, VIDEO_CDN_BASE_URL } from '../constants/images';
import { type CdnMediaType, ImageService, type TransformOptions } from './image.service';

const getSettingsValue = vi.fn();
let images: ImageService;
beforeEach(() => {
  // Off by default, so paths keep their endings unless a test turns the switch on.
  getSettingsValue.mockReturnValue(false);
  TestBed.configureTestingModule({
    providers: [{ provide: SettingsService, useValue: { getSettingsValue } }],
  });
  images = TestBed.inject(ImageService);
});

// Density comes first, then width, height, ratio, grayscale and the flags. A width of 0, a flag
// set to false, an empty `grayscale` and the unknown `crop` all add no word.
test.each<[TransformOptions, boolean | undefined, string]>([
  [{ width: 390, height: 280 }, undefined, 'dpr_1.5,w_390,h_280'],
  [{ width: 0 }, true, 'dpr_2'],
  [{ trim: true, width: 300, gravitateNorth: true, fit: false }, false, 'w_300,e_trim,g_north'],
  [{ grayscale: 'e_grayscale', aspectRatio: 0.75 }, false, 'ar_0.75,e_grayscale'],
  [{ grayscale: '', crop: true } as TransformOptions, true, 'dpr_2'],
])('%j with density %s', (options, isDPR2, words) => {
  expect(images.getCloudinaryOptimizedUrl('image', 'img/a.png', options, isDPR2)).toBe(
    `${IMAGE_CDN_BASE_URL}f_auto,q_auto,c_fill,${words}/img/a.png`,
  );
});

// The ending matches in either case, but only at the very end, so a query after it keeps the path
// as it was. GIFs and videos are left alone.
test.each<[CdnMediaType, string, string]>([
  ['image', 'a.JPG', 'a.avif'],
  ['image', 'a.gif', 'a.gif'],
  ['image', 'a.jpg?v=2', 'a.jpg?v=2'],
  ['video', 'a.png', 'a.png'],
])('the format switch makes the %s %s into %s', (mediaType, path, expected) => {
  getSettingsValue.mockReturnValue(true);
  const base = mediaType === 'image' ? IMAGE_CDN_BASE_URL : VIDEO_CDN_BASE_URL;
  expect(images.getCloudinaryOptimizedUrl(mediaType, path, {}, false)).toBe(
    `${base}f_auto,q_auto,c_fill/${expected}`,
  );
});

test('preloading ends when the last image fails, with others still loading', async () => {
  // Collects the fake images so the test can decide which of them finishes.
  const made: { onerror?: () => void }[] = [];
  vi.stubGlobal(
    'Image',
    class {
      constructor() {
        made.push(this);
      }
    },
  );
  const preloaded = images.preloadImages(['a', 'b', 'c']);
  // Only the third of three is settled; waiting for all of them would hang here.
  made[2]?.onerror?.();
  await expect(preloaded).resolves.toBeUndefined();
  vi.unstubAllGlobals();
});
