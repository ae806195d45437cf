/*
 * Drives the real page, with the real reducer and adapter, through its DOM, while the services
 * around it are mocks. No effects are registered, so a request only changes the store and the test
 * plays the server by dispatching the answer itself. Each test types or clicks, renders, and then
 * looks at the field, the buttons, the alert and the calls of `verifyOtp`. The clock is faked,
 * because the wait before another code can be had is counted in real seconds.
 */
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { type Action, Store, provideStore } from '@ngrx/store';
import { beforeEach, expect, test, vi } from 'vitest';
import { RecaptchaService } from '../../../core/api/recaptcha.service';
import { PlatformService } from '../../../core/native/platform.service';
import { RouterService } from '../../../core/navigation/router.service';
import { SmsService } from '../../../core/session/sms.service';
import { ToastService } from '../../../core/ui/toast.service';
import { LoginAdapter } from '../login.adapter';
import {
  sendOtpRequestFailure,
  sendOtpRequestSuccess,
  verifyOtpRequestFailure,
  verifyOtpRequestSuccess,
} from '../store/auth.actions';
import { authReducer } from '../store/auth.reducer';
import { OtpVerificationPage } from './otp-verification-page';

const MOBILE = 9876543210;
/**
 * These mocks live as long as the module, so their recorded calls must be cleared before each
 * test.
 */
const toastService = { present: vi.fn() };
const recaptchaService = { removeScript: vi.fn() };
const smsService = { setListener: vi.fn<(callback: (code: string) => void) => void>() };

let store: Store;
let adapter: LoginAdapter;
let verifyOtp: ReturnType<typeof vi.spyOn>;
let fixture: ComponentFixture<OtpVerificationPage>;
beforeEach(() => {
  vi.clearAllMocks();
  // The clock must be faked before the page is created, since the countdown starts its interval on
  // construction.
  vi.useFakeTimers();
  TestBed.configureTestingModule({
    providers: [
      provideStore({ auth: authReducer }),
      { provide: PlatformService, useValue: {} },
      { provide: RecaptchaService, useValue: recaptchaService },
      { provide: RouterService, useValue: {} },
      { provide: SmsService, useValue: smsService },
      { provide: ToastService, useValue: toastService },
    ],
  });
  store = TestBed.inject(Store);
  adapter = TestBed.inject(LoginAdapter);
  // The spy still calls through, so a submission really moves the store to the checking state that
  // blocks a second one.
  verifyOtp = vi.spyOn(adapter, 'verifyOtp');
  // The page refuses to submit without a mobile number in the store; this request and its answer
  // bring the state that a customer arrives with.
  adapter.requestOtp(MOBILE);
  store.dispatch(sendOtpRequestSuccess({ data: null }));
  fixture = TestBed.createComponent(OtpVerificationPage);
  fixture.detectChanges();
  // Vitest runs a function returned from `beforeEach` as the clean-up after each test.
  return () => vi.useRealTimers();
});

const page = () => fixture.nativeElement as HTMLElement;
const field = () => page().querySelector('input') as HTMLInputElement;
const button = () => page().querySelector('vexa-button button') as HTMLButtonElement;
/**
 * Null while the countdown runs, because the button isn't rendered then.
 */
const resend = () => page().querySelector<HTMLButtonElement>('resend-otp button');
/**
 * Undefined means that there is no alert element at all; an empty alert would give an empty
 * string.
 */
const message = () => page().querySelector('[role=alert]')?.textContent?.trim();

/**
 * Replaces the whole content of the field, as the field would look after the edit, and renders the
 * result.
 */
function type(text: string): void {
  field().value = text;
  field().dispatchEvent(new Event('input', { bubbles: true }));
  fixture.detectChanges();
}

/**
 * Stands in for the effects: puts the outcome of a request into the store and lets the page react
 * to it.
 */
function answer(action: Action): void {
  store.dispatch(action);
  fixture.detectChanges();
}

test('six digits are submitted as a number, and once while the check runs', () => {
  // Blanks and letters are dropped, which leaves five digits: one too few to submit.
  type('12 34x5');
  expect(field().value).toBe('12345');
  expect(button().disabled).toBe(true);
  type('123456');
  expect(verifyOtp).toHaveBeenCalledExactlyOnceWith(MOBILE, 123456);
  button().click();
  expect(verifyOtp).toHaveBeenCalledTimes(1);
  // Lets the countdown run out, so that the resend button exists and its disabled state can be
  // seen during the check.
  vi.advanceTimersByTime(15_000);
  fixture.detectChanges();
  expect(resend()?.disabled).toBe(true);

  answer(verifyOtpRequestFailure({ data: 'Wrong code.' }));
  expect(resend()?.disabled).toBe(false);
  // The first click submits the same code again; the second falls into the check that this
  // started, so the total is two and not three.
  button().click();
  button().click();
  expect(verifyOtp).toHaveBeenCalledTimes(2);
});

test('a code that is corrected during the check is checked next', () => {
  type('123456');
  type('12345');
  // This full code isn't sent yet, because the check of 123456 is still running.
  type('123457');
  expect(verifyOtp).toHaveBeenCalledTimes(1);
  answer(verifyOtpRequestFailure({ data: 'Wrong code.' }));
  // The refusal belongs to 123456, which is no longer in the field, so it isn't shown and 123457
  // is sent instead.
  expect(message()).toBeUndefined();
  expect(verifyOtp).toHaveBeenCalledTimes(2);
  expect(verifyOtp).toHaveBeenLastCalledWith(MOBILE, 123457);
  // Now the refused code is the one in the field: the message stays and no third check starts,
  // which would otherwise repeat without end.
  answer(verifyOtpRequestFailure({ data: 'Wrong code.' }));
  expect(message()).toBe('Wrong code.');
  expect(verifyOtp).toHaveBeenCalledTimes(2);
});

test.each([
  ['Wrong code.', 'Wrong code.'],
  [{ title: 'Uh-oh! Your internet is a little wonky.' }, 'Uh-oh! Your internet is a little wonky.'],
  [new Error('x is undefined'), 'Oops something went wrong'],
])('%j is shown until the code is changed', (data, text) => {
  type('123456');
  answer(verifyOtpRequestFailure({ data }));
  expect(message()).toBe(text);
  type('12345');
  expect(message()).toBeUndefined();
  // The same refusal must show a second time, although typing had emptied the message in between.
  type('123456');
  answer(verifyOtpRequestFailure({ data }));
  expect(message()).toBe(text);

  // As after "Try again later", which builds the page anew.
  fixture = TestBed.createComponent(OtpVerificationPage);
  fixture.detectChanges();
  // The store still holds the refusal; the new page is clean only because its constructor empties
  // the message.
  expect(message()).toBeUndefined();
});

test('another code can be had after 15 seconds, and is announced when it was sent', () => {
  type('123');
  // After 14,999 ms the interval has ticked 14 times, so 15 - 14 = 1 second is left; the next
  // millisecond brings the last tick and the button.
  vi.advanceTimersByTime(14_999);
  fixture.detectChanges();
  expect(page().textContent).toContain('Retry in 1 sec');
  expect(resend()).toBeNull();
  vi.advanceTimersByTime(1);
  fixture.detectChanges();

  resend()?.click();
  fixture.detectChanges();
  expect(field().value).toBe('');
  expect(page().textContent).toContain('Retry in 15 sec');
  // A failed request ends the waiting for a new code without announcing one.
  answer(sendOtpRequestFailure({ data: 'down' }));
  expect(toastService.present).not.toHaveBeenCalled();

  vi.advanceTimersByTime(15_000);
  fixture.detectChanges();
  resend()?.click();
  fixture.detectChanges();
  answer(sendOtpRequestSuccess({ data: null }));
  expect(toastService.present.mock.lastCall?.[0]).toBe(
    'A new OTP has been sent to your mobile number',
  );
});

test('a received message fills and submits the code, but not once the page is gone', () => {
  // The callback that the page handed over in its constructor; calling it plays an incoming
  // message.
  const receive = smsService.setListener.mock.lastCall?.[0];
  receive?.('012345');
  fixture.detectChanges();
  expect(field().value).toBe('012345');
  // The field keeps the leading zero, the submitted number can't: '012345' becomes 12345.
  expect(verifyOtp).toHaveBeenCalledExactlyOnceWith(MOBILE, 12345);
  // Ends the running check first. Otherwise that check would block the second code, and the test
  // would pass even if the destroyed page still listened.
  answer(verifyOtpRequestFailure({ data: 'Wrong code.' }));
  fixture.destroy();
  receive?.('123456');
  expect(verifyOtp).toHaveBeenCalledTimes(1);
});

test('the sign-in closes the keyboard, takes the bot protection away and needs no second tap', () => {
  // Only an element that is attached to the document can take the focus.
  document.body.append(page());
  type('123456');
  field().focus();
  answer(verifyOtpRequestSuccess({ data: { key: 'secret' } }));
  expect(document.activeElement).toBe(document.body);
  expect(recaptchaService.removeScript).toHaveBeenCalled();
  // The accepted code keeps the page in its signing-in state, so this click submits nothing.
  button().click();
  expect(verifyOtp).toHaveBeenCalledTimes(1);
});
