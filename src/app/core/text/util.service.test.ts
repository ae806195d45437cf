/*
 * Exercises UtilService through Angular's injector: text conversion, change detection, list and
 * record helpers, and idle scheduling. A fresh lookup precedes each test, and stubbed globals are
 * restored afterwards so that the idle stub can't leak.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { UtilService } from './util.service';

let util: UtilService;
beforeEach(() => (util = TestBed.inject(UtilService)));
afterEach(() => vi.unstubAllGlobals());

// The double space must survive title case, and the random ids are checked for the fixed version
// digit 4 and a variant digit from 8 to b.
test('texts', () => {
  expect(util.toTitleCase('fresh  MILK')).toBe('Fresh  Milk');
  expect(util.camelToSnakeCase('doorNumber')).toBe('door_number');
  expect(util.getDateFromTimestamp('2024-05-03T10:00:00')).toBe('2024-05-03');
  expect(util.getDateFromTimestamp(7)).toBeNull();
  expect(util.getQueryParams({ q: 'milk & eggs', page: 2 })).toBe('q=milk%20%26%20eggs&page=2');
  expect(util.getQueryParams({})).toBe('');
  expect(util.uuid()).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
  expect(util.uuid()).not.toBe(util.uuid());
});

test('an input that was given an equal value has not changed', () => {
  // Two separate arrays with the same content, so a check by reference would wrongly report a
  // change.
  expect(util.canHandleChanges({ currentValue: [1], previousValue: [1] })).toBe(false);
  expect(util.canHandleChanges({ currentValue: [1], previousValue: undefined })).toBe(true);
  expect(util.canHandleChanges(undefined)).toBe(false);
});

test('lists and records', () => {
  expect(util.chunkArray([1, 2, 3], 2)).toEqual([[1, 2], [3]]);
  expect(util.removeNullAtributes({ a: 0, b: null, c: undefined })).toEqual({ a: 0 });
  expect(util.getNestedValue({ a: 1 }, undefined, 5)).toBe(5);
  expect(() => util.getNestedValue({}, 'a.')).toThrow('Impossible to get null property');
});

test('waits for the idle callback, or for a timer where there is none', async () => {
  // Runs the callback at once and returns 3 as the handle, which executeWhenIdle has to pass on.
  const requestIdleCallback = vi.fn((callback: () => void) => (callback(), 3));
  vi.stubGlobal('requestIdleCallback', requestIdleCallback);
  const callback = vi.fn();
  expect(util.executeWhenIdle(callback, 2000)).toBe(3);
  expect(requestIdleCallback).toHaveBeenCalledWith(expect.any(Function), { timeout: 2000 });

  // The service tests with 'in', so the property has to go; setting it to undefined would still
  // choose the idle branch.
  Reflect.deleteProperty(window, 'requestIdleCallback');
  util.executeWhenIdle(callback);
  // The count is 2 because the same callback already ran once through the stub.
  await vi.waitFor(() => expect(callback).toHaveBeenCalledTimes(2));
});
