import { expect, test } from 'vitest';
import { stepAfterCheck } from './cart-payment-step';

const cart = {
  meta: { cart_footer: { value: { text: '₹250' } }, wallet_info: { is_sufficient: true } },
  unavailableItemsCount: 0,
  isAccepted: true,
  sumAskedFor: '₹250',
};

test.each([
  ['the cart that was on screen', {}, 'checkOut'],
  ['another sum', { sumAskedFor: '₹240' }, 'tryAgain'],
  ['lines that ran out', { unavailableItemsCount: 1, isAccepted: false }, 'showCart'],
  ['a refused cart', { isAccepted: false }, 'tryAgain'],
  ['too little money by now', { meta: { wallet_info: { is_sufficient: false } } }, 'showCart'],
  ['no word of the wallet', { meta: {} }, 'showCart'],
] as const)('%s', (_, change, step) => {
  expect(stepAfterCheck({ ...cart, ...change })).toBe(step);
});
