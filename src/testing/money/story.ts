/*
 * Draws a random evening and plays it through with one customer, who starts on the cart page with
 * apples. After the steps the goods are put back, the customer takes stock, and one last order is
 * tried if the books have no fault so far. Any fault ends in an Error that tells the whole story
 * line by line.
 */
import * as fc from 'fast-check';
import type { Clock } from './clock';
import { Customer } from './customer';
import type { LocalBackend } from './local-backend';
import { APPLES, BREAD, ON_SALE, DEEDS, type Step, anyStep } from './steps';
import { trace } from './trace';

const MOST_STEPS = 15;

/** An evening like others; a minute before midnight; month's end; the nights in which the clocks change. */
export const EVENINGS = [
  '2026-05-04T23:30:00',
  '2026-05-04T23:59:00',
  '2026-01-31T23:30:00',
  '2026-03-28T23:30:00',
  '2026-10-24T23:30:00',
] as const;

export interface Story {
  begins: string;
  /** Rupees in the wallet. */
  balance: number;
  steps: Step[];
  answers: fc.Scheduler;
}

/** With money for some orders, or not for one. */
export const anyStory: fc.Arbitrary<Story> = fc.record({
  begins: fc.constantFrom(...EVENINGS),
  balance: fc.constantFrom(1000, 150),
  steps: fc.array(anyStep, { maxLength: MOST_STEPS, size: 'max' }),
  answers: fc.scheduler(),
});

/**
 * Counts on across stories, the first customer having 9000000001. Replays while shrinking get a
 * new number too, so they don't meet the orders of an earlier run.
 */
let lastPhone = 9_000_000_000;

/** Fails with what was done and what is wrong then. */
export async function play(
  { begins, balance, steps, answers }: Story,
  clock: Clock,
  backend: LocalBackend,
): Promise<void> {
  // Needed at both ends: an earlier story may have left the apples sold out, and so may the steps
  // of this one before the last order.
  const restock = async () => {
    for (const id of [APPLES, BREAD]) await backend.changeSku(id, ON_SALE);
  };
  const done: string[] = [];
  clock.start(begins);
  const customer = new Customer(clock, backend, answers, String(++lastPhone), balance);
  try {
    await restock();
    await customer.arrive();
    customer.add(APPLES);
    customer.openCart();
    await customer.wait();
    for (const { does, then } of steps) {
      const step = DEEDS[does];
      if (!step) throw new Error(`There is no step "${does}"`);
      const deed = await step(customer);
      done.push(
        `- ${typeof deed === 'string' ? deed : does}${then === 'waits' ? '' : `, ${then}`}`,
      );
      trace(done.at(-1));
      // A step that goes on at once hears 0 answers here, yet 100 milliseconds still pass before
      // the next one.
      if (then === 'waits') await customer.wait();
      else await customer.hear(then === 'hears one answer' ? 1 : 0);
      await clock.pass(100);
    }
    trace('All answers come');
    await restock();
    await customer.takeStock();
    const { faults } = customer.books;
    // The last order writes into the same list of faults, which is why its length is asked for
    // twice.
    if (!faults.length) await customer.placeLastOrder(BREAD);
    if (!faults.length) return;
    const start = `From ${begins} on, with ₹${balance} in the wallet and apples on the cart page, a customer`;
    throw new Error([start, ...done, ...faults].join('\n'));
  } finally {
    // Runs after a failure as well, and before the clock stops, as leaving may still need it.
    await customer.leave();
    clock.stop();
  }
}
