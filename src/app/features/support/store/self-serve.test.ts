/*
 * Runs the support store from calls on `SupportPageAdapter` through the real reducers and effects,
 * with the API's `post` and the router replaced by mocks. A test queues answers on `post`, calls
 * the adapter and reads its streams. Answers made with `of` arrive synchronously, so state can be
 * read right after the call, whereas a `Subject` keeps a request open until the test answers it.
 * An answer must be queued before the call that consumes it.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { type Observable, Subject, firstValueFrom, of, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { ErrorService } from '../../../core/analytics/error.service';
import { ApiStatusError } from '../../../core/api/api-request';
import { ApiService } from '../../../core/api/api.service';
import { RouterService } from '../../../core/navigation/router.service';
import { accountReducer } from '../../account/store/account.reducer';
import { complaintReducer } from '../../complaints/store/complaint.reducer';
import type { OrderItem } from '../../orders/orders.records';
import { ordersReducer } from '../../orders/store/orders.reducer';
import { SupportPageAdapter } from '../support-page.adapter';
import { SupportPageService } from '../support-page.service';
import { SelfServeFetchState, type SelfServeSection, type SupportNode } from '../support.records';
import { SelfServeEffects } from './self-serve.effects';
import { selfServeReducer } from './self-serve.reducer';
import { SupportHomeEffects } from './support-home.effects';

const post = vi.fn<(options: { path: string; body: object }) => Observable<unknown>>();
/**
 * Takes the place of the unwrapping in `ApiService`: a nonzero `statusCode` becomes an
 * `ApiStatusError`, and zero hands out the data, null included.
 */
const fetchModelDataFromRes = (answer: { statusCode: number; data: unknown }) => {
  if (answer.statusCode) throw new ApiStatusError(answer);
  return answer.data;
};
const goToImageUploadPage = vi.fn();
const answer = (data: unknown) => of({ statusCode: 0, data });

const first = <T>(stream$: Observable<T>) => firstValueFrom(stream$);
const sent = (path: string) =>
  post.mock.calls.filter(([options]) => options.path === path).map(([{ body }]) => body);
const created = () => sent('COMPLAINT_CREATION').length;

let support: SupportPageAdapter;
beforeEach(() => {
  // The mocks are shared by the whole module, so answers queued but not used would otherwise carry
  // over to the next test.
  vi.resetAllMocks();
  TestBed.configureTestingModule({
    providers: [
      provideStore({
        account: accountReducer,
        complaint: complaintReducer,
        orders: ordersReducer,
        selfServe: selfServeReducer,
      }),
      provideEffects(SelfServeEffects, SupportHomeEffects),
      { provide: ApiService, useValue: { post, fetchModelDataFromRes } },
      { provide: RouterService, useValue: { goToImageUploadPage } },
    ],
  });
  support = TestBed.inject(SupportPageAdapter);
});

/** Fills the form of a delivery with one item, and ticks it. */
async function tickItem(maxQuantity = 3, limits?: unknown): Promise<void> {
  const order = { orderId: 7, skuId: 70, scheduledQty: maxQuantity } as OrderItem;
  const items: SelfServeSection = {
    component_type: 'order_related',
    id: 11,
    expand_template: [
      { id: 1, order_id: 7, sku_name: 'Milk' },
      { id: 2, order_id: 8, sku_name: 'Not of this delivery' },
    ],
  };
  // This answer fills the form; the second one, queued below, answers the request for limits that
  // ticking the item sends.
  post.mockReturnValueOnce(answer({ templates: [items] }));
  support.setSelectedIssue({ id: 101, name: 'Missing' });
  support.selfServeGet(101, [order]);
  const item = Object.values(await first(support.orderRelatedIssues$))[0]!;
  const limit = { component_type: 'max_quantity', quantity: maxQuantity };
  post.mockReturnValueOnce(answer(limits ?? { templates: [limit] }));
  support.setSelectedOrders({ selected: true, selectedItem: item });
}

test('an item is counted within what was delivered', async () => {
  await tickItem(2);
  const quantity = async () => (await first(support.selectedOrdersWithIssue$))[0]?.quantity;
  expect(Object.keys(await first(support.orderRelatedIssues$))).toEqual(['7']);
  const counted = [await quantity()];
  // The limit is 2: three steps up give 1, 2, 2 and three down give 1, 0, 0, after the 0 that the
  // tick started with. Steps past either end are swallowed, so they needn't be undone by steps the
  // other way.
  for (const step of [1, 1, 1, -1, -1, -1]) {
    support.setQuantity(step, 7);
    counted.push(await quantity());
  }
  expect(counted).toEqual([0, 1, 2, 2, 1, 0, 0]);
  // With a limit of 1 there is nothing to choose, and the tick itself starts the count at 1.
  await tickItem(1);
  expect(await quantity()).toBe(1);
});

test.each([
  [1, 1],
  [2, 0],
])('without limits, an item is counted within the %j that were ordered', async (ordered, first) => {
  await tickItem(ordered, { templates: null });
  const chosen = () => firstValueFrom(support.selectedOrdersWithIssue$);
  expect(await chosen()).toMatchObject([{ quantity: first, isOrderDetails: true }]);
  // Three taps are more than either case allows: 1 stays at 1, and 0 goes to 1, 2, 2.
  for (let tap = 0; tap < 3; tap++) support.setQuantity(1, 7);
  expect(await chosen()).toMatchObject([{ quantity: ordered }]);
});

test('a day without issue types does not show those of another', async () => {
  const types = { component_type: 'order_issue_selection', expand_template: [{ id: 101 }] };
  for (const [templates, shown] of [
    [[types], types],
    [null, {}],
  ]) {
    // Choosing an issue leaves `issueTypesData` alone in the reducer, so the `{}` of the second
    // round has to come from folding an answer without templates.
    post.mockReturnValueOnce(answer({ templates }));
    support.setSelectedIssue();
    support.selfServeGet(2);
    expect(await first(support.issueTypes$)).toEqual(shown);
    expect(await first(support.selectFetchSelfServeApi$)).toBe(SelfServeFetchState.IDLE);
  }
});

test('an item whose limits are refused is ticked no longer, and says why', async () => {
  await tickItem();
  const [item] = await first(support.selectedOrdersWithIssue$);
  // The refused answer carries no text, so the expected message is taken from the error class
  // itself.
  const { message } = new ApiStatusError({ statusCode: 1 });
  post.mockReturnValueOnce(of({ statusCode: 1 }));
  support.setSelectedOrders({ selected: true, selectedItem: item! });
  expect(await first(support.selectedOrdersWithIssue$)).toEqual([]);
  expect(await first(support.selfServeFailure$)).toBe(message);
});

test('limits that were asked for before the last tick change nothing', async () => {
  await tickItem();
  const [item] = await first(support.selectedOrdersWithIssue$);
  const slow = new Subject();
  post.mockReturnValueOnce(slow);
  support.setSelectedOrders({ selected: true, selectedItem: item! });
  // Unticking gives up the request held by `slow`, and ticking again asks anew. If the late
  // timeout still counted, it could untick the item as a refusal does; the quantity of 1 shows
  // that the newer tick and its step survive.
  support.setSelectedOrders({ selected: false, selectedItem: item! });
  post.mockReturnValueOnce(
    answer({ templates: [{ component_type: 'max_quantity', quantity: 3 }] }),
  );
  support.setSelectedOrders({ selected: true, selectedItem: item! });
  support.setQuantity(1, 7);
  slow.error('timeout');
  expect(await first(support.selectedOrdersWithIssue$)).toMatchObject([{ quantity: 1 }]);
});

test.each([null, 'spoilt'])('%j is no form: it is told like a refusal', async (data) => {
  const shown = vi.fn();
  TestBed.inject(ErrorService).errorState$.subscribe(shown);
  post.mockReturnValue(answer(data));
  support.selfServeGet(101);
  expect(shown).toHaveBeenCalledTimes(1);
  expect(await first(support.selectFetchSelfServeApi$)).toBe(SelfServeFetchState.NO_ACTION);
  // A refusal has its text kept in the store. The count of `shown` stays at one, so it adds
  // nothing to `errorState$`.
  post.mockReturnValue(of({ statusCode: 1, statusMessage: 'Too late', data }));
  support.selfServeGet(101);
  expect(shown).toHaveBeenCalledTimes(1);
  expect(await first(support.selfServeFailure$)).toBe('Too late');
});

test('a complaint is sent once, whatever is tapped and answered', async () => {
  await tickItem();
  const running = new Subject<unknown>();
  post.mockReturnValue(running);
  support.createComplaint();
  support.createComplaint();
  expect(await first(support.selectSelfServeLoader$)).toBe('complaint-process');
  running.error('timeout');
  // The failed attempt still counts as sent: after a timeout nobody knows whether the server took
  // the complaint, and another request could file it twice.
  support.createComplaint();
  expect(created()).toBe(1);
  // The ticked item is filed under its section's id, 11, and its `sku_id` comes from the order, as
  // the row in the form has none.
  expect(sent('COMPLAINT_CREATION')[0]).toMatchObject({ 11: [{ order_id: 7, sku_id: 70 }] });
  expect(await first(support.isComplaintSent$)).toBe(true);
  expect(await first(support.selectComplaintCreationInfo$)).toMatchObject({ error: 'timeout' });
  expect(await first(support.selectAgentMessage$)).toContain('Sku name: Milk');

  // Choosing an issue, even none, clears the sent flag, so the next call is a new complaint and
  // the count goes to 2.
  support.setSelectedIssue();
  expect(await first(support.selectAgentMessage$)).toBeUndefined();
  support.createComplaint();
  expect(created()).toBe(2);
});

test('the answer to a complaint that was left behind is not taken for the next one', async () => {
  const running = new Subject<unknown>();
  post.mockReturnValue(running);
  support.createComplaint();
  support.setSelectedIssue();
  // This arrives after the issue was chosen anew, so taking it would show the old complaint's
  // result on a fresh form.
  running.next({ statusCode: 0, data: { type: 0 } });
  expect(await first(support.selectComplaintCreationInfo$)).toEqual({
    response: null,
    error: null,
  });
});

test.each([
  ['nothing more is needed', {}, 1, 0],
  ['only the question without a screen is open', { pod_feedback_page: { required: true } }, 1, 0],
  ['photos are needed', { image_upload_page: { required: true } }, 0, 1],
  ['the answer has no data', null, 1, 0],
  ['the answer is spoilt', 'spoilt', 0, 0],
])('after Proceed, when %s', (_case, pages, complaints, photoPages) => {
  // The check takes the first answer, and a complaint, if one follows, takes the other.
  post.mockReturnValueOnce(answer(pages)).mockReturnValue(answer({ type: 0 }));
  support.fetchIsPodFeedbackAndImageUpload();
  expect(created()).toBe(complaints);
  expect(goToImageUploadPage).toHaveBeenCalledTimes(photoPages);
  // Nobody has said whether money comes back.
  for (const body of sent('COMPLAINT_CREATION')) {
    expect(body).not.toHaveProperty('is_refund_applicable');
  }
});

test('a check that nobody waits for any more raises no complaint', async () => {
  const running = new Subject<unknown>();
  // `setQuantity` doesn't touch the fetch state in the reducer, so the rest value seen after it
  // has to come from a further action.
  for (const leave of [
    () => support.setSelectedIssue(),
    () => support.dropIsPodFeedbackAndImageUpload(),
    () => support.setQuantity(1, 7),
  ]) {
    post.mockReturnValue(running);
    support.fetchIsPodFeedbackAndImageUpload();
    // Asking twice in a round sends one request, which is why three rounds give 3 and not 6.
    support.fetchIsPodFeedbackAndImageUpload();
    leave();
    expect(await first(support.selectFetchIsPodFeedbackAndImageUploadApi$)).toBe('0');
  }
  // A check that was still subscribed would receive this answer, and as an empty one means that
  // nothing more is needed, it would create a complaint.
  running.next({ statusCode: 0, data: {} });
  expect(sent('IS_POD_FEEDBACK_IMAGE_UPLOAD_V2')).toHaveLength(3);
  expect(created()).toBe(0);
});

test.each([null, {}, { templates: null }])('a help root of %j has no topics', async (root) => {
  post.mockReturnValue(answer(root));
  support.getSupportLayoutData(null, 0, 0, false, true);
  const roots = await first(support.supportRootNodes);
  expect(roots.map(({ templates }) => templates)).toEqual([[], []]);
});

test.each([
  [null, false],
  [{}, false],
  [{ id: 25, name: 'Help', templates: null }, true],
])('a help topic of %j can be shown: %j', async (node, isShown) => {
  post.mockReturnValue(answer(node));
  const topic$ = TestBed.inject(SupportPageService).getFaqNode('', 25);
  // A rejected topic becomes undefined here, which keeps it apart from a topic that is shown with
  // an empty list.
  const templates = await firstValueFrom(topic$).then(
    (topic) => topic.templates,
    () => undefined,
  );
  expect(templates).toEqual(isShown ? [] : undefined);
});

test('topics stay when a later load fails', async () => {
  const root = (name: string) => ({ id: 25, name, templates: [] }) as SupportNode;
  // Answers are queued in the order of the requests: the complaint root first, then the FAQ root.
  // Selectors that read `nodes[0]` depend on that order.
  post.mockReturnValueOnce(answer(root('orders'))).mockReturnValueOnce(answer(root('questions')));
  support.getSupportLayoutData(null, 0, 0, false, true);
  expect(sent('SELF_SERVE_FAQ_V2')).toEqual(
    ['complaint_creation', 'faq_nodes'].map((root_node_type) => ({
      node_id: 25,
      interaction_id: 'testing',
      version: 'V7',
      root_node_type,
    })),
  );
  // One load is refused by its status and the other fails as a stream; both must end idle with the
  // stored roots untouched.
  for (const failure of [of({ statusCode: 1, data: null }), throwError(() => 'offline')]) {
    post.mockReturnValue(failure);
    support.getSupportLayoutData(null, 0, 25, false, true);
    expect(await first(support.selectFetchSupportLayoutData$)).toBe('idle');
    expect((await first(support.supportRootNodes)).map(({ name }) => name)).toEqual([
      'orders',
      'questions',
    ]);
  }
});
