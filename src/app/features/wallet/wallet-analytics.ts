/**
 * Gathers the fixed names that screens send to analytics, grouped into clicks and impressions, so
 * that a component refers to an entry instead of writing the text itself. Entries that follow a
 * common pattern are built by the two helpers at the end; those whose event name departs from it
 * are written out. What gets reported is the text, not the key: a key can be renamed freely, while
 * a changed text starts a new name in the reports. The const assertion makes the entries read-only
 * for the compiler, but doesn't freeze them at run time.
 */
const BUTTON_CLICK = 'button_click';

/** Names under which wallet, payment and cart screens report. */
export const WALLET_ANALYTICS = {
  CLICK: {
    HELP: { OBJECT_NAME: 'wallet_get_help', EVENT_NAME: BUTTON_CLICK },
    VIEW_TRANSACTIONS: { OBJECT_NAME: 'view_transactions', EVENT_NAME: BUTTON_CLICK },
    AMOUNT_TO_ADD: { OBJECT_NAME: 'amount_to_add_text', EVENT_NAME: 'amount_to_add_text_click' },
    AMOUNT_SELECTION: { OBJECT_NAME: 'amount_selection', EVENT_NAME: 'amount_selection_click' },
    PAYMENT_SECTION_ACCORDION: { OBJECT_NAME: 'accordion', EVENT_NAME: 'accordion_click' },
    PAYMENT_MODE_ITEM: {
      OBJECT_NAME: 'payment_mode_selection',
      EVENT_NAME: 'payment_mode_selection_click',
    },
    MULTIPLE_PAYMENT_ADD_BUTTON_CLICK: {
      OBJECT_NAME: 'multiple_payment_add_button_click',
      EVENT_NAME: 'multiple_payment_add_button',
    },
  },
  IMPRESSION: {
    WALLET_AMOUNT: impression('wallet_amount'),
    PAYMENT_MODE_WIDGET: impression('payment_mode_widget'),
    PAYMENT_MODE_ITEM: impression('payment_mode_selection'),
    PAYMENT_MODE_SELECTED: {
      OBJECT_NAME: 'payment_mode_selected',
      EVENT_NAME: 'payment_mode_selected',
    },
    SAVED_CARD_CVV: { OBJECT_NAME: 'cvv_text_box', EVENT_NAME: 'cvv_text_box_click' },
    PAY_BUTTON: { OBJECT_NAME: 'pay_button', EVENT_NAME: 'pay_button_click' },
    PAYMENT_LOADER: { OBJECT_NAME: 'hold_on', EVENT_NAME: 'screenview', MODAL_NAME: 'hold_on' },
    PAYMENT_FAILURE: modal('wallet_recharge_failure'),
    PAYMENT_SUCCESS: modal('wallet_recharge_success'),
    NEW_CARD: modal('new_card'),
    PAYMENT_FAILURE_BUTTON: { OBJECT_NAME: 'got it', EVENT_NAME: BUTTON_CLICK },
    PAYMENT_CHECKOUT_INITIATE: impression('payment_checkout_initiate'),
    STANDARD_CHECKOUT_INITIATE: impression('standard_checkout_initiate'),
    STANDARD_CHECKOUT_RAZORPAY_TRIGGER: impression('standard_checkout_razorpay_trigger'),
    STANDARD_CHECKOUT_RAZORPAY_FAILURE_BLOCKED: impression(
      'standard_checkout_razorpay_failure_blocked',
    ),
    STANDARD_CHECKOUT_RAZORPAY_SUCCESS_BLOCKED: impression('standard_checkout_razorpay_blocked'),
    STANDARD_CHECKOUT_BACKGROUND_SUCCESS: impression('standard_checkout_background_success'),
    STANDARD_CHECKOUT_RAZORPAY_SUCCESS: impression('standard_checkout_razorpay_success'),
    STANDARD_CHECKOUT_RAZORPAY_FAILURE: impression('standard_checkout_razorpay_failure'),
    STANDARD_CHECKOUT_CAPTURE: impression('standard_checkout_capture'),
    CUSTOM_CHECKOUT_INITIATE: impression('custom_checkout_initiate'),
    CUSTOM_CHECKOUT_RAZORPAY_TRIGGER: impression('custom_checkout_razorpay_trigger'),
    CUSTOM_CHECKOUT_RAZORPAY_SUCCESS: impression('custom_checkout_razorpay_success'),
    CUSTOM_CHECKOUT_RAZORPAY_FAILURE: impression('custom_checkout_razorpay_failure'),
    CUSTOM_CHECKOUT_CAPTURE: impression('custom_checkout_capture'),
    CUSTOM_CHECKOUT_VALIDATION_ERROR: impression('custom_checkout_validation_error'),
    CUSTOM_CHECKOUT_CAPTURE_SUCCESS: impression('custom_checkout_capture_success'),
    CUSTOM_CHECKOUT_CAPTURE_FAILURE: impression('custom_checkout_capture_failure'),
    TRANSACTION_CARD: impression('transaction_card'),
    TRANSACTION_VIEW_MORE: { OBJECT_NAME: 'view_more', EVENT_NAME: BUTTON_CLICK },
    INITIATE_CART_CHECKOUT: impression('cart_checkout_initiate_wallet'),
    CART_CHECKOUT_SUCCESS: impression('cart_checkout_wallet_success'),
    CART_CHECKOUT_FAILURE: impression('cart_checkout_wallet_failure'),
    INITIATE_CHECKOUT: impression('cart_checkout_initiate'),
    CHECKOUT_SUCCESS: impression('cart_checkout_success'),
    CHECKOUT_FAILURE: impression('cart_checkout_failure'),
    COUPON_APPLY_MODAL_SUCCESS: {
      OBJECT_NAME: 'offer_applied',
      EVENT_NAME: 'offer_applied_modal_view',
    },
    MORE_INFO: {
      OBJECT_NAME: 'delivery_timeline_component',
      EVENT_NAME: BUTTON_CLICK,
      OBJECT_VALUE: 'more_info',
    },
    DELIVERY_TIMELINE_MODAL: {
      OBJECT_NAME: 'delivery_timeline_component',
      EVENT_NAME: 'delivery_timeline_component_modal_view',
    },
    DELIVERY_SLOT_SELECTION_MODAL: {
      OBJECT_NAME: 'delivery_slot_selection_modal',
      EVENT_NAME: 'delivery_slot_selection_modal_view',
    },
  },
} as const;

/**
 * Builds an entry whose event name follows from its object name: 'wallet_amount' gives
 * 'wallet_amount_impression'. The type parameter keeps the exact text in the type, where a plain
 * string parameter would widen it. It must stay a function declaration, because the table above
 * calls it while the module loads, and only a hoisted function exists by then.
 */
function impression<Name extends string>(name: Name) {
  return { OBJECT_NAME: name, EVENT_NAME: `${name}_impression` } as const;
}

/**
 * Like the helper above, and hoisted for the same reason, but with the name repeated as
 * MODAL_NAME: 'new_card' gives the event 'new_card_modal' and the modal 'new_card'. It doesn't fit
 * entries with another ending, such as 'offer_applied_modal_view', or with an event name of their
 * own, such as 'screenview'.
 */
function modal<Name extends string>(name: Name) {
  return { OBJECT_NAME: name, EVENT_NAME: `${name}_modal`, MODAL_NAME: name } as const;
}
