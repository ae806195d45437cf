import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { refusalOf } from '../../../core/api/refusal';
import { GlobalEventsService } from '../../../core/navigation/global-events.service';
import { ToastService } from '../../../core/ui/toast.service';
import { CardFormService } from '../card-form/card-form.service';
import { CheckoutService } from '../checkout.service';
import { PaymentGateway, PaymentMethod } from '../constants/payment';
import { PAYMENT_ERROR_MESSAGES, PaymentErrorType } from '../constants/payment-errors';
import { WALLET_AMOUNT_LIMITS } from '../constants/wallet-amounts';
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
import { UnansweredCapture } from '../unanswered-capture';
import { WALLET_ANALYTICS } from '../wallet-analytics';
import { WalletAdapter } from '../wallet.adapter';
import type { PaymentSelection } from '../wallet.records';
import { isWithinLimits, needOfCart } from './amount';
import { readWalletVisit } from './wallet-visit';

const BUTTON_FREE_AFTER_MS = 4000;
const LOADER_MARGIN_MS = 1000;

/** From the tap on a pay button to the capture: one instance a wallet page. */
@Injectable()
export class PaymentRoad {
  private readonly destroyRef = inject(DestroyRef);
  private readonly walletAdapter = inject(WalletAdapter);
  private readonly checkoutService = inject(CheckoutService);
  private readonly cardForm = inject(CardFormService);
  private readonly transaction = inject(PaymentTransaction);
  private readonly unansweredCapture = inject(UnansweredCapture);
  private readonly partnerPageLoader = inject(PartnerPageLoader);
  private readonly toastService = inject(ToastService);
  private readonly events = inject(PaymentEvents);
  private readonly analyticsService = inject(AnalyticsService);

  readonly visit = readWalletVisit(inject(ActivatedRoute).snapshot.queryParams);
  /** What the cart needs, as far as it can be added at once; the cart then asks for the rest. */
  readonly leastAmount = this.visit.amount && Math.min(this.visit.amount, WALLET_AMOUNT_LIMITS.MAX);
  private readonly user = toSignal(this.walletAdapter.user$);
  private readonly coupon = toSignal(this.walletAdapter.couponCodeInfoForWalletPayment$);

  readonly selectedAmount = signal<number | undefined>(this.leastAmount);
  readonly selection = signal<PaymentSelection | undefined>(undefined);
  readonly isAddingCard = signal(false);
  readonly paymentOngoing = signal(false);
  /** Its text while a partner's page is on its way. */
  readonly partnerPageMessage = signal('');
  /** What was last handed to the server. */
  readonly captured = signal<PaymentCaptureRequest | undefined>(undefined);
  /** In rupees. */
  readonly capturedAmount = computed(() => (this.captured()?.amount ?? 0) / 100);
  /** An earlier payment is being asked for: before a new one, or because the page has opened. */
  readonly settling = signal<'tap' | 'opening' | null>(null);

  private readonly timers = new Set<ReturnType<typeof setTimeout>>();

  constructor() {
    inject(GlobalEventsService)
      .resumeEventData$.pipe(takeUntilDestroyed())
      .subscribe(() => this.paymentOngoing.set(false));
    this.destroyRef.onDestroy(() => {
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
    if (this.paymentOngoing()) {
      const { EVENT_NAME, OBJECT_NAME } = WALLET_ANALYTICS.CLICK.MULTIPLE_PAYMENT_ADD_BUTTON_CLICK;
      this.analyticsService.trackCustom(EVENT_NAME, { object_name: OBJECT_NAME });
      return;
    }
    this.paymentOngoing.set(true);
    this.beginTransaction();
    const selection = this.selection();
    const amount = this.selectedAmount();
    if (!isUsable(selection)) return this.refuse(PaymentErrorType.UNKNOWN);
    if (!isWithinLimits(amount)) return this.refuse(PaymentErrorType.AMOUNT_NOT_SELECTED);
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

  /** Takes what an earlier visit left behind: a late answer, or a payment without one. */
  async resume(): Promise<void> {
    const { triggerPaymentSuccessLayout$ } = this.checkoutService;
    triggerPaymentSuccessLayout$.pipe(takeUntilDestroyed(this.destroyRef)).subscribe((request) => {
      if (!request) return;
      triggerPaymentSuccessLayout$.next(null);
      this.captureStandard(request, this.transaction.id);
    });
    const earlier = await this.unansweredCapture.read();
    if (!earlier || (await this.checkoutService.isAnswerAwaited())) return;
    if (!this.paymentOngoing()) this.settle(earlier, 'opening');
  }

  /** The earlier payment didn't go through. False when nobody knows, and nothing new may start. */
  async endSettling(): Promise<boolean> {
    const reason = this.settling();
    const isOpen = (await this.unansweredCapture.read()) !== null;
    this.settling.set(null);
    const selection = this.selection();
    const amount = this.selectedAmount();
    if (reason === 'opening') return true;
    if (isOpen || !selection || !amount) {
      this.paymentOngoing.set(false);
      return false;
    }
    this.checkout(selection, amount);
    return true;
  }

  private async start(selection: PaymentSelection, amount: number): Promise<void> {
    const earlier = await this.unansweredCapture.read();
    if (earlier) this.settle(earlier, 'tap');
    else this.checkout(selection, amount);
  }

  private settle(earlier: PaymentCaptureRequest, reason: 'tap' | 'opening'): void {
    this.settling.set(reason);
    this.submit(earlier);
  }

  private beginTransaction(): void {
    const id = this.user()?.id;
    if (id) this.transaction.begin(id);
  }

  private checkout(selection: PaymentSelection, amount: number): void {
    const { gateway_partner: gateway, payment_info: info } = selection.selectedOption;
    if (gateway !== PaymentGateway.RAZORPAY) {
      this.refuse(PaymentErrorType.INVALID_PAYMENT_GATEWAY);
      return;
    }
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
    this.initiate(request, (order, transactionId) =>
      this.checkoutService.standardCheckout(this.user() ?? {}, order, (capture) =>
        this.captureStandard(capture, transactionId),
      ),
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
    const { error } = validateRazorpayCustomCheckoutSelectedPaymentInfo(selection, details);
    if (error) return this.refuse(error);

    this.events.report('CUSTOM_CHECKOUT_INITIATE', this.transaction.id, { attributes: [request] });
    this.initiate({ ...request, paymentInfo: { method, ...details } }, (order, transactionId) => {
      this.showPartnerPageLoader();
      const paymentInfo = checkoutDetails(method, details);
      return this.checkoutService.razorpaycustomCheckout(
        this.user() ?? {},
        { ...order, paymentInfo },
        (result, error, type) => {
          const capture = this.withTransaction(customCapture(result), transactionId);
          this.events.report('CUSTOM_CHECKOUT_CAPTURE', transactionId, {
            value: type ?? '',
            attributes: [{ data: capture }, { err: error ?? null }],
          });
          this.capture(capture);
        },
      );
    });
  }

  /** Opens the gateway only on an order that the server has made. */
  private initiate(
    request: PaymentInitiateRequest,
    open: (order: CheckoutOrder, transactionId: string) => Promise<boolean>,
  ): void {
    const transactionId = this.transaction.id;
    this.checkoutService
      .initiateOrder(request)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: (answer) => {
          const order = answer.data;
          if (refusalOf(answer) || !order?.payment_partner_order_id) this.say('unknown');
          else void this.openGateway({ ...order, ...request }, transactionId, open);
        },
        error: () => this.paymentOngoing.set(false),
      });
  }

  private async openGateway(
    order: PaymentOrder & PaymentInitiateRequest,
    transactionId: string,
    open: (order: CheckoutOrder, transactionId: string) => Promise<boolean>,
  ): Promise<void> {
    // Left, or paying anew by now: two open gateways could both be paid.
    const isOutdated = () => this.destroyRef.destroyed || transactionId !== this.transaction.id;
    if (isOutdated()) return;
    this.after(BUTTON_FREE_AFTER_MS, () => {
      if (!isOutdated()) this.paymentOngoing.set(false);
    });
    await this.unansweredCapture.keep(this.withTransaction(openCapture(order), transactionId));
    if (!isOutdated() && (await open(order, transactionId))) return;
    await this.unansweredCapture.forget(transactionId);
    if (isOutdated()) return;
    this.partnerPageMessage.set('');
    this.say('unknown');
  }

  private captureStandard(partial: PartialCaptureRequest, transactionId: string): void {
    const capture = this.withTransaction(partial, transactionId);
    this.events.report('STANDARD_CHECKOUT_CAPTURE', transactionId, { attributes: [capture] });
    this.capture(capture);
  }

  private capture(request: PaymentCaptureRequest): void {
    this.cardForm.clear();
    this.partnerPageMessage.set('');
    this.submit(request);
  }

  private submit(request: PaymentCaptureRequest): void {
    this.captured.set(request);
    this.walletAdapter.capture(request);
  }

  private withTransaction(
    request: PartialCaptureRequest,
    transactionId: string,
  ): PaymentCaptureRequest {
    const { cart, coupon } = this.visit;
    return {
      ...request,
      transaction_id: transactionId,
      ...(cart && coupon && { coupon_code: coupon }),
    };
  }

  private couponFields(): Pick<PaymentInitiateRequest, 'coupon_code' | 'gateway_offer_id'> {
    const { isApplied, couponCode, paymentDetails } = this.coupon() ?? {};
    if (!this.visit.cart || !this.visit.coupon || !isApplied || !couponCode) return {};
    const offer = paymentDetails?.paymentOfferId;
    return { coupon_code: couponCode, ...(offer && { gateway_offer_id: offer }) };
  }

  private showPartnerPageLoader(): void {
    if (!this.partnerPageLoader.isOn()) return;
    this.partnerPageMessage.set(this.partnerPageLoader.message());
    this.after(this.partnerPageLoader.timeout() + LOADER_MARGIN_MS, () =>
      this.partnerPageMessage.set(''),
    );
  }

  private refuse(error: string, message = PAYMENT_ERROR_MESSAGES[error as PaymentErrorType]): void {
    this.events.report('CUSTOM_CHECKOUT_VALIDATION_ERROR', this.transaction.id, {
      attributes: [error],
    });
    this.paymentOngoing.set(false);
    void this.toastService.present(message);
  }

  private say(error: PaymentErrorType): void {
    this.paymentOngoing.set(false);
    void this.toastService.present(PAYMENT_ERROR_MESSAGES[error]);
  }

  private after(ms: number, run: () => void): void {
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      run();
    }, ms);
    this.timers.add(timer);
  }
}
