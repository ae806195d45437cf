/*
 * Checks stepAfterCheck with a table in which each row alters a cart that would be ordered and
 * names the step expected instead.
 */
import { expect, test } from 'vitest';
import { stepAfterCheck } from './cart-payment-step';

const footer = (text: string) => ({ cart_footer: { value: { text } } });
const meta = { ...footer('₹250'), wallet_info: { is_sufficient: true } };
const later = { delivery_date_changed_header_info: { title: 'Some items will come later' } };
/**
 * The starting point passes every check, so a row's result comes from its own change.
 */
const cart = {
  meta,
  unavailableItemsCount: 0,
  isAccepted: true,
  shown: footer('₹250'),
};

// Changes are merged shallowly: a row with its own meta replaces all of it, so an empty meta also
// lacks wallet_info.
test.each([
  ['the cart that was on screen', {}, 'checkOut'],
  ['another sum', { shown: footer('₹240') }, 'tryAgain'],
  ['a later day', { meta: { ...meta, ...later } }, 'tryAgain'],
  [
    'a later day that was on screen',
    { meta: { ...meta, ...later }, shown: { ...footer('₹250'), ...later } },
    'checkOut',
  ],
  ['lines that ran out', { unavailableItemsCount: 1, isAccepted: false }, 'showCart'],
  ['a refused cart', { isAccepted: false }, 'tryAgain'],
  ['too little money by now', { meta: { wallet_info: { is_sufficient: false } } }, 'showCart'],
  ['no word of the wallet', { meta: {} }, 'showCart'],
] as const)('%s', (_, change, step) => {
  expect(stepAfterCheck({ ...cart, ...change })).toBe(step);
});
