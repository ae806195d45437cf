/*
 * Plays the phone's part against both device checkouts and checks what they hand on. One fake port
 * stands for the gateway and the browser: it keeps the handlers that the code registers, and tell
 * fires them in the order a test chooses. Pushes, analytics events and stored records land in
 * shared variables, which are made anew before each test. Handlers run at once but storage answers
 * through promises, so the tests on stored or captured payments wait before they look.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { beforeEach, expect, test, vi } from 'vitest';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { SettingsService } from '../../../core/config/settings.service';
import { PlatformService } from '../../../core/native/platform.service';
import { GlobalEventsService } from '../../../core/navigation/global-events.service';
import { RouterService } from '../../../core/navigation/router.service';
import { SECOND_DB } from '../../../core/storage/db.service';
import { PaymentTransaction } from '../payment-transaction';
import type { CheckoutOrder } from '../../wallet/payment.records';
import { DeviceCustomCheckout } from './device-custom-checkout';
import { DeviceStandardCheckout } from './device-standard-checkout';
import { DEVICE_CHECKOUT, PHONE_BROWSER, SILENT_PUSH } from './phone-ports';

/**
 * Switches an experiment on; it is shared by both settings in the setup.
 */
const ON = { variant: { type: 'variant_a' } };
/**
 * Has no payment_id, so a capture without an answer from the gateway must come out with null.
 */
const order = (id: string): CheckoutOrder => ({
  payment_partner_order_id: id,
  payment_partner_customer_id: 'cust_1',
  amount: 50_000,
  payment_partner: 'RAZORPAY',
  method: 'upi',
  standardCheckout: true,
});

type Handler = (event?: unknown) => void;

/** Keeps what the app registers, and answers as a phone would. */
function recordedPort() {
  // Lists, not single handlers, so that a double registration shows up as a length of 2.
  const handlers: Record<string, Handler[]> = {};
  // Serves as on for the gateway and as addEventListener for the browser, which register in
  // different ways.
  const add = (event: string, handler: Handler) => (handlers[event] ??= []).push(handler);
  return {
    handlers,
    on: add,
    addEventListener: add,
    open: vi.fn(),
    onResume: vi.fn(),
    executeScript: vi.fn(),
    show: vi.fn(),
    close: vi.fn(),
    // An event without handlers passes silently, so a missing registration shows in the
    // expectations and not here.
    tell: (event: string, data?: unknown) => handlers[event]?.forEach((handler) => handler(data)),
  };
}

/**
 * Stands for the phone's storage. A test may fill it beforehand to play an app that was closed
 * during a payment.
 */
const records = new Map<string, unknown>();
/**
 * A timer fires after the promises that are already waiting, so their chains have run by then.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));
let phone: ReturnType<typeof recordedPort>;
let pushes: Handler[];
let events: string[];
// The fakes read phone, pushes and events when they are called, so these must be set before a
// checkout is opened.
beforeEach(() => {
  records.clear();
  phone = recordedPort();
  pushes = [];
  events = [];
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      { provide: DEVICE_CHECKOUT, useValue: () => phone },
      { provide: PHONE_BROWSER, useValue: () => phone },
      {
        provide: SILENT_PUSH,
        useValue: {
          // Keeps the push handler, which a test then calls itself to choose when a push arrives.
          subscribeBackgroundUpdate: (_data: object, push: Handler) => pushes.push(push),
        },
      },
      {
        provide: PlatformService,
        useValue: {
          isDeviceBuild: () => true,
          isIOS: () => false,
          isAndroid: () => false,
          isPlatformReady: async () => undefined,
        },
      },
      { provide: RouterService, useValue: { getCurrentUrl: () => '/wallet?cart=true' } },
      {
        provide: AnalyticsService,
        useValue: {
          getAttributeMap: () => ({}),
          trackExplicitImpression: (traits: { object_name: string }) =>
            events.push(traits.object_name),
        },
      },
      {
        provide: SECOND_DB,
        useValue: {
          // Async like a real store, so that code which forgets to wait would show; a missing key
          // reads as null.
          setData: async (key: string, value: unknown) => records.set(key, value),
          getData: async (key: string) => records.get(key) ?? null,
          removeData: async (key: string) => records.delete(key),
        },
      },
    ],
  });
  const settings = TestBed.inject(SettingsService);
  // The experiments have to be set before a checkout opens. The resume test takes them away again
  // later.
  settings.setExperiments({ enableBackgroundCheckout: ON, razorpayPaymentSessionRecreated: ON });
  // Gives the checkouts a transaction to work under; the resume test empties its id to play a
  // fresh start.
  TestBed.inject(PaymentTransaction).begin(7);
});

/**
 * Counts the answers that were reported as turned away, told by their names in analytics.
 */
const blocked = () => events.filter((name) => name.includes('blocked'));

// Each case gives the events in order, the payment ids that must be captured, and how many answers
// must be reported as blocked.
test.each([
  {
    name: 'a push before the gateway',
    // Both name pay_1: the push is captured, and the gateway's later answer is blocked as a
    // repeat.
    tell: () => {
      pushes[0]?.({ gcm_alert: 'Payment done pay_1' });
      phone.tell('payment.success', { razorpay_payment_id: 'pay_1' });
    },
    ids: ['pay_1'],
    blocks: 1,
  },
  {
    name: 'a push after the gateway',
    // The other way round the late push adds no capture, and it isn't counted as blocked either.
    tell: () => {
      phone.tell('payment.success', { razorpay_payment_id: 'pay_1' });
      pushes[0]?.({ gcm_alert: 'Payment done pay_1' });
    },
    ids: ['pay_1'],
    blocks: 0,
  },
  {
    name: 'a push about something else',
    // The last word of a push is taken for the payment id. The first text ends in a space and
    // yields none; the second yields mangoes. pay_1 then differs from mangoes and is captured, and
    // its repeat makes the one block.
    tell: () => {
      pushes[0]?.({ gcm_alert: 'Order delivered ' });
      pushes[0]?.({ gcm_alert: 'Fresh mangoes' });
      phone.tell('payment.success', { razorpay_payment_id: 'pay_1' });
      phone.tell('payment.success', { razorpay_payment_id: 'pay_1' });
    },
    ids: ['mangoes', 'pay_1'],
    blocks: 1,
  },
])('$name captures each payment once', async ({ tell, ids, blocks }) => {
  const captured = vi.fn();
  await TestBed.inject(DeviceStandardCheckout).open({}, order('order_1'), captured);
  // Lets what open left running finish, before the phone begins to tell.
  await settled();
  tell();
  await settled();
  expect(captured.mock.calls.map(([{ payment_id }]) => payment_id)).toEqual(ids);
  expect(blocked()).toHaveLength(blocks);
  // A record left behind would be taken for a payment that is still open.
  expect([...records.keys()]).toEqual([]);
});

// The port outlives a checkout: handlers added anew each time would answer twice, and the first
// callback would hear of the second order.
test('a second checkout takes over the handlers of the first', async () => {
  const checkout = TestBed.inject(DeviceStandardCheckout);
  const [first, second] = [vi.fn(), vi.fn()];
  await checkout.open({}, order('order_1'), first);
  await checkout.open({}, order('order_2'), second);
  // A cancel is handed on as a capture too, with a null payment id, and it goes to the newest
  // callback.
  phone.tell('payment.cancel', { code: 0 });
  await settled();
  expect(phone.handlers['payment.success']).toHaveLength(1);
  expect(first).not.toHaveBeenCalled();
  expect(second).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ order_id: 'order_2', payment_id: null }),
  );
});

test('an answer that a closed app missed comes with the resume, under its own id', async () => {
  const transaction = TestBed.inject(PaymentTransaction);
  // Plays an app started anew: the id in memory is gone, while storage still has the transaction
  // and its order.
  transaction.id = '';
  records.set('razorpay_transaction_id', '17000000000007');
  records.set('razorpay_order_data', order('order_1'));
  const checkout = TestBed.inject(DeviceStandardCheckout);
  checkout.watchResume();
  // Emptied after watchResume was called: the resume must still reach the phone.
  TestBed.inject(SettingsService).setExperiments({});
  TestBed.inject(GlobalEventsService).resumeEventData$.next(new Event('resume'));
  expect(phone.onResume).toHaveBeenCalledTimes(1);

  // The answer is handed over after a delay, which fake timers pass at once. The async form also
  // lets promises run between the timers.
  vi.useFakeTimers();
  phone.tell('payment.success', { razorpay_payment_id: 'pay_1' });
  await vi.advanceTimersByTimeAsync(4000);
  vi.useRealTimers();
  // The id comes back from storage, so the capture belongs to the payment that was interrupted and
  // not to a new one.
  expect(transaction.id).toBe('17000000000007');
  expect(checkout.triggerPaymentSuccessLayout$.value).toMatchObject({
    order_id: 'order_1',
    payment_id: 'pay_1',
  });
  expect(records.size).toBe(0);
});

test('the hosted page alone gets the card, and its first word counts', () => {
  const done = vi.fn();
  const card = { ...order('order_1'), paymentInfo: { 'card[number]': '4111' } };
  TestBed.inject(DeviceCustomCheckout).open({}, card, done);
  const scripts = () => phone.executeScript.mock.calls.length;
  // open itself already runs a script, so the test counts from here on.
  const atFirst = scripts();
  // Same path on another host: the whole address has to match, not just its end.
  phone.tell('loadstop', { url: 'https://bank.example/payment/v1/checkout' });
  expect(scripts()).toBe(atFirst);
  phone.tell('loadstop', { url: new URL('/app/payment/v1/checkout', location.origin).href });
  expect(scripts()).toBe(atFirst + 1);

  // A message of an unknown kind must not end the checkout, so the browser stays open.
  phone.tell('message', { data: { dataType: 'somethingElse' } });
  expect(phone.close).not.toHaveBeenCalled();
  // The failure settles it. The success and the exit that follow must not call back again.
  phone.tell('message', { data: { dataType: 'paymentProcessed', success: false, error: 'no' } });
  phone.tell('message', { data: { dataType: 'paymentProcessed', success: true } });
  phone.tell('exit');
  expect(done).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ order_id: 'order_1', payment_id: null }),
    'no',
    'paymentProcessed',
  );
});

// The exit alone must lead to a callback, or the payer would wait for an answer that can't come.
test('a browser that is closed without a word leaves the outcome to the server', () => {
  const done = vi.fn();
  TestBed.inject(DeviceCustomCheckout).open({}, order('order_1'), done);
  phone.tell('exit');
  expect(done.mock.calls[0]?.[0]).toMatchObject({ order_id: 'order_1', payment_id: null });
});
