/*
 * Takes a chosen instrument through an order on the server to an open gateway, and passes the
 * gateway's answer on as a capture. pay sorts the selection into the standard or the custom way;
 * both build a request and give initiate a function that opens their gateway. initiate holds the
 * order of steps: make the order, keep a provisional capture, open the gateway. After each wait it
 * asks again whether the payment is still wanted. The transaction id read at the start goes along
 * to the answer, so a late one keeps its own id.
 */
import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { type Observable, firstValueFrom, takeUntil } from 'rxjs';
import { refusalOf } from '../../core/api/refusal';
import { PaymentCapture } from './payment-capture';
import { CardFormService } from './card-form/card-form.service';
import { CheckoutService } from './checkout.service';
import { PaymentGateway, PaymentMethod } from '../wallet/constants/payment';
import { PaymentErrorType } from '../wallet/constants/payment-errors';
import { checkoutDetails, customCapture, openCapture } from './gateway/checkout-requests';
import { PartnerPageLoader } from './gateway/partner-page-loader';
import { PaymentEvents } from './gateway/payment-events';
import {
  getSelectedMethod,
  validateRazorpayCustomCheckoutSelectedPaymentInfo,
} from './payment-check';
import { PaymentTransaction } from './payment-transaction';
import type {
  CheckoutOrder,
  PartialCaptureRequest,
  PaymentCaptureRequest,
  PaymentDetails,
  PaymentInitiateRequest,
} from '../wallet/payment.records';
import { WalletAdapter } from '../wallet/wallet.adapter';
import type { PaymentSelection } from '../wallet/wallet.records';
import { readWalletVisit } from './wallet-visit';

/**
 * Lets the message outlast the loader's own timeout: with a timeout of 5000 it goes after 6000 ms.
 */
const LOADER_MARGIN_MS = 1000;

/** Whoever pays: hears that the server has made an order, and how the gateway answers. */
export interface PaymentWatch {
  /**
   * Asked again after each wait, so it has to tell the present state and not that of the start.
   */
  isWanted(): boolean;
  /** An order that is still asked for then is nobody's wish, nor is word of its failure. */
  left$: Observable<void>;
  /**
   * Comes before the gateway opens, so an order may be told of and no answer follow.
   */
  onOrder(): void;
  /**
   * May come more than once for an order, as a silent push can precede the gateway's own answer.
   */
  onAnswer(capture: PaymentCaptureRequest): void;
}

/**
 * What the two ways differ in, as initiate sees it. True means that the gateway is open and the
 * answer is still to come; false makes initiate drop the capture it kept.
 */
type OpenGateway = (
  order: CheckoutOrder,
  transactionId: string,
  answer: (capture: PaymentCaptureRequest) => void,
  isWanted: () => boolean,
) => Promise<boolean>;

/** From the chosen instrument through the payment gateway to what the server is to capture. */
@Injectable()
export class GatewayPayment {
  private readonly walletAdapter = inject(WalletAdapter);
  private readonly checkoutService = inject(CheckoutService);
  private readonly paymentCapture = inject(PaymentCapture);
  private readonly cardForm = inject(CardFormService);
  private readonly transaction = inject(PaymentTransaction);
  private readonly partnerPageLoader = inject(PartnerPageLoader);
  private readonly events = inject(PaymentEvents);

  /**
   * Read once, when the service is built: later changes of the query don't reach it.
   */
  private readonly visit = readWalletVisit(inject(ActivatedRoute).snapshot.queryParams);
  private readonly user = toSignal(this.walletAdapter.user$);
  private readonly coupon = toSignal(this.walletAdapter.couponCodeInfoForWalletPayment$);
  private loaderTimer?: ReturnType<typeof setTimeout>;
  /** Its text while a partner's page is on its way. */
  readonly partnerPageMessage = signal('');

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.loaderTimer));
  }

  /**
   * Ends once the gateway is open, or with why it isn't; the empty text when the app has told
   * already.
   */
  async pay(
    selection: PaymentSelection,
    amount: number,
    watch: PaymentWatch,
  ): Promise<PaymentErrorType | '' | undefined> {
    // Any other partner is refused before an order exists, so there is nothing to undo.
    const { gateway_partner: gateway, payment_info: info } = selection.selectedOption;
    if (gateway !== PaymentGateway.RAZORPAY) {
      return this.refuse(PaymentErrorType.INVALID_PAYMENT_GATEWAY);
    }
    // The amount goes out in hundredths: 500 becomes 50000. The checkout is standard just when the
    // flag is exactly true; missing payment_info leads to the custom way.
    const request: PaymentInitiateRequest = {
      amount: 100 * amount,
      payment_partner: 'RAZORPAY',
      method: getSelectedMethod(selection),
      standardCheckout: info?.standardCheckout === true,
      ...this.couponFields(),
    };
    return request.standardCheckout
      ? this.payStandard(request, watch)
      : this.payCustom(request, selection, watch);
  }

  private payStandard(request: PaymentInitiateRequest, watch: PaymentWatch) {
    this.events.report('STANDARD_CHECKOUT_INITIATE', this.transaction.id, {
      attributes: [request],
    });
    // The capture takes the id that initiate passes in, not the service's current one, which may
    // belong to a newer payment when the answer comes.
    return this.initiate(request, watch, (order, transactionId, answer, isWanted) => {
      const take = (partial: PartialCaptureRequest) => {
        const capture = this.withTransaction(partial, transactionId);
        this.reportStandardCapture(capture);
        answer(capture);
      };
      return this.checkoutService.standardCheckout(this.user() ?? {}, order, take, isWanted);
    });
  }

  private payCustom(
    request: PaymentInitiateRequest,
    selection: PaymentSelection,
    watch: PaymentWatch,
  ) {
    const { method } = request;
    const { selectedOption } = selection;
    // A record of its own: the option belongs to the store, which must see no card data.
    const details: PaymentDetails =
      method === PaymentMethod.CARD
        ? this.cardForm.getCardFormData(selectedOption)
        : { ...selectedOption.payment_info };
    // Checks come before the order is asked for: a bad card or an empty choice costs no call to
    // the server.
    const { error } = validateRazorpayCustomCheckoutSelectedPaymentInfo(selection, details);
    if (error) return this.refuse(error);

    this.events.report('CUSTOM_CHECKOUT_INITIATE', this.transaction.id, { attributes: [request] });
    // The details still hold the card here. CheckoutService takes it out for the server, while the
    // gateway gets it from the details that this closure keeps.
    return this.initiate(
      { ...request, paymentInfo: { method, ...details } },
      watch,
      (order, transactionId, answer, isWanted) => {
        // Shown just before the gateway opens, as a partner's page may take a while. If none
        // opens, initiate clears the text.
        this.showPartnerPageLoader();
        const paymentInfo = checkoutDetails(method, details);
        return this.checkoutService.razorpaycustomCheckout(
          this.user() ?? {},
          { ...order, paymentInfo },
          (result, error, type) => {
            // Success and failure arrive alike: a failure too becomes a capture, and its error
            // goes to the report alone.
            const capture = this.withTransaction(customCapture(result), transactionId);
            this.events.report('CUSTOM_CHECKOUT_CAPTURE', transactionId, {
              value: type ?? '',
              attributes: [{ data: capture }, { err: error ?? null }],
            });
            answer(capture);
          },
          isWanted,
        );
      },
    );
  }

  /** Opens the gateway only on an order that the server has made. */
  private async initiate(
    request: PaymentInitiateRequest,
    watch: PaymentWatch,
    open: OpenGateway,
  ): Promise<PaymentErrorType | '' | undefined> {
    const { id } = this.transaction;
    // Left, or paying anew by now: two open gateways could both be paid.
    const isWanted = () => watch.isWanted() && id === this.transaction.id;
    // Leaving completes the stream without a value, which firstValueFrom turns into a rejection.
    // That and a failed call both end as null, so isWanted has to be asked first: who left gets
    // undefined, who stayed the empty text.
    const answer$ = this.checkoutService.initiateOrder(request).pipe(takeUntil(watch.left$));
    const answer = await firstValueFrom(answer$).catch(() => null);
    if (!isWanted()) return undefined;
    if (!answer) return '';
    if (refusalOf(answer) || !answer.data?.payment_partner_order_id)
      return PaymentErrorType.UNKNOWN;

    watch.onOrder();
    // The request is spread last, so its amount, method and paymentInfo win over fields of the
    // same name in the server's answer.
    const order = { ...answer.data, ...request };
    // Kept before the gateway opens, so that a payment whose answer is lost still has a capture.
    // begin gives back the function that ends it; without one no gateway is opened.
    const end = await this.paymentCapture.begin(this.withTransaction(openCapture(order), id));
    if (!end) return isWanted() ? PaymentErrorType.STORAGE_IS_FULL : undefined;
    const onAnswer = (capture: PaymentCaptureRequest) => {
      // A silent push comes while the gateway is still open.
      if (!capture.is_auto_capture) end();
      watch.onAnswer(capture);
    };
    // begin took time too, hence the question before opening. Once the gateway is open, the kept
    // capture stays until onAnswer ends it.
    if (isWanted() && (await open(order, id, onAnswer, isWanted))) return undefined;
    // No gateway is open, so no answer will end or replace the kept capture: both have to be done
    // here.
    end();
    await this.paymentCapture.forget(id);
    if (!isWanted()) return undefined;
    this.partnerPageMessage.set('');
    return PaymentErrorType.UNKNOWN;
  }

  reportStandardCapture(capture: PaymentCaptureRequest): void {
    this.events.report('STANDARD_CHECKOUT_CAPTURE', capture.transaction_id, {
      attributes: [capture],
    });
  }

  /**
   * The coupon comes from the visit, not from the store, and goes along just for a visit from the
   * cart that names one. Otherwise the spread of a falsy value adds no key.
   */
  withTransaction(request: PartialCaptureRequest, transactionId: string): PaymentCaptureRequest {
    const { cart, coupon } = this.visit;
    return {
      ...request,
      transaction_id: transactionId,
      ...(cart && coupon && { coupon_code: coupon }),
    };
  }

  /**
   * Four things must hold: the visit comes from the cart and names a coupon, and the store has a
   * code that is applied. If one is missing, the request carries neither field; without an offer
   * id it carries the code alone.
   */
  private couponFields(): Pick<PaymentInitiateRequest, 'coupon_code' | 'gateway_offer_id'> {
    const { isApplied, couponCode, paymentDetails } = this.coupon() ?? {};
    if (!this.visit.cart || !this.visit.coupon || !isApplied || !couponCode) return {};
    const offer = paymentDetails?.paymentOfferId;
    return { coupon_code: couponCode, ...(offer && { gateway_offer_id: offer }) };
  }

  private showPartnerPageLoader(): void {
    if (!this.partnerPageLoader.isOn()) return;
    this.partnerPageMessage.set(this.partnerPageLoader.message());
    // A timer left from an earlier try would otherwise blank the new message too soon.
    clearTimeout(this.loaderTimer);
    this.loaderTimer = setTimeout(
      () => this.partnerPageMessage.set(''),
      this.partnerPageLoader.timeout() + LOADER_MARGIN_MS,
    );
  }

  /**
   * Reports and hands the error back, so that a caller can return it in one step.
   */
  private refuse(error: PaymentErrorType): PaymentErrorType {
    this.events.report('CUSTOM_CHECKOUT_VALIDATION_ERROR', this.transaction.id, {
      attributes: [error],
    });
    return error;
  }
}
