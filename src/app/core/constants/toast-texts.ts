/**
 * Holds the texts of the app's toasts, grouped by subject. The WhatsApp pair stands on its own
 * because two keys of the table point to this one object, so an edit here changes both.
 */
const WHATSAPP_OPT_IN = {
  SUCCESS: 'WhatsApp setting updated successfully!',
  ERROR: 'Unable to update WhatsApp setting',
} as const;

/**
 * Entries differ in depth: `COPY_BLOCK` is a text, while `ADDRESS` is a group with a text for each
 * outcome, so a group can't be shown as it is. `ORDER_UPDATED` holds the marker `[DATE_STRING]`,
 * which its reader has to replace first: with "Monday" it becomes "Your order for Monday has been
 * updated". The marker must therefore keep its exact spelling when the text is reworded. Since `as
 * const` fixes the keys, reading one that doesn't exist fails to compile, odd spellings such as
 * `PAYMENT_SUCCESSFULL` included.
 */
export const TOAST_TEXTS = {
  ADDRESS: { SUCCESS: 'Address saved successfully', ERROR: 'Unable to save address' },
  AUTH: {
    OTP_NOT_SENT: 'OTP could not be sent, please retry.',
    LOGOUT_SUCCESS_TEXT: 'You have successfully logged out.',
  },
  ADDONS: { CANCELLED: 'Your deliver once order is cancelled successfully.' },
  SUBSCRIPTIONS: {
    CANCELLED: 'You have successfully cancelled your subscription.',
    UPDATED: 'Subscription successfully updated!',
    QUANTITY_UPDATED: 'Order quantity updated',
    ORDER_UPDATED: 'Your order for [DATE_STRING] has been updated',
  },
  RECHARGE: { SUCCESS: 'Recharge successful!' },
  WALLET: { PAYMENT_SUCCESSFULL: 'Payment successful!' },
  VACATION: {
    CREATE: 'Deliveries successfully paused',
    CANCEL: 'Deliveries resumed successfully',
  },
  PROFILE: { SUCCESS: 'Details saved successfully', ERROR: 'Unable to save profile details' },
  DOORBELL: {
    SUCCESS: 'Door bell setting updated successfully!',
    ERROR: 'Unable to update door bell setting',
  },
  WHATSAPP_OPT_IN,
  WHATSAPP_OPT_IN_ORDER: WHATSAPP_OPT_IN,
  SOME_THING_WENT_WRONG: 'Sorry, something seems to have gone wrong.',
  STORAGE_IS_FULL: "Your browser's storage is full or blocked",
  REQUEST_PRODUCT: 'Your request has been submitted successfully',
  COPY_BLOCK: 'Copied to clipboard',
  MAX_REACHED: 'Sorry! You’ve reached the maximum order quantity of this item.',
  CART_ISSUE: 'Some issues in the cart. Please resolve the issues to continue.',
  DELIVERY_PROOF: {
    REPORT_IMAGE_ISSUE_MANDATORY: 'Please select an issue',
    REPORT_IMAGE_SUCCESS: 'Our team is working on this report. We will update you shortly',
  },
  SUPPORT: {
    L4_THUMBS_DOWN:
      'Sorry to hear that, please connect with an agent incase you need more assistance',
    L4_THUMBS_UP: 'Thank you for appreciation.',
  },
  GC_REMOVE: 'You are not using Grocery Cash to pay for this order.',
  VEXA_ACCESS: { CANCELLED: 'Vexa Access membership has been cancelled.' },
  DELETE_ACCOUNT: {
    SUCCESS:
      'Deletion of your account is in progress. Further details will be shared over the registered email ID within 24 hours.',
    ERROR: 'Unable to delete the account',
  },
} as const;
