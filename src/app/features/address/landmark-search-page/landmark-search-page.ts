/*
 * Runs the landmark search and writes the chosen landmark into the address form data. Each change
 * of the term goes through `search`, which cancels the request before it and either waits, clears
 * the rows or asks for nearby or matching places. A chosen row may first need its coordinates
 * fetched, after which `take` stores it and leaves. Search and choice share one `request`, so
 * starting either cancels the other. The term is kept in `AddressService`, so the page can resume
 * with it.
 */
import { Component, DestroyRef, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular';
import { type Observable, type Subscription, map } from 'rxjs';
import { SETTINGS_DEFAULTS } from '../../../core/config/settings-defaults';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { RouterService } from '../../../core/navigation/router.service';
import type { LatLng } from '../../../core/session/customer.records';
import { AddressFlowParams } from '../address-flow-params';
import { AddressFormService } from '../address-form.service';
import { AddressPageAdapter } from '../address-page.adapter';
import type { AddressSearchItem } from '../address-search-items';
import { AddressService } from '../address.service';
import { SEARCH_RESULT_TITLES } from '../constants/address-flow';
import { trimLandmarkSearchTerm } from '../landmark-term';
import { AddressSearchEvents } from '../search/address-search-events';
import { AddressSearchService } from '../search/address-search.service';
import { leaveOnce } from '../search/leave-once';
import { landmarkOf, nearbyLandmarks, searchedLandmarks } from './landmark-results';
import { LandmarkSearchLayout } from './landmark-search-layout';

type LandmarkConfig = typeof SETTINGS_DEFAULTS.landmarkSearchV2;

@Component({
  selector: 'landmark-search-page',
  imports: [LandmarkSearchLayout],
  template: `
    <landmark-search-layout
      [searchTerm]="term()"
      [config]="config"
      [isLoading]="isLoading()"
      [results]="results()"
      [flow]="flow()"
      (changeTerm)="search($event)"
      (choose)="choose($event)"
      (changeLocation)="changeLocation()"
    />
  `,
})
export class LandmarkSearchPage implements ViewWillEnter {
  protected readonly routerService = inject(RouterService);
  private readonly addressService = inject(AddressService);
  private readonly formService = inject(AddressFormService);
  private readonly searchService = inject(AddressSearchService);
  private readonly settingsService = inject(SettingsService);
  private readonly events = inject(AddressSearchEvents);
  private readonly destroyRef = inject(DestroyRef);
  /**
   * Checked before a row is accepted, so that a second tap cannot store a landmark and leave
   * twice.
   */
  private readonly exit = leaveOnce();

  /**
   * Remote settings replace the defaults key by key, and one level deep: a nested object is taken
   * over whole.
   */
  protected readonly config: LandmarkConfig = {
    ...SETTINGS_DEFAULTS.landmarkSearchV2,
    ...this.settingsService.getSettingsValue(SETTINGS_KEYS.LANDMARK_SEARCH),
  };
  private readonly filter = this.settingsService.getSettingsValue(
    SETTINGS_KEYS.LANDMARK_SEARCH_FILTER,
  );
  private readonly hasAddress = toSignal(inject(AddressPageAdapter).hasAddress$);
  /**
   * False until `hasAddress$` has emitted.
   */
  protected readonly flow = computed(() => new AddressFlowParams(!!this.hasAddress()));

  protected readonly term = signal('');
  protected readonly isLoading = signal(false);
  protected readonly results = signal<AddressSearchItem[]>([]);
  private request?: Subscription;

  /**
   * Ionic can keep a page alive and show it again without creating it anew, so the search restarts
   * here and not in the constructor.
   */
  ionViewWillEnter(): void {
    this.search(this.addressService.getAddressData('landmarkSearchTerm') ?? '');
  }

  protected search(text: string): void {
    // Blanks alone become an empty term, which asks for nearby places.
    const term = text.trimStart();
    // Comes first, so that a late answer to the old term cannot overwrite the rows of the new one.
    this.request?.unsubscribe();
    this.term.set(term);
    this.addressService.setAddressData(term, 'landmarkSearchTerm');
    const isTooShort =
      !!term && term.length <= SETTINGS_DEFAULTS.addressFlowSearchText.minSearchTermLength.landmark;
    // Also resets the flag that a cancelled request left on, as its callbacks no longer run. A
    // short term shows as loading while it waits for more letters.
    this.isLoading.set(isTooShort);
    const location = this.addressService.getAddressData('location');
    // The limit counts as too short itself: with a limit of 2, "ab" would wait and "abc" would be
    // searched. Earlier rows stay in `results`.
    if (isTooShort) return;
    const found = location?.lat && location.lng ? this.find(text, location) : undefined;
    // No usable location or no searchable word: old rows would not belong to the new term, so they
    // go.
    if (!found) {
      this.results.set([]);
      return;
    }
    this.isLoading.set(true);
    this.request = found.pipe(takeUntilDestroyed(this.destroyRef)).subscribe({
      next: (results) => {
        this.results.set(results);
        this.isLoading.set(false);
        // Nearby places, shown for an empty term, are not reported as a search.
        if (term) this.report(results.length, term);
      },
      error: () => {
        this.results.set([]);
        this.isLoading.set(false);
      },
    });
  }

  /** Not `from`, by which the map would begin anew with the saved address. */
  protected changeLocation(): void {
    const origin = this.addressService.getRedirectFlag();
    void this.routerService.goToAddressMapPage({ queryParams: { ...this.flow(), origin } });
  }

  protected choose(item: AddressSearchItem): void {
    if (this.exit.hasLeft()) return;
    // A search still running could otherwise replace the rows during the choice.
    this.request?.unsubscribe();
    // Nearby rows can carry a location and are stored at once, as is a row without a place id, for
    // which nothing can be looked up. Rows found by name have an id but no location and go on to
    // `validatePlace`.
    if (item.location || !item.place_id) {
      this.take(item);
      return;
    }
    this.isLoading.set(true);
    // Kept in `request`, so typing on or tapping another row drops this choice.
    this.request = this.searchService
      .validatePlace(item.place_id, this.addressService.getAddressData('location'))
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: (place) => this.take({ ...item, location: place?.placeCoordinates }),
        // Its sheet stands already; the rows are there to be tapped again.
        error: () => this.isLoading.set(false),
      });
  }

  /** Nothing for a word that names no place, such as "near". */
  private find(text: string, location: LatLng): Observable<AddressSearchItem[]> | undefined {
    const society = this.addressService.getAddressData('apartmentFormData')?.societyName;
    if (!text.trim()) {
      const { radius } = this.config;
      // With the filter on, 15 rows are shown unless the settings name a number. With it off,
      // `count` is undefined and `slice` keeps the whole list.
      const count = this.filter.enabled ? (this.filter.numberOfNearbyResults ?? 15) : undefined;
      // The cut comes after the filter, so dropped rows use up no places: of 18 found, with one
      // being the own society, 17 remain and 15 are shown.
      return this.searchService
        .fetchNearbyLandmarks(location, radius)
        .pipe(map((answer) => nearbyLandmarks(answer?.results, radius, society).slice(0, count)));
    }
    // What is sent can be shorter than what the customer typed and sees; if nothing remains, no
    // request is made.
    const term = trimLandmarkSearchTerm(text, this.filter);
    return term
      ? this.searchService
          .searchLandmarks(term, location)
          .pipe(
            map((answer) =>
              searchedLandmarks(answer?.suggestions, this.config.searchRadius, society),
            ),
          )
      : undefined;
  }

  private take(item: AddressSearchItem): void {
    // Asked again here because a looked-up place arrives later than the tap.
    if (this.exit.hasLeft()) return;
    const type = this.addressService.getAddressData('formAddressType');
    const field = this.formService.individualFormConfig['landmark']?.key ?? 'landmark';
    const dataKey = this.addressService.getFormDataTypeKey(type);
    // Spreads the saved form data first, so the other fields survive and the landmark alone is
    // replaced. The settings may store it under another key than "landmark".
    const data = { ...this.addressService.getAddressData(dataKey), [field]: landmarkOf(item) };
    this.addressService.setAddressData(data, dataKey);
    // Leaves after the data is stored, so that the next page can read the new landmark.
    this.exit.leave();
  }

  private report(count: number, term: string): void {
    const { NO_RESULTS, RESULTS } = SEARCH_RESULT_TITLES;
    // A count of 0 reports the title for no results, any other the one for results.
    const text = count ? RESULTS : NO_RESULTS;
    this.events.sendLandmarkSearchResultEvent(count, term, this.flow(), text);
  }
}
