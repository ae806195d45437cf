/*
 * Checks the error texts for e-mail addresses and names, including which message wins when the
 * checks run in turn.
 */
import { expect, test } from 'vitest';
import {
  getValidateEmailError,
  getValidateFirstNameError,
  getValidateLastNameError,
  isValidName,
} from './validation';

// The last two addresses pass the separate domain and first-character checks and fail only against
// the full pattern.
test.each([
  ['a@b.in', ''],
  ["O'Neil+shop@Mail.Example.com", ''],
  ['', /blank/],
  ['a@@b.in', /single @/],
  ['a.b.in', /single @/],
  ['a@bin', /domain portion/],
  ['@b.in', /username portion/],
  ['a b@c.in', /valid email address/],
  ['a@b_c.in', /valid email address/],
])('e-mail "%s"', (text, expected) => {
  // Matching against empty text would accept any message, so a valid address is checked with /^$/
  // instead.
  expect(getValidateEmailError(text)).toMatch(expected === '' ? /^$/ : expected);
});

test('names', () => {
  expect(getValidateFirstNameError('Jo')).toBe('');
  expect(getValidateFirstNameError('J')).toContain('2-20');
  expect(getValidateFirstNameError('Jo Ann')).toContain('alphabets');
  expect(getValidateLastNameError('')).toBe('');
  expect(getValidateLastNameError('a'.repeat(20))).toBe('');
  expect(getValidateLastNameError('a'.repeat(21))).toContain('20 characters');
  expect(isValidName("D'Souza Jr., 2")).toBe(true);
  expect(isValidName('<b>')).toBe(false);
});
