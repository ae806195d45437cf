/*
 * Drives the real ComplaintOutcome, together with the real hand-over and follow-up service,
 * through a bare page whose surroundings are mocked. A test pushes a creation result into a shared
 * subject; change detection runs the effect that takes it up, and the fake clock plays out the
 * waits. What is checked is where the router, the toast and the chat were sent. Since the subjects
 * and mocks live at module level, calls are cleared before each test and the outcome itself
 * empties the creation result.
 */
import { Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { ComponentFixture } from '@angular/core/testing';
import { BehaviorSubject, Subject, of } from 'rxjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ApiService } from '../../../core/api/api.service';
import { PlatformService } from '../../../core/native/platform.service';
import { GlobalEventsService } from '../../../core/navigation/global-events.service';
import { RouterService } from '../../../core/navigation/router.service';
import { ToastService } from '../../../core/ui/toast.service';
import { AgentHandOver } from '../agent-hand-over';
import { FreshChatService } from '../fresh-chat.service';
import { SupportPageAdapter } from '../support-page.adapter';
import type { ComplaintCreationResult } from '../support.records';
import { ComplaintOutcome } from './complaint-outcome';

interface Creation {
  response?: ComplaintCreationResult;
  error?: unknown;
}

/**
 * Both services are provided by the component, as their lifetime is that of the page: destroying
 * the fixture destroys them.
 */
@Component({ template: '', providers: [AgentHandOver, ComplaintOutcome] })
class Page {
  readonly outcome = inject(ComplaintOutcome);
}

/**
 * Starts without response or error, which the effect ignores, so nothing happens until a test
 * calls comes().
 */
const creation$ = new BehaviorSubject<Creation>({});
const resumeEventData$ = new Subject<void>();
const pauseEventData$ = new Subject<void>();
const chat = { initiateChat: vi.fn(), sendFreshchatMessage: vi.fn() };
const router = {
  getCurrentUrl: vi.fn(),
  gotoSupportPageRoot: vi.fn(),
  goToComplaintRefundDetailsPage: vi.fn(),
};
const toast = { present: vi.fn() };
const get = vi.fn();
const isIOS = vi.fn();
let fixture: ComponentFixture<Page>;

/**
 * Type 0 means that the complaint was raised; any other number leads to an agent.
 */
const answer = (type: number, redirection_details = {}) => ({
  response: { type, complaints: [{ complaint_id: 7 }], redirection_details },
});
/**
 * The effect that reads the result runs during change detection, not on next().
 */
function comes(result: Creation): void {
  creation$.next(result);
  fixture.detectChanges();
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  // Set for each test, since clearing the mocks forgets calls but not return values.
  isIOS.mockReturnValue(false);
  const adapter = {
    selectComplaintCreationInfo$: creation$,
    selectSelfServeLoader$: of(null),
    isComplaintSent$: of(true),
    userDetails$: of({ id: 1, firstName: 'Asha', lastName: 'Rao' }),
    selectAgentMessage$: of('Notes: "<b>wet</b> & cold"'),
    selectInteractionId$: of('abc'),
    date$: of('2024-03-05'),
    selectIsRefundApplicable$: of(true),
    // Acts like the store: the result is emptied as soon as it is taken up, so a later run of the
    // effect can't handle it twice.
    resetCreationComplaint: () => creation$.next({}),
    setComplaintRefundDetails: vi.fn(),
  };
  // Overrides have to be in place before createComponent, which instantiates the services.
  TestBed.overrideProvider(SupportPageAdapter, { useValue: adapter });
  TestBed.overrideProvider(ApiService, { useValue: { get } });
  TestBed.overrideProvider(FreshChatService, { useValue: chat });
  TestBed.overrideProvider(RouterService, { useValue: router });
  TestBed.overrideProvider(ToastService, { useValue: toast });
  TestBed.overrideProvider(PlatformService, { useValue: { isIOS } });
  TestBed.overrideProvider(GlobalEventsService, {
    useValue: { resumeEventData$, pauseEventData$ },
  });
  fixture = TestBed.createComponent(Page);
  fixture.detectChanges();
});
// The page goes first, while the fake clock that holds its timers is still installed. Destroying a
// fixture twice does no harm, so tests may do it themselves.
afterEach(() => {
  fixture.destroy();
  vi.useRealTimers();
});

// A page name that isn't known falls through to the same branch as the support home.
test.each([
  ['support', { page_name: 'support', toast_message: 'Thanks' }],
  ['an unknown page', { page_name: 'moon', toast_message: 'Thanks' }],
])('raised, it leads to the support home: %s', (_, details) => {
  comes(answer(0, details));
  expect(toast.present).toHaveBeenCalledWith('Thanks');
  expect(router.gotoSupportPageRoot).toHaveBeenCalledExactlyOnceWith({
    state: { issueRaised: true, complaints: [{ complaint_id: 7 }], lastInteractionId: 'abc' },
    queryParams: { interactionId: 'abc' },
    replaceUrl: true,
  });
  expect(chat.initiateChat).not.toHaveBeenCalled();
});

// The error case proves two things: the customer's own markup arrives escaped, and the loader
// stays empty so that the form shows again. In the last case open_chat wins over page_name, and
// the server's message is used in place of the composed one.
test.each([
  ['an error', { error: new Error('down') }, '&lt;b&gt;wet&lt;/b&gt; &amp; cold', ''],
  ['an empty answer', { response: {} }, 'Asha', 'freshchat-redirection-process'],
  ['another type', answer(1), 'CID: 1<br>', 'freshchat-redirection-process'],
  [
    'a chat before any page',
    answer(0, { open_chat: true, page_name: 'support', agent_message: 'Look' }),
    'Look',
    'freshchat-redirection-process',
  ],
])('%s leads to an agent, who is told', (_, result: Creation, message, loader) => {
  comes(result);
  expect(chat.initiateChat).toHaveBeenCalledExactlyOnceWith(undefined, 'Support');
  expect(chat.sendFreshchatMessage).toHaveBeenCalledWith(expect.stringContaining(message));
  expect(fixture.componentInstance.outcome.loaderType()).toBe(loader);
});

// No delays are given, so the defaults of 2 and 1 seconds hold: nothing at 1999 ms, the first
// request at 2000 and the second at 3000. Empty refund details and null both count as a miss.
test('a refund is looked for twice, then an agent takes over', () => {
  get.mockReturnValueOnce(of({ refund_details: {} })).mockReturnValueOnce(of(null));
  comes(answer(0, { page_name: 'complaint-refund-details', agent_message: 'Where is it?' }));
  expect(fixture.componentInstance.outcome.loaderType()).toBe('refund-process');
  vi.advanceTimersByTime(1999);
  expect(get).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1001);
  expect(get).toHaveBeenCalledTimes(2);
  expect(router.goToComplaintRefundDetailsPage).not.toHaveBeenCalled();
  expect(chat.sendFreshchatMessage).toHaveBeenCalledWith('Where is it?');
});

const FORM = '/support/self-serve/2024-03-05';
// The address is replaced only if the page still lives and the URL is unchanged. The last case
// shows why the URL alone won't do: the next complaint's form has the same one.
test.each([
  ['in place of the form', FORM, false, true],
  ['over the page that the customer has gone to', '/home', true, false],
  ['over the page that covers the form', '/home', false, false],
  ['over the form of the next complaint', FORM, true, false],
])('a refund that is found is shown, %s', (_, url, isGone, replaceUrl) => {
  get.mockReturnValue(of({ refund_details: { wallet_refunds: {} } }));
  // The first reading is taken when the answer arrives, the later one when the refund is found.
  router.getCurrentUrl.mockReturnValueOnce(FORM).mockReturnValue(url);
  comes(answer(0, { page_name: 'complaint-refund-details' }));
  if (isGone) fixture.destroy();
  vi.advanceTimersByTime(2000);
  expect(get).toHaveBeenCalledTimes(1);
  expect(router.goToComplaintRefundDetailsPage).toHaveBeenCalledExactlyOnceWith({
    state: { orderDate: '2024-03-05' },
    replaceUrl,
  });
});

// The search belongs to a root service and goes on without the page, but the way back to the
// support home must not. Ten seconds would cover the search and the 5 seconds that such a return
// takes.
test('without a refund the chat opens too when the page has gone, but leads nowhere', () => {
  get.mockReturnValue(of(null));
  comes(answer(0, { page_name: 'complaint-refund-details', agent_message: 'Where is it?' }));
  fixture.destroy();
  vi.advanceTimersByTime(10_000);
  expect(chat.sendFreshchatMessage).toHaveBeenCalledExactlyOnceWith('Where is it?');
  expect(router.gotoSupportPageRoot).not.toHaveBeenCalled();
});

// An opened chat shows as a pause of the app, and leaving it as a resume. After a pause even a
// minute brings no return; a resume brings it at once, and the rest of the minute adds no second
// one. On iOS the pause doesn't hold back the return after 5 seconds.
test.each([
  ['no chat opened: after a while', false, 'nothing', 5000, 1],
  ['a chat opened: not before it is left', false, 'pause', 60_000, 0],
  ['a chat was left: at once, and once', false, 'resume', 60_000, 1],
  ['iOS: after a while, whatever happens', true, 'pause', 5000, 1],
])('back to the support home: %s', (_, onIOS, event, wait, times) => {
  isIOS.mockReturnValue(onIOS);
  comes(answer(1));
  // The events come after the answer, as a plain Subject doesn't replay them to whoever subscribes
  // later.
  if (event !== 'nothing') pauseEventData$.next();
  if (event === 'resume') resumeEventData$.next();
  vi.advanceTimersByTime(wait);
  expect(router.gotoSupportPageRoot).toHaveBeenCalledTimes(times);
});
