/*
 * Checks when the success and failure screens ask their host to lead on, and that they ask once
 * per showing. Fake timers stand in for the clock, so the waits can be stepped through to the
 * millisecond. The success tests share a helper that creates the component, counts its close
 * events and reads the text on screen.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { walletReducer } from '../../wallet/store/wallet.reducer';
import { PaymentFailure } from './payment-failure';
import { PaymentSuccess } from './payment-success';

beforeEach(() => {
  // The components reach the wallet state through injected services, so the store needs its wallet
  // slice.
  TestBed.configureTestingModule({ providers: [provideStore({ wallet: walletReducer })] });
  vi.useFakeTimers();
});
afterEach(() => vi.useRealTimers());

const success = (inputs: Record<string, unknown>) => {
  const fixture = TestBed.createComponent(PaymentSuccess);
  const closed = vi.fn();
  fixture.componentInstance.closePaymentSuccessModal.subscribe(closed);
  // Inputs go through setInput, so that transforms and signals behave as they do under a real
  // host.
  const set = (values: Record<string, unknown>) => {
    for (const [name, value] of Object.entries(values)) fixture.componentRef.setInput(name, value);
    fixture.detectChanges();
  };
  set(inputs);
  const text = () =>
    document.querySelector('vexa-modal [role=status]')?.textContent?.replace(/\s+/g, ' ').trim();
  return { fixture, closed, set, text };
};

// Covers the default wait, a wait of the host's choice, and instantHide, which beats the timer and
// shows no text.
test.each([
  [{}, 5000],
  [{ timer: 300 }, 300],
  [{ timer: 300, instantHide: true }, 0],
])('a success with %j leads on after %i ms, once', (inputs, time) => {
  const { fixture, closed, text, set } = success({ show: true, title: 'Done', ...inputs });
  expect(text()).toBe(time ? 'Done' : undefined);
  // One millisecond short of the wait, such as 4999 of 5000, nothing may have been emitted. A wait
  // of 0 skips this step but still needs a timer to fire.
  if (time) vi.advanceTimersByTime(time - 1);
  expect(closed).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  vi.runAllTimers();
  fixture.detectChanges();
  expect(closed).toHaveBeenCalledTimes(1);
  // The screen stays after the event, since taking it away is the host's part.
  expect(text()).toBe(time ? 'Done' : undefined);

  set({ show: false });
  expect(text()).toBeUndefined();
  // A new showing resets the guard, so the count goes from 1 to 2.
  set({ show: true });
  vi.runAllTimers();
  expect(closed).toHaveBeenCalledTimes(2);
});

test('a success that its host takes away, or that goes with its page, leads nowhere', () => {
  const { fixture, closed, set, text } = success({
    show: true,
    selectedAmount: 500,
    subtitle: 'in',
  });
  expect(text()).toBe('₹500 in');
  set({ show: false });
  vi.runAllTimers();
  // Starts a second wait, so that destroying the component has a pending timer to cancel.
  set({ show: true });
  fixture.destroy();
  vi.runAllTimers();
  expect(closed).not.toHaveBeenCalled();
});

test.each([
  ['its button', ['vexa-modal button', 'vexa-modal button']],
  ['a tap beside it', ['vexa-modal .backdrop', 'vexa-modal .backdrop']],
  ['both', ['vexa-modal .backdrop', 'vexa-modal button']],
])('a failure that is closed by %s leads on once', (_, taps) => {
  const fixture = TestBed.createComponent(PaymentFailure);
  const closed = vi.fn();
  fixture.componentInstance.closePaymentErrorModal.subscribe(closed);
  fixture.componentRef.setInput('show', true);
  fixture.detectChanges();
  // Nothing sets show to false between the taps, so the second one meets the same showing and must
  // be swallowed.
  for (const tap of taps) document.querySelector<HTMLElement>(tap)?.click();
  vi.runAllTimers();
  expect(closed).toHaveBeenCalledTimes(1);
  fixture.destroy();
});
