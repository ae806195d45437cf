/*
 * Runs the map step of the address flow, from choosing where the pin starts to saving the location
 * or going on to the address type page. Entering the view raises a counter, and once the address
 * has loaded an effect places the pin from a searched place, a known location or the device.
 * Confirming either starts a numbered save, whose answer another effect waits for, or navigates
 * onward. The pin, the locator and the events are provided by the component itself, so the page
 * and its children share one set of them for as long as it lives. Effects do their work untracked
 * where it reads signals that should not set them off again.
 */
import { Component, computed, effect, inject, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, type ParamMap } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular';
import { AppsFlyerService } from '../../../core/analytics/apps-flyer.service';
import type { SettingValue } from '../../../core/config/setting-value';
import { SETTINGS_DEFAULTS } from '../../../core/config/settings-defaults';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { MODAL_NAMES } from '../../../core/constants/modals';
import { PlatformService } from '../../../core/native/platform.service';
import { RouterService } from '../../../core/navigation/router.service';
import type { LatLng } from '../../../core/session/customer.records';
import { UserService } from '../../../core/session/user.service';
import { DbService } from '../../../core/storage/db.service';
import { STORAGE_KEYS } from '../../../core/storage/storage-keys';
import { CentralModalService } from '../../../core/ui/central-modal.service';
import { whileInFront } from '../../../core/ui/while-in-front';
import { VexaButton } from '../../../shared/button/vexa-button';
import { CentralModal } from '../../../shared/central-modal/central-modal';
import { GenericCentralModalContent } from '../../../shared/central-modal/generic-central-modal-content';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaLoader } from '../../../shared/loader/vexa-loader';
import { VexaPageFooter } from '../../../shared/page-footer/vexa-page-footer';
import { VexaPageHeader } from '../../../shared/page-header/vexa-page-header';
import { RoundProgressBar } from '../../../shared/round-progress-bar/round-progress-bar';
import { VexaText } from '../../../shared/text/vexa-text';
import { PaymentSuccess } from '../../checkout/payment-status/payment-success';
import { AddressPageAdapter } from '../address-page.adapter';
import { AddressRedirect } from '../address-redirect.service';
import { getAddressRequestData, getModifiedAddress } from '../address-request';
import { AddressCurrentState, type DeliveryLocation } from '../address.records';
import { AddressService } from '../address.service';
import { AddressOrigin, AddressType } from '../constants/address';
import { CURRENT_LOCATION_PLACE_ID } from '../constants/address-flow';
import { getDistance, isValidLocation } from '../coordinates';
import { InteractiveMap } from '../map/interactive-map/interactive-map';
import { CartAfterSave } from '../saving/cart-after-save';
import { DeliveryPin } from './delivery-pin';
import { deviationText } from './deviation-text';
import { DeviceLocator } from './device-locator';
import { DistanceDeviationLabel } from './distance-deviation-label';
import { LocationFooter } from './location-footer/location-footer';
import { LocationPrompts } from './location-prompts/location-prompts';
import { MapEvents } from './map-events';
import { triangulationProgress } from './triangulation-progress';

/** The customer puts the delivery pin on the map and says that it is right. */
@Component({
  selector: 'select-location-page',
  imports: [
    CentralModal,
    DistanceDeviationLabel,
    GenericCentralModalContent,
    InteractiveMap,
    LocationFooter,
    LocationPrompts,
    PaymentSuccess,
    RoundProgressBar,
    VexaButton,
    VexaIcon,
    VexaLoader,
    VexaPageFooter,
    VexaPageHeader,
    VexaText,
  ],
  providers: [DeliveryPin, DeviceLocator, MapEvents],
  templateUrl: './select-location-page.html',
  styleUrl: './select-location-page.css',
})
export class SelectLocationPage implements ViewWillEnter {
  private readonly adapter = inject(AddressPageAdapter);
  private readonly addressService = inject(AddressService);
  private readonly addressRedirect = inject(AddressRedirect);
  private readonly cartAfterSave = inject(CartAfterSave);
  private readonly settingsService = inject(SettingsService);
  private readonly routerService = inject(RouterService);
  private readonly platformService = inject(PlatformService);
  private readonly userService = inject(UserService);
  private readonly dbService = inject(DbService);
  private readonly centralModalService = inject(CentralModalService);
  private readonly appsFlyerService = inject(AppsFlyerService);
  protected readonly pin = inject(DeliveryPin);
  protected readonly locator = inject(DeviceLocator);
  protected readonly events = inject(MapEvents);

  private readonly params = toSignal(inject(ActivatedRoute).queryParamMap);
  private readonly from = computed(() => originOf(this.params(), 'from'));
  /**
   * The stream must emit as soon as it is subscribed to, or requireSync throws while the page is
   * being built. Null means that no address has arrived yet.
   */
  protected readonly address = toSignal(this.adapter.address$, { requireSync: true });
  private readonly hasAddress = toSignal(this.adapter.hasAddress$);
  private readonly addressState = toSignal(this.adapter.addressState$, { requireSync: true });
  private readonly saves = toSignal(this.adapter.saves$, { requireSync: true });

  /**
   * Decides what going back means: from this origin it asks about leaving the app.
   */
  protected readonly isFirstLook = computed(() => this.from() === AddressOrigin.GET_USER_LATLONG);
  protected readonly canSkip = computed(() => this.from() === AddressOrigin.CITY_SELECTION);
  /** Asked for, and not had. */
  protected readonly isAddressMissing = computed(
    () => this.entries() > 0 && this.addressState() !== AddressCurrentState.FETCHING_ADDRESS,
  );

  /**
   * The spread is shallow: a group such as mapTexts in the setting replaces the whole default
   * group, not single texts in it. This and the settings below are read once, while the page is
   * constructed, so settingsService has to be declared above them.
   */
  protected readonly texts = {
    ...SETTINGS_DEFAULTS.addressMapTexts,
    ...this.setting(SETTINGS_KEYS.ADDRESS_MAP_TEXTS),
  };
  protected readonly success = this.setting(SETTINGS_KEYS.SERVICABLE_LOCATION);
  protected readonly exit = this.setting(SETTINGS_KEYS.EXIT_APP_CONFIG);
  protected readonly exitModal = MODAL_NAMES.GENERIC_CENTRAL_MODAL;
  private readonly distanceOnMap = this.setting(SETTINGS_KEYS.DISTANCE_ON_MAP);

  protected readonly isServed = computed(() => this.pin.verdict().isServed);
  protected readonly statusTexts = computed(
    () => this.texts.locationStatus[this.isServed() ? 'serviceable' : 'unserviceable'],
  );
  /**
   * Covers both waits, for the verdict on the pin and for the device's location.
   */
  protected readonly isBusy = computed(() => this.pin.isChecking() || this.locator.isFetching());

  /**
   * The expected time is the sum of two settings, in milliseconds. With a sum of 10000, the tick
   * at 2500 gives 25 percent; the figure stops at 97 until triangulating ends, however long that
   * takes.
   */
  private readonly progress = triangulationProgress(
    this.locator.isTriangulating,
    this.locator.config.triangulationTime + this.setting(SETTINGS_KEYS.FETCH_LOCATION_TIMER),
  );
  protected readonly progressText = computed(() => {
    const percent = this.progress();
    // Compared with undefined because 0 percent is a real value and has to be shown.
    return percent === undefined
      ? undefined
      : `${this.texts.mapTexts.fetchingAccurateLocation}${percent}%`;
  });

  /** Kilometres from the device to the pin; 0 while either is unknown. */
  private readonly deviation = computed(() =>
    getDistance(this.locator.deviceLocation(), this.pin.location()),
  );
  /**
   * A distance equal to the threshold is not yet off.
   */
  private readonly isOff = computed(
    () => this.deviation() > this.locator.config.deviationMinThreshold,
  );
  protected readonly deviationLabel = computed(() =>
    this.isOff() && this.distanceOnMap.enabled
      ? deviationText(this.deviation(), this.distanceOnMap)
      : undefined,
  );
  /**
   * The distance is in kilometres and the limit in metres. With the default limit, 0.25 km gives
   * 250 and shows the line, while 0.3 km gives 300 and does not. The distance must also exceed the
   * threshold, so the line appears only in the band between the two.
   */
  protected readonly showDistanceLine = computed(() => {
    const { enabled, maxDeviationToShowDeviationLine: limit = 300 } = this.distanceOnMap;
    return enabled && this.isOff() && this.deviation() * 1000 < limit;
  });

  /** A save that this page started: those of the pages above it are none of its business. */
  protected readonly isSaving = signal(false);
  /**
   * The number that the adapter gave to the latest save of this page, to be compared with the
   * count of answered ones.
   */
  private save = 0;
  protected readonly showsSuccess = signal(false);
  /**
   * A counter and not a flag, so that each return to the page sets off the effect again even when
   * the address has not changed.
   */
  private readonly entries = signal(0);
  private hasBegun = false;

  constructor() {
    // Computed apart so that the effect below follows only the step from no address to having one.
    // Reading the address there directly would run the entry again whenever the address is
    // replaced, and could move the pin.
    const isReady = computed(() => this.address() !== null);
    effect(() => {
      if (this.entries() && isReady()) untracked(() => this.enter());
    });
    effect(() => {
      if (this.hasAddress()) this.addressService.updateAddressContext();
    });
    // With save 3 under way, an answered count of 2 changes nothing and 3 ends it. A higher count
    // ends it too, in case several answers arrive before the effect runs.
    effect(() => {
      const { answered, isAccepted } = this.saves();
      if (this.isSaving() && answered >= this.save) untracked(() => this.endSave(isAccepted));
    });
    // Nothing is done on coming to the front; the returned function does its work on leaving. A
    // save from the cart that is still unanswered is handed over with its number, so that its
    // outcome can be followed after the page has gone.
    whileInFront(() => () => {
      const isFromCart = this.from() === AddressOrigin.CART;
      if (this.isSaving() && isFromCart) this.cartAfterSave.check(this.save);
      // Who comes back finds the map.
      this.showsSuccess.set(false);
    });
    this.reportWhatShows();
  }

  /**
   * Ionic keeps pages in its stack, so this runs on each entry while the constructor runs once.
   * The counter is raised last, after the redirect flag is set and a missing address has been
   * asked for; the entry itself waits in the effect until that address is there.
   */
  ionViewWillEnter(): void {
    void this.platformService.setStatusBarCustom('#ffffff', true);
    // Who comes from the form keeps what was typed there, and still goes back to where it began.
    this.addressService.setRedirectFlag(this.from() ?? originOf(this.params(), 'origin'));
    if (!this.address()) this.adapter.fetchAddress();
    this.entries.update((count) => count + 1);
  }

  protected fetchAddress(): void {
    this.adapter.fetchAddress();
  }

  /**
   * The order matters: the report needs the place that the pin is about to leave, and locating is
   * stopped before the customer's own choice is set.
   */
  protected movePin(location: LatLng): void {
    this.events.dragged(this.pin.location(), location, this.locator.permission());
    this.locator.stop();
    this.pin.moveTo(location);
  }

  protected locateMe(): void {
    this.events.lastAction.set('locate_me');
    this.locator.locateMe();
  }

  /**
   * Pinches count only while the device is being located; at other times they are ordinary zooming
   * and go unreported.
   */
  protected reportPinch(): void {
    if (this.locator.isTriangulating()) this.events.pinchedWhileTriangulating();
  }

  protected search(): void {
    this.events.lastAction.set('location_search_box');
    void this.routerService.goToAddressSearchPage({ queryParams: { ...this.events.context() } });
  }

  /**
   * The pin is confirmed before either way on, as the save builds its request from the working
   * address right after.
   */
  protected confirm(): void {
    this.pin.confirm();
    const from = this.from();
    // A first look is always saved from here, and a visit from the cart only with the experiment
    // on. Any other origin, such as a nudge, goes on to choose an address type.
    const isLocationEnough =
      from === AddressOrigin.GET_USER_LATLONG ||
      (from === AddressOrigin.CART && this.addressService.getAddressRevampM2ExperimentIsEnabled());
    if (isLocationEnough) {
      this.saveLocation();
    } else {
      void this.routerService.goToAddressChooseAddressTypePage({
        queryParams: { ...this.events.context() },
      });
    }
  }

  protected goBack(): void {
    if (this.isFirstLook()) this.centralModalService.open(this.exitModal);
    else void this.routerService.handleBackButtonClick();
  }

  protected stay(): void {
    this.centralModalService.close(this.exitModal);
  }

  protected exitApp(): void {
    void this.platformService.exitApp();
  }

  protected skip(): void {
    // Neither the write nor the navigation is awaited, so leaving does not wait for the storage.
    void this.dbService.setData(STORAGE_KEYS.ADDRESS_SKIP_IMPRESSION_V1, true);
    void this.routerService.goToHomePage();
  }

  protected redirect(): void {
    this.addressRedirect.redirect();
  }

  /** Also after a search, which leaves what was chosen in the working address. */
  private enter(): void {
    // The first entry also loads the saved address and starts the locator; later ones only place
    // the pin again.
    const isFirstTime = !this.hasBegun;
    this.hasBegun = true;
    if (isFirstTime) {
      this.beginWithSavedAddress();
      this.appsFlyerService.trackAddressScreenView();
    }
    this.pin.begin();
    // The place id is used once: it is cleared as soon as it is read, so that a later entry
    // without a new search does not jump back to it.
    const place = this.addressService.getAddressData('placeId');
    if (place) this.addressService.setAddressData('', 'placeId');
    const isCurrent = place === CURRENT_LOCATION_PLACE_ID;
    // A searched place outranks any known location, which is not even looked up when there is one.
    const location = place ? undefined : this.knownLocation();
    if (location) this.pin.moveTo(location);
    else if (place && !isCurrent) {
      this.locator.stop();
      this.pin.moveToPlace(place);
    }

    if (isCurrent) this.events.currentLocationChosen(this.locator.deviceLocation());
    // The argument is true when the current location was chosen, or when there is nothing else to
    // start from. A first entry with a saved location and no place passes false; one with neither
    // passes true. Later entries locate the device only if the customer picked the current
    // location.
    if (isFirstTime) void this.locator.start(isCurrent || !(place || location));
    else if (isCurrent) this.locator.locateMe();
  }

  /**
   * Does nothing without both an address and an origin. The address becomes the starting point of
   * the working address; its form data is taken over too, except after a nudge, where both forms
   * are emptied to be filled in anew.
   */
  private beginWithSavedAddress(): void {
    const [address, from] = [this.address(), this.from()];
    if (!address || !from) return;
    this.addressService.setInitialAddressData(address);
    if (from === AddressOrigin.NUDGE) {
      this.addressService.resetAddressData('apartmentFormData');
      this.addressService.resetAddressData('individualHouseFormData');
    } else {
      this.addressService.setInitialFormData(address);
    }
  }

  /**
   * The order of the list is the order of preference: the working address, then the saved one,
   * then the location collected at the start if its setting is on. The first valid entry wins, so
   * isValidLocation also has to cope with undefined entries.
   */
  private knownLocation(): DeliveryLocation | undefined {
    const saved = this.addressService.getAddressData('savedAddress')?.location?.latLong;
    const collectsFirst = this.setting(SETTINGS_KEYS.ENABLE_INITIAL_LATLNG_COLLECTION);
    return [
      this.addressService.getAddressData('location'),
      saved && { lat: saved.latitude, lng: saved.longitude },
      collectsFirst ? this.userService.getUserInitialLatlong() : undefined,
    ].find(isValidLocation);
  }

  private saveLocation(): void {
    // Set before the working address is read, so that the request is built as one without a form.
    this.addressService.setAddressData(AddressType.SKIP, 'formAddressType');
    const address = getModifiedAddress(
      this.addressService.getAddressData(),
      this.addressService.getFormData(AddressType.SKIP),
    );
    const body = getAddressRequestData(address);
    // Without a request body nothing is sent and the page does not start to wait.
    if (!body) return;
    const context = `${body.type}-${this.addressService.getAddressContext()}`;
    // The number is kept for the effect in the constructor, which begins to compare once isSaving
    // is true.
    this.save = this.adapter.updateAddress(body, { context });
    this.addressService.removeAddressDataKey('gps');
    this.isSaving.set(true);
  }

  /**
   * After a refused save the page just stops waiting and stays on the map. An accepted one shows
   * the success view if the place is served and the customer did not come from the cart; otherwise
   * it redirects at once.
   */
  private endSave(isSaved: boolean): void {
    this.isSaving.set(false);
    if (!isSaved) return;
    if (this.isServed() && this.from() !== AddressOrigin.CART) this.showsSuccess.set(true);
    else this.redirect();
  }

  /**
   * Creates effects, which need an injection context, so it has to be called from the constructor.
   */
  private reportWhatShows(): void {
    effect(() => {
      // Each verdict is a record of its own: the next pin may stand as badly.
      const { isServed } = this.pin.verdict();
      // Untracked because the report reads the pin's address and the flow context; a change in
      // those alone would otherwise report the same verdict again.
      if (!isServed) untracked(() => this.events.notServed());
    });
    effect(() => {
      // Written first, as deviated() takes the distance from the events and not from an argument.
      this.events.deviation.set(this.deviation());
      const { text = '', value = '' } = deviationText(this.deviation(), this.distanceOnMap) ?? {};
      // Each new distance beyond the threshold is reported again, also when the label on the map
      // is switched off.
      if (this.isOff()) untracked(() => this.events.deviated(text + value));
    });
    // Waits until there is a pin and its check is over, reports once and then destroys itself. The
    // constant is already assigned by then, because an effect runs later than its creation.
    const firstPlace = effect(() => {
      if (this.pin.isChecking() || !this.pin.location()) return;
      untracked(() =>
        this.events.firstPlaceShown(this.locator.permission(), this.address()?.city?.id),
      );
      firstPlace.destroy();
    });
  }

  /**
   * The key fixes the type of the value, so callers need no casts.
   */
  private setting<Key extends string>(key: Key): SettingValue<Key> {
    return this.settingsService.getSettingsValue(key);
  }
}

function originOf(
  params: ParamMap | undefined,
  name: 'from' | 'origin',
): AddressOrigin | undefined {
  // The text is taken as it stands; a value that AddressOrigin does not list simply matches none
  // of the comparisons on this page.
  return (params?.get(name) ?? undefined) as AddressOrigin | undefined;
}
