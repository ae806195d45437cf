import { randomBytes } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { Refusal } from '../envelope.ts';

export interface SavedCard {
  id: string;
  network: string;
  lastDigits: string;
}

/** One attempt to pay. Amounts are paise. */
export interface GatewayOrder {
  id: string;
  amount: number;
  method: string;
  /** Money moves at the gateway with "paid", into the wallet with "captured". */
  status: 'open' | 'paid' | 'captured' | 'closed';
  paymentId?: string;
}

/** What a checkout sends. It may hold a card, so nothing of it is kept but the last digits. */
interface Payment {
  approve: boolean;
  token?: string;
  save?: unknown;
  network?: string;
  'card[number]'?: string;
  'card[cvv]'?: string;
}

interface Entry {
  order: GatewayOrder;
  cards: SavedCard[];
}

const token = (kind: string): string => `${kind}_${randomBytes(7).toString('hex')}`;

/** The payment gateway: its orders, its own web scripts and the door at which they knock. */
export class Gateway {
  readonly #entries = new Map<string, Entry>();

  open(amount: number, method: string, cards: SavedCard[]): GatewayOrder {
    const order: GatewayOrder = { id: token('order'), amount, method, status: 'open' };
    this.#entries.set(order.id, { order, cards });
    return order;
  }

  serve(server: FastifyInstance): void {
    for (const name of ['standard', 'custom']) {
      server.get(`/gateway/${name}.js`, (_request, reply) =>
        reply
          .type('text/javascript')
          .header('cache-control', 'no-cache')
          .send(`(() => {${['sheet', name].map(webFile).join('\n')}})();`),
      );
    }
    // The body comes as bytes: requests are written down, and a card number mustn't be.
    server.post<{ Params: { id: string }; Body: Buffer }>(
      '/gateway/orders/:id/payments',
      ({ params, body }) => this.#pay(params.id, JSON.parse(body.toString()) as Payment),
    );
  }

  #pay(id: string, payment: Payment): object {
    const entry = this.#entries.get(id);
    if (entry?.order.status !== 'open') throw new Refusal('This order is closed.', null, 409);
    const fault = faultOf(payment, entry.cards);
    if (fault) throw new Refusal(fault, null, 400);
    if (!payment.approve) throw new Refusal('Your bank refused the payment.', null, 402);

    const { order, cards } = entry;
    order.status = 'paid';
    order.paymentId = token('pay');
    const number = payment['card[number]'];
    if (number && payment.save === 1) {
      const { network = 'visa' } = payment;
      cards.push({ id: token('card'), network, lastDigits: number.slice(-4) });
    }
    return { razorpay_order_id: id, razorpay_payment_id: order.paymentId };
  }
}

function faultOf(payment: Payment, cards: SavedCard[]): string | undefined {
  const { token: cardId, 'card[number]': number, 'card[cvv]': cvv } = payment;
  const card = cards.find(({ id }) => id === cardId);
  if (cardId && !card) return 'This card is not known.';
  if (!cardId && !number) return undefined;
  if (number && !/^\d{12,19}$/.test(number)) return 'This card number is not valid.';
  const length = (card?.network ?? payment.network) === 'amex' ? 4 : 3;
  return cvv?.length === length ? undefined : 'This CVV is not valid.';
}

export const webFile = (name: string): string =>
  readFileSync(join(import.meta.dirname, `web/${name}.js`), 'utf8');
