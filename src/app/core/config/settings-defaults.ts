import { APP_DEFAULTS } from './defaults/app.defaults';
import { ANALYTICS_DEFAULTS } from './defaults/analytics.defaults';
import { PAYMENT_DEFAULTS } from './defaults/payment.defaults';
import { CATALOGUE_DEFAULTS } from './defaults/catalogue.defaults';
import { CART_DEFAULTS } from './defaults/cart.defaults';
import { ORDERS_DEFAULTS } from './defaults/orders.defaults';
import { SUPPORT_DEFAULTS } from './defaults/support.defaults';
import { ADDRESS_DEFAULTS } from './defaults/address.defaults';
import { ADDRESS_FORM_DEFAULTS } from './defaults/address-form.defaults';
import { REFERRAL_DEFAULTS } from './defaults/referral.defaults';

/** Setting name to the value that holds while the server sends none. */
export const SETTINGS_DEFAULTS = {
  ...APP_DEFAULTS,
  ...ANALYTICS_DEFAULTS,
  ...PAYMENT_DEFAULTS,
  ...CATALOGUE_DEFAULTS,
  ...CART_DEFAULTS,
  ...ORDERS_DEFAULTS,
  ...SUPPORT_DEFAULTS,
  ...ADDRESS_DEFAULTS,
  ...ADDRESS_FORM_DEFAULTS,
  ...REFERRAL_DEFAULTS,
};
