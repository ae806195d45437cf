/*
 * Searches places by a typed term and hands the chosen place id to the address service before it
 * leaves. Each search replaces the one before it: the old request is dropped, the results are
 * emptied, and a new request starts if the term is long enough. The term is kept in the address
 * service, so that entering the page takes up the last search again.
 */
import { Component, DestroyRef, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular';
import type { Subscription } from 'rxjs';
import { SettingsService } from '../../../core/config/settings.service';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { AddressFlowParams } from '../address-flow-params';
import { AddressPageAdapter } from '../address-page.adapter';
import { type AddressSearchItem, formatLocationSearchResults } from '../address-search-items';
import { AddressService } from '../address.service';
import { AddressSearchEvents } from '../search/address-search-events';
import { AddressSearchService } from '../search/address-search.service';
import { leaveOnce } from '../search/leave-once';
import { injectSearchTexts } from '../search/search-texts';
import { PlaceSearchLayout } from './place-search-layout';
import { SearchLocation } from './search-location';

@Component({
  selector: 'place-search-page',
  imports: [PlaceSearchLayout],
  template: `
    <place-search-layout
      [searchTerm]="term()"
      [texts]="texts"
      [isLoading]="isLoading()"
      [results]="results()"
      [flow]="flow()"
      (changeTerm)="search($event)"
      (choose)="choose($event)"
    />
  `,
})
export class PlaceSearchPage implements ViewWillEnter {
  private readonly addressService = inject(AddressService);
  private readonly searchService = inject(AddressSearchService);
  private readonly searchLocation = inject(SearchLocation);
  private readonly settingsService = inject(SettingsService);
  private readonly events = inject(AddressSearchEvents);
  private readonly destroyRef = inject(DestroyRef);
  private readonly exit = leaveOnce();

  protected readonly texts = injectSearchTexts();
  private readonly hasAddress = toSignal(inject(AddressPageAdapter).hasAddress$);
  protected readonly flow = computed(() => new AddressFlowParams(!!this.hasAddress()));

  protected readonly term = signal('');
  protected readonly isLoading = signal(false);
  /** Nothing while the term has no answer. */
  protected readonly results = signal<AddressSearchItem[] | undefined>(undefined);
  private request?: Subscription;

  /**
   * Runs each time the page comes to the front, not only when it is created.
   */
  ionViewWillEnter(): void {
    // Not awaited, so that finding the position doesn't hold up the search.
    void this.searchLocation.find();
    this.search(this.addressService.getAddressData('searchTerm') ?? '');
  }

  protected search(text: string): void {
    const term = text.trim();
    // Comes first, even if the new term is too short to search. Otherwise a late answer to the old
    // term could fill the list under the new one.
    this.request?.unsubscribe();
    this.term.set(term);
    this.addressService.setAddressData(term, 'searchTerm');
    // Results of the old term must not stand under the new one while it is being searched.
    this.results.set(undefined);
    // With a minimum of 3, "ab" stops here with no results and no skeleton, while "abc" goes on.
    // An empty term is not searched whatever the minimum is.
    const isSearched = !!term && term.length >= this.texts.minSearchTermLength.location;
    this.isLoading.set(isSearched);
    if (!isSearched) return;
    const isFiltered = this.settingsService.getSettingsValue(
      SETTINGS_KEYS.FILTERED_PLACES_SUGGESTION,
    );
    this.request = this.searchService
      .searchPlaces(term, this.searchLocation.known(), isFiltered)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({
        // An answer without suggestions is counted as 0 and still reported.
        next: (answer) => {
          this.results.set(formatLocationSearchResults(answer?.suggestions));
          const count = this.results()?.length ?? 0;
          this.events.sendPlaceSearchResultEvent(count, term, this.flow());
          this.isLoading.set(false);
        },
        // The results stay undefined, so a failed request isn't shown as a search that found
        // nothing.
        error: () => this.isLoading.set(false),
      });
  }

  /** The map takes the place, or the mark of the current location, when it is back in front. */
  protected choose(placeId: string): void {
    // Once the page is leaving, a second tap must not replace the place id.
    if (this.exit.hasLeft()) return;
    this.addressService.setAddressData(placeId, 'placeId');
    this.exit.leave();
  }
}
