import type { Api } from './api.ts';

export function cart(api: Api): void {
  // An empty cart has no offer to tell of.
  api.on('POST cart/v1/mini-cart', () => ({}));
}
