/*
 * Sends single answers through both operators: `needs` lets a page pass or fails with
 * `ApiStatusError`, and `withLists` fills in lists that are null or absent.
 */
import { firstValueFrom, of } from 'rxjs';
import { expect, test } from 'vitest';
import { ApiStatusError } from './api-request';
import { needs, withLists } from './usable-answer';

type Page = { list?: string[] | null; title?: string } | null;

test.each([
  [null, false],
  ['a text', false],
  [{}, false],
  [{ list: null }, false],
  [{ list: [] }, true],
])('%j is a page: %s', async (answer, isUsable) => {
  const page = firstValueFrom(of(answer as Page).pipe(needs('list')));
  // `toBe` compares identity, so a usable answer has to come through uncopied; an empty list is
  // enough to be usable.
  if (isUsable) expect(await page).toBe(answer);
  else await expect(page).rejects.toBeInstanceOf(ApiStatusError);
});

test.each([
  [{}, { list: [] }],
  [
    { list: null, title: 'a' },
    { list: [], title: 'a' },
  ],
  [{ list: ['a'] }, { list: ['a'] }],
])('%j has a list', async (answer, read) => {
  expect(await firstValueFrom(of(answer as Page).pipe(withLists('list')))).toEqual(read);
});
