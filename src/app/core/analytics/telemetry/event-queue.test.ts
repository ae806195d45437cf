/*
 * Drives the queue with fake timers and a stubbed `fetch`, which takes its answers from `answers`
 * (202 once that list is empty) and notes the names in each batch.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventQueue } from './event-queue';

const answers: (number | 'down')[] = [];
const batches: string[][] = [];
let queue: EventQueue;

beforeEach(() => {
  vi.useFakeTimers();
  answers.length = batches.length = 0;
  vi.stubGlobal('fetch', async (_url: string, { body }: { body: string }) => {
    const batch = JSON.parse(body) as { name: string }[];
    batches.push(batch.map(({ name }) => name));
    const answer = answers.shift() ?? 202;
    if (answer === 'down') throw new TypeError('Failed to fetch');
    return { status: answer };
  });
  // The `name` of an event must win over this one, or the batches would read 'from the visit'.
  queue = new EventQueue({ userId: 1, name: 'from the visit' });
  return () => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  };
});

const add = (...names: string[]) => {
  for (const name of names) queue.add({ eventType: 'test', name });
  return vi.runAllTimersAsync();
};

test('events leave together; an outage keeps them in order, a refusal drops them', async () => {
  // 'down' and 503 keep `a` and `b` waiting, so they go out three times; 403 drops `e`, which is
  // missing beside `f`.
  answers.push('down', 503, 202, 403);
  await add('a', 'b');
  await add('c');
  await add('d');
  await add('e');
  await add('f');
  expect(batches).toEqual([['a', 'b'], ['a', 'b', 'c'], ['a', 'b', 'c', 'd'], ['e'], ['f']]);
});

test('a long outage doesn’t fill the memory', async () => {
  answers.push('down');
  await add(...Array.from({ length: 500 }, (_, index) => String(index)));
  await add('last');
  // Of the 500, 300 stay after the failure; `last` makes 301.
  expect(batches[1]).toHaveLength(301);
  expect(batches[1]?.at(-1)).toBe('last');
});
