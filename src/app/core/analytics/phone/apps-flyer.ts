/*
 * Reports customers' actions to the attribution SDK and mostly also, under other names, to the
 * phone's Firebase plugin. The first customer with an id, or a call to `initialize`, starts the
 * SDK; links that it hears of go to AttributionLinks. Events before that start are noted in the
 * app's own analytics and not sent later. SDK events and the customer's id wait for an idle
 * moment. Failures are reported and not thrown, so callers needn't handle them.
 */
import { DestroyRef, Injectable, Injector, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { environment } from '../../../../environments/environment';
import { ApiService } from '../../api/api.service';
import { ADVERTISING_ID } from '../../native/advertising-id';
import { PlatformService } from '../../native/platform.service';
import type { Customer } from '../../session/customer.records';
import { DeviceService } from '../../session/device.service';
import { UserService } from '../../session/user.service';
import { UtilService } from '../../text/util.service';
import { AnalyticsService } from '../analytics.service';
import { ATTRIBUTION_EVENTS, ATTRIBUTION_LOG_EVENTS } from '../attribution-events';
import { AttributionLinks } from './attribution-links';
import { ATTRIBUTION_SDK, type AttributionSdk } from './attribution-sdk';
import { ErrorService } from '../error.service';
import { FIREBASE_EVENTS } from '../firebase-events';
import { FirebaseService } from '../firebase.service';
import { IS_LIVE_PHONE } from '../live-phone';
import { PERF_EVENT_NAMES } from '../perf-event-names';
import {
  type FirstPurchaseData,
  type SoldLine,
  asPluginTraits,
  getCartTraits,
  getInitiatedCheckoutTraits,
  getPurchaseTraits,
} from './purchase-values';
import { StrellService } from '../strell.service';

type Values = Record<string, unknown>;

/**
 * Pairs each flag of a first purchase with its plugin event; one order can set off several.
 */
const FIRST_PURCHASE_EVENTS = [
  ['isFirstGroceryPurchase', FIREBASE_EVENTS.FIRST_GROCERY],
  ['isFirstMilkPurchase', FIREBASE_EVENTS.FIRST_MILK],
  ['isFirstNondicountedPurchase', FIREBASE_EVENTS.FIRST_NON_DISCOUNTED],
  ['isFirstBigPurchase', FIREBASE_EVENTS.FIRST_BIG_PURCHASE],
  ['firstRevenueOfGrocery', FIREBASE_EVENTS.FIRST_GROCERY_REVENUE],
  ['isFirstPurchase', FIREBASE_EVENTS.FIRST_ORDER],
] as const;

/** Attribution: runs on customers' phones only. */
@Injectable({ providedIn: 'root' })
export class AppsFlyer {
  /**
   * Services needed only now and then are fetched from here at the moment of use, so creating this
   * class doesn't itself create them.
   */
  private readonly injector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);
  private readonly sdk = inject(ATTRIBUTION_SDK)();
  private readonly links = inject(AttributionLinks);
  /**
   * Decided once, at creation: without a key the SDK isn't started even on a customer's phone.
   */
  private readonly isEnabled = inject(IS_LIVE_PHONE) && !!environment.appsFlyer.key;

  /**
   * True from the moment the start begins, not from when the SDK has answered.
   */
  private serviceEnabled = false;
  private isUserIdSet = false;
  /**
   * Stays empty when the phone gives no id or its owner limits ad tracking.
   */
  private advertisingId = '';

  constructor() {
    if (!this.isEnabled) return;
    // `takeUntilDestroyed()` without an argument works only in an injection context such as this
    // constructor.
    inject(UserService)
      .getUpdatedUser$.pipe(takeUntilDestroyed())
      .subscribe((customer) => void this.identify(customer));
  }

  async initialize(delayInAppNavigation = false): Promise<void> {
    if (!this.isEnabled || this.serviceEnabled) return;
    // Set before the first `await`, so that a second call during the start can't register the
    // listeners twice. That second call returns without waiting, and its argument is ignored;
    // `setDelayInAppNavigationStatus` changes the delay later.
    this.serviceEnabled = true;
    // Must precede `initSDK`, whose listeners may hand over a link as soon as they are registered.
    this.links.isDelayed = delayInAppNavigation;
    await this.initSDK();
  }

  setDelayInAppNavigationStatus(isDelayed: boolean): void {
    this.links.isDelayed = isDelayed;
  }

  trackRegistration(method: string | null = null): void {
    const values = { af_registration_method: method };
    this.trackBoth(
      ATTRIBUTION_EVENTS.COMPLETE_REGISTRATION,
      FIREBASE_EVENTS.COMPLETE_REGISTRATION,
      values,
    );
  }

  trackSignup(af_user_id: number | string): void {
    this.trackBoth(ATTRIBUTION_EVENTS.SIGNED_UP, FIREBASE_EVENTS.SIGNED_UP, { af_user_id });
  }

  /**
   * Goes to the attribution alone; the plugin isn't told.
   */
  trackCatalogListView(attributes: Values): void {
    this.trackEvent(ATTRIBUTION_EVENTS.LIST_VIEW, { ...attributes });
  }

  trackAddToCart(line: SoldLine): void {
    const values = getCartTraits(line);
    this.trackBoth(ATTRIBUTION_EVENTS.ADD_TO_CART, FIREBASE_EVENTS.ADD_TO_CART, values);
  }

  trackRemoveFromCart(line: SoldLine): void {
    const values = getCartTraits(line);
    this.trackBoth(ATTRIBUTION_EVENTS.REMOVE_FROM_CART, FIREBASE_EVENTS.REMOVE_FROM_CART, values);
  }

  trackInitiatedCheckout(lines: readonly SoldLine[]): void {
    const { INITIATED_CHECKOUT } = ATTRIBUTION_EVENTS;
    const values = getInitiatedCheckoutTraits(lines);
    this.trackBoth(INITIATED_CHECKOUT, FIREBASE_EVENTS.INITIATED_CHECKOUT, values);
  }

  trackPurchase(lines: readonly SoldLine[]): void {
    const values = getPurchaseTraits(lines);
    this.trackBoth(ATTRIBUTION_EVENTS.PURCHASE, FIREBASE_EVENTS.PURCHASE, values);
  }

  trackFirstOrder(lines: readonly SoldLine[], firstPurchaseData: FirstPurchaseData = {}): void {
    const values = getPurchaseTraits(lines);
    // The two receivers are independent here: when the attribution isn't running, a note takes its
    // event's place, and the plugin events below still go out.
    if (this.serviceEnabled) this.trackEvent(ATTRIBUTION_EVENTS.FIRST_ORDER, values);
    else this.note(ATTRIBUTION_LOG_EVENTS.FIRST_ORDER_SERVICE_NOT_ENABLED, { firstPurchaseData });
    const firebaseService = this.injector.get(FirebaseService);
    for (const [flag, name] of FIRST_PURCHASE_EVENTS) {
      const value = firstPurchaseData[flag];
      // The flag's value travels under the event's own name beside the purchase values: a
      // `firstRevenueOfGrocery` of 250 adds 250 under the name of the grocery revenue event. A
      // flag that is false, 0 or missing sends nothing.
      if (value) firebaseService.logEvent(name, { ...asPluginTraits(values), [name]: value });
    }
  }

  trackGenericEvent(name: string, lines: readonly SoldLine[]): void {
    this.trackEvent(name, getPurchaseTraits(lines));
  }

  trackWalletScreenView(): void {
    this.trackBoth(ATTRIBUTION_EVENTS.WALLET_VIEW, FIREBASE_EVENTS.WALLET_VIEW, {});
  }

  trackAddressScreenView(): void {
    this.trackBoth(ATTRIBUTION_EVENTS.ADDRESS_VIEW, FIREBASE_EVENTS.ADDRESS_VIEW, {});
  }

  trackReferral(referralInfo: Values): void {
    this.trackEvent(ATTRIBUTION_EVENTS.REFERRAL, referralInfo);
    // The plugin gets the details nested under `referralInfo`, the attribution gets them flat.
    this.injector.get(FirebaseService).logEvent(FIREBASE_EVENTS.REFERRAL, { referralInfo });
  }

  trackEvent(eventName: string, eventValue: Values = {}): void {
    const context = { eventName, eventValues: eventValue };
    // An event that comes too early is dropped here; nothing queues it for later.
    if (!this.serviceEnabled) {
      this.note(ATTRIBUTION_LOG_EVENTS.EVENT_NOT_SENT_AS_SERVICE_NOT_ENABLED, context);
      return;
    }
    this.note(eventName, eventValue);
    // A rejected event is noted and reported inside the idle task, long after this method has
    // returned.
    this.onIdle(() =>
      this.sdk.logEvent({ eventName, eventValue }).catch((failureRes: unknown) => {
        const message = ATTRIBUTION_LOG_EVENTS.EVENT_NOT_SENT_TO_AF;
        this.note(message, { ...context, failureRes });
        this.injector.get(ErrorService).logSentryError(failureRes, { message, context });
      }),
    );
  }

  setAppUserId(userId: number | string): void {
    const { USER_ID_NOT_SET_AS_SERVICE_NOT_ENABLED, USER_ID_SET_FOR_APPSFLYER } =
      ATTRIBUTION_LOG_EVENTS;
    // Leaves `isUserIdSet` alone, so a call after the start can still name the customer.
    if (!this.serviceEnabled) return this.note(USER_ID_NOT_SET_AS_SERVICE_NOT_ENABLED, { userId });
    if (this.isUserIdSet) return;
    // Set before the idle task runs, or a second call in between would schedule the naming again.
    this.isUserIdSet = true;
    this.note(USER_ID_SET_FOR_APPSFLYER, { userId });
    this.onIdle(async () => {
      // The order matters: the backend is told of the instance only after the SDK has accepted the
      // customer's id, and a failure in either step ends the task.
      await this.sdk.setCustomerUserId({ cuid: String(userId) });
      const { uid } = await this.sdk.getAppsFlyerUID();
      await this.sendAppsFlyerInstanceId(uid);
    });
  }

  private async identify({ id }: Customer): Promise<void> {
    // An update without an id is no sign-in yet; later updates of a customer already named have
    // nothing to add.
    if (!id || this.isUserIdSet) return;
    await this.initialize();
    this.setAppUserId(id);
  }

  private async initSDK(): Promise<void> {
    const { REGISTER_ON_APP_OPEN_ATTRIBUTION_ERROR, APPSFLYER_BRANDED_DOMAIN_NOT_SET } =
      ATTRIBUTION_LOG_EVENTS;
    const { PLUGIN_INITIALIZATION_ERRORS, PLUGIN_USAGE_ERRORS } = PERF_EVENT_NAMES;
    const { key, oneLinkDomains } = environment.appsFlyer;

    // The listeners come before `initSDK`, so that an answer given during the start isn't missed.
    this.listen('oaoa_callback', (answer) => {
      if (answer.callbackName !== 'onAttributionFailure') return this.links.openLink(answer);
      const failure = { message: answer.errorMessage };
      this.reportFailure(PLUGIN_USAGE_ERRORS, REGISTER_ON_APP_OPEN_ATTRIBUTION_ERROR, failure);
    });
    this.listen('conversion_callback', (answer) => this.links.keepFirstLink(answer));
    // The domains have a `try` of their own: when they can't be set, the failure is reported and
    // the SDK is started anyway.
    try {
      await this.sdk.setOneLinkCustomDomain({ domains: [...oneLinkDomains] });
    } catch (error) {
      this.reportFailure(PLUGIN_INITIALIZATION_ERRORS, APPSFLYER_BRANDED_DOMAIN_NOT_SET, error);
    }
    try {
      await this.sdk.initSDK({
        devKey: key,
        appID: this.injector.get(PlatformService).isIOS() ? String(environment.ios.id) : '',
        registerConversionListener: true,
        registerOnAppOpenAttribution: true,
      });
    } catch (error) {
      const { INIT_SDK_ERROR } = ATTRIBUTION_LOG_EVENTS;
      this.reportFailure(PLUGIN_INITIALIZATION_ERRORS, INIT_SDK_ERROR, error);
    }
  }

  /** After a logout the next application hears the same links: this one is silent then. */
  private listen(...[event, listener]: Parameters<AttributionSdk['addListener']>): void {
    this.sdk.addListener(event, (answer) => {
      // Checked at each answer because the listener stays registered with the SDK, which outlives
      // this service.
      if (!this.destroyRef.destroyed) listener(answer);
    });
  }

  private async sendAppsFlyerInstanceId(appsflyer_id: string): Promise<void> {
    if (!appsflyer_id) return;
    const platformService = this.injector.get(PlatformService);
    // A phone that refuses the advertising id must not hold up the report, so a rejection counts
    // as no answer.
    const info = await this.injector
      .get(ADVERTISING_ID)()
      .catch(() => null);
    if (info && !info.limitAdTracking) {
      this.advertisingId = platformService.getPlatformSpecificAdvertisingId(info) ?? '';
    }
    const body = {
      appsflyer_id,
      advertising_id: this.advertisingId,
      current_app_version: platformService.getAppVersion(),
      bundle_identifier: platformService.getAppPackageName(),
      os_platform: platformService.getPlatform(),
      os_version: this.injector.get(DeviceService).getDeviceData().osVersion,
    };
    // The empty error handler keeps RxJS from raising a failed request as an unhandled error.
    this.injector
      .get(ApiService)
      .post({ path: 'CUSTOMER_APP_ATTRIBUTES', body, silent: true })
      .subscribe({ error: () => undefined });
  }

  /**
   * The plugin is told even when the attribution isn't running, since only `trackEvent` looks at
   * `serviceEnabled`.
   */
  private trackBoth(name: string, pluginName: string, values: Values): void {
    this.trackEvent(name, values);
    this.injector.get(FirebaseService).logEvent(pluginName, asPluginTraits(values));
  }

  private note(name: string, values: Values): void {
    // A copy, so that fields added on the way don't end up in the object that also goes to the
    // SDK.
    this.injector.get(AnalyticsService).trackCustom(name, { ...values });
  }

  private reportFailure(event: string, message: string, error: unknown): void {
    // An Error turns into '{}' in JSON because its message isn't enumerable, so the message is
    // taken out first; other failures are written whole.
    const meta = JSON.stringify(error instanceof Error ? error.message : error);
    const failure = { pluginName: 'appsflyer', error: message, meta };
    this.injector.get(StrellService).recordCustomEvent(event, failure);
    this.injector.get(ErrorService).logSentryError(error, { message });
  }

  private onIdle(run: () => Promise<unknown>): void {
    // Nobody awaits the task, so its rejection is caught here and would otherwise be unhandled.
    this.injector
      .get(UtilService)
      .executeWhenIdle(() => void run().catch((error: unknown) => console.error(error)));
  }
}
