/*
 * Turns the phone's permission, location switch and position into a pin position or a prompt.
 * Opening the page, the locate button, an answered prompt and a return from the phone's settings
 * all end in the same search, which fetches a fix, accepts it and then clears the progress flags.
 * Searches are numbered and only the latest may change anything, so a slow answer can't undo what
 * happened since. Until a fix arrives the pin may stand on an assumed city, which is remembered
 * because such a pin yields to any fix.
 */
import { Injectable, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { SETTINGS_DEFAULTS } from '../../../core/config/settings-defaults';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import type { LocationFix } from '../../../core/native/location.records';
import { GlobalEventsService } from '../../../core/navigation/global-events.service';
import { RouterService } from '../../../core/navigation/router.service';
import { AddressService } from '../address.service';
import { getCityLocation, getDistance } from '../coordinates';
import { LocationService } from '../location.service';
import { DeliveryPin } from './delivery-pin';
import { findFix } from './find-fix';
import { MapEvents } from './map-events';
import type { LocationPrompt } from './location-prompts/prompt-texts';

/**
 * The lists hold two spellings of the same kinds of status, in capitals and in lower case. They
 * are typed as unknown so that a null status can be looked up too.
 */
const ASKABLE: readonly unknown[] = ['NOT_REQUESTED', 'DENIED_ONCE', 'not_determined'];
const REFUSED: readonly unknown[] = ['DENIED_ALWAYS', 'denied_always'];
const GRANTED: readonly unknown[] = ['GRANTED', 'authorized_when_in_use'];

/**
 * Finds where the customer stands and brings the pin there. What keeps it from doing so becomes a
 * prompt with a way on.
 */
@Injectable()
export class DeviceLocator {
  private readonly settingsService = inject(SettingsService);
  private readonly locationService = inject(LocationService);
  private readonly addressService = inject(AddressService);
  private readonly routerService = inject(RouterService);
  private readonly pin = inject(DeliveryPin);
  private readonly events = inject(MapEvents);

  /**
   * The last accepted fix; it is set even when the pin stays where somebody put it.
   */
  readonly deviceLocation = signal<LocationFix | undefined>(undefined);
  readonly isFetching = signal(false);
  /** Repeats its question until the answer is exact. */
  readonly isTriangulating = signal(false);
  readonly prompt = signal<LocationPrompt | undefined>(undefined);
  /** As the phone told it when it last kept the device from being located. */
  readonly permission = signal('');

  /**
   * Keys absent from the setting keep their default.
   */
  readonly config = {
    ...SETTINGS_DEFAULTS.gpsTriangulationConfig,
    ...this.settingsService.getSettingsValue(SETTINGS_KEYS.GPS_TRIANGULATION_CONFIG),
  };
  /**
   * Decides whether permission is sorted out with prompts before a search, or only checked within
   * it.
   */
  private readonly asksPermission = this.settingsService.getSettingsValue(
    SETTINGS_KEYS.GPS_PERMISSION_FLOW,
  );
  private readonly timeout = this.settingsService.getSettingsValue(
    SETTINGS_KEYS.FETCH_LOCATION_TIMER,
  );
  /** An older position will do for the first question only. */
  private maxAge = this.settingsService.getSettingsValue(SETTINGS_KEYS.FIRST_LOCATION_STALENESS);
  /**
   * Lets the next search triangulate. It survives a prompt, so the search that follows the answer
   * still does; the end of a search uses it up.
   */
  private isArmed = false;
  /**
   * Number of the latest search; one that finds another number here has been overtaken.
   */
  private search = 0;
  /**
   * Kept from a triangulated run, to fall back on if a later question fails.
   */
  private firstFix?: LocationFix;
  /**
   * True while the pin stands on the city's middle and not on a place somebody chose or the device
   * found.
   */
  private isPinAssumed = false;

  constructor() {
    // Has to run in the constructor, as takeUntilDestroyed without an argument needs the injection
    // context.
    inject(GlobalEventsService)
      .resumeEventData$.pipe(takeUntilDestroyed())
      .subscribe(() => void this.resume());
  }

  /** Once, when the page opens; `locates` when it knows no place to begin with. */
  async start(locates: boolean): Promise<void> {
    // A position from an earlier visit must not pass for this one's.
    this.addressService.removeAddressDataKey('gps');
    this.isArmed = locates && this.config.enabled;
    const isFirstAddress = this.events.context().address_flow === 'create';
    if (this.asksPermission) {
      if (locates) await this.locateIfAllowed();
    } else if (isFirstAddress || (this.pin.location() && this.config.enabled)) {
      void this.locate();
    }
    // The search may still be running here; its fix replaces the assumed city later.
    if (locates && !this.pin.location()) this.assumeCity();
  }

  locateMe(): void {
    void (this.asksPermission ? this.locateIfAllowed(true) : this.locate(true));
  }

  /** The customer knows better than the device. */
  stop(): void {
    // Overtakes the running search, whose answer is then ignored, and the flags fall at once
    // without waiting for it.
    this.search++;
    this.end();
  }

  async answerPrompt(): Promise<void> {
    const prompt = this.prompt();
    // Cleared before acting, since the steps below may raise a prompt of their own that has to
    // stay.
    this.prompt.set(undefined);
    switch (prompt) {
      case 'permission':
        if (GRANTED.includes(await this.locationService.requestLocationAuthorization())) {
          await this.locate();
        }
        break;
      case 'deviceLocation':
        // Another search would overtake the one that is already triangulating.
        if (!this.isTriangulating()) await this.locate();
        break;
      case 'settings':
        // Navigates first, so that the app already shows the search page when the customer comes
        // back from the settings.
        this.searchByHand();
        await this.locationService.navigateToSettings();
        break;
      case 'retry':
        this.isArmed = true;
        await this.locate();
    }
  }

  skipPrompt(): void {
    this.prompt.set(undefined);
    this.searchByHand();
  }

  private async locateIfAllowed(isAsked = false): Promise<void> {
    const status = await this.locationService.getLocationAuthorizationStatus();
    if (ASKABLE.includes(status)) {
      this.prompt.set('permission');
    } else if (REFUSED.includes(status)) {
      // Kept so that the return from the settings can tell there was a refusal to recheck.
      this.permission.set(status ?? '');
      // A status in neither list, null included, goes on to the check of the phone's location
      // switch.
      this.prompt.set('settings');
    } else if (await this.locationService.isLocationEnabled()) {
      // Not awaited: the caller can show the city meanwhile.
      void this.locate(isAsked);
    } else {
      this.prompt.set('deviceLocation');
    }
  }

  private async locate(isAsked = false): Promise<void> {
    const search = ++this.search;
    const isOvertaken = () => search !== this.search;
    this.isFetching.set(true);
    try {
      // With the permission flow on, the status was dealt with before coming here.
      if (!this.asksPermission) await this.checkPermission();
      await this.beginRun();
      const { fix, elapsed, isLate } = await findFix({
        fetch: () => this.fetchFix(),
        triangulates: this.isArmed && this.config.enabled,
        config: this.config,
        onFirstFix: (first) => (this.firstFix = first),
      });
      if (isOvertaken()) return;
      // Comes before the end of the run, which clears isTriangulating and reports the accepted fix
      // to analytics.
      this.accept(fix, this.isTriangulating());
      if (isAsked) this.events.located(fix, elapsed);
      this.end(elapsed);
      if (isLate) this.prompt.set('retry');
    } catch {
      // The flags now belong to a newer search, so a failed old one must leave them alone.
      if (isOvertaken()) return;
      // Has to precede the fallback, which gives up on the pin only when nothing is being fetched.
      this.end();
      const isFirstAddress = this.events.context().address_flow === 'create';
      // For a first address, an inexact fix beats the middle of the city. Passed as not
      // triangulated, it moves the pin wherever that stands.
      if (this.firstFix && isFirstAddress) this.accept(this.firstFix, false);
      else if (!this.pin.location()) this.assumeCity();
    }
  }

  private fetchFix(): Promise<LocationFix> {
    const { maxAge } = this;
    // Taken once, then zero, so that repeated questions get fresh positions.
    this.maxAge = 0;
    return this.locationService.fetchCurrentLocation(this.timeout, maxAge, this.events.context());
  }

  private async checkPermission(): Promise<void> {
    this.permission.set((await this.locationService.getLocationAuthorizationStatus()) ?? '');
    if (!REFUSED.includes(this.permission())) return;
    this.prompt.set('settings');
    // With a pin in place the search goes on despite the refusal; without one it ends in the
    // fallback.
    if (!this.pin.location()) throw new Error('Not allowed to locate');
  }

  private async beginRun(): Promise<void> {
    if (!this.isArmed || this.isTriangulating()) return;
    // Without GPS isTriangulating stays false, so the fix moves the pin even if somebody put it
    // there.
    if (!(await this.locationService.getGPSStatus())) return;
    this.firstFix = undefined;
    this.isTriangulating.set(true);
    this.events.triangulationStarted();
  }

  private end(elapsed = 0): void {
    // Only a run that was announced as started is reported as ended, and this must read the flag
    // before it falls.
    if (this.isTriangulating()) {
      this.events.triangulationEnded(elapsed, this.firstFix, this.deviceLocation());
    }
    this.isArmed = false;
    this.isTriangulating.set(false);
    this.isFetching.set(false);
  }

  /** A pin that somebody put there stays, unless it is far away from a fix that took some effort. */
  private accept(fix: LocationFix, isTriangulated: boolean): void {
    this.deviceLocation.set(fix);
    // A fix with an accuracy of zero or none still moves the pin, but isn't stored with the
    // address.
    if (fix.accuracy) {
      const { lat, lng, accuracy, staleness } = fix;
      this.addressService.setAddressData(
        {
          lat: lat.toFixed(5),
          lng: lng.toFixed(5),
          staleness,
          accuracy: accuracy.toFixed(2),
          isGPSOn: true,
        },
        'gps',
      );
    }
    const pin = this.pin.location();
    const isPut = pin && !this.isPinAssumed && isTriangulated;
    // With a threshold of 1 km, a pin 0.33 km from the fix stays and one 2.2 km away is moved.
    if (isPut && getDistance(fix, pin) <= this.config.deviationMaxThreshold) return;
    this.isPinAssumed = false;
    this.pin.moveTo(fix);
  }

  /** Better than an empty map: the middle of the customer's city. */
  private assumeCity(): void {
    const city = this.addressService.getAddressData('savedAddress')?.city?.id;
    if (!city) {
      // A running search may still find a place; if it fails, it comes back here with the flag
      // down.
      if (!this.isFetching()) this.pin.giveUp();
      return;
    }
    this.isPinAssumed = true;
    this.pin.moveTo(getCityLocation(city));
  }

  /** Back from the phone's settings, where the permission may have been given. */
  private async resume(): Promise<void> {
    // A confirmed place isn't touched, and a search under way isn't overtaken.
    if (this.pin.isConfirmed || this.isFetching()) return;
    if (!REFUSED.includes(this.permission())) return;
    const status = await this.locationService.getLocationAuthorizationStatus();
    if (!GRANTED.includes(status)) return;
    // Replaces the refusal, so the next return to the app doesn't search again.
    this.permission.set(status ?? '');
    this.prompt.set(undefined);
    await this.locate();
  }

  private searchByHand(): void {
    void this.routerService.goToAddressSearchPage({ queryParams: { ...this.events.context() } });
  }
}
