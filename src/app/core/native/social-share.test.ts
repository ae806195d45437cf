/*
 * Tests the link builders on their own and SocialShareService with a mocked server, router
 * service, toast and share sheet. The other services are the real ones, so a share runs from the
 * link request through the overlay to the sheet. Each test sets the server's answer in `post`
 * before it calls the service.
 */
import { TestBed } from '@angular/core/testing';
import { type Observable, of, throwError } from 'rxjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ApiService } from '../api/api.service';
import { RouterService } from '../navigation/router.service';
import { UserService } from '../session/user.service';
import { OverlayService } from '../ui/overlay.service';
import { ToastService } from '../ui/toast.service';
import { oneLinkRequest, plainLink, whatsappUrl } from './one-link';
import { SocialShareService } from './social-share.service';

const post = vi.fn<() => Observable<unknown>>();
const openIntentUrl = vi.fn<(url: string) => void>();
const toastService = { present: vi.fn() };
const sheet = vi.fn<(data: ShareData) => Promise<void>>();
let isCovered: boolean;

let service: SocialShareService;
beforeEach(() => {
  // The reset comes first, as it would wipe the answer that the sheet is given next.
  vi.resetAllMocks();
  sheet.mockResolvedValue(undefined);
  // In a browser the Share plugin calls `navigator.share`, which makes this mock the share sheet.
  vi.stubGlobal('navigator', { ...navigator, share: sheet });
  TestBed.configureTestingModule({
    providers: [
      { provide: RouterService, useValue: { openIntentUrl } },
      { provide: ToastService, useValue: toastService },
    ],
  });
  // Only `post` is replaced: the real fetchModelDataFromRes still reads the statusCode of the
  // answers below.
  vi.spyOn(TestBed.inject(ApiService), 'post').mockImplementation(post as never);
  TestBed.inject(UserService).setUser({ id: 7 } as never);
  isCovered = false;
  // Follows the real overlay, so a test can tell whether the cover is gone after a success or a
  // failure.
  TestBed.inject(OverlayService).showOverlay$.subscribe((shown) => (isCovered = shown));
  service = TestBed.inject(SocialShareService);
});
afterEach(() => vi.unstubAllGlobals());

test('the link request cuts its preview, and takes over what the caller says', () => {
  const { data } = oneLinkRequest(
    { url: 'refer/referee-claim?referrerCode=A', subject: 's'.repeat(400), utm_medium: 'email' },
    't'.repeat(50),
  );
  // The caller's options are spread last, so 'email' replaces 'social_platforms'.
  expect(data).toMatchObject({ url: 'refer/referee-claim?referrerCode=A', utm_medium: 'email' });
  expect(data.af_og_title).toHaveLength(39);
  expect(data.af_og_description).toHaveLength(299);
  expect(data.af_og_image).toContain('logo');
  // Without a customer id `utm_source` is undefined, and JSON leaves such a member out.
  expect(JSON.stringify(data)).not.toContain('utm_source');
});

const product = '/product/details/12?source=x';
test.each([
  [
    'the short link',
    of({ statusCode: 0, data: { 'short-link': 'https://q.link/a' } }),
    'https://q.link/a',
  ],
  ['a page of the website when it fails', throwError(() => 'down'), plainLink(product)],
  ['the same when the server says no', of({ statusCode: 1 }), plainLink(product)],
  ['nothing when the answer has none', of({ statusCode: 0, data: {} }), undefined],
])('shares %s', async (_case, answer, url) => {
  // Checks the expected value itself: the query is gone, and a single slash stands before `app`.
  expect(plainLink(product)).toMatch(/[^/]\/app\/product\/details\/12$/);
  post.mockReturnValue(answer);
  const result = await service.share({ url: product, message: 'Try this', files: ['a'] }, 'Milk');
  // An answer without a link becomes an empty text, which the service leaves out of the sheet's
  // data; hence undefined in the last case.
  expect(sheet.mock.lastCall?.[0].url).toBe(url);
  // The file 'a' serves only the link's preview; the sheet is given an empty list.
  expect(result).toMatchObject({ shareStatus: true, sharerUserId: 7, files: [] });
  expect(isCovered).toBe(false);
});

test('a closed sheet is no share', async () => {
  post.mockReturnValue(of({ statusCode: 0, data: {} }));
  // A rejection of the sheet is turned into `shareStatus: false`, so the promise still resolves.
  sheet.mockRejectedValue(new Error('Share canceled'));
  expect(await service.shareViaAllOtherMethods('Hi', { url: 'home' })).toMatchObject({
    message: 'Hi',
    chooserTitle: 'Pick an app',
    shareStatus: false,
  });
});

test('without a share sheet the customer can copy the link', async () => {
  // Without `navigator.share` the plugin's canShare says no, and the service offers the toast
  // before it throws.
  vi.stubGlobal('navigator', {});
  post.mockReturnValue(of({ statusCode: 0, data: { 'short-link': 'https://q.link/a' } }));
  await expect(service.share({ url: product })).rejects.toThrow();
  expect(toastService.present).toHaveBeenCalledWith(
    expect.any(String),
    expect.objectContaining({ actionText: 'Copy link' }),
  );
  expect(isCovered).toBe(false);
});

test('WhatsApp gets the text as it reads, and the page back when it does not open', async () => {
  // Only `%`, `&`, `#` and the line break change here, while spaces, the colon and `₹` stay. The
  // text is replaced in one pass, so the `%` of a new `%26` isn't encoded again.
  expect(whatsappUrl('50% off: a&b #1 ₹5\nhttps://q')).toBe(
    'whatsapp://send?text=50%25 off: a%26b %231 ₹5%0Ahttps://q',
  );
  post.mockReturnValue(throwError(() => 'down'));
  openIntentUrl.mockImplementation(() => {
    throw new Error('no app');
  });
  // The error passes through to the caller, but the overlay is hidden on the way.
  await expect(service.shareViaWhatsapp('Hi ', { url: 'home' })).rejects.toThrow('no app');
  expect(openIntentUrl).toHaveBeenCalledWith(`whatsapp://send?text=Hi ${plainLink('home')}`);
  expect(isCovered).toBe(false);
});
