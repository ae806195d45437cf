/*
 * Runs the real cart reducer, cart effects and validation effects against a fake server, database
 * and router. Tests change the cart through CartAdapter, which leads to posts that are held in a
 * list of open questions. A test then answers, refuses or breaks off those questions in an order
 * it chooses and reads the resulting state, the next question or the copy on the device. The list,
 * the stored data and the injected services are renewed before each test, so an index into the
 * questions counts from the start of that test.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { Subject, firstValueFrom } from 'rxjs';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { PostOptions } from '../../../core/api/api-request';
import { ApiService } from '../../../core/api/api.service';
import { GlobalEventsService } from '../../../core/navigation/global-events.service';
import { RouterService } from '../../../core/navigation/router.service';
import { UserService } from '../../../core/session/user.service';
import { SECOND_DB } from '../../../core/storage/db.service';
import { CartAdapter } from '../cart.adapter';
import type { CartMeta } from '../cart-meta.records';
import type { CartItem, CartRequestBody, CartState, StoredCart } from '../cart.records';
import { CartService } from '../cart.service';
import { CartCopy } from '../cart-copy';
import { OrderReport } from '../../checkout/order-report';
import { CartValidationEffects } from './cart-validation.effects';
import { clearItemsInCartAction } from './cart.actions';
import { CartEffects } from './cart.effects';
import { cartReducer } from './cart.reducer';
import { selectCartState } from './cart.selectors';

/**
 * One captured post: the options it was sent with, and the Subject through which the test decides
 * when and how it ends.
 */
interface Asked extends PostOptions {
  body: CartRequestBody;
  answer: Subject<unknown>;
}

let asked: Asked[];
let stored: Map<string, unknown>;
let cart: CartAdapter;
let service: CartService;
/**
 * Shared by all tests and without replay, so a page is only heard by services that have subscribed
 * before it is sent.
 */
const routeUrl$ = new Subject<string>();
const back = vi.fn();
let url = '/home';

const line = (sku_id: number, quantity = 1): CartItem => ({ type: 'addon', sku_id, quantity });
/**
 * The store hands its current state to a new subscriber, so this reads the state as it is now and
 * does not wait for a change.
 */
const state = (): Promise<CartState> =>
  firstValueFrom(TestBed.inject(Store).select(selectCartState));
const skus = async () => (await state()).cartItems.map(({ sku_id }) => sku_id);
/**
 * Mini cart requests go through the same fake post, so filtering by path keeps them from shifting
 * the indices of the cart checks.
 */
const questions = (path = 'CART') => asked.filter((one) => one.path === path);
/**
 * Without items the server confirms the lines it was asked about. Passing undefined keeps that
 * default when only meta matters, and an answer without meta has no coupon in it.
 */
const answer = (question: Asked | undefined, items = question?.body.items, meta: CartMeta = {}) => {
  const data = { cart: { uuid: 'server', items, unavailable_items: [], meta }, hasAddress: true };
  question?.answer.next({ statusCode: 0, data });
  question?.answer.complete();
};

beforeEach(async () => {
  asked = [];
  stored = new Map();
  url = '/home';
  back.mockClear();
  const db = {
    getData: async (key: string) => stored.get(key) ?? null,
    setData: async (key: string, value: unknown) => stored.set(key, value),
    // Reads, changes and writes without an await in between, so two updates cannot interleave. A
    // missing key reaches the change as null.
    updateData: async (key: string, change: (value: unknown) => unknown) => {
      const before = stored.get(key) ?? null;
      const after = change(before);
      stored.set(key, after);
      return { before, after };
    },
  };
  // The question is recorded when post is called. Its Subject does not replay, so an answer must
  // come after the effect has subscribed.
  const post = (options: PostOptions) => {
    const question = { ...options, answer: new Subject() } as Asked;
    asked.push(question);
    return question.answer;
  };
  TestBed.configureTestingModule({
    providers: [
      provideStore({ cart: cartReducer }),
      provideEffects(CartEffects, CartValidationEffects),
      { provide: ApiService, useValue: { post } },
      { provide: SECOND_DB, useValue: db },
      { provide: GlobalEventsService, useValue: { routeUrl$ } },
      {
        provide: RouterService,
        useValue: { getCurrentUrl: () => url, handleBackButtonClick: back },
      },
      { provide: UserService, useValue: { getIsAnonymousUser: () => false, getUser: () => ({}) } },
      { provide: OrderReport, useValue: { send: vi.fn() } },
    ],
  });
  // Injected only after the providers are set, and before a test sends its first action, so that
  // the effects are already listening.
  cart = TestBed.inject(CartAdapter);
  service = TestBed.inject(CartService);
});

describe('answers that overlap', () => {
  test('the newest question counts, whatever kind it is', async () => {
    cart.validateCart({ items: [line(1)], uuid: 'a' });
    cart.validateCart({ items: [line(2)], uuid: 'b' });
    cart.preCheckoutValidate();
    const [first, second, third] = questions();
    expect(third?.body.items).toEqual([line(2)]);
    answer(third);
    answer(second, [line(8)]);
    answer(first, [line(9)]);
    expect(await skus()).toEqual([2]);
    expect((await state()).currentState).toBe('10');
  });

  test('a change made meanwhile is not undone', async () => {
    cart.updateItemInCart(line(1));
    cart.validateCart();
    cart.updateItemInCart(line(2));
    answer(questions()[0]);
    expect(await skus()).toEqual([1, 2]);
    expect(await state()).toMatchObject({ currentState: '0', cartModified: true });
  });

  test('money that comes meanwhile is asked for once more', async () => {
    cart.updateItemInCart(line(1));
    // In the first round the flag is raised while the check runs, so the answer must leave it up.
    // In the second nothing happens meanwhile, and the same answer takes it down.
    for (const isStale of [true, false]) {
      cart.validateCart();
      if (isStale) cart.setCartModied(true);
      answer(questions().at(-1));
      expect(await state()).toMatchObject({ currentState: '0', cartModified: isStale });
    }
  });

  test('a change that could not be checked is kept for the next check', async () => {
    // Fields that only the server supplies. They are left out of the next request but must survive
    // in the state when that request fails.
    const known = { pricing_info: { unit_price: 20 }, delivery_date: '2030-01-02' };
    cart.updateItemInCart(line(1), true);
    answer(questions()[0], [{ ...line(1), ...known }]);
    cart.updateItemInCart(line(1, 2), true);
    // An error on the stream means that no answer came, so quantity 2 stays. A refusal would
    // arrive as an ordinary answer with a status code other than 0.
    questions()[1]?.answer.error('no connection');
    expect(questions()[1]?.body.items).toEqual([line(1, 2)]);
    expect(await state()).toMatchObject({
      // Its price stays on the cart bar.
      cartItems: [{ ...line(1, 2), ...known }],
      cartModified: true,
      currentState: '3',
    });
  });

  test('a second change builds on the one that is being checked', () => {
    cart.updateItemInCart(line(1), true);
    cart.updateItemInCart(line(2), true);
    expect(questions().at(-1)?.body.items).toEqual([line(1), line(2)]);
  });

  test.each<[string, (question?: Asked) => void, number[]]>([
    ['fails offline keeps', (question) => question?.answer.error('no connection'), [1, 2]],
    [
      'is refused undoes',
      (question) => question?.answer.next({ statusCode: 1, statusMessage: 'Not now' }),
      [1],
    ],
  ])('a check that %s the change that it has overtaken', async (_case, end, left) => {
    for (const check of [() => cart.validateCart(), () => cart.preCheckoutValidate()]) {
      // Empties the cart so that the second round does not start with the lines of the first.
      cart.clearCart();
      cart.updateItemInCart(line(1));
      cart.updateItemInCart(line(2), true);
      check();
      end(questions().at(-1));
      expect(await skus()).toEqual(left);
      // The state alone is not enough: the next request must be built from the same lines, or an
      // undone change would come back through it.
      cart.validateCart();
      expect(
        questions()
          .at(-1)
          ?.body.items.map(({ sku_id }) => sku_id),
      ).toEqual(left);
    }
  });

  test('an emptied cart stays empty', async () => {
    cart.updateItemInCart(line(1));
    cart.preCheckoutValidate();
    TestBed.inject(Store).dispatch(clearItemsInCartAction());
    answer(questions()[0]);
    expect(await skus()).toEqual([]);
  });

  // Only the path decides whether the cart is in view; the word cart in the query of another page
  // must not lead the customer back.
  test.each([
    ['/home', 0],
    ['/cart', 1],
    ['/wallet?cart=true', 0],
  ])('a cart that the server empties behind %s leads back %i times', async (page, times) => {
    url = page;
    cart.updateItemInCart(line(1));
    cart.validateCart();
    answer(questions()[0], []);
    expect(await state()).toMatchObject({ cartItems: [], currentState: '3' });
    expect(back).toHaveBeenCalledTimes(times);
  });
});

test.each([
  ['/cart', 1],
  ['/product/details/7?cart_total=14', 0],
])('who takes the last line out at %s is led back %i times', async (page, times) => {
  url = page;
  // The page reaches the code in two ways, as the current address of the router and as an event,
  // so both have to be set.
  routeUrl$.next(page);
  cart.updateItemInCart(line(1));
  // Quantity 0 removes the only line, which takes the path for an emptied cart and asks for no
  // check.
  cart.updateItemInCart(line(1, 0));
  expect(await skus()).toEqual([]);
  expect(back).toHaveBeenCalledTimes(times);
});

test('a chosen slot outlives changes of lines and coupon', () => {
  cart.updateItemInCart(line(1));
  cart.setSelectedDeliverySlotId(2);
  cart.updateItemInCart(line(1, 2), true);
  cart.updateCouponInCart('FRESH50');
  cart.updateCouponInCart('');
  // Four questions: the choice of the slot, the change of quantity, the coupon and its removal.
  // The first change is local and asks nothing.
  expect(questions().map(({ body }) => body.selected_slot_id)).toEqual([2, 2, 2, 2]);
});

test('a cart whose coupon no longer holds is told what else it could get', async () => {
  // Offers are asked for after a delay, which fake time passes at once.
  vi.useFakeTimers();
  cart.updateItemInCart(line(1, 2), true);
  answer(questions()[0], undefined, {
    discount_info: { coupon_code: 'FRESH50', is_applied: true },
  });
  // Lets the first request for offers go out. Otherwise the later one would replace it during the
  // delay and only one would be seen.
  await vi.runAllTimersAsync();
  cart.updateItemInCart(line(1), true);
  // The change itself asks for no offers because the coupon was in force. This answer comes
  // without it, and that is what makes the second request, now for a quantity of 1.
  answer(questions()[1]);
  await vi.runAllTimersAsync();
  vi.useRealTimers();
  expect(questions('MINI_CART').map(({ body }) => body.items)).toEqual([[line(1, 2)], [line(1)]]);
});

describe('a coupon that is tried', () => {
  const coupon = (coupon_code: string, is_applied: boolean, message = '') => ({
    discount_info: { coupon_code, is_applied, message },
  });
  const inForce = async () => (await state()).cartMeta?.discount_info?.coupon_code;
  const lastCode = () => questions().at(-1)?.body.coupon_code;

  // Leaves FRESH50 in force and NOPE open, so question 0 is the first change and question 1 the
  // tried coupon in the tests below.
  beforeEach(() => {
    cart.updateItemInCart(line(1), true);
    answer(questions()[0], [line(1)], coupon('FRESH50', true));
    cart.updateCouponInCart('NOPE');
  });

  test.each([
    ['is not accepted', () => answer(questions()[1], undefined, coupon('NOPE', false, 'Too late'))],
    [
      'has the whole cart refused',
      () => questions()[1]?.answer.next({ statusCode: 1, statusMessage: 'Too late' }),
    ],
  ])('leaves the one before it in force when it %s', async (_case, refuse) => {
    refuse();
    // Both kinds of refusal must end in the same record, whether the reason came in the cart's
    // discount info or as the status message of the whole answer.
    const couponAnswer = { couponCode: 'NOPE', isApplied: false, message: 'Too late' };
    expect(await state()).toMatchObject({ couponAnswer, currentState: '1' });
    // The third question asks again with FRESH50. The state stays at '1' until it is answered, and
    // the answer about NOPE outlasts it.
    expect(questions()).toHaveLength(3);
    expect(lastCode()).toBe('FRESH50');
    answer(questions()[2], undefined, coupon('FRESH50', true));
    expect(await state()).toMatchObject({ couponAnswer, currentState: '0' });
    expect(await inForce()).toBe('FRESH50');
  });

  test.each([
    ['a check', () => cart.validateCart()],
    ['a change', () => cart.updateItemInCart(line(1, 2), true)],
    [
      'a change on another page',
      () => {
        // A local change asks nothing by itself, so the open coupon has to be kept until the check
        // that follows.
        cart.updateItemInCart(line(1, 2));
        cart.validateCart();
      },
    ],
  ])('is still tried when %s overtakes it', async (_case, overtake) => {
    overtake();
    expect(lastCode()).toBe('NOPE');
    answer(questions().at(-1), undefined, coupon('NOPE', false));
    expect((await state()).couponAnswer).toMatchObject({ couponCode: 'NOPE', isApplied: false });
    expect(lastCode()).toBe('FRESH50');
  });

  test('takes the place of the one before it when it is accepted', async () => {
    answer(questions()[1], undefined, coupon('NOPE', true));
    expect((await state()).couponAnswer).toMatchObject({ couponCode: 'NOPE', isApplied: true });
    expect(await inForce()).toBe('NOPE');
    // An accepted coupon needs no check to restore the earlier one, so it stays at two questions.
    expect(questions()).toHaveLength(2);
  });
});

// All of these arrive with status code 0, so the shape of the cart has to be checked as well. Even
// good lines are not taken over when meta is missing.
test.each([
  ['nothing', null],
  ['an empty record', {}],
  ['lines that are none', { items: 'two', meta: {} }],
  ['nothing but lines', { items: [line(1)] }],
])('a cart answered by %s stays as it was', async (_case, spoilt) => {
  cart.updateItemInCart(line(1));
  cart.validateCart();
  questions()[0]?.answer.next({ statusCode: 0, data: { cart: spoilt } });
  expect(await skus()).toEqual([1]);
  expect((await state()).currentState).toBe('3');
});

describe('the copy on the device', () => {
  test('comes back with what was added before it could be read', async () => {
    stored.set('quellfairCart', { items: [line(1, 3)], uuid: 'old', coupon_code: 'FRESH50' });
    cart.updateItemInCart(line(2));
    await service.updateStoreWithCart();
    expect(await skus()).toEqual([1, 2]);
    // The copy is written asynchronously, so the test has to wait for it, while the state can be
    // read at once.
    await vi.waitFor(() =>
      expect((stored.get('quellfairCart') as StoredCart).items).toHaveLength(2),
    );
    cart.validateCart();
    expect(questions()[0]?.body.coupon_code).toBe('FRESH50');
    // The store knows better by now.
    cart.updateItemInCart(line(1, 0));
    await service.updateStoreWithCart();
    expect(await skus()).toEqual([2]);
  });

  test('comes back without spoilt lines, and with nothing but what is sold out', async () => {
    // A line needs a numeric sku_id and a quantity. None of these qualifies, and the text '3' is
    // not converted.
    const spoilt = [null, 7, { sku_id: 2 }, { sku_id: '3', quantity: 1 }];
    stored.set('quellfairCart', { items: spoilt, unavailable_items: [line(1), ...spoilt] });
    await service.updateStoreWithCart();
    expect(await state()).toMatchObject({ cartItems: [], unavailableItems: [line(1)] });
  });

  test('forgets a change that the server refused', async () => {
    await service.updateStoreWithCart();
    cart.updateItemInCart(line(1), true);
    answer(questions()[0]);
    cart.updateItemInCart(line(1, 2), true);
    questions()[1]?.answer.next({ statusCode: 1, statusMessage: 'Only one left' });
    // The change to 2 was refused, so the copy must go back to the confirmed quantity of 1 under
    // the uuid the server gave.
    await vi.waitFor(() =>
      expect(stored.get('quellfairCart')).toMatchObject({ uuid: 'server', items: [line(1)] }),
    );
  });

  test('keeps the coupon through the check before an order', async () => {
    const meta = { discount_info: { coupon_code: 'FRESH50', is_applied: true } };
    await service.updateStoreWithCart();
    cart.updateItemInCart(line(1), true);
    answer(questions()[0], undefined, meta);
    cart.preCheckoutValidate();
    answer(questions()[1], undefined, meta);
    await vi.waitFor(() =>
      expect(stored.get('quellfairCart')).toMatchObject({ uuid: 'server', coupon_code: 'FRESH50' }),
    );
  });

  test('brings a coupon that can be taken off before it is applied', async () => {
    stored.set('quellfairCart', { items: [line(1)], coupon_code: 'FRESH50' });
    await service.updateStoreWithCart();
    cart.validateCart();
    // FRESH50 is known only from the copy and no answer has confirmed it. Removing it must still
    // work, or the next request would bring it back.
    cart.updateCouponInCart('');
    expect(questions().map(({ body }) => body.coupon_code)).toEqual(['FRESH50', undefined]);
  });

  test('brings the cart also when the server refuses it for its coupon', async () => {
    stored.set('quellfairCart', { items: [line(1)], coupon_code: 'FRESH50' });
    await service.updateStoreWithCart();
    cart.validateCart();
    questions()[0]?.answer.next({ statusCode: 1, statusMessage: 'FRESH50 has expired' });
    // The refusal is followed by one more question with the same lines and no coupon, so an
    // expired code cannot block the whole cart.
    expect(questions()[1]?.body).toMatchObject({ items: [line(1)] });
    expect(questions()[1]?.body.coupon_code).toBeUndefined();
    answer(questions()[1]);
    expect((await state()).currentState).toBe('0');
    cart.validateCart();
    expect(questions()[2]?.body.coupon_code).toBeUndefined();
  });

  // Nothing has told this tab of it yet.
  test.each([
    ['in front', true, [line(1, 4), line(3)]],
    ['behind', false, [line(1, 2)]],
  ])(
    'only gets the changes of a tab %s when another one has gone on',
    async (_, isInFront, own) => {
      // Focus decides whether this tab shows what the other one did: in front it takes over the
      // merged lines, behind it keeps its own.
      vi.spyOn(document, 'hasFocus').mockReturnValue(isInFront);
      const inCopy = () => (stored.get('quellfairCart') as StoredCart).items;
      await service.updateStoreWithCart();
      cart.updateItemInCart(line(1));
      await vi.waitFor(() => expect(inCopy()).toEqual([line(1)]));
      cart.validateCart();
      await vi.waitFor(() => expect(inCopy()).toEqual([line(1)]));

      // Written straight into the storage, as another tab would do it, without any notice to this
      // one.
      stored.set('quellfairCart', { items: [line(1, 3), line(3)] });
      cart.updateItemInCart(line(1, 2));
      await vi.waitFor(() => expect(inCopy()).toEqual([line(1, 4), line(3)]));
      expect((await state()).cartItems).toEqual(own);
      cart.validateCart();
      answer(questions()[1]);
      // A write that must not happen cannot be waited for, so pending work gets one turn to finish
      // before the copy is compared.
      await new Promise((resolve) => setTimeout(resolve));
      expect(inCopy()).toEqual([line(1, 4), line(3)]);
      vi.restoreAllMocks();
    },
  );

  test('is followed when another tab has only changed its coupon', async () => {
    cart.updateItemInCart(line(1));
    const { left$ } = TestBed.inject(CartCopy);
    // The lines are the same as here, so comparing lines alone would miss the new coupon.
    left$.next({ items: [line(1)], coupon_code: 'FRESH50' });
    cart.validateCart();
    expect(questions()[0]?.body.coupon_code).toBe('FRESH50');
  });
});
