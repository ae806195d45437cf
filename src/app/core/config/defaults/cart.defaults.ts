/**
 * Default texts and settings for the order success screen and the billing prompts. A record from
 * the server replaces the one here and isn't merged with it: if it sends only a `title` for
 * `orderSuccessScreenConfig`, the reader finds no `displayTimer`. Both confirmation modals have
 * the same members and differ only in their success texts.
 */
export const CART_DEFAULTS = {
  orderSuccessScreenConfig: {
    displayTimer: 5000,
    title: 'Order Success!',
    subtitle: 'Tomorrow is already off to a Quellfair start',
    mediaUrl: '',
  },
  billingDetailsGoBack: {
    title: 'You are one step away from placing your order!',
    text: "We don't want you to miss out on important payment communications.",
    btn1: 'Add details now',
    btn2: 'Enter later',
  },
  billingConfirmationModal: {
    loadingTitle: 'Hold on a moment!',
    loadingSubtitle: 'Please wait while we are saving your details',
    successTitle: 'Billing details are saved succesfully',
    successSubtitle: 'This will help us provide you a hassle free experience!',
  },
  billingConfirmationModalFromAddress: {
    loadingTitle: 'Hold on a moment!',
    loadingSubtitle: 'Please wait while we are saving your details',
    successTitle: 'Address & billing details are saved successfully',
    successSubtitle: 'This will help us provide a hassle free delivery experience',
  },
  billingDetailsCollectionOnCart: { variant: { type: '' } },
};
