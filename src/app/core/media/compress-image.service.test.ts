/*
 * Checks the size, type and name that the service gives a shrunken image, with the browser's
 * decoding and encoding replaced by small fakes. `firstValueFrom` fits because `compress` emits
 * one file and never completes.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { CompressImageService } from './compress-image.service';

// There is no canvas here: what is asked of it is what counts.
const draw = vi.fn();
/**
 * The size that the next decoded image will have; a width of 0 makes decoding fail.
 */
let natural = { width: 0, height: 0 };

beforeEach(() => {
  draw.mockReset();
  vi.stubGlobal(
    'URL',
    Object.assign(URL, { createObjectURL: () => 'blob:x', revokeObjectURL: vi.fn() }),
  );
  HTMLImageElement.prototype.decode = async function (this: HTMLImageElement) {
    if (!natural.width) throw new Error('undecodable');
    Object.assign(this, natural);
  };
  HTMLCanvasElement.prototype.getContext = (() => ({ drawImage: draw })) as never;
  // Acts as an encoder without HEIC, which hands back PNG instead.
  HTMLCanvasElement.prototype.toBlob = function (callback, type) {
    callback(new Blob(['x'], { type: type === 'image/heic' ? 'image/png' : type }));
  };
});

afterEach(() => vi.unstubAllGlobals());

// The longer side is held to 1024 and the other is rounded down: 1000 × 1024 / 1500 = 682.67 gives
// 682. Small images aren't enlarged, and 2 × 1024 / 5000 = 0.41 is lifted to 1, as a canvas needs
// at least one pixel.
it.each([
  [4000, 3000, 1024, 768],
  [3000, 4000, 768, 1024],
  [1500, 1000, 1024, 682],
  [800, 600, 800, 600],
  [5000, 2, 1024, 1],
])('draws %i × %i as %i × %i', async (width, height, newWidth, newHeight) => {
  natural = { width, height };
  await firstValueFrom(TestBed.inject(CompressImageService).compress(new File(['x'], 'a.jpg')));
  // The first argument is the image itself; the rest are position and size.
  expect(draw.mock.calls[0]?.slice(1)).toEqual([0, 0, newWidth, newHeight]);
});

it.each([
  ['image/png', 'image/png'],
  ['', 'image/jpeg'],
  ['image/heic', 'image/png'],
])('a file of type "%s" comes out as %s under its own name', async (type, expected) => {
  natural = { width: 10, height: 10 };
  const source = new File(['x'], 'door', { type });
  const file = await firstValueFrom(TestBed.inject(CompressImageService).compress(source));
  expect([file.name, file.type]).toEqual(['door', expected]);
});

it('fails for what is no image', async () => {
  natural = { width: 0, height: 0 };
  const compressed = TestBed.inject(CompressImageService).compress(new File(['x'], 'a.txt'));
  await expect(firstValueFrom(compressed)).rejects.toThrow('undecodable');
});
