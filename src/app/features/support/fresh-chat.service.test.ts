/*
 * Checks the order in which the chat service talks to the desk and the server, and when it falls
 * back to the phone number. A recording proxy stands for the desk, and mocked get and post calls
 * for the server. Tests steer both through shared variables that are read at call time, so they
 * can be changed between two openings. Fake timers let the waits of several seconds pass at once.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { NEVER, type Observable, of, throwError } from 'rxjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ApiService } from '../../core/api/api.service';
import { PlatformService } from '../../core/native/platform.service';
import { RouterService } from '../../core/navigation/router.service';
import { DbService } from '../../core/storage/db.service';
import { userReducer } from '../user/store/user.reducer';
import { CHAT_DESK, type ChatDesk } from './chat-desk';
import { FreshChatService } from './fresh-chat.service';
import { selfServeReducer } from './store/self-serve.reducer';
import { SupportPhoneService } from './support-phone.service';

const customer = { id: 7, firstName: 'Asha', mobileNumber: '9876543210' };
const get = vi.fn<(options: { path: string }) => Observable<unknown>>();
const post = vi.fn<(options: { path: string; body: object }) => Observable<unknown>>();
const tellNumber = vi.fn();

let calls: unknown[][];
/**
 * Sent as the restore_id of the active chat; empty means there is no earlier conversation.
 */
let restorable: string;
/**
 * The first argument of each desk callback: false makes the desk refuse.
 */
let isWilling: boolean;
let routing: Observable<unknown>;
let desk: ChatDesk | undefined;
let chat: FreshChatService;

/** Notes every call, and says yes to those that ask, while it is willing. */
function recordedDesk(): ChatDesk {
  const answers: Record<string, unknown> = { getRestoreID: 'r9', unreadCount: 3 };
  return new Proxy({} as ChatDesk, {
    // Whatever method name is asked for yields a recording function, so the desk needs no list of
    // methods.
    get:
      (_desk, name: string) =>
      (...args: unknown[]) => {
        const callback = args.at(-1);
        // Callbacks are left out of the record, so that expectations compare plain values.
        calls.push([name, ...args.filter((one) => typeof one !== 'function')]);
        // Answers at once, within the call itself, so no test has to wait for the desk.
        if (typeof callback === 'function') callback(isWilling, answers[name]);
      },
  });
}

beforeEach(() => {
  // The reset also removes the implementations of get, post and tellNumber, which is why they are
  // set up again below.
  vi.resetAllMocks();
  vi.useFakeTimers();
  calls = [];
  restorable = '';
  isWilling = true;
  routing = of({ queue_id: 'q7', firstName: 'Agent' });
  desk = recordedDesk();
  get.mockImplementation(({ path }) =>
    path === 'CHAT_ROUTING' ? routing : of({ restore_id: restorable }),
  );
  post.mockReturnValue(of(null));
  TestBed.configureTestingModule({
    providers: [
      provideStore({ selfServe: selfServeReducer, user: userReducer }),
      { provide: ApiService, useValue: { get, post } },
      { provide: CHAT_DESK, useValue: () => desk },
      { provide: DbService, useValue: { setData: () => Promise.reject(new Error('full')) } },
      { provide: PlatformService, useValue: { isAndroid: () => true } },
      { provide: RouterService, useValue: { getCurrentUrl: () => '/support' } },
      { provide: SupportPhoneService, useValue: { tellNumber } },
    ],
  });
  chat = TestBed.inject(FreshChatService);
});
afterEach(() => vi.useRealTimers());

const names = () => calls.map(([name]) => name);
const posted = () => post.mock.calls.map(([{ path }]) => path);

test('a new conversation is kept for later under its title', async () => {
  await chat.openChat(customer, 5, 'Support');
  // Lists must match in length and order, objects only in the keys named here. The routing's
  // firstName has replaced "Asha".
  expect(calls).toMatchObject([
    ['identifyUser', { externalId: '7', restoreId: null }],
    ['updateUser', { firstName: 'Agent', phoneNumber: '9876543210', queue_id: 'q7' }],
    ['updateUserProperties', {}],
    ['showConversations', { tags: ['inbox'] }],
  ]);
  // The restore id is asked for 10 seconds after the conversation has opened.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(post.mock.lastCall?.[0].body).toMatchObject({
    chat_title: 'Support',
    restore_id: 'r9',
    chat_queue_id: 'q7',
  });

  // This second opening has no title and the webhook info has been sent, so neither request is
  // repeated.
  await chat.openChat(customer);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(posted()).toEqual(['FRESHCHAT_WEBHOOK_INFO', 'ACTIVE_CHAT']);
});

test('an earlier conversation is restored', async () => {
  restorable = 'r1';
  routing = throwError(() => 'offline');
  await chat.openChat(customer, null, 'Support');
  await vi.advanceTimersByTimeAsync(10_000);
  // The first three calls are the identify and the two updates made before the restoring begins.
  expect(calls.slice(3)).toMatchObject([
    ['identifyUser', { externalId: '7', restoreId: 'r1' }],
    ['showConversations', {}],
  ]);
  expect(posted()).toEqual(['FRESHCHAT_WEBHOOK_INFO']);
});

test('a server that keeps silent does not keep the chat closed', async () => {
  get.mockReturnValue(NEVER);
  post.mockReturnValue(NEVER);
  const opened = chat.openChat(customer);
  // Routing, active chat and webhook info each give up after 8 seconds, one after the other: 24
  // seconds, within the 30 allowed here.
  await vi.advanceTimersByTimeAsync(30_000);
  await opened;
  expect(names().at(-1)).toBe('showConversations');
});

test('after an anonymous chat the desk forgets who it was', async () => {
  await chat.openChatAnonymous();
  expect(names()).toEqual([
    'clearUserData',
    'identifyUser',
    'updateUser',
    'updateUserProperties',
    'showConversations',
  ]);
  expect(post).not.toHaveBeenCalled();
  await chat.openChat(customer);
  // Five calls belong to the anonymous chat, so index 5 is the first one of the customer's chat.
  expect(names()[5]).toBe('clearUserData');
});

test('who gets no chat is told of the phone', async () => {
  await chat.openChat(undefined);
  // The missing id throws before identifyUser is called, so the desk hears nothing.
  expect(names()).toEqual([]);
  tellNumber.mockClear();
  isWilling = false;
  await chat.openChat(customer);
  restorable = 'r1';
  await chat.openChat(customer);
  // One refusal comes from showing the conversations, the other from identifying with the restore
  // id, which never gets as far as showing them.
  expect(tellNumber).toHaveBeenCalledTimes(2);
  expect(names().filter((name) => name === 'showConversations')).toHaveLength(1);

  tellNumber.mockClear();
  get.mockClear();
  desk = undefined;
  await chat.openChat(customer, 5, 'Support');
  chat.sendFreshchatMessage('Hello');
  await vi.advanceTimersByTimeAsync(10_000);
  // The message is dropped without a desk and tells nothing, so the single call comes from
  // openChat.
  expect(tellNumber).toHaveBeenCalledTimes(1);
  // Both requests are made before the desk is looked up, hence they appear even without one.
  expect(get.mock.calls.map(([{ path }]) => path)).toEqual(['CHAT_ROUTING', 'ACTIVE_CHAT']);
  expect(await chat.getChatCount()).toBe(0);
});
