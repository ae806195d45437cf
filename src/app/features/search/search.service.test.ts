/*
 * Checks which search events are posted and how they are batched, with the API replaced by a spy.
 * Each test injects a new service, so it starts with an empty queue and as a signed-in customer.
 */
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { ApiService } from '../../core/api/api.service';
import { UserService } from '../../core/session/user.service';
import { UtilService } from '../../core/text/util.service';
import { getSearchInstrumentationData } from './search-instrumentation';
import { SearchEventName, SearchEventType } from './search.records';
import { SearchService } from './search.service';

const post = vi.fn(() => of({}));
let service: SearchService;
/**
 * A click on position 3 of the results for 'milk'. An empty queryId makes an event that the
 * service drops.
 */
const added = (skuId: number, queryId = 'q1') =>
  getSearchInstrumentationData(
    skuId,
    queryId,
    'milk',
    SearchEventType.CLICK,
    SearchEventName.CLICK,
    3,
  );

beforeEach(() => {
  // Clears the calls but keeps the answer, which the service pipes and subscribes to.
  post.mockClear();
  TestBed.configureTestingModule({ providers: [{ provide: ApiService, useValue: { post } }] });
  // Idle work runs at once, so a post can be checked right after the call that caused it.
  vi.spyOn(TestBed.inject(UtilService), 'executeWhenIdle').mockImplementation((run) => {
    run();
    return 0;
  });
  TestBed.inject(UserService).setIsAnonymousUser(false);
  service = TestBed.inject(SearchService);
});

test('three events go together, and none without the query that it belongs to', () => {
  for (const event of [added(1), added(2, ''), added(3)]) {
    service.batchAlgoliaSearchInstrumentation(event);
  }
  expect(post).not.toHaveBeenCalled();
  // Event 2 was dropped, so the queue held 1 and 3; this one fills the batch of three.
  service.batchAlgoliaSearchInstrumentation(added(4));
  expect(post).toHaveBeenCalledExactlyOnceWith({
    path: 'SEARCH_INSTRUMENTATION_BATCH',
    silent: true,
    body: ['1', '3', '4'].map((id) =>
      expect.objectContaining({ searchObjectIds: [id], searchPositions: [3], queryId: 'q1' }),
    ),
  });
});

test('a guest sends none: the server would end the visit', () => {
  TestBed.inject(UserService).setIsAnonymousUser(true);
  for (const id of [1, 2, 3]) service.batchAlgoliaSearchInstrumentation(added(id));
  expect(post).not.toHaveBeenCalled();
});

test('an order tells which of its lines a search had led to', () => {
  const found = { query_id: 'q1', query: 'milk', alternate_query_id: 'q2' };
  service.sendPurchaseEventToAlgolia([
    { sku_id: 1, tagInfo: { algoliaEvents: found } },
    { sku_id: 2 },
  ]);
  // SKU 2 carries no search data and adds nothing to the body.
  expect(post).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({
      body: [expect.objectContaining({ searchObjectIds: ['1'], alternateQueryId: 'q2' })],
    }),
  );
});
