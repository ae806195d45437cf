/*
 * Covers four rules of the support pages: which complaints are active, which items hold up a
 * complaint, where the last entry of a topic leads, and when a message for the agent is dropped.
 * Services come from the TestBed with faked neighbours, while the item and arrival checks are
 * plain functions called directly.
 */
import type { Navigation } from '@angular/router';
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ApiService } from '../../core/api/api.service';
import { ImageService } from '../../core/media/image.service';
import { PlatformService } from '../../core/native/platform.service';
import { RouterService } from '../../core/navigation/router.service';
import type { Complaint } from '../complaints/complaints.records';
import { findFailingItems } from './order-validation';
import { arrivalStateOf } from './support-home-page/arrival-state';
import { SupportPageAdapter } from './support-page.adapter';
import { SupportPageService } from './support-page.service';
import type { SupportNode } from './support.records';
import { SupportService } from './support.service';

/**
 * Made once for all tests. The keys are also the method names that the table of topic entries
 * expects.
 */
const router = {
  gotoCloseAccountPage: vi.fn(),
  navigateUrlByType: vi.fn(),
  goToUrl: vi.fn(),
  goToFaqExitState: vi.fn(),
};

beforeEach(() => {
  // Clears the calls that earlier cases left in the shared router; otherwise the check for a
  // single navigation would count them too.
  vi.resetAllMocks();
  // Today is 21 March 2024, as months count from 0. Faking Date alone leaves the timers real.
  vi.useFakeTimers({ now: new Date(2024, 2, 21, 9), toFake: ['Date'] });
  TestBed.configureTestingModule({
    providers: [
      { provide: ApiService, useValue: {} },
      { provide: ImageService, useValue: {} },
      { provide: PlatformService, useValue: {} },
      { provide: RouterService, useValue: router },
      { provide: SupportPageAdapter, useValue: { setLastNodeIdClicked: vi.fn() } },
    ],
  });
});
afterEach(() => vi.useRealTimers());

test('complaints count as active by their day and status; those just raised are new', () => {
  const complaint = (id: number, day: string, complaint_status = 'Resolved') =>
    ({
      complaint_id: id,
      complaint_creation_time: `2024-03-${day}T23:50:00`,
      complaint_status_timeline: { complaint_status },
    }) as Complaint;
  // With a limit of 8 days, 12 March is nine days back and drops out, while 13 March is eight and
  // stays. Number 4 fails on the lower-case status and number 5 has no timeline.
  const list = [
    complaint(1, '12'),
    complaint(2, '13'),
    complaint(3, '20', 'In-progress'),
    complaint(4, '20', 'in-progress'),
    { ...complaint(5, '20'), complaint_status_timeline: null },
  ];
  const service = TestBed.inject(SupportService);
  // Marks number 3 as raised in this session, so is_new is expected on it and missing on number 2.
  service.setNewComplaintId([{ complaint_id: 3 }]);
  const config = {
    ACTIVE_COMPLAINT_DAYS: 8,
    ACTIVE_COMPLAINT_STATUS: ['In-progress', 'Resolved'],
  };
  const active = service.getActiveComplaints(list, config);
  expect(active.map((one) => [one.complaint_id, one.is_new])).toEqual([
    [2, undefined],
    [3, true],
  ]);
});

test('items stop a complaint by their quantity or a missing comment, not by missing reasons', () => {
  const item = (order_id: number, quantity: number, comment?: string) => ({
    order_id,
    quantity,
    maxQuantity: 2,
    isOrderDetails: true,
    feedbackParams: ['Sour', 'Other'],
    feedbackParamsObject: { Other: comment !== undefined },
    feedbackParamsComment: comment,
  });
  // The limit is 2 each. Item 2 has quantity 0, item 3 is over the limit, and item 4 chose 'Other'
  // with an empty comment. Item 1 chose no reason and still passes.
  const items = [item(1, 2), item(2, 0), item(3, 3), item(4, 1, ''), item(5, 1, 'Wet')];
  const { failing, errors } = findFailingItems(items, { id: 101 });
  expect(failing.map(({ order_id }) => order_id)).toEqual([2, 3, 4]);
  expect(errors[4]).toEqual({
    isParams: false,
    isQuantityIssue: false,
    feedbackParamsComment: true,
  });
  // With null in place of the issue type even items 1 and 5 fail.
  expect(findFailingItems(items, null).failing).toHaveLength(5);
});

/**
 * The close-account case carries this exit as well, which proves that the tag is looked at first.
 */
const exit = { page_type: 'url', type: 'external_url_redirection', component_heading: 'a.example' };
test.each<[string, Partial<SupportNode>, keyof typeof router | undefined, unknown?]>([
  [
    'closes the account before anything else',
    { exit_tag: 'close-account', exit_path_details: [exit] },
    'gotoCloseAccountPage',
    { queryParams: { node_id: 5 } },
  ],
  ['leaves the app', { exit_path_details: [exit] }, 'navigateUrlByType', 'a.example'],
  [
    'opens a page',
    { component_type: 'redirect', expand_template: [{ id: 1, name: 'wallet' }] },
    'goToUrl',
    'wallet',
  ],
  ['does nothing', { component_type: 'modal' }, undefined],
  ['goes to an agent', {}, 'goToFaqExitState', expect.objectContaining({ replaceUrl: true })],
])('the last entry of a topic %s', (_case, fields, method, argument) => {
  const node = { id: 5, name: 'Entry', ...fields } as SupportNode;
  TestBed.inject(SupportPageService).actionOnFaqListItemClick(node, 'abc');
  // Gathers each router method that was called, so a second navigation fails the case just as a
  // wrong one does.
  const called = Object.entries(router).filter(([, spy]) => spy.mock.calls.length);
  expect(called.map(([name]) => name)).toEqual(method ? [method] : []);
  if (method) expect(router[method].mock.lastCall?.[0]).toEqual(argument);
});

test('a message for the agent is not sent again by going back or reloading', () => {
  const state = { agentTransfer: 'Help' };
  const arrive = (id: number, trigger: string) =>
    arrivalStateOf({ id, trigger, extras: { state } } as unknown as Navigation);
  expect(arrive(4, 'imperative')).toEqual(state);
  // Going back arrives as 'popstate'. A reload starts the navigation ids again at 1, so an
  // imperative navigation with that id gives no state either.
  expect([arrive(4, 'popstate'), arrive(1, 'imperative')]).toEqual([{}, {}]);
});
