import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { beforeEach, expect, test, vi } from 'vitest';
import { StartUp } from '../../../core/session/session-ports';
import { PlatformService } from '../../../core/native/platform.service';
import { RouterService } from '../../../core/navigation/router.service';
import { LoginAdapter } from '../login.adapter';
import { sendOtpRequestFailure, sendOtpRequestSuccess } from '../store/auth.actions';
import { authReducer } from '../store/auth.reducer';
import { LoginPage } from './login-page';

const routerService = { goToOtpVerificationPage: vi.fn(), goToHomePage: vi.fn() };
const platformService = { isIOS: vi.fn(() => false) };

let store: Store;
let requestOtp: ReturnType<typeof vi.spyOn>;
let fixture: ComponentFixture<LoginPage>;
beforeEach(() => {
  vi.clearAllMocks();
  // Comes before the page is created, so that the timers it starts are the ones that `type` moves
  // on.
  vi.useFakeTimers();
  TestBed.configureTestingModule({
    providers: [
      provideStore({ auth: authReducer }),
      { provide: StartUp, useValue: { postLoadinitialize: vi.fn() } },
      { provide: PlatformService, useValue: platformService },
      { provide: RouterService, useValue: routerService },
    ],
  });
  store = TestBed.inject(Store);
  // Only watched, not replaced: the call still dispatches, and the sending state that the page
  // reacts to is real.
  requestOtp = vi.spyOn(TestBed.inject(LoginAdapter), 'requestOtp');
  fixture = TestBed.createComponent(LoginPage);
  fixture.detectChanges();
  // A function returned from beforeEach runs after the test and puts the real clock back.
  return () => vi.useRealTimers();
});

const page = () => fixture.nativeElement as HTMLElement;
const field = () => page().querySelector('input') as HTMLInputElement;
const button = () => page().querySelector('vexa-button button') as HTMLButtonElement;

/**
 * Replaces the whole text in one event, then lets 300 ms pass so that a delayed report of the
 * input arrives before rendering.
 */
function type(text: string): void {
  field().value = text;
  field().dispatchEvent(new Event('input', { bubbles: true }));
  vi.advanceTimersByTime(300);
  fixture.detectChanges();
}

test('the tenth digit asks for the code, whose sending opens the code page once', () => {
  type('987654321');
  expect(button().disabled).toBe(true);
  type('9876543210');
  expect(requestOtp).toHaveBeenCalledExactlyOnceWith(9876543210);
  // The request for this number is still pending, so a click must not start another.
  button().click();
  expect(requestOtp).toHaveBeenCalledTimes(1);

  store.dispatch(sendOtpRequestSuccess({ data: null }));
  fixture.detectChanges();
  expect(routerService.goToOtpVerificationPage).toHaveBeenCalledTimes(1);

  // The code page asks for another one.
  TestBed.inject(LoginAdapter).requestOtp(9876543210);
  // Lets the page see the sending state in between. Otherwise its state would go from success to
  // success, and the effect would have nothing to run for.
  fixture.detectChanges();
  store.dispatch(sendOtpRequestSuccess({ data: null }));
  fixture.detectChanges();
  expect(routerService.goToOtpVerificationPage).toHaveBeenCalledTimes(1);
});

test('a number that is corrected meanwhile is the one that counts', () => {
  type('9876543210');
  // Dropping a digit ends the wait for the pending code, so the success that follows opens
  // nothing.
  type('987654321');
  store.dispatch(sendOtpRequestSuccess({ data: null }));
  fixture.detectChanges();
  expect(routerService.goToOtpVerificationPage).not.toHaveBeenCalled();

  type('9876543210');
  // Differs from the number being sent, so it is requested although the first request is still
  // pending.
  type('9876543211');
  expect(requestOtp).toHaveBeenLastCalledWith(9876543211);
  store.dispatch(sendOtpRequestSuccess({ data: null }));
  fixture.detectChanges();
  expect(routerService.goToOtpVerificationPage).toHaveBeenCalledTimes(1);
});

test('after a failure the button asks again, also when the page was opened anew', () => {
  type('9876543210');
  store.dispatch(sendOtpRequestFailure({ data: 'down' }));
  fixture.detectChanges();
  expect(routerService.goToOtpVerificationPage).not.toHaveBeenCalled();
  button().click();
  expect(requestOtp).toHaveBeenCalledTimes(2);

  store.dispatch(sendOtpRequestFailure({ data: 'down' }));
  // The new page knows nothing of the old one; the number comes back from the store and fills the
  // field.
  fixture = TestBed.createComponent(LoginPage);
  fixture.detectChanges();
  expect(field().value).toBe('9876543210');
  button().click();
  expect(requestOtp).toHaveBeenCalledTimes(3);
});

test('a number that cannot be is named on leaving the field, until it is changed', () => {
  field().focus();
  // The leading 0 is taken off, which leaves 987654321: nine digits, one too few. No error shows
  // as long as the field has the focus.
  type('0987654321');
  expect(page().textContent).not.toContain('invalid');
  field().blur();
  fixture.detectChanges();
  expect(page().querySelector('[role=alert]')?.textContent).toContain(
    'Oh no! This mobile number is invalid.',
  );
  field().focus();
  // Typing with the focus in the field takes the error back, though five digits are no valid
  // number either.
  type('98765');
  expect(page().querySelector('[role=alert]')).toBeNull();
  expect(requestOtp).not.toHaveBeenCalled();
});

// In the first row '+' and '+9' are left standing as a begun prefix, and '+91' then empties the
// field. In the third, '+90' turns out to be no prefix and becomes 90. A 91 without a plus counts
// as part of the number, as the second row shows.
test.each([
  ['+91 90000 00063', 9000000063],
  ['91900 00006', 9190000006],
  ['+90000 00063', 9000000063],
  ['090000 00063', 9000000063],
])('who types %s, with a rest after each key, means %i', (keys, number) => {
  for (const key of keys) type(field().value + key);
  expect(requestOtp).toHaveBeenCalledExactlyOnceWith(number);
});

test.each(['+91 98765 43210', '98765 43210'])('pasted %s keeps its end', (data) => {
  const paste = { data, bubbles: true, cancelable: true };
  // The first text has the digits 919876543210, of which the last ten are kept. Handling happens
  // before the field changes, hence beforeinput.
  field().dispatchEvent(new InputEvent('beforeinput', paste));
  expect(requestOtp).toHaveBeenCalledExactlyOnceWith(9876543210);
});

test('only iOS offers the way past the sign-in', () => {
  expect(page().textContent).not.toContain('SKIP');
  // The page asks for the platform once, while it is created, so the answer needs a new page to
  // take effect.
  platformService.isIOS.mockReturnValueOnce(true);
  fixture = TestBed.createComponent(LoginPage);
  fixture.detectChanges();
  page().querySelector<HTMLButtonElement>('.skip')?.click();
  expect(routerService.goToHomePage).toHaveBeenCalled();
});
