/*
 * Checks when the chat bubble asks for unread messages and when it shows, with fake timers and
 * stubbed services. Subjects play the app's pause and resume events and a writable signal the page
 * address. The steps of the test share one component, and each builds on the count that the one
 * before has left.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GlobalEventsService } from '../../core/navigation/global-events.service';
import { PageInFront } from '../../core/navigation/page-in-front';
import { ChatSupportBubble } from './chat-support-bubble';
import { FreshChatService } from './fresh-chat.service';

const events = {
  isNavigationLoaderActive$: new Subject<boolean>(),
  resumeEventData$: new Subject<Event>(),
  pauseEventData$: new Subject<void>(),
};
const url = signal('');
const getActiveChatData = vi.fn();
const getChatCount = vi.fn();

beforeEach(() => {
  // Resetting also drops the resolved values that a test has set, so they are given anew below.
  vi.resetAllMocks();
  vi.useFakeTimers();
  getActiveChatData.mockResolvedValue({ is_chat_active: true });
  getChatCount.mockResolvedValue(2);
  TestBed.configureTestingModule({
    providers: [
      { provide: FreshChatService, useValue: { getActiveChatData, getChatCount } },
      { provide: GlobalEventsService, useValue: events },
      { provide: PageInFront, useValue: { url } },
    ],
  });
  url.set('/home');
});
afterEach(() => vi.useRealTimers());

test('unread messages show in the shop, and are asked for only while a chat runs', async () => {
  const fixture = TestBed.createComponent(ChatSupportBubble);
  // Even a wait of 0 lets pending promises settle; detectChanges then renders the new signal
  // values.
  const isShown = async (wait = 0) => {
    await vi.advanceTimersByTimeAsync(wait);
    fixture.detectChanges();
    return !!(fixture.nativeElement as HTMLElement).querySelector('#chathead');
  };
  // The first count is asked for a full interval after the chat is found active: nothing at 9 s, a
  // count of 2 at 10 s.
  expect(await isShown(9_000)).toBe(false);
  expect(await isShown(1_000)).toBe(true);
  url.set('/cart');
  expect(await isShown()).toBe(false);
  url.set('/orders');
  expect(await isShown()).toBe(true);

  // A minute in the background would hold six polls of 10 s, yet none is made. With no chat on the
  // return none starts either, so the last count of 2 stays and so does the bubble.
  events.pauseEventData$.next();
  await isShown(60_000);
  getActiveChatData.mockResolvedValue(undefined);
  events.resumeEventData$.next(new Event('resume'));
  expect(await isShown(60_000)).toBe(true);
  expect(getChatCount).toHaveBeenCalledTimes(1);

  getActiveChatData.mockResolvedValue({ is_chat_active: true });
  getChatCount.mockResolvedValue(0);
  events.resumeEventData$.next(new Event('resume'));
  expect(await isShown(10_000)).toBe(false);
});
