/**
 * Gathers the fixed wording for closing an account: the form, the instructions, the list of
 * reasons, the refund question and the two waiting messages. The entries are plain data and hold
 * no logic. The reasons differ from the rest in that they are also values for the server, so
 * correcting the spelling or wording of one changes what it is matched against, while the other
 * texts are only for reading.
 */
export const CLOSE_ACCOUNT_PAGE_TEXTS = {
  CLOSE_ACCOUNT_FORM_HEADER: 'Close Account',
  CLOSE_ACCOUNT_SELECT_PLACEHOLDER: 'Select Issue',
  CLOSE_ACCOUNT_COMMENT_PLACEHOLDER: 'Add Comments',
  CLOSE_ACCOUNT_INSTRUCTIONS_HEADER: 'How does this work?',
  CLOSE_ACCOUNT_INSTRUCTIONS_LIST: [
    'All your data, orders including subscriptions / membership / wallet balance if exists will be cancelled and refunded to source within 7-9 working days.',
    'Please note that source account is the one from which the transactions to wallet were carried out.',
    'Refund summary will be shared over SMS & WhatsApp within the next 10 minutes.',
  ],
  /** The server knows the reasons by these very letters. */
  CLOSE_ACCOUNT_ISSUES: [
    'My location is not servicable',
    'Did not like new proposition',
    'Unsatisfactory delivery experience',
    'Product prices are high',
    'Unable to get coupon benefit',
    'Other issues',
  ],
  REFUND_MODAL_HEADER: 'Are you sure you want to get refund for your wallet amount?',
  REFUND_MODAL_CONTENT:
    'Your entire wallet amount will be refunded back to the source account. Please note that source account is the one with which the transactions were carried out.',
  LOADER_TITLE: 'We hear you!',
  LOADER_SUBTITLE:
    'The refund can be initiated instantly, but we would want to show you something first.',
  REFUND_PROCESSING_TITLE: 'Hold On',
  REFUND_PROCESSING_SUBTITLE: 'We’re escalating your refund request',
} as const;
