/**
 * Wording for the outcomes of a top-up check; the success subtitle continues a phrase that names
 * what was added.
 */
export const WALLET_CHECKOUT_STATUS_TEXTS = {
  LOADER: { TITLE: 'Hold on', SUBTITLE: 'Checking the add money status...' },
  SUCCESS: { TITLE: 'Yay! Top Up Successful!', SUBTITLE: 'has been added to your wallet' },
  FAILURE: {
    TITLE:
      'We’re sorry, your payment couldn’t go through! Please try again with a different method.',
  },
  OPEN: "We're still checking your earlier payment",
} as const;
