/*
 * Plays shopping stories, step by step, against a local backend and a controlled clock. A table
 * replays fixed sequences under the names of what went wrong in them, and a property then plays
 * generated ones. Both hand their stories to `play`, which does the checking, and all share the
 * one clock and backend made here. The backend has to be started before the first story.
 */
import * as fc from 'fast-check';
import { EmptyError } from 'rxjs';
import { beforeAll, expect, it } from 'vitest';
import { Clock } from '../../../testing/money/clock';
import { LocalBackend } from '../../../testing/money/local-backend';
import type { Step } from '../../../testing/money/steps';
import { EVENINGS, type Story, anyStory, play } from '../../../testing/money/story';

/**
 * `npm run test:money` plays more. A failure tells its seed and path: with them, MONEY_TRACE=1 shows
 * what goes on inside.
 */
const { MONEY_RUNS = '100', MONEY_SEED = '1', MONEY_PATH } = process.env;

/**
 * Holds for starting the backend and for each story of the table; the property has a limit of its
 * own.
 */
const LIMIT = { timeout: 60_000 };
const clock = new Clock();
let backend: LocalBackend;
// One backend serves the whole file, so a story can't count on finding it newly started.
beforeAll(async () => {
  backend = await LocalBackend.start();
  // Stays replaced for all tests of this file: what the app logs as an error isn't shown, and only
  // a failed check counts.
  console.error = () => undefined;
  ignoreClosedTabs();
}, LIMIT.timeout);

/**
 * Two errors are typical of an app that was shut down midway: RxJS rejects with EmptyError when a
 * stream ends before its first value, and the browser throws InvalidStateError for an object that
 * can no longer be used, such as a closed database connection. Adding kinds here hides them from
 * every story.
 */
const isOfClosedTab = (error: unknown): boolean =>
  error instanceof EmptyError ||
  (error instanceof DOMException && error.name === 'InvalidStateError');

/** What an app still does after its end fails, and nobody minds. */
function ignoreClosedTabs(): void {
  // The present listeners, such as the test runner's, must be read before they are removed, or
  // there would be nobody left to tell.
  const listeners = process.listeners('unhandledRejection');
  process.removeAllListeners('unhandledRejection');
  process.on('unhandledRejection', (error, promise) => {
    // Every other rejection goes on to the former listeners with the same arguments, so a real
    // mistake in the app still comes to light.
    if (!isOfClosedTab(error)) listeners.forEach((tell) => tell(error, promise));
  });
}

/** The shortest sequence alone: the answers' order only fills the screen. */
const tellShortest: fc.Plugin<[Story]> = () => ({
  onAllRunsComplete: ({ failed, seed, counterexamplePath, errorInstance }) => {
    // Without a failure there is nothing to tell, and the test passes.
    if (!failed) return;
    // Gives the settings that replay the failure: seed 1 and path 12:0 become 'MONEY_SEED=1
    // MONEY_PATH=12:0'.
    const again = `MONEY_SEED=${seed} MONEY_PATH=${counterexamplePath}`;
    // Throws, and so fails the test with the error's own message first and the settings for a
    // replay on the line below.
    expect.fail(
      `${errorInstance instanceof Error ? errorInstance.message : errorInstance}\n${again}`,
    );
  },
});

/** In the order in which they were asked for. */
const answersInOrder = () => fc.schedulerFor(Array.from({ length: 1000 }, (_, index) => index + 1));
/**
 * Ends a step's name in the table when the next step must not wait for this one to settle.
 */
const AT_ONCE = ', at once';

/** What went wrong before, each from a cart page with apples. */
it.each<[string, number, string[]]>([
  [
    'an order that is refused after its page was left, and the way forward',
    150,
    [
      'taps pay',
      'taps pay',
      'the next order request gets there late',
      'approves the payment',
      'apples cost more',
      'goes back',
      'two minutes go by',
      'goes forward',
    ],
  ],
  ['a cart that is left before it is checked', 1000, ['taps pay, at once', 'taps the back arrow']],
  [
    'a wallet that is left before the gateway opens',
    150,
    ['taps pay', 'taps pay, at once', 'goes home', 'approves the payment'],
  ],
  [
    'an order that never got there, and a second try',
    1000,
    ['the next order request never gets there', 'taps pay', 'closes the sheet', 'taps pay'],
  ],
  [
    'a lost answer, then a changed cart',
    1000,
    [
      'the next order request gets no answer',
      'the next order list request gets no answer',
      'the next order list request gets no answer',
      'taps pay',
      'closes the sheet',
      'takes bread',
      'taps pay',
      'closes the sheet',
      'taps pay',
    ],
  ],
  [
    'a late answer, by which the order is cancelled',
    1000,
    [
      'the next order request is answered late',
      'taps pay',
      'cancels all lines',
      'reloads the page',
      'taps pay',
    ],
  ],
  [
    'an order that never got there, of goods that were ordered before',
    1000,
    [
      'taps pay',
      'closes the sheet',
      'takes apples',
      'opens the cart',
      'the next order request never gets there',
      'the next order request never gets there',
      'taps pay',
    ],
  ],
  [
    'an order that the server takes up late, and a second tap',
    1000,
    ['the next order request gets there late', 'taps pay', 'reloads the page', 'taps pay'],
  ],
  [
    'an order that a busy server takes up later, and an early look at the list',
    1000,
    [
      'the next order request meets a busy server, which does it later',
      'taps pay',
      'ten seconds go by',
      'taps pay',
    ],
  ],
  [
    'an order that is answered after a sign-out, when the next cart has the same goods',
    1000,
    [
      'the next order request is answered late',
      'taps pay',
      'signs out and in again',
      'takes apples',
      'ten seconds go by',
      'opens the cart',
      'half a minute goes by',
      'taps pay',
    ],
  ],
  [
    'an order without an answer that is cancelled, and a list that fails twice',
    1000,
    [
      'the next order request is answered late',
      'taps pay',
      'cancels all lines',
      'the next order list request gets no answer',
      'the next order list request gets no answer',
      'the next order list request gets no answer',
      'the next order list request gets no answer',
      'reloads the page',
      'half a minute goes by',
    ],
  ],
  [
    'an order without an answer, while "My Orders" fails too',
    1000,
    [
      'no list of orders comes for three minutes',
      'the next order request gets no answer',
      'taps pay',
      'half a minute goes by',
      'half a minute goes by',
      'half a minute goes by',
      'looks again, or at the orders',
      'opens the cart',
      'closes the sheet',
      'taps pay',
    ],
  ],
  [
    'an order without an answer, after the customer has looked for an earlier one',
    1000,
    [
      'the next order request is answered by silence',
      'taps pay',
      'no list of orders comes for three minutes',
      'two minutes go by',
      'looks again, or at the orders',
      'two minutes go by',
      'takes apples',
      'opens the cart',
      'the next order request is answered by silence',
      'taps pay',
      'no list of orders comes for three minutes',
      'two minutes go by',
      'goes home',
      'opens the cart',
      'closes the sheet',
      'taps pay',
    ],
  ],
  [
    'an order that leaves a phone without a network late',
    1000,
    [
      'the next order request leaves after a minute without a network',
      'taps pay',
      'two minutes go by',
    ],
  ],
  [
    'an order that never got there, and a clock that is put back',
    1000,
    ['the next order request never gets there', 'taps pay', 'the clock is put back'],
  ],
  [
    'a lost answer, and a list that tells quantities as texts only',
    1000,
    [
      'the order list tells quantities as texts only',
      'the next order request gets no answer',
      'taps pay',
    ],
  ],
  [
    'a day that changes during a payment',
    150,
    ['takes bread', 'taps pay', 'bread comes a day later', 'taps pay', 'approves the payment'],
  ],
  [
    'a payment that the server has no time for',
    150,
    ['taps pay', 'taps pay', 'the next capture request comes too often', 'approves the payment'],
  ],
  [
    'a payment without an answer, and a sign-out',
    150,
    [
      'taps pay',
      'taps pay',
      'approves the payment, and the gateway falls silent',
      'signs out and in again',
    ],
  ],
  [
    'a wallet that is opened in another tab during a payment',
    150,
    [
      'taps pay',
      'taps pay',
      'turns to the other tab',
      'opens the wallet',
      'turns to the other tab',
      'approves the payment',
    ],
  ],
  [
    'one cart that is paid in two tabs',
    1000,
    [
      'turns to the other tab',
      'opens the cart',
      'taps pay, at once',
      'turns to the other tab, at once',
      'taps pay',
    ],
  ],
  [
    'a piece taken in another tab, and the late answer of a check',
    1000,
    [
      'the next cart request is answered late',
      'takes bread, at once',
      'turns to the other tab',
      'takes apples',
      'two minutes go by',
    ],
  ],
  [
    'a piece taken in another tab, and the late answer to an order',
    1000,
    [
      'the next order request is answered late',
      'taps pay',
      'turns to the other tab',
      'takes bread',
      'takes apples',
      'two minutes go by',
    ],
  ],
  [
    'a piece that is on its way to the server when the check before an order fails',
    150,
    [
      'taps pay',
      'goes back',
      'the next cart request is answered late',
      'the next cart request never gets there',
      'takes bread, at once',
      'goes forward',
      'taps pay',
      'approves the payment',
    ],
  ],
  [
    'a second piece of what was sold out at the last visit',
    1000,
    [
      'takes bread',
      'apples run out',
      'taps pay',
      'closes the app and opens it again',
      'takes apples',
    ],
  ],
])('%s', LIMIT, (_, balance, names) => {
  // Splits each name into the step and what follows it: 'taps pay, at once' becomes 'taps pay'
  // with 'goes on at once', while plain 'taps pay' waits. The table holds plain strings, so the
  // compiler doesn't notice a misspelt step.
  const steps = names.map((name): Step => ({
    does: name.replace(AT_ONCE, ''),
    then: name.endsWith(AT_ONCE) ? 'goes on at once' : 'waits',
  }));
  // Evening and order of answers are the same for every row, so a story differs only by its
  // balance and steps. In the table, the stories that approve a payment begin with 150 and the
  // others with 1000. Each gets a new scheduler, because that one numbers its tasks from 1 and its
  // order is used up as they run.
  return play({ begins: EVENINGS[0], balance, steps, answers: answersInOrder() }, clock, backend);
});

// The number of runs comes from the environment, so no fixed limit would fit.
it('orders what was shown, once, and loses no money', { timeout: Infinity }, async () => {
  // With the defaults, seed 1 and 100 runs, the same stories are generated each time, so a failure
  // comes back without any settings. A larger MONEY_RUNS goes further along the same sequence, and
  // another MONEY_SEED starts a different one. When MONEY_PATH is given, the run begins at that
  // story and ends at its failure, without searching for a shorter one again.
  await fc.assert(
    fc.property(anyStory, (story) => play(story, clock, backend)),
    {
      numRuns: Number(MONEY_RUNS),
      seed: Number(MONEY_SEED),
      path: MONEY_PATH,
      endOnFailure: MONEY_PATH !== undefined,
      plugins: [tellShortest],
    },
  );
});
