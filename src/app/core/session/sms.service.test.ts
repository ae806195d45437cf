/*
 * Checks that the first six digits in a row are the code, and that shorter runs give null.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { SmsService } from './sms.service';

it.each([
  ['Your code is 123456. abc+DEF', '123456'],
  ['12345678', '123456'],
  ['12345 6', null],
  [undefined, null],
])('finds in %j the code %j', (Message, code) => {
  expect(TestBed.inject(SmsService).getOtp({ Message })).toBe(code);
});
