/*
 * Opens the backend's payment page in a hidden browser, gives it the request as a global variable
 * and waits for its message. The outcome comes from one of two events, a message that can be read
 * or the browser's exit; isOver, shared by their handlers, lets the first one call back and
 * silences the rest.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { API_PATHS } from '../../../core/api/api-paths';
import type { CheckoutOrder } from '../../wallet/payment.records';
import { PaymentTransaction } from '../payment-transaction';
import { type Payer, customResult, deviceRequest, reportable } from './checkout-requests';
import type { CustomCallback } from './custom-checkout';
import { readHostedMessage } from './hosted-message';
import { PartnerPageLoader } from './partner-page-loader';
import { PaymentEvents } from './payment-events';
import { PHONE_BROWSER } from './phone-ports';

const HOSTED_PAGE = encodeURI(`${environment.api_host}${API_PATHS.RAZORPAY_HTML}`);
/**
 * Starts hidden, so nothing is seen until show is called after a page has loaded.
 */
const OPTIONS = 'zoom=no,clearcache=yes,cleardata=yes,clearsessioncache=yes,location=no,hidden=yes';

/** Pays on a page of the backend's in a browser over the app, which then leads on to the bank. */
@Injectable({ providedIn: 'root' })
export class DeviceCustomCheckout {
  private readonly openBrowser = inject(PHONE_BROWSER);
  private readonly transaction = inject(PaymentTransaction);
  private readonly partnerPageLoader = inject(PartnerPageLoader);
  private readonly events = inject(PaymentEvents);

  /** False when the phone opens no browser. */
  open(payer: Payer, order: CheckoutOrder, callback: CustomCallback): boolean {
    // Kept for the reports of this checkout, as the service's id may have changed by the time an
    // answer comes.
    const transactionId = this.transaction.id;
    const request = deviceRequest(payer, order);
    const browser = this.openBrowser(HOSTED_PAGE, OPTIONS);
    // Leaves before anything is reported or registered, so the caller hears false and no callback
    // follows.
    if (!browser) return false;
    this.events.report('CUSTOM_CHECKOUT_RAZORPAY_TRIGGER', transactionId, {
      attributes: [reportable(request)],
    });

    const code = `window.razorpayRequest = ${JSON.stringify(request)};`;
    browser.executeScript({ code });
    browser.addEventListener('loadstop', ({ url }) => {
      // While the loader is on, the browser stays hidden for its timeout, so that the app's
      // message can be read; otherwise it shows at once.
      const delay = this.partnerPageLoader.isOn() ? this.partnerPageLoader.timeout() : 0;
      if (delay) setTimeout(() => browser.show(), delay);
      else browser.show();
      // The request holds the card: the bank's pages get to see none of it.
      if (isHostedPage(url)) browser.executeScript({ code });
    });

    let isOver = false;
    // Serves a failed message and an early exit. Without ids from the page, the result has the
    // order's own payment id or null.
    const fail = (error?: unknown, type?: Parameters<CustomCallback>[2]) => {
      isOver = true;
      const result = customResult(order);
      this.events.report('CUSTOM_CHECKOUT_RAZORPAY_FAILURE', transactionId, {
        attributes: [result, error ?? null],
      });
      callback(result, error, type);
    };
    browser.addEventListener('message', ({ data }) => {
      // Once over, further messages count for nothing. One that can't be read leaves the browser
      // open, as the payment may still be under way.
      const outcome = isOver ? undefined : readHostedMessage(data);
      if (!outcome) return;
      if (outcome.isPaid) {
        isOver = true;
        const result = customResult(order, outcome);
        this.events.report('CUSTOM_CHECKOUT_RAZORPAY_SUCCESS', transactionId, {
          attributes: [result],
        });
        callback(result);
      } else {
        fail(outcome.error, outcome.type);
      }
      // isOver is set by now, so the exit that closing brings isn't taken for a failure.
      browser.close();
    });
    // Closed before its message came, it may still have been paid: the server knows.
    browser.addEventListener('exit', () => {
      if (!isOver) fail();
    });
    return true;
  }
}

/**
 * Query and fragment are cut off before the comparison, so the page followed by ?a=1#b still
 * matches. A missing url becomes the empty text and doesn't.
 */
const isHostedPage = (url = ''): boolean => url.split(/[?#]/)[0] === HOSTED_PAGE;
