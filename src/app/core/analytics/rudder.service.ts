/*
 * Collects analytics events, completes them and hands them to the pipeline's queue; screen views
 * also go to Firebase and the error trail. A report passes through `track`, which notes place and
 * time at once, and waits for an idle moment, when `send` adds the session, modal and campaign.
 * Until `initRudderData` has made a session, `send` puts events into `backlog`; they are released
 * ahead of the session event. Session id, screens and recent events are kept in `AnalyticsTrail`,
 * not here.
 */
import { DOCUMENT, DestroyRef, Injectable, Injector, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { ActivatedRouteSnapshot } from '@angular/router';
import { environment } from '../../../environments/environment';
import { ADVERTISING_ID } from '../native/advertising-id';
import { PlatformService } from '../native/platform.service';
import { GlobalEventsService } from '../navigation/global-events.service';
import type { Customer } from '../session/customer.records';
import { DeviceService } from '../session/device.service';
import { CartIdentity } from '../session/session-ports';
import { UserService } from '../session/user.service';
import { UtilService } from '../text/util.service';
import { within } from '../text/within';
import { AnalyticsTrail } from './analytics-trail';
import { type AnalyticsTraits, ErrorType } from './analytics.records';
import { ErrorService } from './error.service';
import { EVENT_PIPELINE } from './event-pipeline';
import { getAnrData, sanitizeObject } from './event-traits';
import { EVENT_TYPES } from './event-types';
import { FirebaseService } from './firebase.service';
import { IS_LIVE_PHONE } from './live-phone';
import { screenViewTraits } from './screen-view-traits';

const MOST_RECENT_EVENTS = 10;
/**
 * Applies to two waits that follow one another, so a silent phone can delay the session event by
 * about 8000 ms.
 */
const PLUGIN_LIMIT_MS = 4000;
const NONE = '-';

interface TrackedEvent {
  name: string;
  traits: AnalyticsTraits;
}

/**
 * The event pipeline's client: completes what screens report and sends it in idle moments.
 * In a browser it keeps the session and sends nothing.
 * Report new events through `AnalyticsService`: what is told here directly, no remote switch stops.
 */
@Injectable({ providedIn: 'root' })
export class RudderService {
  private readonly injector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);
  private readonly document = inject(DOCUMENT);
  private readonly isLivePhone = inject(IS_LIVE_PHONE);
  private readonly pipeline = inject(EVENT_PIPELINE);
  private readonly trail = inject(AnalyticsTrail);

  private isStarted = false;
  /** Events wait here until there is a session that they can belong to. */
  private backlog?: TrackedEvent[] = [];
  /**
   * Goes along with each pipeline call as its options. It is empty until `initRudderData` has
   * filled it.
   */
  private commonData: Record<string, unknown> = {};
  private advertisingId?: string;
  /**
   * Holds the JSON text of traits, so the order of their properties is part of the key. A new
   * session empties it.
   */
  private readonly firedImpressionSet = new Set<string>();
  /**
   * The `object_value` of the latest click, which the next click reports as its `referral_object`.
   */
  private clickedObject: string | undefined = NONE;
  private modalName = NONE;
  private utm: Record<string, unknown> = {};

  constructor() {
    // In a browser the customer is not followed at all, so nobody is identified there.
    if (!this.isLivePhone) return;
    inject(UserService)
      .getUpdatedUser$.pipe(takeUntilDestroyed())
      .subscribe((customer) => this.setUser(customer));
  }

  /** Puts the pipeline's queue into the page, once; builds without a key have none. */
  private async init(): Promise<void> {
    // A queue that is already in the page ends this too, so it is not added twice.
    if (!this.isLivePhone || !environment.rudderStack.writeKey || this.pipeline()) return;
    // Imported on demand, so a browser or a build without a key does not fetch the loader.
    const { EVENT_PIPELINE_LOADER } = await import('./event-pipeline-loader');
    const { ID, SCRIPT } = EVENT_PIPELINE_LOADER;
    await this.injector.get(UtilService).loadDynamicScripts(ID, '', undefined, SCRIPT);
  }

  /** Nothing comes from outside before `firstScreen`; until then the queue keeps all calls. */
  async initRudderData(firstScreen: Promise<unknown> = Promise.resolve()): Promise<void> {
    if (this.isStarted) return;
    // Set before the first wait, so a second call that comes while this one is still waiting ends
    // above.
    this.isStarted = true;
    if (!this.isLivePhone) return this.createNewSession();
    // Subscribed before the waits, so a screen that opens meanwhile is reported as well; its event
    // goes to the backlog. `destroyRef` is passed because this method does not run in an injection
    // context.
    this.injector
      .get(GlobalEventsService)
      .snapshotOnNavigationEnd$.pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((route) => this.trackRoute(route));
    // Both run side by side, and the session begins even if one is slow. An advertising id that
    // comes after the limit may miss the session event.
    await within(PLUGIN_LIMIT_MS, Promise.all([this.init(), this.setAdvertisingId()]));
    this.createNewSession();
    const network = this.injector.get(PlatformService).getNetworkType();
    // A query that fails counts as an unknown network and does not stop the start.
    const network_type = await within(
      PLUGIN_LIMIT_MS,
      network.catch(() => undefined),
    );
    this.commonData = sanitizeObject({ session_id: this.trail.sessionId, network_type });
    // Not awaited: the session and the waiting events go into the queue without the first screen.
    void firstScreen.then(() => this.pipeline()?.loadJS?.());
    const waiting = this.backlog ?? [];
    // Must be gone before the events are released, because `send` would otherwise put them
    // straight back.
    this.backlog = undefined;
    for (const event of waiting) this.whenIdle(() => this.send(event));
    // Comes after the release, so that the session event lines up behind what happened before it.
    this.trackSession();
  }

  getSessionId(): string {
    return this.trail.sessionId;
  }

  trackClick(traits: AnalyticsTraits): void {
    // Read before it is overwritten: after taps on 'a' and then 'b', the second click reports 'a'.
    // Being spread last, it also replaces a `referral_object` given by the caller.
    const referral_object = this.clickedObject;
    this.clickedObject = traits.object_value;
    this.track(traits.event_name || EVENT_TYPES.CLICK_EVENT, { ...traits, referral_object });
  }

  trackImpression(traits: AnalyticsTraits): void {
    this.track(traits.event_name || EVENT_TYPES.IMPRESSION_EVENT, traits);
  }

  /** Once a session for the same traits. */
  trackExplicitImpression(traits: AnalyticsTraits): void {
    if (!this.isLivePhone) return;
    // Taken from the traits as given, before the screen is added, so the same object on two
    // screens counts as one impression.
    const key = JSON.stringify(traits);
    if (this.firedImpressionSet.has(key)) return;
    this.trackImpression(traits);
    this.firedImpressionSet.add(key);
  }

  trackModalView(traits: AnalyticsTraits): void {
    this.track(traits.event_name || EVENT_TYPES.MODAL_VIEW_EVENT, traits);
  }

  trackModalClose(traits: AnalyticsTraits): void {
    this.track(EVENT_TYPES.MODAL_CLOSE_EVENT, traits);
  }

  trackApiEvent(traits: AnalyticsTraits): void {
    this.track(EVENT_TYPES.API_EVENT, traits);
  }

  trackError(traits: AnalyticsTraits): void {
    this.track(EVENT_TYPES.ERROR_EVENT, traits);
  }

  trackCustom(name: string, traits: AnalyticsTraits = {}): void {
    this.track(name, traits);
  }

  trackScreenView(given: AnalyticsTraits): void {
    if (!this.isLivePhone) return;
    // Stamped here because Firebase and the error trail need the screen as well. The result is a
    // copy, so the names set below do not reach the caller's object, and the second stamping in
    // `track` keeps the values found here.
    const traits = this.stamp(given);
    const screen = (traits['current_screen'] as string | null) ?? undefined;
    const firebaseService = this.injector.get(FirebaseService);
    firebaseService.trackScreen(screen);
    firebaseService.logEvent('screenView', { anrMetrics: getAnrData(this.document) });
    traits.event_name = EVENT_TYPES.SCREEN_VIEW_EVENT;
    traits.object_name = screen;
    firebaseService.logEvent('screenView', traits);
    this.injector.get(ErrorService).addTrailEntry({ ...traits });
    this.track(EVENT_TYPES.SCREEN_VIEW_EVENT, traits);
  }

  /** Copies what the engagement SDK was told, for its own use: sent at once and as it is. */
  trackMoEngageEvent(
    name: string,
    attributes: AnalyticsTraits = {},
    integrations: Record<string, unknown> = {},
  ): void {
    const traits = { ...sanitizeObject(attributes), vexa_moengage: true };
    // Goes past `track` and `send`: no screen or campaign is added, and nothing waits in the
    // backlog. Without a queue in the page the call is dropped.
    this.pipeline()?.track(name, traits, { ...this.commonData, integrations });
  }

  addToFiredImpressionSet(key: string): void {
    // Marks an impression that was sent by another way, so that `trackExplicitImpression` does not
    // repeat it. The key has to be the JSON text of the same traits.
    if (this.isLivePhone) this.firedImpressionSet.add(key);
  }

  setModalName(name?: string | null): void {
    // The name stays with later events until the next call; an empty or missing one sets it back
    // to '-'.
    this.modalName = name || NONE;
  }

  setUtmParams(params: Record<string, unknown> = {}): void {
    // Replaces the former values as a whole, so a call without arguments clears the campaign.
    this.utm = params;
  }

  clearUser(): void {
    if (this.isLivePhone) this.pipeline()?.reset();
  }

  private setUser({ id }: Customer): void {
    if (!id) return;
    const platform = this.injector.get(PlatformService).getPlatform();
    const traits = {
      id: String(id),
      city: '',
      city_id: 0,
      platforms: [{ platform, active: 'true' }],
    };
    this.pipeline()?.identify(String(id), traits, this.commonData);
  }

  private track(name: string, traits: AnalyticsTraits): void {
    if (!this.isLivePhone) return;
    // The time is taken now, because the idle moment may come much later.
    const stamped = { ...this.stamp(traits), clientTimestamp: Date.now() };
    this.whenIdle(() => this.send({ name, traits: stamped }));
  }

  /** Where it happened counts, not where the customer is when it is sent. */
  private stamp(traits: AnalyticsTraits): AnalyticsTraits {
    const { currentScreen, previousScreen } = this.trail;
    // A value that the caller gives wins; an empty or missing one is filled from the trail.
    return {
      ...traits,
      current_screen: traits['current_screen'] || currentScreen,
      referral_screen: traits['referral_screen'] || previousScreen,
    };
  }

  private send(event: TrackedEvent): void {
    if (this.backlog) {
      this.backlog.push(event);
      return;
    }
    const pipeline = this.pipeline();
    // A build without a key has no queue, and its events end here.
    if (!pipeline) return;
    const { sessionId, sourceLink, activeExperiments, recentEvents } = this.trail;
    // Later entries win: the session and modal replace what the event brought, and campaign values
    // replace any of them. These are read at sending, so an event from the backlog gets the
    // session and campaign that came after it.
    const traits = sanitizeObject({
      ...event.traits,
      session_id: sessionId,
      is_virtual_device: this.injector.get(DeviceService).isVirtualDevice(),
      is_anonymous_user: false,
      modal_name: this.modalName,
      source_type: sourceLink?.type,
      sourceUrl: sourceLink?.url,
      activeExperimentNames: activeExperiments,
      ...this.utm,
    });
    // Switches the MoEngage integration off for this event.
    pipeline.track(event.name, traits, { ...this.commonData, integrations: { MoEngage: false } });
    const { object_name = '', url = '', object_value = '' } = traits;
    recentEvents.push(
      JSON.stringify({
        objectName: object_name,
        url,
        objectValue: object_value,
        eventName: event.name,
      }),
    );
    // One event is added per call, so removing one is enough: the eleventh pushes out the first,
    // and the latest ten remain.
    if (recentEvents.length > MOST_RECENT_EVENTS) recentEvents.shift();
  }

  private createNewSession(): void {
    this.firedImpressionSet.clear();
    // For example `1700000000000--abc` for a device with the id `abc`. The set above is emptied
    // with it, so each impression may be reported again in the new session.
    this.trail.sessionId = `${Date.now()}--${this.injector.get(DeviceService).getDeviceUuid()}`;
  }

  private trackSession(): void {
    const platformService = this.injector.get(PlatformService);
    const device = this.injector.get(DeviceService).getDeviceData();
    // Reads the common data and the advertising id as they are now, so both have to be set before
    // this call.
    this.track(EVENT_TYPES.NEW_SESSION_INIT, {
      ...this.commonData,
      device: {
        id: device.uuid ?? '',
        manufacturer: device.manufacturer ?? '',
        model: device.model ?? '',
        type: device.type ?? '',
        advertisingId: this.advertisingId,
      },
      os: { name: device.platform ?? '', version: device.osVersion ?? '' },
      app: {
        name: environment.name,
        version: platformService.getAppVersion(),
        namespace: platformService.getAppPackageName(),
      },
      timezone: 'Asia/Kolkata',
      app_version: environment.version,
      event_type: EVENT_TYPES.NEW_SESSION_INIT,
    });
  }

  private async setAdvertisingId(): Promise<void> {
    const platformService = this.injector.get(PlatformService);
    try {
      const info = await this.injector.get(ADVERTISING_ID)();
      // If the customer limits tracking, the id stays undefined and Firebase is not told.
      if (info.limitAdTracking) return;
      this.advertisingId = platformService.getPlatformSpecificAdvertisingId(info);
      // Gives `android_advertising_id` on Android.
      const property = `${platformService.getPlatform()}_advertising_id`;
      this.injector.get(FirebaseService).setUserProperty(property, this.advertisingId);
    } catch (error) {
      // A failure here is reported but not passed on, so the start continues. Before the session
      // exists the report waits in the backlog like other events.
      this.advertisingId = '';
      this.trackError({
        type: ErrorType.DEBUG_LOG,
        name: 'MO_ENGAGE_ADVERTISEMENT_ID_SETUP_FAILED',
        message: String(error),
      });
    }
  }

  private trackRoute(route: ActivatedRouteSnapshot): void {
    // Has to come first, because the traits and the stamp below read the screen from the trail.
    this.setScreenName(route);
    // Passed as a function, so the cart is looked up when the id is asked for and not on every
    // navigation.
    const cartId = () => this.injector.get(CartIdentity).getCartId();
    this.trackScreenView(screenViewTraits(this.trail.currentScreen, route, cartId));
  }

  private setScreenName(route: ActivatedRouteSnapshot): void {
    const name = (route.data['screenName'] as string | undefined) ?? null;
    // Reported before the trail moves on, so the error carries the screen that was left.
    if (!name) {
      const problem = 'FAILED TO GET SCREEN NAME';
      const context = String(route);
      this.trackError({ type: ErrorType.DEBUG_LOG, name: problem, message: problem, context });
    }
    // The old name must be saved before it is overwritten: from 'home' to 'sub_category', the
    // previous screen becomes 'home'. A route without a name moves the trail too and leaves `null`
    // as the current screen.
    this.trail.previousScreen = this.trail.currentScreen;
    this.trail.currentScreen = name;
  }

  /** What closes with the application has nothing left to be sent with, and must not stop the closing. */
  private whenIdle(run: () => void): void {
    // Asked twice: here because a destroyed injector throws when it is used, and again below
    // because the application may close while the work waits.
    if (this.destroyRef.destroyed) return;
    this.injector.get(UtilService).executeWhenIdle(() => {
      if (!this.destroyRef.destroyed) run();
    });
  }
}
