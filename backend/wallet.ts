/*
 * Keeps each customer's rupees and the list of movements behind them, and answers the app's two
 * wallet requests. `take` and `give` both end in `move`, which sets the balance and writes the
 * movement in one go, so that each entry carries the balance it led to.
 */
import type { Api } from './api.ts';
import { Refusal } from './envelope.ts';
import { customerState } from './state.ts';
import { rupees } from './text.ts';
import type { Account } from './world.ts';

/** Why money moves, as the customer reads it in the list of transactions. */
export interface Reason {
  kind: 'Paid' | 'Added' | 'Refund';
  title: string;
  description?: string;
  paymentId?: string;
}

/** Rupees; what was taken is negative. */
interface Movement extends Reason {
  at: string;
  amount: number;
  balance: number;
}

const PAGE_SIZE = 10;
const labels = {
  Paid: { color: '#fdecea', textColor: '#a63a2b' },
  Added: { color: '#e3f3e6', textColor: '#1d6b3a' },
  Refund: { color: '#e8eefb', textColor: '#2d4f9e' },
};

const walletOf = customerState('wallet', (): { movements: Movement[] } => ({ movements: [] }));

export const balanceOf = ({ customer }: Account): number => customer.walletBalance;

/** Refuses when the balance does not cover it; nothing has moved then. */
export function take(account: Account, rupees: number, reason: Reason): void {
  // Checked before `move`, with no `await` between, so no other request can spend the same money
  // meanwhile. Taking exactly the whole balance is allowed.
  if (rupees > balanceOf(account)) throw new Refusal('Your wallet does not cover this.');
  move(account, -rupees, reason);
}

export function give(account: Account, rupees: number, reason: Reason): void {
  move(account, rupees, reason);
}

function move(account: Account, rupees: number, reason: Reason): void {
  const { customer } = account;
  customer.walletBalance = inPaise(customer.walletBalance + rupees);
  // Newest first, which the paging below relies on: page 0 is the latest ten.
  walletOf(account).movements.unshift({
    ...reason,
    at: new Date().toISOString(),
    amount: inPaise(rupees),
    balance: customer.walletBalance,
  });
}

/**
 * Sums of fractions drift, 0.1 + 0.2 being 0.30000000000000004; this brings it back to 0.3.
 */
const inPaise = (rupees: number): number => Math.round(rupees * 100) / 100;

export function wallet(api: Api): void {
  api.on('GET wallet/v1/balance', ({ account }) => ({ online: balanceOf(account) }));

  api.on('GET wallet/v1/transactions', ({ account, query }) => {
    const pageOffset = Number(query['pageOffset'] ?? 0);
    if (!Number.isInteger(pageOffset) || pageOffset < 0) throw new Refusal('No such page.');
    const { movements } = walletOf(account);
    // With 25 movements, page 2 ends at 30: it holds the last five, and `loadMoreFlag` is false.
    const end = (pageOffset + 1) * PAGE_SIZE;
    return {
      transactionList: movements.slice(pageOffset * PAGE_SIZE, end).map(asTransaction),
      pageOffset,
      loadMoreFlag: movements.length > end,
    };
  });
}

const asTransaction = ({ kind, title, description, paymentId, ...movement }: Movement) => ({
  tagInfo: { text: kind, ...labels[kind] },
  amountInfo: { amount: `${movement.amount < 0 ? '−' : '+'} ${rupees(Math.abs(movement.amount))}` },
  title,
  description,
  transactionDate: movement.at,
  balanceAmountInfo: { amount: rupees(movement.balance) },
  paymentId,
});
