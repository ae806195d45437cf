import type { SavedCard } from './gateway.ts';

const logo = (colour: string, letters: string): string => `logos/${colour}/${letters}.png`;

export const methodNames: Record<string, string> = {
  upi: 'UPI',
  card: 'Card',
  wallet: 'Wallet',
  netbanking: 'Netbanking',
  paylater: 'Pay later',
};

const standard = (id: string, method: string, title: string, image: string, more = {}) => ({
  id,
  method,
  gateway_partner: 'razorpay',
  payment_info: { standardCheckout: true },
  desc: { title, image, ...more },
});

const walletOption = (name: string, title: string, colour: string, more = {}) => ({
  id: `wallet-${name}`,
  method: 'wallet',
  gateway_partner: 'razorpay',
  payment_info: { method: 'wallet', wallet: name },
  desc: { title, image: logo(colour, title.slice(0, 1)), ...more },
});

const cardOption = ({ id, network, lastDigits }: SavedCard) => ({
  id,
  method: 'card',
  gateway_partner: 'razorpay',
  network,
  payment_info: { method: 'card', token: id },
  desc: {
    title: `${network.toUpperCase()} card`,
    subtitle: `•••• ${lastDigits}`,
    image: logo('4a6fb5', network.slice(0, 1).toUpperCase()),
  },
});

/** What this customer can pay with; the method that last worked stands first. */
export function discovery(cards: SavedCard[], lastMethod?: string) {
  const lastName = lastMethod && methodNames[lastMethod];
  return {
    'payment-methods': {
      ...(lastName && {
        preferred: {
          desc: { title: 'Preferred', subtitle: 'Paid with last time', icon: logo('287c71', 'P') },
          options: [standard('last', lastMethod, lastName, logo('498969', lastName.slice(0, 1)))],
        },
      }),
      upi: {
        desc: {
          title: 'UPI',
          subtitle: 'Any UPI app on this phone',
          icon: logo('498969', 'U'),
          collapsed: false,
        },
        options: [
          standard('upi', 'upi', 'Pay by UPI', logo('498969', 'U'), {
            subtitle: 'You approve it in your app',
          }),
        ],
      },
      card: {
        desc: {
          title: 'Credit and debit cards',
          subtitle: cards.length ? `${cards.length} saved` : 'Pay with a new card',
          icon: logo('4a6fb5', 'C'),
          collapsed: false,
        },
        method: 'card',
        validate: true,
        options: cards.map(cardOption),
      },
      wallet: {
        desc: { title: 'Wallets', subtitle: 'Pay from another wallet', icon: logo('8a6bb0', 'W') },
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
          icon: logo('a87b3d', 'M'),
        },
        options: [
          standard('netbanking', 'netbanking', methodNames['netbanking']!, logo('5b8fb0', 'N')),
          standard('paylater', 'paylater', methodNames['paylater']!, logo('a87b3d', 'L')),
        ],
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
