/*
 * Checks how amounts and quantities read as text, with both services taken from Angular's
 * injector.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test } from 'vitest';
import { CurrencyService } from './currency.service';
import { QuantityService } from './quantity.service';

// With decimals left undefined a whole amount shows no '.00', while an explicit 2 keeps '₹5.00'.
// An amount that rounds to zero must not keep its minus sign.
test.each([
  [1234.5, undefined, true, '₹1,234.50'],
  [1234.004, undefined, true, '₹1,234'],
  [99.999, undefined, true, '₹100'],
  [-50, undefined, true, '-₹50'],
  [-0.004, undefined, true, '₹0'],
  [20000, 0, true, '₹20,000'],
  [100000, undefined, true, '₹100,000'],
  [5.5, 1, false, '5.5'],
  [5, 2, true, '₹5.00'],
  [1.005, undefined, true, '₹1.01'],
  [0.1 + 0.2 - 0.3, undefined, true, '₹0'],
  [undefined, undefined, true, ''],
])('%s with %s decimals', (amount, decimals, showSymbol, expected) => {
  expect(TestBed.inject(CurrencyService).toText(amount, decimals, showSymbol)).toBe(expected);
});

// Numeric text counts like a number, a unit without an entry reads as Units, and a single pack
// adds no prefix.
test.each([
  ['kg', 2, undefined, '2 Kgs'],
  ['kg', '1.0', undefined, '1 Kg'],
  ['l', 0.5, undefined, '0.5 L'],
  ['pcs', 6, 2, '2 X 6 Pcs'],
  ['pcs', 6, 1, '6 Pcs'],
  ['sachet', 200, undefined, '200 Units'],
  ['box', 0, undefined, '0 Box'],
])('%s %s in %s packs', (unit, quantity, packs, expected) => {
  expect(TestBed.inject(QuantityService).toText(unit, quantity, packs)).toBe(expected);
});
