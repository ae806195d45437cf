/*
 * Builds the list of payment methods that the app shows, from the customer's saved cards and the
 * method that last worked. `discovery` lays out the groups, and three small builders shape the
 * options inside them: plain checkout methods, other wallets and saved cards. It keeps no state,
 * so a newly saved card shows up at the next call.
 */
import type { SavedCard } from './gateway.ts';

const logo = (colour: string, thing: string): string => `logos/${colour}/${thing}.png`;

/**
 * The keys are the method ids used in requests. A method absent here can't become the preferred
 * one, and a new one needs an entry in `logos` too.
 */
export const methodNames: Record<string, string> = {
  upi: 'UPI',
  card: 'Card',
  wallet: 'Wallet',
  netbanking: 'Netbanking',
  paylater: 'Pay later',
};

const logos: Record<string, string> = {
  upi: logo('498969', 'phone'),
  card: logo('4a6fb5', 'card'),
  wallet: logo('8a6bb0', 'wallet'),
  netbanking: logo('5b8fb0', 'bank'),
  paylater: logo('a87b3d', 'clock'),
};

/**
 * `more` is spread last, so it can add a subtitle or replace the title and image. Without a title,
 * the method's name is used.
 */
const standard = (id: string, method: string, title = methodNames[method], more = {}) => ({
  id,
  method,
  gateway_partner: 'razorpay',
  payment_info: { standardCheckout: true },
  desc: { title, image: logos[method], ...more },
});

const walletOption = (name: string, title: string, colour: string, more = {}) => ({
  id: `wallet-${name}`,
  method: 'wallet',
  gateway_partner: 'razorpay',
  payment_info: { method: 'wallet', wallet: name },
  desc: { title, image: logo(colour, 'wallet'), ...more },
});

/**
 * The card's id doubles as its payment token, by which the gateway finds the card again when it
 * checks a payment. A card with network "visa" and last digits 1111 reads "VISA card" and "••••
 * 1111".
 */
const cardOption = ({ id, network, lastDigits }: SavedCard) => ({
  id,
  method: 'card',
  gateway_partner: 'razorpay',
  network,
  payment_info: { method: 'card', token: id },
  desc: {
    title: `${network.toUpperCase()} card`,
    subtitle: `•••• ${lastDigits}`,
    image: logos['card'],
  },
});

/** What this customer can pay with; the method that last worked stands first. */
export function discovery(cards: SavedCard[], lastMethod?: string) {
  // The preferred group appears when there is a last method and `methodNames` knows it; otherwise
  // the spread adds no key at all. The check matters because a payment can be started with any
  // non-empty method name.
  return {
    'payment-methods': {
      ...(lastMethod &&
        methodNames[lastMethod] && {
          preferred: {
            desc: {
              title: 'Preferred',
              subtitle: 'Paid with last time',
              icon: logo('287c71', 'heart'),
            },
            options: [standard('last', lastMethod)],
          },
        }),
      upi: {
        desc: {
          title: 'UPI',
          subtitle: 'Any UPI app on this phone',
          icon: logos['upi'],
          collapsed: false,
        },
        options: [
          standard('upi', 'upi', 'Pay by UPI', {
            subtitle: 'You approve it in your app',
          }),
        ],
      },
      card: {
        desc: {
          title: 'Credit and debit cards',
          subtitle: cards.length ? `${cards.length} saved` : 'Pay with a new card',
          icon: logos['card'],
          collapsed: false,
        },
        method: 'card',
        validate: true,
        options: cards.map(cardOption),
      },
      wallet: {
        desc: { title: 'Wallets', subtitle: 'Pay from another wallet', icon: logos['wallet'] },
        method: 'wallet',
        options: [
          walletOption('larkpay', 'Larkpay', 'd9694a'),
          walletOption('coinjar', 'Coinjar', '5b8fb0'),
          walletOption('pocketly', 'Pocketly', '8a6bb0', { disabled: true, show_info_icon: true }),
        ],
      },
      others: {
        desc: {
          title: 'More ways to pay',
          subtitle: 'Netbanking, pay later',
          icon: logo('a87b3d', 'coins'),
        },
        options: [standard('netbanking', 'netbanking'), standard('paylater', 'paylater')],
      },
    },
    addMoneyOptions: {
      options: [
        { amount: 200 },
        { amount: 500, defaultSelected: true, subtitle: 'Popular' },
        { amount: 1000 },
        { amount: 2000 },
      ],
    },
  };
}
