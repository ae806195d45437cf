/*
 * Makes an order on the server and then opens one of four gateway checkouts for it: standard or
 * custom, each on the device or on the web. A caller gets the order from initiateOrder and hands
 * it to one of the two checkout methods. How the payment went comes later through the callback;
 * the promise tells just whether a gateway opened.
 */
import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiResponseEnvelope } from '../../core/api/api-request';
import { ApiService } from '../../core/api/api.service';
import { PlatformService } from '../../core/native/platform.service';
import { TRANSACTION_HEADER } from '../wallet/constants/payment';
import { type Payer, withoutCard } from './gateway/checkout-requests';
import type { CustomCallback } from './gateway/custom-checkout';
import { DeviceCustomCheckout } from './gateway/device-custom-checkout';
import { DeviceStandardCheckout } from './gateway/device-standard-checkout';
import { WebCustomCheckout } from './gateway/web-custom-checkout';
import { WebStandardCheckout } from './gateway/web-standard-checkout';
import type {
  CheckoutOrder,
  PartialCaptureRequest,
  PaymentInitiateRequest,
  PaymentOrder,
} from '../wallet/payment.records';
import { PaymentTransaction } from './payment-transaction';

/** From an order of the server's through the payment gateway to what can be captured. */
@Injectable({ providedIn: 'root' })
export class CheckoutService {
  private readonly apiService = inject(ApiService);
  private readonly platformService = inject(PlatformService);
  private readonly transaction = inject(PaymentTransaction);
  private readonly deviceStandard = inject(DeviceStandardCheckout);
  private readonly deviceCustom = inject(DeviceCustomCheckout);
  private readonly webStandard = inject(WebStandardCheckout);
  private readonly webCustom = inject(WebCustomCheckout);

  readonly triggerPaymentSuccessLayout$ = this.deviceStandard.triggerPaymentSuccessLayout$;

  /**
   * The later spread puts a copy without card fields in place of the request's paymentInfo; a
   * request without one gets no such key. The header takes the transaction id as it stands at the
   * call, so a new transaction has to begin before it.
   */
  initiateOrder(request: PaymentInitiateRequest): Observable<ApiResponseEnvelope<PaymentOrder>> {
    const { paymentInfo } = request;
    return this.apiService.post<PaymentOrder>({
      path: 'ORDER_INITIATE',
      body: { ...request, ...(paymentInfo && { paymentInfo: withoutCard(paymentInfo) }) },
      headers: { [TRANSACTION_HEADER]: this.transaction.id },
    });
  }

  /** False when no gateway could be opened. */
  async standardCheckout(
    payer: Payer,
    order: CheckoutOrder,
    callback: (request: PartialCaptureRequest) => void,
    isWanted: () => boolean,
  ): Promise<boolean> {
    // Whether the device's gateway is present decides here, not the kind of build.
    if (!this.deviceStandard.isPresent())
      return this.webStandard.open(payer, order, callback, isWanted);
    await this.deviceStandard.open(payer, order, callback);
    return true;
  }

  /** False when no gateway could be opened. */
  async razorpaycustomCheckout(
    payer: Payer,
    order: CheckoutOrder,
    callback: CustomCallback,
    isWanted: () => boolean,
  ): Promise<boolean> {
    // Here the kind of build decides. The device's plain boolean becomes a promise through the
    // async method.
    return this.platformService.isDeviceBuild()
      ? this.deviceCustom.open(payer, order, callback)
      : this.webCustom.open(payer, order, callback, isWanted);
  }
}
