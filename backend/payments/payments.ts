/*
 * Lets a customer put money into the wallet through the gateway. `initiate` opens an order at the
 * gateway and remembers it on the account, the gateway's own route marks it paid, and `capture`
 * then moves the money into the wallet. The account and the gateway hold the same order objects
 * and the same card list, so what one side changes the other sees without copying.
 */
import type { Api } from '../api.ts';
import { Bare, Refusal } from '../envelope.ts';
import { customerState } from '../state.ts';
import { give } from '../wallet.ts';
import { type GatewayOrder, type SavedCard, Gateway, webFile } from './gateway.ts';
import { discovery, methodNames } from './methods.ts';

interface Payments {
  orders: GatewayOrder[];
  cards: SavedCard[];
  /** Shown under the payment methods. */
  callout: { title: string; description: string[] } | null;
}

interface InitiateRequest {
  amount: number;
  method: string;
  paymentInfo?: Record<string, unknown>;
}

/**
 * Limits in paise: ₹1 to ₹20,000.
 */
const LEAST = 100;
const MOST = 2_000_000;

export const paymentsOf = customerState('payments', (): Payments => ({
  orders: [],
  cards: [],
  callout: null,
}));

export function payments(api: Api): void {
  const gateway = new Gateway();
  gateway.serve(api.server);

  api.on('GET payment/v1/discovery', ({ account }) => {
    const { orders, cards, callout } = paymentsOf(account);
    // The newest order that reached the wallet, by the time it was opened and not by the time it
    // was captured. Its method becomes the preferred one.
    const last = orders.findLast(({ status }) => status === 'captured');
    return { ...discovery(cards, last?.method), calloutInfo: callout };
  });

  api.on<InitiateRequest>(
    'POST payment/v1/initiate',
    ({ account, body: { amount, method, paymentInfo = {} } }) => {
      // Names such as "card[number]" and "card[cvv]" are refused before an order is opened, while
      // `method` or `save` may pass.
      if (Object.keys(paymentInfo).some((name) => name.startsWith('card['))) {
        throw new Refusal('Card data belongs to the gateway alone.');
      }
      const { orders, cards } = paymentsOf(account);
      // The gateway gets the account's own array: a card that it saves while paying appears in the
      // next discovery. A copy here would lose it.
      const order = gateway.open(amount, method, cards);
      orders.push(order);
      return {
        payment_partner_order_id: order.id,
        payment_partner_customer_id: `cust_${account.customer.id}`,
      };
    },
    {
      type: 'object',
      required: ['amount', 'method', 'payment_partner', 'standardCheckout'],
      properties: {
        amount: { type: 'integer', minimum: LEAST, maximum: MOST },
        method: { type: 'string', minLength: 1 },
        payment_partner: { const: 'RAZORPAY' },
        standardCheckout: { type: 'boolean' },
        paymentInfo: { type: 'object' },
      },
    },
  );

  // Asked twice for one order, it gives the money once and says yes twice.
  api.on<{ order_id: string; amount: number; is_auto_capture?: boolean }>(
    'POST payment/v1/capture',
    ({ account, body }) => {
      // The search covers this account's orders alone, so another customer's order id is answered
      // like an unknown one.
      const order = paymentsOf(account).orders.find(({ id }) => id === body.order_id);
      if (!order || order.amount !== body.amount) throw new Refusal('No such payment.');
      // The status changes before the money is given, and a second capture finds "captured" and
      // skips this block. The order counts in paise and the wallet in rupees: 50,000 becomes 500.
      if (order.status === 'paid') {
        order.status = 'captured';
        give(account, order.amount / 100, {
          kind: 'Added',
          title: 'Money added to your wallet',
          description: `Paid by ${methodNames[order.method] ?? order.method}`,
          paymentId: order.paymentId,
        });
      }
      // Who has been told that it failed must not be able to pay for it after all. A silent push
      // may have told of something else, with the customer still at the gateway.
      if (order.status === 'open' && !body.is_auto_capture) order.status = 'closed';
      // True for a fresh capture and for a repeated one. An order still open after an automatic
      // capture gives false but can be paid later.
      const success = order.status === 'captured';
      return new Bare({ statusCode: 0, statusMessage: 'success', success, data: null });
    },
    {
      type: 'object',
      required: ['order_id', 'amount', 'transaction_id'],
      properties: { order_id: { type: 'string' }, amount: { type: 'integer' } },
    },
  );

  // Phones open this page in a browser of its own and put the request into it.
  api.server.get('/app/payment/v1/checkout', (_request, reply) =>
    reply
      .type('text/html')
      .send(
        `<!doctype html><meta name="viewport" content="width=device-width"><title>Payment</title><script src="/gateway/custom.js"></script><script>${webFile('hosted')}</script>`,
      ),
  );
}
