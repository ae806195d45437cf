/*
 * Tests the event client against a fake pipeline whose `track` writes what arrives into `sent`.
 * `setUp` empties that shared record, replaces the outer services and makes idle work run at once,
 * so a test can look at an event right after reporting it. The tests then start a session with
 * `initRudderData` and pick events out by name.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { environment } from '../../../environments/environment';
import { ADVERTISING_ID } from '../native/advertising-id';
import { PlatformService } from '../native/platform.service';
import { GlobalEventsService } from '../navigation/global-events.service';
import { UserService } from '../session/user.service';
import { UtilService } from '../text/util.service';
import { EVENT_PIPELINE } from './event-pipeline';
import { FirebaseService } from './firebase.service';
import { IS_LIVE_PHONE } from './live-phone';
import { RudderService } from './rudder.service';

type Traits = Record<string, unknown>;

const sent: { name: string; traits: Traits }[] = [];
/**
 * The provider hands this object out from the beginning, so the service finds a queue already
 * there and loads no script for it.
 */
const pipeline = {
  loadJS: vi.fn(),
  track: vi.fn((name: string, traits: Traits) => void sent.push({ name, traits })),
  identify: vi.fn(),
  reset: vi.fn(),
};
const named = (name: string) => sent.filter((event) => event.name === name);

function setUp(isLivePhone = true): RudderService {
  // This forgets the calls but keeps the implementations, so `track` goes on writing to `sent`.
  // The array itself is emptied in place, because the fake holds on to it.
  vi.clearAllMocks();
  sent.length = 0;
  Object.assign(environment.rudderStack, { writeKey: 'key' });
  TestBed.configureTestingModule({
    providers: [
      { provide: IS_LIVE_PHONE, useValue: isLivePhone },
      { provide: EVENT_PIPELINE, useValue: () => pipeline },
      { provide: ADVERTISING_ID, useValue: async () => ({ aaid: 'ad', limitAdTracking: false }) },
      {
        provide: FirebaseService,
        useValue: { trackScreen: vi.fn(), logEvent: vi.fn(), setUserProperty: vi.fn() },
      },
    ],
  });
  vi.spyOn(TestBed.inject(PlatformService), 'getPlatform').mockReturnValue('android');
  // Idle work runs within the call, so `sent` keeps the order in which the service handed its work
  // over.
  vi.spyOn(TestBed.inject(UtilService), 'executeWhenIdle').mockImplementation((run) => {
    run();
    return 0;
  });
  return TestBed.inject(RudderService);
}

beforeEach(() => TestBed.resetTestingModule());

/**
 * Plays the end of a navigation. The service listens to this stream from `initRudderData` on, so
 * the tests open screens after that call.
 */
const open = (screenName?: string, more: object = {}) =>
  TestBed.inject(GlobalEventsService).snapshotOnNavigationEnd$.next({
    data: { screenName },
    params: {},
    queryParams: {},
    ...more,
  } as never);

test('what happens before there is a session waits for it, and carries it', async () => {
  const rudder = setUp();
  rudder.trackClick({ object_name: 'early', object_value: 'a', modal_name: 'mine' });
  // Idle work has already run here; the event is held back in the backlog because there is no
  // session yet.
  expect(sent).toEqual([]);
  await rudder.initRudderData();
  expect(pipeline.loadJS).toHaveBeenCalledOnce();
  // The backlog goes out first and the session event follows it.
  expect(sent.map(({ name }) => name)).toEqual(['click', 'new_session_init']);
  // The click's own `modal_name` 'mine' gives way to the service's value, which is '-' while no
  // modal is set. `referral_object` is '-' because nothing was tapped before.
  expect(sent[0]?.traits).toMatchObject({
    object_name: 'early',
    referral_object: '-',
    modal_name: '-',
    session_id: rudder.getSessionId(),
    clientTimestamp: expect.any(Number),
  });
  expect(named('new_session_init')[0]?.traits).toMatchObject({ device: { advertisingId: 'ad' } });

  // A second start returns at once, so there is still one session event.
  await rudder.initRudderData();
  expect(named('new_session_init')).toHaveLength(1);
});

test('a phone that keeps silent about its network holds no events back', async () => {
  vi.useFakeTimers();
  const rudder = setUp();
  // This promise never settles, so nothing but the time limit can end the wait for it.
  vi.spyOn(TestBed.inject(PlatformService), 'getNetworkType').mockReturnValue(
    new Promise(() => undefined),
  );
  void rudder.initRudderData();
  // Two waits of at most 4000 ms follow one another at the start; 10 000 ms outlasts both.
  await vi.advanceTimersByTimeAsync(10_000);
  vi.useRealTimers();
  expect(named('new_session_init')).toHaveLength(1);
});

test('events tell where they happened, what was tapped before and which campaign led here', async () => {
  const rudder = setUp();
  await rudder.initRudderData();
  open('home');
  open('sub_category', { queryParams: { subCategoryId: '12' } });
  // No screen came before the first one, so its referral is '-'. The second takes its
  // `object_value` from the query of the route.
  expect(named('screen_view').map(({ traits }) => traits)).toEqual([
    expect.objectContaining({ object_name: 'home', referral_screen: '-' }),
    expect.objectContaining({ object_name: 'sub_category', object_value: '12' }),
  ]);
  rudder.setModalName('variants');
  rudder.setUtmParams({ utm_source: 'push' });
  rudder.trackClick({ object_value: 'first' });
  rudder.trackClick({ object_value: 'second', tags: ['a', null, { b: undefined }] });
  // Each click leaves its `object_value` for the next one, hence 'first' here. The list is
  // expected back as a record keyed by position, with 'a' under 0 and the object under 2.
  expect(named('click')[1]?.traits).toMatchObject({
    current_screen: 'sub_category',
    referral_screen: 'home',
    referral_object: 'first',
    modal_name: 'variants',
    utm_source: 'push',
    tags: { 0: 'a', 2: {} },
  });
});

test('an explicit impression is sent once, also after a directive has sent it', async () => {
  const rudder = setUp();
  await rudder.initRudderData();
  const seen = { object_name: 'banner', object_value: '1' };
  rudder.trackExplicitImpression(seen);
  // A copy is another object with the same JSON text, and the text is what counts as the same
  // impression.
  rudder.trackExplicitImpression({ ...seen });
  rudder.addToFiredImpressionSet(JSON.stringify({ object_name: 'tile' }));
  rudder.trackExplicitImpression({ object_name: 'tile' });
  expect(named('impression')).toHaveLength(1);
});

test('the SDK is asked for after the first screen, and loses no event by it', async () => {
  const rudder = setUp();
  let show = (): void => undefined;
  // The promise function runs at once, so `show` is already the real resolver when the start is
  // awaited. The start does not wait for that promise, or this line would never finish.
  await rudder.initRudderData(new Promise<void>((resolve) => (show = resolve)));
  expect(named('new_session_init')).toHaveLength(1);
  expect(pipeline.loadJS).not.toHaveBeenCalled();
  show();
  // `loadJS` is called from a `then`, which runs after `show()` has returned, so the check has to
  // wait.
  await vi.waitFor(() => expect(pipeline.loadJS).toHaveBeenCalledOnce());
});

test('a modal that closes with the application stops nothing', async () => {
  const rudder = setUp();
  await rudder.initRudderData();
  // This destroys the injector, from which the service could no longer get anything.
  TestBed.resetTestingModule();
  expect(() => rudder.trackModalClose({ object_name: 'logout_widget' })).not.toThrow();
});

test('from a browser nothing leaves, but timings have their session', async () => {
  const rudder = setUp(false);
  await rudder.initRudderData();
  rudder.trackClick({ object_name: 'x' });
  // The customer stream is not followed in a browser, so a new customer identifies nobody.
  TestBed.inject(UserService).getUpdatedUser$.next({ id: 1 } as never);
  expect(sent).toEqual([]);
  expect(pipeline.identify).not.toHaveBeenCalled();
  // The id is the time in milliseconds, two dashes and the device's id.
  expect(rudder.getSessionId()).toMatch(/^\d+--/);
});
