/*
 * Pins down which answers count as accepted, among them null and one without a status code, and
 * which text stands in for an empty message.
 */
import { expect, test } from 'vitest';
import { refusalOf } from './refusal';

test.each([
  [{ statusCode: 0, statusMessage: 'success' }, undefined],
  [{ statusCode: 200 }, undefined],
  [{ data: {} }, undefined],
  [null, undefined],
  [{ statusCode: 1, statusMessage: 'Closed today' }, 'Closed today'],
  [{ statusCode: 500, statusMessage: '' }, 'Oops something went wrong'],
])('%o is refused with %s', (answer, refusal) => {
  expect(refusalOf(answer)).toBe(refusal);
});
