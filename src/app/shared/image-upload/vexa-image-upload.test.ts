import { TestBed } from '@angular/core/testing';
import type { ComponentFixture } from '@angular/core/testing';
import { NEVER, Subject, concat, of } from 'rxjs';
import type { Observable } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { CompressImageService } from '../../core/media/compress-image.service';
import { ToastService } from '../../core/ui/toast.service';
import { VexaImageUpload } from './vexa-image-upload';

/**
 * Both files have the same name but different contents, so that a test can tell the compressed
 * photo from the chosen one.
 */
const photo = new File(['photo'], 'door.png');
const smaller = new File(['s'], 'door.png');
const compress = vi.fn<(file: File) => Observable<File>>();
const getCameraImageFromFileUri = vi.fn();
const present = vi.fn();

let fixture: ComponentFixture<VexaImageUpload>;
let files: File[];
const find = <T extends HTMLElement>(selector: string): T =>
  fixture.nativeElement.querySelector(selector);

beforeEach(async () => {
  // Gives a photo and then stays open. The component must stop after the first value by itself, or
  // it would stay busy for good.
  compress.mockReset().mockReturnValue(concat(of(smaller), NEVER));
  getCameraImageFromFileUri.mockReset();
  present.mockClear();
  // Overrides have to be in place before the component is created, since it injects the services
  // in its fields.
  TestBed.overrideProvider(CompressImageService, {
    useValue: { compress, getCameraImageFromFileUri },
  });
  TestBed.overrideProvider(ToastService, { useValue: { present } });
  fixture = TestBed.createComponent(VexaImageUpload);
  files = [];
  fixture.componentInstance.fileChange.subscribe((file) => files.push(file));
  await fixture.whenStable();
});

/**
 * Acts as a user who picks `photo`, then waits until the view has caught up.
 */
async function choose(): Promise<void> {
  const chooser = find<HTMLInputElement>('input');
  // A script can't fill the file list of an input with a plain array, so the property is replaced
  // on the element. It is configurable because a test that chooses twice defines it again on the
  // same input.
  Object.defineProperty(chooser, 'files', { value: [photo], configurable: true });
  chooser.dispatchEvent(new Event('change'));
  await fixture.whenStable();
}

test('hands over the smaller photo, and can be used again after a broken one', async () => {
  const broken = new Subject<File>();
  // Holds for one call; the later choices get the default answer from `beforeEach`.
  compress.mockReturnValueOnce(broken);
  await choose();
  // `broken` has neither sent a photo nor failed yet, so compression counts as running.
  expect(find<HTMLInputElement>('input').disabled).toBe(true);
  broken.error(new Error('not an image'));
  expect(present).toHaveBeenCalledTimes(1);
  await fixture.whenStable();
  expect(find<HTMLInputElement>('input').disabled).toBe(false);
  expect(files).toEqual([]);

  // The same file goes in twice in a row and has to come out twice.
  await choose();
  await choose();
  expect(files).toEqual([smaller, smaller]);
  expect(find<HTMLInputElement>('input').disabled).toBe(false);
});

test('the camera gives a photo or a message', async () => {
  fixture.componentRef.setInput('showUploadOptions', true);
  fixture.componentRef.setInput('newViewForUploadOptions', true);
  await fixture.whenStable();
  getCameraImageFromFileUri.mockResolvedValueOnce({ error: 'cancelled' });
  find('#cameraUploadId').click();
  // The answer of the camera arrives through a promise, so the toast appears some time after the
  // click.
  await vi.waitFor(() => expect(present).toHaveBeenCalledTimes(1));
  expect(files).toEqual([]);

  getCameraImageFromFileUri.mockResolvedValueOnce({ file: photo });
  find('#cameraUploadId').click();
  await vi.waitFor(() => expect(files).toEqual([smaller]));
});

// Web, blob and image data addresses pass. In the third case the quotes and the space are encoded,
// so the text stays one address instead of opening a second `url(`. A script or an HTML data
// address ends as an empty one.
test.each([
  ['https://cdn.test/a.png', 'url("https://cdn.test/a.png")'],
  ['blob:https://app.test/1-2', 'url("blob:https://app.test/1-2")'],
  ['data:image/png;base64,AA"), url("x', 'url("data:image/png;base64,AA%22),%20url(%22x")'],
  ['javascript:alert(1)', 'url("")'],
  ['data:text/html,hi', 'url("")'],
])('shows %s as %s', async (url, background) => {
  fixture.componentRef.setInput('uploadedImageAsBackground', true);
  fixture.componentRef.setInput('imageArray', [url]);
  await fixture.whenStable();
  expect(find('.background').style.backgroundImage).toBe(background);
});
