/*
 * Carries one payment from the tap through checks, earlier payments, the server's order and the
 * gateway to the capture of the money. A tap runs pay, start, checkout and initiate; the gateway's
 * answer then goes through capture to finish, which shows success or lets the cart's order follow.
 * Two guards run along the whole way: the stay symbol tells whether the page has been left since,
 * and the transaction id tells whether a newer tap has begun. The page must call enter and leave
 * as it comes and goes, since late answers and those guards depend on it.
 */
import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import type { Subscription } from 'rxjs';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { refusalOf } from '../../../core/api/refusal';
import { GlobalEventsService } from '../../../core/navigation/global-events.service';
import { within } from '../../../core/text/within';
import { ToastService } from '../../../core/ui/toast.service';
import { OrderRoad } from '../../checkout/order-road';
import { PaymentCapture } from '../../checkout/payment-capture';
import { CardFormService } from '../card-form/card-form.service';
import { CheckoutService } from '../checkout.service';
import { PaymentGateway, PaymentMethod } from '../constants/payment';
import { PAYMENT_ERROR_MESSAGES, PaymentErrorType } from '../constants/payment-errors';
import { WALLET_AMOUNT_LIMITS } from '../constants/wallet-amounts';
import { WALLET_CHECKOUT_STATUS_TEXTS } from '../constants/wallet-texts';
import { checkoutDetails, customCapture, openCapture } from '../gateway/checkout-requests';
import { PartnerPageLoader } from '../gateway/partner-page-loader';
import { PaymentEvents } from '../gateway/payment-events';
import {
  getSelectedMethod,
  isUsable,
  validateRazorpayCustomCheckoutSelectedPaymentInfo,
} from '../payment-check';
import { PaymentTransaction } from '../payment-transaction';
import type {
  CheckoutOrder,
  PartialCaptureRequest,
  PaymentCaptureRequest,
  PaymentDetails,
  PaymentInitiateRequest,
  PaymentOrder,
} from '../payment.records';
import { WALLET_ANALYTICS } from '../wallet-analytics';
import { WalletAdapter } from '../wallet.adapter';
import type { PaymentSelection } from '../wallet.records';
import { isWithinLimits, needOfCart } from './amount';
import { WalletExit } from './wallet-exit';
import { readWalletVisit } from './wallet-visit';

/**
 * Counted from just before the gateway is opened. After that the button works again even if no
 * answer has come.
 */
const BUTTON_FREE_AFTER_MS = 4000;
/**
 * Added to the loader's own timeout before its text is cleared.
 */
const LOADER_MARGIN_MS = 1000;
/** Then the customer may pay again; a later answer still brings the money. */
const EARLIER_LIMIT_MS = 10_000;

/**
 * Resolves to whether the gateway has opened; on false, openGateway drops the payment again. The
 * answer may come long after that, and an automatic capture may come ahead of the final one.
 */
type OpenGateway = (
  order: CheckoutOrder,
  transactionId: string,
  answer: (capture: PaymentCaptureRequest) => void,
) => Promise<boolean>;

/** From the tap on a pay button to the money in the wallet, and to the order that waits for it. */
@Injectable()
export class PaymentRoad {
  private readonly destroyRef = inject(DestroyRef);
  private readonly walletAdapter = inject(WalletAdapter);
  private readonly checkoutService = inject(CheckoutService);
  private readonly cardForm = inject(CardFormService);
  private readonly transaction = inject(PaymentTransaction);
  private readonly paymentCapture = inject(PaymentCapture);
  private readonly orderRoad = inject(OrderRoad);
  private readonly walletExit = inject(WalletExit);
  private readonly partnerPageLoader = inject(PartnerPageLoader);
  private readonly toastService = inject(ToastService);
  private readonly events = inject(PaymentEvents);
  private readonly analyticsService = inject(AnalyticsService);

  /**
   * Taken from the route's snapshot, so cart, amount and coupon stay as they were when this object
   * was made, even if the query changes later.
   */
  readonly visit = readWalletVisit(inject(ActivatedRoute).snapshot.queryParams);
  /** What the cart needs, as far as it can be added at once; the cart then asks for the rest. */
  readonly leastAmount = this.visit.amount && Math.min(this.visit.amount, WALLET_AMOUNT_LIMITS.MAX);
  private readonly user = toSignal(this.walletAdapter.user$);
  private readonly coupon = toSignal(this.walletAdapter.couponCodeInfoForWalletPayment$);

  /**
   * In rupees, starting at what the cart needs. The requests carry hundredths of a rupee.
   */
  readonly selectedAmount = signal<number | undefined>(this.leastAmount);
  readonly selection = signal<PaymentSelection | undefined>(undefined);
  readonly isAddingCard = signal(false);
  readonly paymentOngoing = signal(false);
  /** Its text while a partner's page is on its way. */
  readonly partnerPageMessage = signal('');
  /** In rupees: what this page has brought into the wallet. */
  readonly capturedAmount = signal(0);

  /** Changes when the page is left: what began before is nobody's wish any longer. */
  private stay = Symbol();
  /**
   * Begun on the first enter and kept when the page is left, so an answer that arrives in between
   * is still captured. It ends when this object is destroyed.
   */
  private lateAnswers?: Subscription;
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();

  constructor() {
    // A resume gives the button back but cancels nothing: a payment that is under way can still be
    // answered and captured.
    inject(GlobalEventsService)
      .resumeEventData$.pipe(takeUntilDestroyed())
      .subscribe(() => this.paymentOngoing.set(false));
    this.destroyRef.onDestroy(() => {
      // A pending timer would otherwise still write to the signals of a page that is gone.
      this.timers.forEach(clearTimeout);
      this.cardForm.clear();
    });
  }

  select(selection: PaymentSelection): void {
    // What was typed for one card must never go out with another.
    if (selection.selectedOption.id !== this.selection()?.selectedOption.id) this.cardForm.clear();
    this.selection.set(selection);
  }

  pay(): void {
    // A second tap is counted for analytics and starts nothing.
    if (this.paymentOngoing()) {
      const { EVENT_NAME, OBJECT_NAME } = WALLET_ANALYTICS.CLICK.MULTIPLE_PAYMENT_ADD_BUTTON_CLICK;
      this.analyticsService.trackCustom(EVENT_NAME, { object_name: OBJECT_NAME });
      return;
    }
    this.paymentOngoing.set(true);
    // Comes before the checks, so that a refusal is reported under the id of this tap. From here
    // on, each way out that doesn't open a gateway has to reset paymentOngoing, or the next tap is
    // ignored.
    this.beginTransaction();
    const selection = this.selection();
    const amount = this.selectedAmount();
    if (!isUsable(selection)) return this.refuse(PaymentErrorType.UNKNOWN);
    if (!isWithinLimits(amount)) return this.refuse(PaymentErrorType.AMOUNT_NOT_SELECTED);
    // For a cart that needs 250, a choice of 200 is refused with the text for 250. That text also
    // serves as the reported error, as there is no error type for it.
    if (this.leastAmount && amount < this.leastAmount) {
      const message = needOfCart(this.leastAmount);
      return this.refuse(message, message);
    }
    this.events.report('PAYMENT_CHECKOUT_INITIATE', this.transaction.id, {
      isNamed: true,
      attributes: [
        {
          amount,
          gateway: selection.selectedOption.gateway_partner,
          selectedMethod: getSelectedMethod(selection),
        },
      ],
    });
    this.isAddingCard.set(false);
    void this.start(selection, amount);
  }

  /** The page comes to the front. */
  enter(): void {
    // Drops a status left over from an earlier stay before it can be shown here.
    this.walletAdapter.clearCaptureStatus();
    this.orderRoad.openWallet(this, this.visit.cart);
    // Looks into earlier payments as soon as the order road is ready, without waiting for a tap.
    // The next tap settles again in start.
    void this.orderRoad.whenReady().then(() => this.paymentCapture.settle());
    this.lateAnswers ??= this.takeLateAnswers();
  }

  leave(): void {
    // Each isWanted function handed out so far answers false from now on. Captures that are under
    // way still run to their end, but no longer change what the page shows or where it leads.
    this.stay = Symbol();
    this.paymentOngoing.set(false);
    this.orderRoad.leave(this);
  }

  /** A phone that closed the app during a payment hands its answer over now. It ends that tap. */
  private takeLateAnswers(): Subscription {
    const { triggerPaymentSuccessLayout$ } = this.checkoutService;
    return triggerPaymentSuccessLayout$
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((request) => {
        if (!request) return;
        // Emptied before the capture, so that the same answer isn't taken twice. The null also
        // reaches this subscriber and ends at the check above.
        triggerPaymentSuccessLayout$.next(null);
        const capture = this.withTransaction(request, this.transaction.id);
        this.reportStandardCapture(capture);
        void this.capture(capture, this.isWanted());
      });
  }

  private async start(selection: PaymentSelection, amount: number): Promise<void> {
    // Both are fixed before the first await: the page may be left while this waits, and the id
    // must stay that of this tap.
    const isWanted = this.isWanted();
    const { id } = this.transaction;
    const isFree = await this.orderRoad.mayTopUp();
    // Money without a cart can be added while an order is looked for.
    if (isWanted() && !isFree && this.visit.cart) return this.paymentOngoing.set(false);
    // When settling outlasts the limit, the result counts as one open payment: the customer is
    // told of it and the new payment goes ahead.
    const earlier = (await within(EARLIER_LIMIT_MS, this.paymentCapture.settle())) ?? [
      { outcome: 'open' as const },
    ];
    if (!isWanted()) return;
    // Money from an earlier payment replaces the new one. If one earlier payment was captured with
    // 20000 and another is still open, no gateway opens and finish goes on with 200 rupees.
    const captured = earlier.flatMap((one) => (one.outcome === 'captured' ? [one.data] : []));
    if (captured.length) return this.finish(captured, id);
    if (earlier.some(({ outcome }) => outcome === 'open')) this.tellOfOpenPayment();
    this.checkout(selection, amount);
  }

  private isWanted(): () => boolean {
    // The function keeps the symbol of this moment and compares it with the current one whenever
    // it is asked.
    const { stay } = this;
    return () => stay === this.stay;
  }

  private beginTransaction(): void {
    // Without a user id no new transaction begins, and the id from before stays in use.
    const id = this.user()?.id;
    if (id) this.transaction.begin(id);
  }

  private checkout(selection: PaymentSelection, amount: number): void {
    const { gateway_partner: gateway, payment_info: info } = selection.selectedOption;
    if (gateway !== PaymentGateway.RAZORPAY) {
      this.refuse(PaymentErrorType.INVALID_PAYMENT_GATEWAY);
      return;
    }
    // The amount goes out in hundredths of a rupee: 250 becomes 25000, and finish divides by 100
    // again. The method that is sent is derived from the selection, and the option's own info
    // decides between the two kinds of checkout.
    const request: PaymentInitiateRequest = {
      amount: 100 * amount,
      payment_partner: 'RAZORPAY',
      method: getSelectedMethod(selection),
      standardCheckout: info?.standardCheckout === true,
      ...this.couponFields(),
    };
    if (request.standardCheckout) this.payStandard(request);
    else this.payCustom(request, selection);
  }

  private payStandard(request: PaymentInitiateRequest): void {
    this.events.report('STANDARD_CHECKOUT_INITIATE', this.transaction.id, {
      attributes: [request],
    });
    this.initiate(request, (order, transactionId, answer) =>
      this.checkoutService.standardCheckout(this.user() ?? {}, order, (partial) => {
        // Uses the id handed in by initiate and not the current one, since a newer tap may have
        // begun by the time the gateway answers.
        const capture = this.withTransaction(partial, transactionId);
        this.reportStandardCapture(capture);
        answer(capture);
      }),
    );
  }

  private payCustom(request: PaymentInitiateRequest, selection: PaymentSelection): void {
    const { method } = request;
    const { selectedOption } = selection;
    // A record of its own: the option belongs to the store, which must see no card data.
    const details: PaymentDetails =
      method === PaymentMethod.CARD
        ? this.cardForm.getCardFormData(selectedOption)
        : { ...selectedOption.payment_info };
    // Checked before the order is requested, so that incomplete details don't create an order on
    // the server.
    const { error } = validateRazorpayCustomCheckoutSelectedPaymentInfo(selection, details);
    if (error) return this.refuse(error);

    this.events.report('CUSTOM_CHECKOUT_INITIATE', this.transaction.id, { attributes: [request] });
    this.initiate(
      { ...request, paymentInfo: { method, ...details } },
      (order, transactionId, answer) => {
        this.showPartnerPageLoader();
        const paymentInfo = checkoutDetails(method, details);
        return this.checkoutService.razorpaycustomCheckout(
          this.user() ?? {},
          { ...order, paymentInfo },
          (result, error, type) => {
            // A result that comes with an error takes the same way as a good one. The outcome of
            // the capture decides whether the money came, not this callback.
            const capture = this.withTransaction(customCapture(result), transactionId);
            this.events.report('CUSTOM_CHECKOUT_CAPTURE', transactionId, {
              value: type ?? '',
              attributes: [{ data: capture }, { err: error ?? null }],
            });
            answer(capture);
          },
        );
      },
    );
  }

  /** Opens the gateway only on an order that the server has made. */
  private initiate(request: PaymentInitiateRequest, open: OpenGateway): void {
    // Taken before the request goes out, so that openGateway can tell later whether this tap is
    // still the current one.
    const transactionId = this.transaction.id;
    const isWanted = this.isWanted();
    this.checkoutService
      .initiateOrder(request)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: (answer) => {
          const order = answer.data;
          // On equal names the request's fields win over the order's, so the gateway gets the
          // amount and method that were asked for.
          if (refusalOf(answer) || !order?.payment_partner_order_id) this.say('unknown');
          else void this.openGateway({ ...order, ...request }, transactionId, open, isWanted);
        },
        // Frees the button and shows no message here.
        error: () => this.paymentOngoing.set(false),
      });
  }

  private async openGateway(
    order: PaymentOrder & PaymentInitiateRequest,
    transactionId: string,
    open: OpenGateway,
    isWanted: () => boolean,
  ): Promise<void> {
    // Left, or paying anew by now: two open gateways could both be paid.
    const isOutdated = () => !isWanted() || transactionId !== this.transaction.id;
    if (isOutdated()) return;
    // Checks again when the time is over: a newer tap has its own ongoing state, which this timer
    // must not reset.
    this.after(BUTTON_FREE_AFTER_MS, () => {
      if (!isOutdated()) this.paymentOngoing.set(false);
    });
    // Registered before the gateway opens; if it doesn't open, forget below takes the payment
    // back. The returned function is called on the final answer or when opening fails.
    const end = await this.paymentCapture.begin(
      this.withTransaction(openCapture(order), transactionId),
    );
    const answer = (capture: PaymentCaptureRequest) => {
      // A silent push comes while the gateway is still open.
      if (!capture.is_auto_capture) end();
      void this.capture(capture, isWanted);
    };
    // Asked once more because begin had to be awaited, and the page may have been left meanwhile.
    if (!isOutdated() && (await open(order, transactionId, answer))) return;
    // Reached if the gateway didn't open or the tap is outdated. The record is removed in both
    // cases, but a message appears just for a tap that still counts.
    end();
    await this.paymentCapture.forget(transactionId);
    if (isOutdated()) return;
    this.partnerPageMessage.set('');
    this.say('unknown');
  }

  private reportStandardCapture(capture: PaymentCaptureRequest): void {
    this.events.report('STANDARD_CHECKOUT_CAPTURE', capture.transaction_id, {
      attributes: [capture],
    });
  }

  private async capture(request: PaymentCaptureRequest, isWanted: () => boolean): Promise<void> {
    this.cardForm.clear();
    this.partnerPageMessage.set('');
    // The capture itself goes ahead even for a page that has been left, because the customer may
    // have paid. The guard holds back the display and the steps that follow.
    if (isWanted()) this.walletAdapter.showCapture(request);
    const outcome = await this.paymentCapture.capture(request);
    if (!isWanted()) return;
    if (outcome === 'captured') return this.finish([request], request.transaction_id);
    this.paymentOngoing.set(false);
    // A refusal shows the failure state. Any other outcome that isn't 'captured' means that the
    // payment is still open, so the status is cleared and a toast says so.
    if (outcome === 'refused') this.walletAdapter.showCaptureStatus(false);
    else {
      this.walletAdapter.clearCaptureStatus();
      this.tellOfOpenPayment();
    }
  }

  /** The money is there: the order follows that the tap was for. */
  private async finish(
    payments: readonly PaymentCaptureRequest[],
    transactionId: string,
  ): Promise<void> {
    // Replaces the earlier figure instead of adding to it. Payments of 20000 and 5000 give 250
    // rupees.
    this.capturedAmount.set(payments.reduce((sum, { amount }) => sum + amount, 0) / 100);
    if (!this.visit.cart) {
      this.walletAdapter.showCaptureStatus(true);
      return;
    }
    this.walletAdapter.clearCaptureStatus();
    const isWanted = this.isWanted();
    // When the order road shows nothing for the order, the customer is led back, unless they have
    // left already.
    const isShown = await this.orderRoad.orderAfterTopUp(transactionId);
    if (!isShown && isWanted()) this.walletExit.goBack();
  }

  private tellOfOpenPayment(): void {
    void this.toastService.present(WALLET_CHECKOUT_STATUS_TEXTS.OPEN);
  }

  private withTransaction(
    request: PartialCaptureRequest,
    transactionId: string,
  ): PaymentCaptureRequest {
    const { cart, coupon } = this.visit;
    // The given id overrides one that the request may carry. The visit's coupon goes along only
    // when the visit is for a cart.
    return {
      ...request,
      transaction_id: transactionId,
      ...(cart && coupon && { coupon_code: coupon }),
    };
  }

  private couponFields(): Pick<PaymentInitiateRequest, 'coupon_code' | 'gateway_offer_id'> {
    const { isApplied, couponCode, paymentDetails } = this.coupon() ?? {};
    // A coupon needs a cart, a coupon in the visit and an applied code in the store; if one is
    // missing, neither field is sent. The offer id is added only if there is one.
    if (!this.visit.cart || !this.visit.coupon || !isApplied || !couponCode) return {};
    const offer = paymentDetails?.paymentOfferId;
    return { coupon_code: couponCode, ...(offer && { gateway_offer_id: offer }) };
  }

  private showPartnerPageLoader(): void {
    if (!this.partnerPageLoader.isOn()) return;
    this.partnerPageMessage.set(this.partnerPageLoader.message());
    // A timeout of 5000 clears the text after 6000 ms. An answer from the gateway clears it
    // earlier, through capture.
    this.after(this.partnerPageLoader.timeout() + LOADER_MARGIN_MS, () =>
      this.partnerPageMessage.set(''),
    );
  }

  /**
   * An error that isn't one of the error types needs its own message, because the lookup finds
   * nothing for it.
   */
  private refuse(error: string, message = PAYMENT_ERROR_MESSAGES[error as PaymentErrorType]): void {
    this.events.report('CUSTOM_CHECKOUT_VALIDATION_ERROR', this.transaction.id, {
      attributes: [error],
    });
    this.paymentOngoing.set(false);
    void this.toastService.present(message);
  }

  /**
   * Unlike refuse, this reports no validation error: it is used once the checks have been passed.
   */
  private say(error: PaymentErrorType): void {
    this.paymentOngoing.set(false);
    void this.toastService.present(PAYMENT_ERROR_MESSAGES[error]);
  }

  private after(ms: number, run: () => void): void {
    const timer = setTimeout(() => {
      // A timer that has run leaves the set, so the set holds just those that destruction still
      // has to stop.
      this.timers.delete(timer);
      run();
    }, ms);
    this.timers.add(timer);
  }
}
