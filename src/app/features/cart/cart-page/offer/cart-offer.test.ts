/*
 * Drives the coupon card through its inputs and buttons, with the toast and router services
 * replaced by mocks. The tests play the parent: a click on Remove changes nothing by itself, so
 * they set the next discountInfo by hand. A stubbed IntersectionObserver lets them decide when the
 * card counts as seen, which is how the impression events are checked.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { beforeEach, expect, test, vi } from 'vitest';
import { AnalyticsService } from '../../../../core/analytics/analytics.service';
import { RouterService } from '../../../../core/navigation/router.service';
import { ToastService } from '../../../../core/ui/toast.service';
import { CartOffer } from './cart-offer';

/** All elements share the first observer. */
let see: IntersectionObserverCallback;
const watched = new Set<Element>();
// Stubbed while the module loads, before a component is created that could ask for an observer.
vi.stubGlobal(
  'IntersectionObserver',
  class {
    /**
     * Keeps the callback so that a test can call it directly, as the browser would on a scroll.
     */
    constructor(callback: IntersectionObserverCallback) {
      see = callback;
    }
    observe = (target: Element) => watched.add(target);
    unobserve = (target: Element) => watched.delete(target);
  },
);

const toastService = { present: vi.fn() };
const routerService = { goToOffersListPage: vi.fn() };
const applied = { coupon_code: 'SAVE', is_applied: true };
const dropped = { coupon_code: 'SAVE', is_applied: false };

// Resetting the mocks lets the call counts start from zero in each test.
beforeEach(() => {
  vi.resetAllMocks();
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      { provide: ToastService, useValue: toastService },
      { provide: RouterService, useValue: routerService },
    ],
  });
});

const offer = async (discountInfo: object, hasAddress = true) => {
  const fixture = TestBed.createComponent(CartOffer);
  // Waits for the component to settle, so its effect sees each value. Two inputs set without a
  // wait between them would reach the effect as one change.
  const set = async (value: object) => {
    fixture.componentRef.setInput('discountInfo', value);
    await fixture.whenStable();
  };
  fixture.componentRef.setInput('hasAddress', hasAddress);
  await set(discountInfo);
  // Takes the first button that contains the text. If there is none it does nothing, rather than
  // throw.
  const click = (text: string) =>
    [...(fixture.nativeElement as HTMLElement).querySelectorAll('button')]
      .find((button) => button.textContent?.includes(text))
      ?.click();
  return { set, click };
};

test('a coupon that goes is told of, whoever took it away', async () => {
  const { set, click } = await offer(applied);
  click('Remove');
  // Still applied, but with a new message, so the component takes it as a change and forgets the
  // click. The drop that follows then counts as automatic and gets the longer toast.
  await set({ ...applied, message: 'still there' });
  await set(dropped);
  expect(toastService.present.mock.lastCall?.[0]).toContain('this coupon is now invalid');

  // Applying again makes a second removal possible. Now the drop follows the click directly, so
  // the toast confirms the customer's own removal. The count of two shows that the steps in
  // between raised no toast.
  await set(applied);
  click('Remove');
  await set(dropped);
  expect(toastService.present.mock.lastCall?.[0]).toBe('Coupon removed successfully');
  expect(toastService.present).toHaveBeenCalledTimes(2);
});

test.each([true, false])('with an address (%s) the offers open', async (hasAddress) => {
  const { click } = await offer({}, hasAddress);
  click('Apply Coupon');
  // Without an address the click must not navigate.
  expect(routerService.goToOffersListPage).toHaveBeenCalledTimes(hasAddress ? 1 : 0);
});

test.each([
  [true, 'apply_coupon_impression'],
  [false, 'offer_locked_view'],
])('with an address (%s) the card is seen as %s', async (hasAddress, event_name) => {
  const track = vi.spyOn(TestBed.inject(AnalyticsService), 'trackRudderstackImpression');
  await offer({}, hasAddress);
  // Reports the observed elements as visible, in place of a real scroll.
  const entries = [...watched].map((target) => ({ target, isIntersecting: true }));
  see(entries as IntersectionObserverEntry[], {} as IntersectionObserver);
  expect(track.mock.calls.map(([traits]) => traits.event_name)).toEqual([event_name]);
});
