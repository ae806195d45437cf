/*
 * Opens the native checkout for an order and turns what comes back, from the plugin's events or a
 * silent push, into a capture request. While the app stays alive, the order and its callback wait
 * in memory and the request goes straight to that callback. When the phone has built the app anew,
 * memory is empty, so order and transaction id come from storage and the request is published on
 * the subject instead. Both sources of answers share one guard, which `open` replaces for each
 * payment. Answers for a closed app get through only if `watchResume` was called.
 */
import { Injectable, inject } from '@angular/core';
import { BehaviorSubject, filter, startWith, take } from 'rxjs';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { PlatformService } from '../../../core/native/platform.service';
import { GlobalEventsService } from '../../../core/navigation/global-events.service';
import { RouterService } from '../../../core/navigation/router.service';
import { SECOND_DB } from '../../../core/storage/db.service';
import { STORAGE_KEYS } from '../../../core/storage/storage-keys';
import type { CheckoutOrder, PartialCaptureRequest } from '../../wallet/payment.records';
import { PaymentTransaction, beginOf } from '../payment-transaction';
import { AnswerGuard } from './answer-guard';
import { type Payer, reportable, standardCapture, standardOptions } from './checkout-requests';
import { PaymentEvents } from './payment-events';
import { DEVICE_CHECKOUT, SILENT_PUSH } from './phone-ports';

type Callback = (request: PartialCaptureRequest) => void;

/** Some phones lose the answer: then the server is asked. */
const RESUME_LIMIT_MS = 3_600_000;
/** The page that takes the answer is still being built then. */
const RECREATED_DELAY_MS = { SUCCESS: 4000, FAILURE: 2000 };

/** The gateway's checkout on a phone, which may close the app while the customer is at the bank. */
@Injectable({ providedIn: 'root' })
export class DeviceStandardCheckout {
  private readonly deviceCheckout = inject(DEVICE_CHECKOUT);
  private readonly silentPush = inject(SILENT_PUSH);
  private readonly transaction = inject(PaymentTransaction);
  private readonly settingsService = inject(SettingsService);
  private readonly platformService = inject(PlatformService);
  private readonly globalEventsService = inject(GlobalEventsService);
  private readonly routerService = inject(RouterService);
  private readonly dbService = inject(SECOND_DB);
  private readonly events = inject(PaymentEvents);

  /** An answer that came after the phone had built the app anew, until a page has used it. */
  readonly triggerPaymentSuccessLayout$ = new BehaviorSubject<PartialCaptureRequest | null>(null);

  /**
   * Missing until the first `open` of this app run, which is how `answer` recognises a rebuilt
   * app. It stays set after an answer, so `takePush` has to ask the guard as well.
   */
  private running?: { order: CheckoutOrder; callback: Callback };
  private guard = new AnswerGuard();
  private hasHandlers = false;
  private isSubscribed = false;

  isPresent(): boolean {
    return this.platformService.isDeviceBuild() && this.deviceCheckout() !== undefined;
  }

  /** The phone closed the app during this payment, and hands over its answer with the next resume. */
  async isAnswerAwaited(transactionId: string): Promise<boolean> {
    const awaited = await this.dbService.getData(STORAGE_KEYS.RAZORPAY_TRANSACTION_ID);
    // The limit is one hour, exclusive: a payment begun 3,599,999 ms ago is still awaited, one
    // begun 3,600,000 ms ago is not.
    return awaited === transactionId && Date.now() - beginOf(transactionId) < RESUME_LIMIT_MS;
  }

  async open(payer: Payer, order: CheckoutOrder, callback: Callback): Promise<void> {
    // An earlier payment's records go first, because new ones are written only while the
    // experiment is on and old ones would otherwise stay behind.
    await this.forgetRecords();
    if (this.settingsService.isExperimentOn(SETTINGS_KEYS.RAZORPAY_PAYMENT_SESSION_RECREATED))
      await this.keepRecords(order);
    // Order and guard must be in place before the plugin opens, since the handlers read both
    // fields at the moment an answer comes.
    this.running = { order, callback };
    this.guard = new AnswerGuard();
    const options = standardOptions(payer, order);
    this.events.report('STANDARD_CHECKOUT_RAZORPAY_TRIGGER', this.transaction.id, {
      attributes: [reportable(options)],
    });
    this.listen();
    this.deviceCheckout()?.open(options);
    // Comes after the checkout has opened, so waiting for the platform doesn't hold it up.
    if (this.isBackgroundCaptureOn()) await this.subscribeBackgroundUpdate();
  }

  /** Takes answers that a closed app missed, from when the experiment is known to be on. */
  watchResume(): void {
    // The empty first value makes the filter look at once, without waiting for an update.
    // `take(1)` then ends the outer stream, so resumes are subscribed to only once per call.
    this.settingsService.experimentsUdpated$
      .pipe(
        startWith(undefined),
        filter(() =>
          this.settingsService.isExperimentOn(SETTINGS_KEYS.RAZORPAY_PAYMENT_SESSION_RECREATED),
        ),
        take(1),
      )
      .subscribe(() =>
        this.globalEventsService.resumeEventData$.subscribe((event) => {
          // A rebuilt app hasn't called `open`, so the handlers must be attached before the event
          // lets the plugin deliver its answer.
          this.listen();
          this.deviceCheckout()?.onResume(event);
        }),
      );
  }

  private listen(): void {
    const checkout = this.deviceCheckout();
    // A second set of handlers would handle each answer twice. Without a plugin the flag stays
    // false, so a later call can still attach them.
    if (this.hasHandlers || !checkout) return;
    this.hasHandlers = true;
    checkout.on('payment.success', (answer) =>
      this.answer('SUCCESS', answer?.razorpay_payment_id).catch(() => undefined),
    );
    checkout.on('payment.cancel', (error) =>
      this.answer('FAILURE', undefined, error).catch(() => undefined),
    );
  }

  private async answer(
    result: 'SUCCESS' | 'FAILURE',
    paymentId?: string,
    error?: unknown,
  ): Promise<void> {
    // Both are read before the first wait, so an `open` in the meantime can't mix two payments.
    const { running, guard } = this;
    const isRecreated = !running;
    if (!guard.accepts(paymentId)) {
      this.events.report(`STANDARD_CHECKOUT_RAZORPAY_${result}_BLOCKED`, this.transaction.id);
      return;
    }
    // Before anything is waited for: a second answer may already be on its way.
    guard.settle(paymentId);
    // The id in memory wins; the stored one serves an app that was built anew.
    const transactionId =
      this.transaction.id ||
      (await this.dbService.getData<string>(STORAGE_KEYS.RAZORPAY_TRANSACTION_ID));
    const order =
      running?.order ??
      (await this.dbService.getData<CheckoutOrder>(STORAGE_KEYS.RAZORPAY_ORDER_DATA));
    if (!transactionId || !order) return;

    const request = standardCapture(order, paymentId);
    this.events.report(`STANDARD_CHECKOUT_RAZORPAY_${result}`, transactionId, {
      attributes: [
        { ...request, session_recreated: isRecreated, ...(error !== undefined && { error }) },
      ],
    });
    // The callback comes before the records are removed, so a storage failure can't keep the
    // request from it.
    if (running) {
      running.callback(request);
      await this.forgetRecords();
      return;
    }
    setTimeout(() => {
      // Set before the subject emits, because its subscribers run at once and may read the id.
      this.transaction.id = transactionId;
      void this.forgetRecords();
      this.triggerPaymentSuccessLayout$.next(request);
    }, RECREATED_DELAY_MS[result]);
  }

  /** One subscription serves every checkout: the plugin has no way to end it. */
  private async subscribeBackgroundUpdate(): Promise<void> {
    if (this.isSubscribed) return;
    // Set before the wait, or a second checkout opened meanwhile would subscribe again.
    this.isSubscribed = true;
    await this.platformService.isPlatformReady();
    this.silentPush.subscribeBackgroundUpdate({}, (push) => this.takePush(push));
  }

  private takePush({ gcm_alert: text = '' }: { gcm_alert?: string } = {}): void {
    // The payment id is the last word: 'paid pay_1' gives 'pay_1'. An empty text gives an empty
    // id, and the push is ignored.
    const paymentId = text.split(' ').at(-1);
    if (!this.running || !paymentId || this.guard.isSettled()) return;
    this.guard.settle(paymentId);
    const request = {
      ...standardCapture(this.running.order, paymentId),
      is_auto_capture: true as const,
    };
    this.events.report('STANDARD_CHECKOUT_BACKGROUND_SUCCESS', this.transaction.id, {
      attributes: [request],
    });
    this.running.callback(request);
    void this.forgetRecords();
  }

  private async keepRecords(order: CheckoutOrder): Promise<void> {
    // One failed write rejects the whole, and `open` then stops before the checkout appears.
    await Promise.all([
      this.dbService.setData(STORAGE_KEYS.RAZORPAY_ORDER_DATA, order),
      this.dbService.setData(STORAGE_KEYS.RAZORPAY_TRANSACTION_ID, this.transaction.id),
      this.dbService.setData(
        STORAGE_KEYS.RAZORPAY_ONGOING_PAYMENT_URL,
        this.routerService.getCurrentUrl(),
      ),
    ]);
  }

  private async forgetRecords(): Promise<void> {
    await Promise.all([
      this.dbService.removeData(STORAGE_KEYS.RAZORPAY_ORDER_DATA),
      this.dbService.removeData(STORAGE_KEYS.RAZORPAY_TRANSACTION_ID),
      this.dbService.removeData(STORAGE_KEYS.RAZORPAY_ONGOING_PAYMENT_URL),
    ]);
  }

  private isBackgroundCaptureOn(): boolean {
    const { ENABLE_BACKGROUND_CHECKOUT, ENABLE_BACKGROUND_CHECKOUT_IOS } = SETTINGS_KEYS;
    return this.settingsService.isExperimentOn(
      this.platformService.isIOS() ? ENABLE_BACKGROUND_CHECKOUT_IOS : ENABLE_BACKGROUND_CHECKOUT,
    );
  }
}
