/*
 * Checks the messages of nameError and emailError, where an empty string means valid.
 */
import { expect, test } from 'vitest';
import { emailError, nameError } from './profile-form';

const BLANK = "This can't be blank";

// Two spaces aren't an empty first name: with 'Rao' the trimmed whole is 'Rao' and passes, while
// with no last name nothing remains and the name is invalid.
test.each([
  ['', 'Rao', BLANK],
  ['  ', '', 'Invalid name'],
  ['  ', 'Rao', ''],
  ['Asha', '', ''],
  ['Asha', 'Rao!', 'Invalid name'],
])('the name "%s" "%s": %s', (firstName, lastName, error) => {
  expect(nameError({ firstName, lastName, email: '', mobileNumber: '' })).toBe(error);
});

test.each([
  ['  ', BLANK],
  [' asha@example.com ', ''],
  ['asha@example.c', 'Invalid email'],
])('the email "%s": %s', (email, error) => {
  expect(emailError({ firstName: '', lastName: '', email, mobileNumber: '' })).toBe(error);
});
