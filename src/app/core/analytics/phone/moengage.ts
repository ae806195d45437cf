/*
 * Starts the engagement SDK, tells it about the customer, the screen and events, and opens the
 * page that a tapped message leads to. The rest depends on sdk, which initialize sets; events and
 * screens that come earlier are dropped, not queued. A customer record with an id runs initialize
 * itself, so no order of calls is needed for identifying. Events go through trackEvent, which
 * mirrors them to AnalyticsService. Taps of the different kinds are read into one shape, and their
 * page waits in url until a timer opens it.
 */
import { DestroyRef, Injectable, Injector, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { environment } from '../../../../environments/environment';
import { PlatformService } from '../../native/platform.service';
import { GlobalEventsService } from '../../navigation/global-events.service';
import { RouterService } from '../../navigation/router.service';
import type { Customer } from '../../session/customer.records';
import { UserService } from '../../session/user.service';
import { SECOND_DB } from '../../storage/db.service';
import { UtilService } from '../../text/util.service';
import { AnalyticsService } from '../analytics.service';
import { EngagementEvent, IS_NEW_USER_KEY } from '../engagement-events';
import { ENGAGEMENT_SDK, type EngagementSdk } from './engagement-sdk';
import { IS_LIVE_PHONE } from '../live-phone';
import { type PushNavigationData, readInAppTap, readPushTap } from './push-navigation';

/** What the engagement service reads of an order. */
interface PurchaseSummary {
  payment_data?: { pre_discount?: number; post_discount?: number; delivery_fee?: number };
  discount_info?: { coupon_code?: string | null } | null;
}

interface PurchasedLine {
  type?: string;
  sku_id?: number | string;
  quantity?: number;
  /**
   * May be text, so it is converted before it is added up.
   */
  pricing_info?: { unit_price?: number | string };
}

const IDENTIFY_WITHIN_MS = 1000;
/** The app settles before a message takes the customer elsewhere. */
const NAVIGATION_DELAY_MS = 1000;

/** Push and in-app messages, and the events that they are aimed by: on customers' phones only. */
@Injectable({ providedIn: 'root' })
export class Moengage {
  private readonly injector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);
  private readonly startSdk = inject(ENGAGEMENT_SDK);
  /**
   * Without an app key the service is off even on a customer's phone: the constructor subscribes
   * to nothing and initialize returns at once.
   */
  private readonly isEnabled = inject(IS_LIVE_PHONE) && !!environment.moengage.app_key;

  private serviceEnabled = false;
  /**
   * True once the unique id has been sent; logout clears it, so that the next customer is
   * introduced anew.
   */
  private userInitialized = false;
  /**
   * Unset before initialize, and also after it where there is no SDK to start, so each use has to
   * allow for that.
   */
  private sdk?: EngagementSdk | null;
  /** The page that a message is about to open. */
  private url = '';

  constructor() {
    if (!this.isEnabled) return;
    inject(UserService)
      .getUpdatedUser$.pipe(takeUntilDestroyed())
      .subscribe((customer) => void this.identify(customer));
    inject(GlobalEventsService)
      .snapshotOnNavigationEnd$.pipe(takeUntilDestroyed())
      .subscribe(({ data }) => this.setScreen(data['screenName']));
  }

  async initialize(): Promise<void> {
    if (!this.isEnabled || this.serviceEnabled) return;
    // Set before the start, so that the handlers below are registered once. A start that gave no
    // SDK is not tried again.
    this.serviceEnabled = true;
    this.sdk = this.startSdk(environment.moengage.app_key);
    if (!this.sdk) return;
    const { sdk } = this;
    if (this.platform === 'ios') sdk.registerForPushNotification?.();
    if (this.platform === 'android') {
      sdk.requestPushPermissionAndroid?.();
      sdk.enableAdIdTracking?.();
    }
    sdk.showInApp();
    this.listen('onInAppClick', readInAppTap);
    this.listen('onInAppCustomAction', readInAppTap);
    // The platform is passed along because iOS and Android wrap the payload of a push differently.
    this.listen('onPushClick', (event) => readPushTap(event, this.platform));
    console.log('moengage inti done');
  }

  logout(): void {
    // Only the customer is forgotten: sdk and its handlers stay, and the next customer needs no
    // new start.
    this.userInitialized = false;
    this.sdk?.logout();
  }

  trackLogin(traits: object = {}): void {
    this.trackEvent(EngagementEvent.LOGGED_IN, traits);
  }

  trackSignup(traits: object = {}): void {
    this.trackEvent(EngagementEvent.SIGNED_UP, traits);
  }

  trackProfileCompleted(traits: object = {}): void {
    this.trackEvent(EngagementEvent.PROFILE_COMPLETED, traits);
  }

  trackAddressChange(traits: object = {}): void {
    this.trackEvent(EngagementEvent.ADDRESS_CHANGED, traits);
  }

  trackWalletRecharge(traits: object = {}): void {
    this.trackEvent(EngagementEvent.WALLET_RECHARGE, traits);
  }

  trackAddOn(traits: object = {}): void {
    this.trackEvent(EngagementEvent.DELIVER_ONCE, traits);
  }

  trackDeliveryCancellation(traits: object = {}): void {
    this.trackEvent(EngagementEvent.DELIVERY_CANCELLED, traits);
  }

  trackProductListView(traits: object = {}): void {
    this.trackEvent(EngagementEvent.VIEWED_PRODUCT_LIST, { ...traits });
  }

  trackAddToCart(traits: object = {}): void {
    this.trackEvent(EngagementEvent.ADD_TO_CART, traits);
  }

  trackRemoveFromCart(traits: object = {}): void {
    this.trackEvent(EngagementEvent.REMOVE_FROM_CART, traits);
  }

  trackInitiateCheckout(
    lines: readonly PurchasedLine[],
    wallet_balance: number,
    vexa_credits_balance = 0,
  ): void {
    // Number keeps text prices from being joined as text: '40' and 25 add up to 65. A line without
    // a price counts as 0.
    this.trackEvent(EngagementEvent.INITIATE_CHECKOUT, {
      cart_size: lines.length,
      cart_total: lines.reduce((sum, line) => sum + Number(line.pricing_info?.unit_price ?? 0), 0),
      wallet_balance,
      vexa_credits_balance,
    });
  }

  trackCompletePurchaseSummary(
    lines: readonly PurchasedLine[],
    summary: PurchaseSummary | null,
    is_first_purchase?: boolean,
  ): void {
    // With a null summary the totals and the coupon are sent as undefined, while service_fee falls
    // back to 0.
    const { payment_data, discount_info } = summary ?? {};
    this.trackEvent(EngagementEvent.COMPLETE_PURCHASE_SUMMARY, {
      cart_size: lines.length,
      cart_total: payment_data?.pre_discount,
      amount_paid: payment_data?.post_discount,
      coupon_code: discount_info?.coupon_code,
      service_fee: payment_data?.delivery_fee ?? 0,
      is_first_purchase,
    });
  }

  /**
   * Describes a single line, so an order of three lines takes three calls. The fields are picked
   * one by one, which keeps pricing_info out of the event.
   */
  trackCompletePurchaseDetails({ type, sku_id, quantity }: PurchasedLine): void {
    this.trackEvent(EngagementEvent.COMPLETE_PURCHASE_DETAILS, { type, sku_id, quantity });
  }

  trackEvent(name: string, traits: object = {}): void {
    // Leaves before the mirroring too, so AnalyticsService hears of an event only after it was
    // handed to the SDK.
    if (!this.sdk) return;
    this.sdk.trackEvent(name, traits);
    // The mirror gets a shallow copy, so keys added or removed there do not show in the caller's
    // object.
    this.injector.get(AnalyticsService).trackMoEngageEvent(name, { ...traits });
  }

  /** The SDK knows no end of listening: after a logout the next application hears the tap too. */
  private listen(
    name: Parameters<EngagementSdk['on']>[0],
    read: (event: unknown) => PushNavigationData | null,
  ): void {
    this.sdk?.on(name, (event) => {
      // This check comes before anything is asked of the injector, which throws once it is
      // destroyed.
      if (!this.destroyRef.destroyed) this.handleNotificationClick(read(event));
    });
  }

  private handleNotificationClick(data: PushNavigationData | null): void {
    if (!data) return;
    const { pnType, url } = data;
    // Campaign values are taken from a tap even if it opens no page. As source comes last, it
    // replaces a source that the message brings itself.
    this.injector.get(AnalyticsService).setUtmParamsFromData({ ...data, source: 'moengage' });
    if (pnType !== 'deeplink' || typeof url !== 'string' || !url) return;
    this.url = url;
    // Each tap starts its own timer. With taps at 0 and 600 ms, the timer at 1000 ms opens the
    // second page and clears url, and the one at 1600 ms does nothing.
    setTimeout(() => {
      // A second tap within the delay has taken its place, and is opened once.
      if (this.url) void this.injector.get(RouterService).goToUrl(this.url);
      this.url = '';
    }, NAVIGATION_DELAY_MS);
  }

  private setScreen(name: unknown): void {
    if (!this.sdk || typeof name !== 'string' || !name) return;
    // The old context is cleared first, so that one screen is current at a time. In-app messages
    // are asked for last, when the new screen is in place.
    this.sdk.resetCurrentContext();
    this.sdk.setCurrentContext([name]);
    this.sdk.showInApp();
  }

  private async identify(customer: Customer): Promise<void> {
    if (!customer.id) return;
    // Returns at once if the service was started before, so it can run for each record.
    await this.initialize();
    // Read after the await, since initialize is what sets it. The idle callback below then works
    // with an SDK that is known to exist.
    const { sdk } = this;
    if (!sdk) return;
    this.injector
      .get(UtilService)
      .executeWhenIdle(() => this.setUserContext(sdk, customer), IDENTIFY_WITHIN_MS);
    // An anonymous customer is described as well, but does not lead to another request for in-app
    // messages. This line does not wait for the idle work above.
    if (!this.injector.get(UserService).getIsAnonymousUser()) sdk.showInApp();
  }

  private setUserContext(sdk: EngagementSdk, customer: Customer): void {
    // The status and the unique id are sent once until the next logout; the attributes further
    // down are sent again with each record, so that changes to the profile arrive.
    if (!this.userInitialized) {
      this.userInitialized = true;
      // The stored value is negated: with nothing under the key the SDK is given true, with a
      // truthy value false.
      sdk.setAppStatus(!this.injector.get(SECOND_DB).getLocalData(IS_NEW_USER_KEY));
      sdk.setUserAttribute('USER_ATTRIBUTE_UNIQUE_ID', customer.id);
    }
    // Only the city id has a fallback; other fields that the customer lacks are passed on as
    // undefined.
    const attributes = {
      USER_ATTRIBUTE_USER_EMAIL: customer.email,
      USER_ATTRIBUTE_USER_MOBILE: customer.mobileNumber,
      USER_ATTRIBUTE_USER_FIRST_NAME: customer.firstName,
      USER_ATTRIBUTE_USER_LAST_NAME: customer.lastName,
      VEXA_CREDITS_ENABLED: true,
      USER_CITY_ID: customer.address?.city?.cityId ?? '',
    };
    for (const [name, value] of Object.entries(attributes)) sdk.setUserAttribute(name, value);
  }

  /**
   * On 'pwa' neither branch for push permission in initialize runs.
   */
  private get platform(): 'ios' | 'android' | 'pwa' {
    return this.injector.get(PlatformService).getPlatform();
  }
}
