import { pathOf } from '../../core/navigation/page-in-front';
import { ROUTES } from '../../core/navigation/routes';

const CART = `/${ROUTES.CART.PATH}`;

/** The pages whose content is the cart, and which an empty one leaves. */
export const showsCart = (url: string): boolean =>
  [CART, `/${ROUTES.OFFERS.PATH}`].includes(pathOf(url));

/** The cart page, and the wallet that brings its money: both say how an order went. */
export const tellsOfOrder = (url: string): boolean =>
  pathOf(url) === CART || (pathOf(url) === `/${ROUTES.WALLET.PATH}` && /[?&]cart=true/.test(url));
