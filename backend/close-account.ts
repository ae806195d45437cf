/*
 * Handles customers who want to leave: slides that try to keep them, a wallet refund and the
 * closing of the account. Both routes pay out through payOut, which empties the wallet by its
 * current balance. Closing also records the reason in per-customer state, and that record is what
 * turns down a second request.
 */
import type { Api } from './api.ts';
import { Refusal } from './envelope.ts';
import { customerState } from './state.ts';
import { balanceOf, take } from './wallet.ts';
import type { Account } from './world.ts';

/**
 * Describes both the request body and the record that is kept.
 */
interface Closure {
  reason: string;
  comments: string;
}

/**
 * A null closure means that no closing has been asked for.
 */
const leavingOf = customerState('closure', (): { closure: Closure | null } => ({ closure: null }));

const pictures = 'prod/media/assets/gifs/close_account';

/**
 * The extra fields are spread last, so they add to the slide or replace its standard fields.
 */
const slide = (picture: string, name: string, link: object, more: object = {}) => ({
  name,
  icon_image_url: `${pictures}/${picture}_one.gif`,
  expand_template: [link],
  ...more,
});

/**
 * The same link object goes on all four slides; only the last one also names a next page.
 */
function slidesTo(link: object) {
  return {
    templates: [
      slide('first', 'Next', link),
      slide('second', 'Next', link),
      slide('third', 'Unlock Exclusive Coupon', link),
      slide('fourth', 'Explore Quellfair', link, { next_page_url: 'home' }),
    ],
  };
}

/** What a leaving customer is shown first, by the help topic that led there. */
export const closingNodes: Readonly<Record<number, object>> = {
  1258: slidesTo({ name: 'Continue to close my account', exit_tag: 'close-account' }),
  1259: slidesTo({ name: 'Continue to get refund', exit_tag: 'refund-wallet' }),
};

export function closeAccount(api: Api): void {
  // An empty wallet is an error here, whereas closing an account simply skips the payout.
  api.on('POST self-serve/v1/wallet-refund', ({ account }) => {
    if (!balanceOf(account)) throw new Refusal('There is nothing in your wallet.');
    payOut(account);
  });

  // The schema asks for a reason of at least one character; comments must be present but may be
  // empty.
  api.on<Closure>(
    'POST self-serve/v1/close-account',
    ({ account, body }) => {
      // The check comes before the record is written and before the payout, so a repeated request
      // changes neither.
      const state = leavingOf(account);
      if (state.closure) throw new Refusal('Your account is being closed already.');
      state.closure = { reason: body.reason, comments: body.comments };
      if (balanceOf(account)) payOut(account);
    },
    {
      type: 'object',
      required: ['reason', 'comments'],
      properties: {
        reason: { type: 'string', minLength: 1 },
        comments: { type: 'string', maxLength: 9999 },
      },
    },
  );
}

/**
 * Reads the balance at the moment of the call. Both callers first make sure that it isn't zero.
 */
function payOut(account: Account): void {
  take(account, balanceOf(account), {
    kind: 'Refund',
    title: 'Refund to source',
    description: 'Reaches you within 7-9 working days',
  });
}
