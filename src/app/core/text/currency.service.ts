/*
 * Formats an amount as rupee text with the minus sign before the symbol, and gives an empty text
 * for what isn't a number.
 */
import { Injectable } from '@angular/core';
import { roundNumber } from './rounding';

const RUPEE_SIGN = '\u20B9';

@Injectable({ providedIn: 'root' })
export class CurrencyService {
  toText(amount: number | string | null | undefined, decimals?: number, showSymbol = true): string {
    const value = roundNumber(amount, decimals);
    if (Number.isNaN(value)) return '';
    const sign = value < 0 ? '-' : '';
    const [whole = '', fraction] = Math.abs(value)
      .toFixed(decimals ?? 2)
      .split('.');
    // Commas go before each group of three: 1234567 becomes 1,234,567.
    const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ',');
    const isFractionShown = fraction && !(decimals === undefined && fraction === '00');
    return `${sign}${showSymbol ? RUPEE_SIGN : ''}${grouped}${isFractionShown ? `.${fraction}` : ''}`;
  }
}
