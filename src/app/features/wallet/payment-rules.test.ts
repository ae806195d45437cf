/*
 * Pins down the rules for amounts, visits, new cards, button labels and the check before a
 * payment. Most cases are table rows of input and expected result, so a new rule usually needs
 * just another row.
 */
import { expect, test } from 'vitest';
import { getButtonText } from './button-text';
import { readNewCard } from '../checkout/card-form/card-data';
import { validateRazorpayCustomCheckoutSelectedPaymentInfo } from '../checkout/payment-check';
import { amountMessage, readAmount } from '../checkout/amount';
import { readWalletVisit } from '../checkout/wallet-visit';
import type { PaymentOption, PaymentSelection } from './wallet.records';

// Fractions are cut off, so '12.75' gives 12. Both limits are inclusive: 20000 passes and 20001
// does not. An empty text reads as NaN and draws no message. When the cart sets a need, its own
// message takes the place of the general minimum.
test.each([
  ['12.75', undefined, 12, ''],
  ['250abc', 250, 250, ''],
  ['', 250, NaN, ''],
  ['0', undefined, 0, 'Amount too low! Add more than ₹1.'],
  ['0', 250, 0, 'Amount too low. Add a minimum of 250 to pay for this order.'],
  ['20000', undefined, 20000, ''],
  ['20001', undefined, 20001, 'Amount too high! You can add upto ₹ 20,000 to the wallet at once.'],
])('the amount "%s" with a cart that needs %s', (text, need, amount, message) => {
  expect(readAmount(text)).toBe(amount);
  expect(amountMessage(amount, need)).toBe(message);
});

// The cart's 149.2 is rounded up to 150, unlike typed text, so the top-up is not short of the
// order. Only 'true' is shown to count as a cart; '1' does not.
test('a visit reads what the cart sends', () => {
  expect(readWalletVisit({ amount: '149.2', cart: 'true', coupon: 'FRESH' })).toEqual({
    amount: 150,
    cart: true,
    coupon: 'FRESH',
  });
  expect(readWalletVisit({ amount: 'NaN', cart: '1' })).toEqual({ cart: false, coupon: '' });
});

// The first number has 19 digits, and none may be cut. Month and year come out as numbers, while
// unusable fields are left out.
test('a new card keeps all its digits, and is saved only when asked to', () => {
  expect(readNewCard({ card: '6304 0000 0000 0000 123', expiry: '05/27', save: 0 })).toEqual({
    'card[number]': '6304000000000000123',
    'card[expiry_month]': 5,
    'card[expiry_year]': 27,
  });
  expect(readNewCard({ card: '4111 x', expiry: '', save: 1 })).toEqual({ save: 1 });
});

const option = (fields: Partial<PaymentOption>): PaymentOption => ({
  id: 'one',
  method: 'upi',
  gateway_partner: 'razorpay',
  payment_info: {},
  ...fields,
});

// The label can come from the wallet name, the option's method or its title, depending on the
// group's method.
test.each([
  [500, option({}), undefined, 'PAY ₹500 WITH UPI'],
  [undefined, option({ payment_info: { wallet: 'larkpay' } }), 'wallet', 'PAY ₹0 WITH LARKPAY'],
  [NaN, option({ method: 'card' }), 'preferred', 'PAY ₹0 WITH CARD'],
  [20, option({ desc: { title: 'Pay later' } }), 'others', 'PAY ₹20 WITH PAY LATER'],
])('the pay button for %s', (amount, one, method, text) => {
  expect(getButtonText(amount, one, method)).toBe(text);
});

const card = { 'card[number]': '4111', 'card[name]': 'Asha' };
const rest = { 'card[cvv]': '1', 'card[expiry_month]': 5, 'card[expiry_year]': 27 };
// Maestro may omit expiry and CVV only when validateExpiryAndCvv is false. Empty details end in
// 'unknown', not 'missingFields'.
test.each([
  ['newCard', 'card', { ...card, ...rest }, null],
  ['newCard', 'card', card, 'missingFields'],
  ['newCard', 'card', { ...card, network: 'maestro', validateExpiryAndCvv: false }, null],
  ['newCard', 'card', { ...card, network: 'maestro', validateExpiryAndCvv: true }, 'missingFields'],
  ['newCard', 'card', {}, 'unknown'],
  ['saved', 'card', { token: 'a' }, null],
  ['saved', 'preferred', { method: 'upi' }, 'unknown'],
  ['saved', 'preferred', { method: 'card' }, null],
] as const)('%s by %s with %j ends in %s', (id, method, details, error) => {
  const selection: PaymentSelection = {
    selectedSection: { group: 'card', method, options: [], validate: true },
    selectedOption: option({ id }),
  };
  const check = (one: PaymentSelection) =>
    validateRazorpayCustomCheckoutSelectedPaymentInfo(one, details).error;
  expect(check(selection)).toBe(error);
  // The same details must pass once the section switches validation off, whatever the row
  // expected.
  const unchecked = { ...selection.selectedSection, validate: false };
  expect(check({ ...selection, selectedSection: unchecked })).toBeNull();
});
