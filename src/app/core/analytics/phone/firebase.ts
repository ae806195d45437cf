/*
 * Passes the customer's identity, events and screens to the phone's Firebase plugins, and push
 * tokens to the backend. The first customer record with an id starts the plugins, unless
 * initialize has run before, and then names the customer. Events, screens and properties that come
 * before the start are dropped, not queued. Tokens take a path of their own that does not need the
 * start: fetchFcmToken listens and asks once, and handleToken posts what arrives.
 */
import { DestroyRef, Injectable, Injector, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ApiService } from '../../api/api.service';
import { PlatformService } from '../../native/platform.service';
import type { Customer } from '../../session/customer.records';
import { DeviceService } from '../../session/device.service';
import { UserService } from '../../session/user.service';
import { UtilService } from '../../text/util.service';
import { AnalyticsTrail } from '../analytics-trail';
import { sanitizeObject } from '../event-traits';
import { FIREBASE } from './firebase-ports';
import { IS_LIVE_PHONE } from '../live-phone';
import { PERF_EVENT_NAMES } from '../perf-event-names';
import { StrellService } from '../strell.service';

/** Push tokens and the analytics of the phone's own plugin: run on customers' phones only. */
@Injectable({ providedIn: 'root' })
export class Firebase {
  private readonly injector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);
  private readonly isLivePhone = inject(IS_LIVE_PHONE);
  private readonly firebase = inject(FIREBASE);
  private readonly platformService = inject(PlatformService);
  private readonly userService = inject(UserService);
  private readonly utilService = inject(UtilService);
  private readonly strellService = inject(StrellService);

  private serviceEnabled = false;
  /**
   * Does not go back to false, so one instance names one customer, and a later record with another
   * id changes nothing.
   */
  private isUserIdSet = false;
  private isTokenWatched = false;

  constructor() {
    // Elsewhere nothing subscribes, and as initialize returns early too, serviceEnabled stays
    // false and the logging methods do nothing.
    if (!this.isLivePhone) return;
    this.userService.getUpdatedUser$
      .pipe(takeUntilDestroyed())
      .subscribe((customer) => void this.identify(customer));
  }

  async initialize(): Promise<void> {
    if (!this.isLivePhone || this.serviceEnabled) return;
    // Set before the await, so that a second call does not enable the plugins again. Such a call
    // returns at once, without waiting for the first to finish.
    this.serviceEnabled = true;
    const { analytics, performance, crashlytics } = this.firebase;
    const parts = [analytics, performance, crashlytics];
    // With allSettled, a plugin that rejects neither holds back the others nor makes initialize
    // reject.
    await Promise.allSettled(parts.map((part) => part.setEnabled({ enabled: true })));
    console.log('firebase init done');
  }

  logEvent(name: string, params: object = {}): void {
    // The parameters are cleaned inside the callback, so changes made to the object before it runs
    // are logged too.
    this.onIdle(() => this.firebase.analytics.logEvent({ name, params: sanitizeObject(params) }));
  }

  trackScreen(screenName?: string | null): void {
    if (screenName) this.onIdle(() => this.firebase.analytics.setCurrentScreen({ screenName }));
  }

  setUserProperty(key: string, value?: string): void {
    // Needs its own check of serviceEnabled, as it does not go through onIdle. An empty value is
    // skipped and does not clear the property: what was set earlier stays.
    if (!this.serviceEnabled || !value) return;
    this.firebase.analytics.setUserProperty({ key, value }).catch(ignore);
  }

  /** iOS hands out its token late and anew; the backend always gets the latest. */
  fetchFcmToken(): void {
    if (!this.isLivePhone || !this.platformService.isIOS() || this.isTokenWatched) return;
    if (this.userService.getIsAnonymousUser()) return;
    // Set only after the checks above, so a call made while the customer was anonymous does not
    // block a later one.
    this.isTokenWatched = true;
    const { messaging } = this.firebase;
    // Listening starts before the token is asked for, so that one reported in the meantime is not
    // missed.
    messaging.addListener('tokenReceived', ({ token }) => this.handleToken(token));
    messaging.getToken().then(({ token }) => this.handleToken(token), ignore);
  }

  private handleToken(fcm_token: string): void {
    // Signed out meanwhile: the next application asks for the token itself.
    if (this.destroyRef.destroyed) return;
    // An empty token is recorded as an event, with an empty user id if there is none, and is not
    // posted.
    if (!fcm_token) {
      const userId = this.userService.getUser().id ?? '';
      this.strellService.recordCustomEvent(PERF_EVENT_NAMES.FCM_TOKEN_NOT_FOUND, { userId });
      return;
    }
    const body = {
      fcm_token,
      current_app_version: this.platformService.getAppVersion(),
      bundle_identifier: this.platformService.getAppPackageName(),
      os_platform: 'ios',
      os_version: this.injector.get(DeviceService).getDeviceData().osVersion,
    };
    this.injector
      .get(ApiService)
      .post({ path: 'CUSTOMER_APP_ATTRIBUTES', body, silent: true })
      .subscribe({ error: ignore });
  }

  private async identify(customer: Customer): Promise<void> {
    if (!customer.id || this.isUserIdSet) return;
    await this.initialize();
    this.onIdle(async () => {
      // Checked again, because several records can pass the first check while the start or the
      // idle work is pending. The flag is set before the first await below, so only one of them
      // goes on.
      if (this.isUserIdSet) return;
      this.isUserIdSet = true;
      const userId = String(customer.id);
      const { analytics, crashlytics } = this.firebase;
      if (this.platformService.isAndroid()) await crashlytics.setUserId({ userId });
      await analytics.setUserId({ userId });
      this.setUserAttributes(customer);
    });
  }

  private setUserAttributes({ address }: Customer): void {
    const { cityId, name } = address?.city ?? {};
    const experiments = this.injector.get(AnalyticsTrail).activeExperiments;
    this.setUserProperty('activeExperimentsName', experiments);
    this.setUserProperty('user_city', name);
    // A missing or zero id stays undefined and is skipped; String alone would send the text
    // 'undefined'.
    this.setUserProperty('user_city_id', cityId ? String(cityId) : undefined);
  }

  /**
   * The service has to be started when this is called, or the work is dropped. A rejection of the
   * work ends here, so callers need not handle it.
   */
  private onIdle(run: () => Promise<unknown>): void {
    if (this.serviceEnabled) this.utilService.executeWhenIdle(() => void run().catch(ignore));
  }
}

/**
 * Defined below the class, which works because it is read only when methods run, after the module
 * has loaded.
 */
const ignore = (): void => undefined;
