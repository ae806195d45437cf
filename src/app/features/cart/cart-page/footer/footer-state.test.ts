/*
 * Pins down the pure footer functions: which kind wins when several needs are unmet, how the
 * heights add up and how the texts count. No component is created, since the functions take plain
 * values.
 */
import { expect, test } from 'vitest';
import { errorFooterTexts, footerHeights, footerKind } from './footer-state';

/**
 * A cart with nothing left to do. Each row below overrides just the fields it is about.
 */
const ready = {
  unavailableItemsCount: 0,
  hasAddress: true,
  isBillingDetailsSetup: true,
  isUserNSA: false,
  isAddressRevampM2Enabled: false,
};

// The second row lacks everything at once and still expects 'unavailable', which fixes the order
// of precedence.
test.each([
  [{}, 'payment'],
  [{ unavailableItemsCount: 1, hasAddress: false, isBillingDetailsSetup: false }, 'unavailable'],
  [{ isBillingDetailsSetup: false }, 'billing'],
  [{ hasAddress: false, isBillingDetailsSetup: false }, 'address'],
  [{ hasAddress: false, isAddressRevampM2Enabled: true }, 'newAddress'],
  [{ hasAddress: false, isAddressRevampM2Enabled: true, isUserNSA: true }, 'address'],
] as const)('with %j the footer is for %s', (needs, kind) => {
  expect(footerKind({ ...ready, ...needs })).toBe(kind);
});

test('the footer keeps room for what it draws', () => {
  const heights = (hasSlot: boolean, hidesWallet: boolean, isWalletDisabled: boolean) =>
    footerHeights('payment', { hasSlot, hidesWallet, isWalletDisabled });
  expect(heights(false, false, false)).toEqual({ footer: 245, miniCart: 147 });
  // A disabled wallet starts from 262 and 165; the slot adds 60 and the hidden wallet row takes
  // 55, giving 267 and 170.
  expect(heights(true, true, true)).toEqual({ footer: 267, miniCart: 170 });
  const onItsSide = { hasSlot: true, hidesWallet: false, isWalletDisabled: false };
  // Slot and wallet are both visible but share one row, so 60 + 48 = 108.
  expect(footerHeights('payment', onItsSide, true).miniCart).toBe(108);
});

test('one unavailable line is told in the singular', () => {
  expect(errorFooterTexts('unavailable', 1).errorTitle).toBe('1 item unavailable');
  expect(errorFooterTexts('unavailable', 2).ctaTitle).toBe('Remove unavailable items');
});
