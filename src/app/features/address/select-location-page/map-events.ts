/*
 * Builds the analytics events of the map page from the pin, the address flow and a little state
 * kept here: the last action, the latest device fix and the distance between device and pin. The
 * page and its helpers call a method when something happens; it updates that state where needed
 * and sends one or more events. The confirmation attributes later gather the same state into one
 * record. The pin is read at the moment of the call, so it matters whether a caller reports before
 * or after moving it.
 */
import { Injectable, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import type { LocationFix } from '../../../core/native/location.records';
import type { LatLng } from '../../../core/session/customer.records';
import { AddressFlowParams } from '../address-flow-params';
import { AddressPageAdapter } from '../address-page.adapter';
import { ADDRESS_ANALYTICS } from '../constants/address-analytics';
import { LOCATION_ANALYTICS } from '../constants/location-analytics';
import { getCityName, getDistance } from '../coordinates';
import { DeliveryPin } from './delivery-pin';
import type { PromptTexts } from './location-prompts/prompt-texts';

/**
 * The event name may be absent; it is then passed on as undefined.
 */
interface EventName {
  OBJECT_NAME: string;
  EVENT_NAME?: string;
}

const { CLICK, IMPRESSION } = LOCATION_ANALYTICS;

/** What the map page reports of itself. */
@Injectable()
export class MapEvents {
  private readonly analyticsService = inject(AnalyticsService);
  private readonly pin = inject(DeliveryPin);
  private readonly hasAddress = toSignal(inject(AddressPageAdapter).hasAddress$);

  /**
   * Until the stream has emitted, the signal is undefined and counts as having no address.
   */
  readonly context = computed(() => new AddressFlowParams(this.hasAddress() ?? false));
  /**
   * Holds just the latest action, as each write replaces the one before. The page writes it too,
   * with 'locate_me' and 'location_search_box'.
   */
  readonly lastAction = signal('no_action');
  /**
   * In kilometres, and written by the page. It has to be set before deviated() is called, which
   * reads it from here.
   */
  readonly deviation = signal(0);
  /**
   * Stays undefined until located() is first called, which the confirmation sends as a gpsStatus
   * of false.
   */
  private readonly fix = signal<LocationFix | undefined>(undefined);

  /** Of the pin, for what is tapped beside it. */
  readonly pinAttributes = computed(() => {
    const location = this.pin.location();
    // Without a pin the attributes still carry all their members, as zeros and a gpsStatus of
    // 'false'.
    const { lat = 0, lng = 0, staleness = 0, accuracy = 0, isGPSOn = false } = location ?? {};
    const place = { gpsStatus: String(isGPSOn), latitude: lat, longitude: lng };
    return [JSON.stringify({ ...this.context(), ...place, staleness, accuracy })];
  });

  /** Of everything that led to the pin, for its confirmation. */
  readonly confirmAttributes = computed(() => {
    // Two places meet in this record. Latitude and longitude are those of the device, as text with
    // five decimals (12.3456789 becomes "12.34568") or the number 0 without a fix; the
    // delivery_pin members, staleness and accuracy are those of the pin.
    const { lat = 0, lng = 0, staleness = 0, accuracy = 0 } = this.pin.location() ?? {};
    const fix = this.fix();
    return [
      JSON.stringify({
        ...this.context(),
        gpsStatus: !!fix,
        latitude: fix?.lat.toFixed(5) ?? 0,
        longitude: fix?.lng.toFixed(5) ?? 0,
        staleness,
        accuracy,
        last_action_on_map: this.lastAction(),
        distance: this.deviation(),
        delivery_pin_lat: lat,
        delivery_pin_lng: lng,
      }),
    ];
  });

  located(fix: LocationFix, elapsed: number): void {
    // Read before the new fix overwrites it. The first fix has no predecessor and stands in for
    // it, so its initial and final coordinates are equal.
    const before = this.fix() ?? fix;
    this.fix.set(fix);
    // Compares with the pin as it stands during this call; only a distance of exactly 0 counts as
    // the same place.
    const isSame = getDistance(fix, this.pin.location()) === 0;
    this.click(CLICK.CURRENT_LOCATION_MAP, {
      ...points(before, fix),
      load_time: elapsed,
      ...this.context(),
      nos_type: `${isSame ? 'same' : 'different'}_current_and_pin_location`,
    });
  }

  /**
   * Runs from the device to the pin. Without a fix the initial coordinates are missing from the
   * event, while without a pin the final ones are 0.
   */
  currentLocationChosen(fix?: LocationFix): void {
    const { lat = 0, lng = 0 } = this.pin.location() ?? {};
    this.lastAction.set('use_current_location');
    this.click(ADDRESS_ANALYTICS.CLICK.CURRENT_LOCATION_MAP, points(fix, { lat, lng }));
  }

  /**
   * Has to be called before the pin moves: the address text sent along is read from the pin, and
   * so belongs to the place it is leaving.
   */
  dragged(from: LatLng | undefined, to: LatLng, permission: string): void {
    this.lastAction.set('move_drag_pin');
    this.click(CLICK.MOVE_DRAG_PIN, {
      ...this.context(),
      ...points(from, to),
      gps_status: permission,
      deviation: getDistance(from, to),
      unit: 'km',
    });
  }

  triangulationStarted(): void {
    this.impress(ADDRESS_ANALYTICS.IMPRESSION.TRIANGULATION_START, { ...this.context() });
  }

  /**
   * The coordinates come from the last fix, while staleness and accuracy are sent for both the
   * first and the last to show the gain. With no fix at all they are all 0, and the last action is
   * overwritten even then.
   */
  triangulationEnded(elapsed: number, first?: LocationFix, last?: LocationFix): void {
    this.lastAction.set('gps_triangulation');
    this.impress(ADDRESS_ANALYTICS.IMPRESSION.TRIANGULATION_END, {
      ...this.context(),
      time_taken: elapsed,
      fetched_lat: last?.lat ?? 0,
      fetched_lng: last?.lng ?? 0,
      initial_staleness: first?.staleness ?? 0,
      initial_accuracy: first?.accuracy ?? 0,
      end_staleness: last?.staleness ?? 0,
      end_accuracy: last?.accuracy ?? 0,
    });
  }

  pinchedWhileTriangulating(): void {
    this.impress(ADDRESS_ANALYTICS.IMPRESSION.GPS_TRIANGULATION_MOVE_ATTEMPT, {
      ...this.context(),
    });
  }

  /**
   * Makes sense only once the verdict on the pin is in, since non_serviceable is its opposite. The
   * page waits for that before calling.
   */
  firstPlaceShown(permission: string, cityId?: number): void {
    const { lat = 0, lng = 0 } = this.pin.location() ?? {};
    const name = IMPRESSION.FIRST_MAP_LOCATION;
    this.analyticsService.trackExplicitImpression(
      this.traits(name, {
        ...this.context(),
        latitude: lat,
        longitude: lng,
        non_serviceable: !this.pin.verdict().isServed,
        initial_city: getCityName(cityId),
        gps_status: permission,
      }),
    );
  }

  notServed(): void {
    const { OBJECT_NAME: object_name, EVENT_NAME: event_name } =
      ADDRESS_ANALYTICS.IMPRESSION.ADDRESS_NOT_SERVICEABLE;
    // The pin attributes are already a JSON string, so they go in as they are; serialising them
    // again would wrap the string in quotes.
    this.analyticsService.trackImpression({
      object_name,
      event_name,
      object_value: this.pin.address()?.addressText,
      attribute1: this.pinAttributes()[0],
    });
  }

  /**
   * Sends two events, a screen view with the address flow and then an impression with the label
   * and the distance.
   */
  deviated(label: string): void {
    const { OBJECT_NAME: object_name, EVENT_NAME: event_name } =
      ADDRESS_ANALYTICS.IMPRESSION.LOCATION_DEVIATION;
    this.analyticsService.trackRudderstackScreenView({
      object_name: ADDRESS_ANALYTICS.IMPRESSION.LOCATION_DEVIATION_SCREENVIEW.OBJECT_NAME,
      object_value: this.context().address_flow,
    });
    this.analyticsService.trackImpression({
      object_name,
      event_name,
      object_value: label,
      attribute1: JSON.stringify({ deviation: this.deviation(), ...this.context(), unit: 'km' }),
    });
  }

  /**
   * Opening and closing share one event name and differ in the object name. Texts that are
   * undefined drop out of the JSON.
   */
  promptChanged(isOpen: boolean, cause: string, texts: PromptTexts): void {
    const { OBJECT_NAME, CLOSE_OBJECT_NAME, EVENT_NAME } =
      IMPRESSION.LOCATION_PERMISSION_MODAL_VIEW;
    this.analyticsService.trackModalView({
      event_name: EVENT_NAME,
      object_name: isOpen ? OBJECT_NAME : CLOSE_OBJECT_NAME,
      object_value: cause,
      attribute1: JSON.stringify({
        ...this.context(),
        head_text: texts.title,
        bottom_text: texts.body,
        button_text: texts.primary,
      }),
    });
  }

  private click(name: EventName, attributes: object): void {
    this.analyticsService.trackClick(this.traits(name, attributes));
  }

  /**
   * Sends the object name and attributes alone, without the event name and address text that
   * traits() adds to clicks.
   */
  private impress(name: EventName, attributes: object): void {
    this.analyticsService.trackImpression({
      object_name: name.OBJECT_NAME,
      attribute1: JSON.stringify(attributes),
    });
  }

  private traits({ OBJECT_NAME, EVENT_NAME }: EventName, attributes: object) {
    return {
      object_name: OBJECT_NAME,
      event_name: EVENT_NAME,
      object_value: this.pin.address()?.addressText,
      attribute1: JSON.stringify(attributes),
    };
  }
}

/**
 * An unknown start leaves both initial members undefined, and JSON.stringify then omits them, so
 * the event does not claim a start at 0, 0.
 */
function points(from: LatLng | undefined, to: LatLng) {
  return {
    initial_latitude: from?.lat,
    initial_longitude: from?.lng,
    final_latitude: to.lat,
    final_longitude: to.lng,
  };
}
