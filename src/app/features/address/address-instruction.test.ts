/*
 * Checks the three outcomes of instructionOf: saved fields gathered into an instruction, a changed
 * instruction handed back, and undefined where the address holds none.
 */
import { expect, test } from 'vitest';
import { EMPTY_INSTRUCTION, instructionOf } from './address-instruction';

test('an address brings its photos along until the customer changes them', () => {
  const doorImage1 = { signed_url: 'https://store.test/a', reference_path: 'a' };
  const saved = { textInstruction: 'Blue gate', doorImage1, doorImage2: null };
  expect(instructionOf(saved)).toEqual({
    ...EMPTY_INSTRUCTION,
    textInstruction: 'Blue gate',
    doorImage1: { url: 'https://store.test/a', reference_path: 'a' },
  });
  // toBe demands the very same object. An instruction with nothing but nulls still wins over the
  // saved text and photo.
  expect(instructionOf({ ...saved, instruction: EMPTY_INSTRUCTION })).toBe(EMPTY_INSTRUCTION);
  expect(instructionOf({ doorNumber: '12' })).toBeUndefined();
});
