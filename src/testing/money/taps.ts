/*
 * Does to the pages in front what a tap on their templates would do, and reads the cart from the
 * store to decide whether there is anything to tap. The square brackets reach members that the
 * page classes keep to their templates. Paying also leaves marks on the tab: `tap` for a tap that
 * may lead to one order, and `shown` for the cart that was on screen.
 */
import { Store } from '@ngrx/store';
import { CartPage } from '../../app/features/cart/cart-page/cart-page';
import { CartAdapter } from '../../app/features/cart/cart.adapter';
import { linesOf } from '../../app/features/cart/cart-request';
import { CartService } from '../../app/features/cart/cart.service';
import { selectCartState } from '../../app/features/cart/store/cart.selectors';
import { OrderRoad } from '../../app/features/checkout/order-road';
import { selectPaymentMethods } from '../../app/features/wallet/store/wallet.selectors';
import { PaymentOutcome } from '../../app/features/checkout/payment-status/payment-outcome';
import { PaymentRoad } from '../../app/features/checkout/payment-road';
import { cartText } from './books';
import type { Tab } from './tab';

/** What the templates of the pages do when somebody taps. */

const cartOf = (tab: Tab) => tab.get(Store).selectSignal(selectCartState)();

/**
 * From sku to quantity. A line without a sku counts under 0, and of two lines with the same sku
 * the later one stays.
 */
export function piecesInCart(tab: Tab): Map<number, number> {
  const lines = linesOf(cartOf(tab));
  return new Map(lines.map(({ sku_id = 0, quantity }) => [sku_id, quantity]));
}

/**
 * True only if unavailable items are all that is left; a cart with nothing in it at all is not
 * sold out.
 */
export function isSoldOut(tab: Tab): boolean {
  const { cartItems, unavailableItems } = cartOf(tab);
  return !cartItems.length && !!unavailableItems?.length;
}

/**
 * The app is given the new total, not the difference: with 2 in the cart, 3 is sent.
 */
export function addPiece(tab: Tab, skuId: number): void {
  const quantity = tab.get(CartAdapter).variantsQuantity([skuId]).qty + 1;
  const line = tab.get(CartService).getCartItemFromSku(skuId, quantity);
  tab.get(CartAdapter).updateItemInCart(line, tab.pages.path === '/cart');
}

/** Closes the sheet in front, if there is one; a sheet that tells of a success goes by itself. */
export function closeSheet(tab: Tab): boolean {
  // While an order is at "initiate" its sheet can't be closed. Any other status but "success" is
  // closed as a failure, "unknown" included.
  const cart = tab.pages.find(CartPage);
  const order = cart?.['cartCheckoutStatus']();
  if (cart && order && order !== 'initiate') {
    cart['closeCheckout'](order === 'success' ? 'success' : 'failure');
    return true;
  }
  const wallet = tab.pages.find(PaymentOutcome);
  if (!wallet) return false;
  // The order's sheet goes before that of the top-up. With the order at "initiate" and the top-up
  // at "success", the first two branches don't apply and the top-up's sheet is closed.
  const [status, topUp] = [wallet['checkoutStatus'](), wallet['captureStatus']()];
  if (status === 'success') wallet['closeOrderSuccess']();
  else if (status && status !== 'initiate') wallet['closeOrderFailure']();
  else if (topUp === 'success') wallet['closeTopUpSuccess']();
  else if (topUp) wallet['closeTopUpFailure']();
  else return false;
  return true;
}

/** A sheet says that nobody knows yet what became of an order. */
export const isLooking = (tab: Tab): boolean => cartOf(tab).cartCheckoutStatus === 'unknown';

/** The button of that sheet: "Look again", or "My Orders" once the app can't find out by itself. */
export function findOut(tab: Tab): void {
  const road = tab.get(OrderRoad);
  if (!isLooking(tab)) return;
  if (road.mustSeeOrders()) road.goToMyOrders();
  else void road.lookAgain();
}

export const hasPayButton = ({ pages }: Tab): boolean =>
  !!pages.find(CartPage) || !!pages.find(PaymentRoad);

/** The button at the bottom of the cart or of the wallet. */
export function tapPay(tab: Tab): void {
  // A sheet covers the button, so this tap is used up by closing it, and paying takes another one.
  if (closeSheet(tab)) return;
  const cart = tab.pages.find(CartPage);
  const wallet = tab.pages.find(PaymentRoad);
  if (cart) payAtCart(tab, cart);
  else if (wallet) payAtWallet(tab, wallet);
}

function payAtCart(tab: Tab, page: CartPage): void {
  const { cartItems, unavailableItems, cartMeta } = cartOf(tab);
  if (page['isLoading']() || page['isCartEmpty']() || unavailableItems?.length) return;
  const road = tab.get(OrderRoad);
  // A tap on a busy road starts nothing, so it must neither count as a new consent nor replace the
  // cart noted for the running order. Both marks are set before the road is taken, as the order
  // may be sent from there.
  if (!road.isBusy()) {
    tab.tap = { isSpent: false };
    tab.shown = cartText(
      cartItems.map((line) => ({
        skuId: line.sku_id ?? 0,
        quantity: line.quantity,
        day: line.delivery_date,
        slot: line.time_slot,
      })),
      cartMeta?.payment_data?.real_amount ?? 0,
    );
  }
  // If the cart tells that 50 rupees are missing, 50 goes to `topUp`. Without any wallet info the
  // cart counts as not covered, and the sum is 0.
  const { is_sufficient: isSufficient, extra_required: missing = 0 } = cartMeta?.wallet_info ?? {};
  if (isSufficient) void road.payFromWallet();
  else void road.topUp(missing);
}

function payAtWallet(tab: Tab, road: PaymentRoad): void {
  // Looks at the first option of each section only, and takes the first section where that one has
  // a standard checkout. If there is none, the tap does nothing.
  const [selectedSection] = tab
    .get(Store)
    .selectSignal(selectPaymentMethods)()
    .filter(({ options }) => options?.[0]?.payment_info?.standardCheckout);
  const selectedOption = selectedSection?.options?.[0];
  if (!selectedSection || !selectedOption) return;
  // Only a visit that has a cart can end in an order; a mere top-up leaves no tap behind, nor does
  // a tap during a running payment.
  if (!road.paymentOngoing() && road.visit.cart) tab.tap = { isSpent: false };
  road.select({ selectedSection, selectedOption });
  road.pay();
}
