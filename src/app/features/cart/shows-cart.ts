import { ROUTES } from '../../core/navigation/routes';

/** The pages whose content is the cart, and which an empty one leaves. */
export function showsCart(url: string): boolean {
  const [, page] = url.split(/[/?#]/);
  return page === ROUTES.CART.PATH || page === ROUTES.OFFERS.PATH;
}
