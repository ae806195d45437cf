import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import type { Subscription } from 'rxjs';
import { AnalyticsService } from '../../core/analytics/analytics.service';
import { GlobalEventsService } from '../../core/navigation/global-events.service';
import { within } from '../../core/text/within';
import { ToastService } from '../../core/ui/toast.service';
import { OrderRoad } from './order-road';
import { PaymentCapture } from './payment-capture';
import { CardFormService } from './card-form/card-form.service';
import { CheckoutService } from './checkout.service';
import { PAYMENT_ERROR_MESSAGES, PaymentErrorType } from '../wallet/constants/payment-errors';
import { WALLET_AMOUNT_LIMITS } from '../wallet/constants/wallet-amounts';
import { WALLET_CHECKOUT_STATUS_TEXTS } from '../wallet/constants/wallet-texts';
import { PaymentEvents } from './gateway/payment-events';
import { getSelectedMethod, isUsable } from './payment-check';
import { PaymentTransaction } from './payment-transaction';
import type { PaymentCaptureRequest } from '../wallet/payment.records';
import { WALLET_ANALYTICS } from '../wallet/wallet-analytics';
import { WalletAdapter } from '../wallet/wallet.adapter';
import type { PaymentSelection } from '../wallet/wallet.records';
import { isWithinLimits, needOfCart } from './amount';
import { GatewayPayment } from './gateway-payment';
import { WalletExit } from './wallet-exit';
import { readWalletVisit } from './wallet-visit';

const BUTTON_FREE_AFTER_MS = 4000;
/** Then the customer may pay again; a later answer still brings the money. */
const EARLIER_LIMIT_MS = 10_000;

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
  private readonly gateway = inject(GatewayPayment);
  private readonly toastService = inject(ToastService);
  private readonly events = inject(PaymentEvents);
  private readonly analyticsService = inject(AnalyticsService);

  readonly visit = readWalletVisit(inject(ActivatedRoute).snapshot.queryParams);
  /** What the cart needs, as far as it can be added at once; the cart then asks for the rest. */
  readonly leastAmount = this.visit.amount && Math.min(this.visit.amount, WALLET_AMOUNT_LIMITS.MAX);
  private readonly user = toSignal(this.walletAdapter.user$);

  readonly selectedAmount = signal<number | undefined>(this.leastAmount);
  readonly selection = signal<PaymentSelection | undefined>(undefined);
  readonly isAddingCard = signal(false);
  readonly paymentOngoing = signal(false);
  /** In rupees: what this page has brought into the wallet. */
  readonly capturedAmount = signal(0);

  isInFront = false;
  /** Aborted when the page is left: what began before is nobody's wish any longer. */
  private visitEnd = new AbortController();
  /** Aborted then, and when the customer pays anew. */
  private tapEnd = new AbortController();
  private lateAnswers?: Subscription;
  private buttonTimer?: ReturnType<typeof setTimeout>;

  constructor() {
    inject(GlobalEventsService)
      .resumeEventData$.pipe(takeUntilDestroyed())
      .subscribe(() => this.paymentOngoing.set(false));
    this.destroyRef.onDestroy(() => {
      clearTimeout(this.buttonTimer);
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
    const customerId = this.user()?.id;
    // The record of a payment names its customer: else nobody would ever find the money.
    if (!customerId) return this.refuse(PaymentErrorType.UNKNOWN);
    this.paymentOngoing.set(true);
    this.transaction.begin(customerId);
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

  /** The page comes to the front. */
  enter(): void {
    this.isInFront = true;
    this.walletAdapter.clearCaptureStatus();
    this.orderRoad.openWallet(this, this.visit.cart);
    void this.orderRoad.whenReady().then(() => this.paymentCapture.settle());
    this.lateAnswers ??= this.takeLateAnswers();
  }

  leave(): void {
    this.isInFront = false;
    this.visitEnd.abort();
    this.visitEnd = new AbortController();
    this.tapEnd.abort();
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
        triggerPaymentSuccessLayout$.next(null);
        const capture = this.gateway.withTransaction(request, this.transaction.id);
        this.gateway.reportStandardCapture(capture);
        void this.capture(capture);
      });
  }

  private async start(selection: PaymentSelection, amount: number): Promise<void> {
    this.tapEnd.abort();
    this.tapEnd = new AbortController();
    const { signal } = this.tapEnd;
    const { signal: visit } = this.visitEnd;
    const { id } = this.transaction;
    // Money without a cart can be added at any time.
    const isFree = !this.visit.cart || (await this.orderRoad.mayTopUp());
    if (signal.aborted) return;
    if (!isFree) return this.paymentOngoing.set(false);
    const earlier = (await within(EARLIER_LIMIT_MS, this.paymentCapture.settle())) ?? [
      { outcome: 'open' as const },
    ];
    // Left, or tapped anew: a phone that comes back frees the button.
    if (signal.aborted) return;
    const captured = earlier.flatMap((one) => (one.outcome === 'captured' ? [one.data] : []));
    if (captured.length) return this.finish(captured, id);
    if (earlier.some(({ outcome }) => outcome === 'open')) this.tellOfOpenPayment();
    const error = await this.gateway.pay(selection, amount, {
      signal,
      onOrder: () => this.freeButtonLater(signal),
      onAnswer: (capture) => void this.capture(capture, visit),
    });
    if (error === undefined || signal.aborted) return;
    this.paymentOngoing.set(false);
    if (error) void this.toastService.present(PAYMENT_ERROR_MESSAGES[error]);
  }

  private freeButtonLater(tap: AbortSignal): void {
    clearTimeout(this.buttonTimer);
    this.buttonTimer = setTimeout(() => {
      if (!tap.aborted) this.paymentOngoing.set(false);
    }, BUTTON_FREE_AFTER_MS);
  }

  private async capture(
    request: PaymentCaptureRequest,
    visit = this.visitEnd.signal,
  ): Promise<void> {
    this.cardForm.clear();
    this.gateway.partnerPageMessage.set('');
    if (!visit.aborted) this.walletAdapter.showCapture(request);
    const outcome = await this.paymentCapture.capture(request);
    if (visit.aborted) return;
    if (outcome === 'captured') return this.finish([request], request.transaction_id);
    if (outcome === 'refused' && !request.is_auto_capture) {
      this.walletAdapter.showCaptureStatus(false);
    } else {
      this.walletAdapter.clearCaptureStatus();
      // A silent push that told of something else: the customer is still at the gateway.
      if (request.is_auto_capture) return;
      this.tellOfOpenPayment();
    }
    this.paymentOngoing.set(false);
  }

  /** The money is there: the order follows that the tap was for. */
  private async finish(
    payments: readonly PaymentCaptureRequest[],
    transactionId: string,
  ): Promise<void> {
    this.capturedAmount.set(payments.reduce((sum, { amount }) => sum + amount, 0) / 100);
    if (!this.visit.cart) {
      this.walletAdapter.showCaptureStatus(true);
      return;
    }
    this.walletAdapter.clearCaptureStatus();
    const { signal: visit } = this.visitEnd;
    const isShown = await this.orderRoad.orderAfterTopUp(transactionId);
    if (!isShown && !visit.aborted) this.walletExit.goBack();
  }

  private tellOfOpenPayment(): void {
    void this.toastService.present(WALLET_CHECKOUT_STATUS_TEXTS.OPEN);
  }

  private refuse(error: string, message = PAYMENT_ERROR_MESSAGES[error as PaymentErrorType]): void {
    this.events.report('CUSTOM_CHECKOUT_VALIDATION_ERROR', this.transaction.id, {
      attributes: [error],
    });
    this.paymentOngoing.set(false);
    void this.toastService.present(message);
  }
}
