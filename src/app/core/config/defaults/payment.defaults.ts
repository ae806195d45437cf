/**
 * Default payment settings: two experiments that start as 'control', and a loader that starts
 * switched off.
 */
export const PAYMENT_DEFAULTS = {
  enableBackgroundCheckout: { variant: { type: 'control' } },
  razorpayPaymentSessionRecreated: { variant: { type: 'control' } },
  razorpayCustomCheckoutLoader: false,
  razorpayCustomCheckoutLoaderTimeout: 7000,
  razorpayCustomCheckoutLoaderMessage: 'Navigating to partner page, You are almost there!',
};
