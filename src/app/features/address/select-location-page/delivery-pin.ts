import { HttpErrorResponse } from '@angular/common/http';
import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type Observable, Subject, catchError, map, of, switchMap, tap } from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import type { LatLng } from '../../../core/session/customer.records';
import { ToastService } from '../../../core/ui/toast.service';
import type {
  AddressCity,
  DeliveryLocation,
  GeoCodeInput,
  LocationStatusResponse,
  ReverseGeocodeResponse,
  WorkingAddress,
} from '../address.records';
import { AddressService } from '../address.service';
import { ADDRESS_ANALYTICS } from '../constants/address-analytics';
import { compareLocations, isValidLocation } from '../coordinates';
import * as geocode from '../geocode-answers';
import { LocationService } from '../location.service';

const { CHAWL, NSA } = ADDRESS_ANALYTICS.CONTEXT;

const NO_ADDRESS = 'No address was found for this place. Please choose another.';

interface Verdict {
  isServed: boolean;
  /** Who decided: a word in the address, or the server. */
  by: typeof CHAWL | typeof NSA;
  city?: AddressCity;
}

/** Where the delivery goes, its address, and whether anybody delivers there. */
@Injectable()
export class DeliveryPin {
  private readonly apiService = inject(ApiService);
  private readonly toastService = inject(ToastService);
  private readonly addressService = inject(AddressService);
  private readonly locationService = inject(LocationService);
  private readonly settingsService = inject(SettingsService);

  readonly location = signal<DeliveryLocation | undefined>(undefined);
  /** From the start: the page opens with a place to be found. */
  readonly isChecking = signal(true);
  readonly verdict = signal<Verdict>({ isServed: true, by: NSA });
  readonly address = computed(() => this.addressService.getAddressData('formattedAddress'));

  private readonly questions = new Subject<GeoCodeInput>();
  /** The place that was searched for, while the pin stands on it. */
  private placed?: { id: string; location: LatLng };

  /** The form that follows is filled in for this place. */
  isConfirmed = false;
  /** What the form below was filled in for, until another place is confirmed. */
  private before?: Pick<WorkingAddress, 'location' | 'formattedAddress' | 'reverseGeocode'>;

  constructor() {
    inject(DestroyRef).onDestroy(() => this.giveBack());
    this.questions
      .pipe(
        tap(() => this.isChecking.set(true)),
        // Only the latest pin counts, its answer on being served included.
        switchMap((question) => this.check(question)),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.isChecking.set(false));
  }

  /** The customer looks around: only `confirm` makes the pin's place that of the address. */
  begin(): void {
    this.isConfirmed = false;
    const { location, formattedAddress, reverseGeocode } = this.addressService.getAddressData();
    if (location) this.before ??= { location, formattedAddress, reverseGeocode };
  }

  confirm(): void {
    this.isConfirmed = true;
    this.before = undefined;
  }

  moveTo(location: DeliveryLocation): void {
    if (!isValidLocation(location)) return;
    if (compareLocations(location, this.location(), 5) && this.address()?.addressText) return;
    this.stand(location);
    this.questions.next({ latlng: `${location.lat},${location.lng}` });
  }

  moveToPlace(id: string): void {
    const isThere = this.placed?.id === id && this.placed.location === this.location();
    if (!isThere) this.questions.next({ place_id: id });
  }

  /** No place could be found: the customer has to name one. */
  giveUp(): void {
    if (!this.location()) this.isChecking.set(false);
  }

  private giveBack(): void {
    const isStillHere = this.addressService.getAddressData('location') === this.location();
    if (!this.before || !isStillHere) return;
    for (const key of ['location', 'formattedAddress', 'reverseGeocode'] as const) {
      this.addressService.setAddressData(this.before[key], key);
    }
  }

  private stand(location: DeliveryLocation): void {
    this.location.set(location);
    this.addressService.setAddressData(location, 'location');
  }

  private check(question: GeoCodeInput): Observable<unknown> {
    return this.locationService.reverseGeoCode(question).pipe(
      tap((answer) => this.keep(answer, question.place_id)),
      switchMap((answer) => this.judge(answer)),
      tap((verdict) => {
        this.verdict.set(verdict);
        const { city } = verdict;
        const state = geocode.getStateInformationFromCity(city);
        this.addressService.setAddressData({ ...this.address(), city, state }, 'formattedAddress');
      }),
      catchError((error: unknown) => {
        // Without an address nothing can be confirmed.
        this.tell(error);
        this.addressService.setAddressData(null, 'formattedAddress');
        return of(null);
      }),
    );
  }

  /** Failed requests were told on their way. The map stays: the next place may have an address. */
  private tell(error: unknown): void {
    if (error instanceof HttpErrorResponse) return;
    void this.toastService.present(NO_ADDRESS, { cssClass: 'vexaToastUpperBottom' });
  }

  private keep(answer: ReverseGeocodeResponse, placeId?: string): void {
    if (placeId) {
      const location = geocode.getLocationFromGeoCodeRes(answer);
      if (!location) throw new Error('No such place');
      this.stand(location);
      this.placed = { id: placeId, location };
    }
    this.addressService.setAddressData(geocode.selectGeocodeResults(answer), 'reverseGeocode');
    this.addressService.setAddressData(
      {
        addressText: geocode.getFormattedAddressForMapFooter(answer),
        firstAddressComponent: geocode.getFirstAddressComponentFromGeoCodeRes(answer),
      },
      'formattedAddress',
    );
  }

  private judge(answer: ReverseGeocodeResponse): Observable<Verdict> {
    const { enabled, bannedWords = [] } = this.settingsService.getSettingsValue(
      SETTINGS_KEYS.MARK_CHAWLS_NSA,
    );
    if (enabled && geocode.isAddressNSA(answer, bannedWords)) {
      return of({ isServed: false, by: CHAWL });
    }
    const { lat: latitude, lng: longitude } = this.location() as LatLng;
    return this.apiService
      .get<LocationStatusResponse>({
        path: 'LOCATION_STATUS',
        queryParams: { latitude, longitude },
      })
      .pipe(
        map((status) => ({
          isServed: !status.unServiceableMessage,
          by: NSA,
          city: geocode.getCityInfoFromLocationStatusRes(status),
        })),
        catchError(() => of({ isServed: false, by: NSA })),
      );
  }
}
