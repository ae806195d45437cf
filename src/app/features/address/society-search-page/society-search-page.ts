/*
 * Runs the search for an apartment society and stores the one the user picks, adds or names. A
 * term goes out through the adapter to the store, and the answers come back as signals that feed
 * the rows of the layout. When a new list of societies is short, the maps service is asked for
 * more places under the same term. Each way of taking a society writes the address form data first
 * and then leaves through one shared exit, which guards against a second choice. Lists left in the
 * store by an earlier visit are recognised by identity and not reported as answers.
 */
import { Component, DestroyRef, computed, effect, inject, signal, untracked } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular';
import { type Subscription, finalize } from 'rxjs';
import { RudderService } from '../../../core/analytics/rudder.service';
import { SettingsService } from '../../../core/config/settings.service';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { RouterService } from '../../../core/navigation/router.service';
import { UtilService } from '../../../core/text/util.service';
import { AddressFlowParams } from '../address-flow-params';
import { AddressPageAdapter } from '../address-page.adapter';
import {
  type AddressSearchItem,
  formatGoogleSocietySearchResults,
  formatSocietySearchResults,
} from '../address-search-items';
import {
  type AddressFormData,
  AddressCurrentState,
  type ApartmentSuggestion,
} from '../address.records';
import { AddressService } from '../address.service';
import { AddressType } from '../constants/address';
import { ADDRESS_ANALYTICS } from '../constants/address-analytics';
import { CUSTOM_PREMISE_ID } from '../constants/address-flow';
import { AddressSearchEvents } from '../search/address-search-events';
import { AddressSearchService } from '../search/address-search.service';
import { leaveOnce } from '../search/leave-once';
import { injectSearchTexts } from '../search/search-texts';
import { SocietySearchLayout } from './society-search-layout';
import { readSocietySearchConfig } from './society-search-config';

/**
 * The two outcomes of this page: a society from the lists has an id of its own, while a place or a
 * typed name goes under the custom id.
 */
type SocietyType = typeof AddressType.KNOWN_SOCIETY | typeof AddressType.UNKNOWN_SOCIETY;

@Component({
  selector: 'society-search-page',
  imports: [SocietySearchLayout],
  template: `
    <society-search-layout
      [searchTerm]="term()"
      [placeholder]="texts.addressSearchPlaceholder.apartment"
      [title]="title()"
      [popularTitle]="texts.societySearchResultsTitle.popular"
      [isLoading]="isLoading()"
      [premises]="premiseRows()"
      [suggestions]="suggestionRows()"
      [popularPremises]="popularRows()"
      [config]="config"
      [isNaming]="isNaming()"
      [flow]="flow()"
      (changeTerm)="search($event)"
      (choosePremise)="choosePremise($event)"
      (chooseSuggestion)="chooseSuggestion($event)"
      (addSociety)="addSociety()"
      (confirmName)="confirmName($event)"
      (closeNaming)="closeNaming()"
    />
  `,
})
export class SocietySearchPage implements ViewWillEnter {
  private readonly adapter = inject(AddressPageAdapter);
  private readonly addressService = inject(AddressService);
  private readonly searchService = inject(AddressSearchService);
  private readonly events = inject(AddressSearchEvents);
  private readonly rudderService = inject(RudderService);
  private readonly routerService = inject(RouterService);
  private readonly utilService = inject(UtilService);
  /**
   * Kept because chooseSuggestion runs outside an injection context, where takeUntilDestroyed
   * cannot find it by itself.
   */
  private readonly destroyRef = inject(DestroyRef);
  /**
   * Shared by the ways of taking a society: each asks hasLeft before it writes, so a second tap
   * cannot overwrite the first choice.
   */
  private readonly exit = leaveOnce();

  protected readonly texts = injectSearchTexts();
  protected readonly config = readSocietySearchConfig(inject(SettingsService));
  /**
   * Read once when the page is created; a later change of the setting does not reach this
   * instance.
   */
  private readonly asksMapsService = inject(SettingsService).getSettingsValue(
    SETTINGS_KEYS.GOOGLE_APARTMENT_SEARCH,
  );

  /**
   * With requireSync these signals have a value from the start, and toSignal throws if the stream
   * does not emit at once. The constructor and oldSuggestions depend on that, as they read them
   * during creation.
   */
  private readonly state = toSignal(this.adapter.addressState$, { requireSync: true });
  private readonly premises = toSignal(this.adapter.premise$, { requireSync: true });
  private readonly popular = toSignal(this.adapter.popularPremise$, { requireSync: true });
  /**
   * Must stay above oldSuggestions, whose first value is read from it.
   */
  private readonly suggestions = toSignal(this.adapter.googlePremise$, { requireSync: true });
  /**
   * Has no requireSync, so it is undefined until the first value; flow turns that into false.
   */
  private readonly hasAddress = toSignal(this.adapter.hasAddress$);

  protected readonly term = signal('');
  protected readonly isNaming = signal(false);
  protected readonly flow = computed(() => new AddressFlowParams(!!this.hasAddress()));
  protected readonly premiseRows = computed(() => formatSocietySearchResults(this.premises()));
  protected readonly popularRows = computed(() => formatSocietySearchResults(this.popular()));
  /** What the maps service found for an earlier term. */
  private readonly oldSuggestions = signal<ApartmentSuggestion[] | undefined>(this.suggestions());
  /**
   * Compares the array itself and not its contents: the rows stay empty until the store holds
   * another array than the one marked as old. A failed maps search leaves the old array in place
   * and so shows nothing.
   */
  protected readonly suggestionRows = computed(() =>
    this.suggestions() === this.oldSuggestions()
      ? []
      : formatGoogleSocietySearchResults(this.suggestions()),
  );

  /** A place of the maps service was chosen, and is looked up. */
  private readonly isChecking = signal(false);
  /**
   * The store keeps a single current state for the searches, so a wait is known by which search
   * that state names. The lookup of a chosen place is not in that state and has its own flag.
   */
  protected readonly isLoading = computed(() => {
    const state = this.state();
    // The search for popular societies counts as loading only while there is nothing to show; with
    // rows on screen it runs unseen.
    const isFirst = !this.premises().length && !this.popular().length;
    return (
      this.isChecking() ||
      state === AddressCurrentState.SEARCHING_SOCIETIES ||
      state === AddressCurrentState.SEARCHING_GOOGLE_SOCIETIES ||
      (isFirst && state === AddressCurrentState.SEARCHING_POPULAR_SOCIETIES)
    );
  });
  /**
   * A short term gets the title for nearby societies. A longer one names the city in the V2
   * layout, as in RESULTS IN PUNE By Google for Pune, and otherwise leaves the title empty.
   */
  protected readonly title = computed(() => {
    if (!this.isSearched()) return this.texts.societySearchResultsTitle.nearby;
    const city = this.addressService.getAddressData('formattedAddress')?.city?.name;
    return this.config.isV2 && city ? `RESULTS IN ${city.toUpperCase()} By Google` : '';
  });
  /**
   * The length must exceed the minimum: with minTermLength 2, pa is not searched and pal is.
   */
  private readonly isSearched = computed(() => this.term().length > this.config.minTermLength);

  /**
   * The running lookup of a chosen place, at most one. A new term or another choice cancels it, so
   * that a late answer cannot take a society the user has moved on from.
   */
  private check?: Subscription;

  constructor() {
    // An effect also runs once at the start. Remembering the list found at creation keeps that
    // first run from reporting it.
    let shown = this.premises();
    effect(() => {
      const premises = this.premises();
      // What an earlier visit found is no answer.
      if (premises === shown) return;
      shown = premises;
      // Untracked, so that the term, the flow and the suggestions read inside do not become
      // triggers of this effect; a new list is the trigger.
      untracked(() => this.followPremises(premises.length));
    });
    let shownPopular = this.popular();
    effect(() => {
      const popular = this.popular();
      if (popular === shownPopular) return;
      shownPopular = popular;
      // An empty list is remembered as seen but not reported, unlike an empty list of societies.
      if (!popular.length) return;
      untracked(() =>
        this.events.sendSocietyDefaultResultsEvent(popular.length, 'popular', this.flow()),
      );
    });
    // Without untracked the term read in reportResults would be a trigger too, and typing on while
    // places are shown would report them again.
    effect(() => {
      const { length } = this.suggestionRows();
      if (length) untracked(() => this.reportResults(length));
    });
  }

  /**
   * Ionic calls this on each entry, also for a page it kept alive and whose constructor does not
   * run again. The stored term is searched anew; with none stored, the empty term brings the
   * nearby societies.
   */
  ionViewWillEnter(): void {
    this.search(this.addressService.getAddressData('societySearchTerm') ?? '');
  }

  protected search(text: string): void {
    // Cancelling runs the finalize of the lookup, which also clears isChecking.
    this.check?.unsubscribe();
    // Drops leading blanks, so they do not count towards the minimum length; a trailing blank
    // stays, as the user may be between two words. It is set first because isSearched below is
    // computed from it.
    this.term.set(text.trimStart());
    this.addressService.setAddressData(this.term(), 'societySearchTerm');
    const cityId = this.addressService.getAddressData('formattedAddress')?.city?.id;
    const location = this.addressService.getAddressData('location');
    // Popular societies belong to a city, so without a city id they are not asked for.
    if (!this.isSearched() && cityId) this.adapter.searchPopularPremise({ cityId });
    // The later one: the page waits for it.
    this.adapter.searchPremise({
      cityId,
      searchTerm: this.isSearched() ? this.term() : '',
      latitude: location?.lat,
      longitude: location?.lng,
    });
  }

  /**
   * A row carries less than the form needs, so the full record is looked up by id, first among the
   * found societies and then among the popular ones. An id in neither list does nothing.
   */
  protected choosePremise({ id }: AddressSearchItem): void {
    const premise = [...this.premises(), ...this.popular()].find((one) => one.id === id);
    if (!premise || this.exit.hasLeft()) return;
    this.check?.unsubscribe();
    this.addressService.setAddressData(premise.id, 'societyId');
    this.take(AddressType.KNOWN_SOCIETY, {
      premiseId: premise.id,
      societyName: premise.name,
      streetAddress: premise.streetAddress,
    });
    // The answer is handled by the store's effects and not by this page, so it can arrive after
    // the page has left.
    this.adapter.searchPremiseAddress(premise.id);
    this.exit.leave();
  }

  protected chooseSuggestion({ place_id = '', title, types = [] }: AddressSearchItem): void {
    if (this.exit.hasLeft()) return;
    // Must come before the flag is set: the finalize of the old lookup clears isChecking and would
    // otherwise hide the new wait.
    this.check?.unsubscribe();
    this.isChecking.set(true);
    this.check = this.searchService
      .validatePlace(place_id, this.addressService.getAddressData('location'))
      .pipe(
        finalize(() => this.isChecking.set(false)),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe({
        // A lookup without a result still takes the place, with deviation -1 and the coordinates
        // 0, 0 as fillers. A deviation of 0 is kept, since ?? replaces just null and undefined.
        next: (place) => {
          if (this.exit.hasLeft()) return;
          this.take(AddressType.UNKNOWN_SOCIETY, {
            premiseId: CUSTOM_PREMISE_ID,
            societyName: title,
            places: {
              placeId: place_id,
              deviation: place?.deviation ?? -1,
              placeCoordinates: place?.placeCoordinates ?? { lat: 0, lng: 0 },
              types,
            },
          });
          this.exit.leave();
        },
        // Its sheet stands already; the rows stay to be tapped again.
        error: () => undefined,
      });
  }

  /**
   * In the experiment the user gets to name the society in a sheet first; otherwise the term is
   * taken as the name straight away.
   */
  protected addSociety(): void {
    if (this.addressService.getAddressRevampM2ExperimentIsEnabled()) this.isNaming.set(true);
    else this.takeOwnName(this.term());
  }

  /**
   * Does not reset isNaming: the sheet is still open when takeOwnName leaves.
   */
  protected confirmName(name: string): void {
    const { OBJECT_NAME, EVENT_NAME } = ADDRESS_ANALYTICS.CLICK.CONFIRM_ADD_NEW_APARTMENT_CLICK;
    this.rudderService.trackClick({
      object_name: OBJECT_NAME,
      event_name: EVENT_NAME,
      event_type: 'click',
    });
    this.takeOwnName(name);
  }

  /** Without a name there is nothing more to do here either. */
  protected closeNaming(): void {
    this.isNaming.set(false);
    void this.routerService.goBack();
  }

  /**
   * The only path that marks the society as new. The name is put in title case here, so '$& homes'
   * is stored as '$& Homes'.
   */
  private takeOwnName(name: string): void {
    if (this.exit.hasLeft()) return;
    this.check?.unsubscribe();
    this.take(
      AddressType.UNKNOWN_SOCIETY,
      { premiseId: CUSTOM_PREMISE_ID, societyName: this.utilService.toTitleCase(name) },
      true,
    );
    // With the sheet open this closes the sheet, which then leads back.
    this.exit.leave();
  }

  /**
   * Stores the society and its type, the type under two keys that have to agree. The new mark is
   * written each time, so a false clears what an earlier choice left.
   */
  private take(type: SocietyType, society: AddressFormData, isNew = false): void {
    this.addressService.setAddressData(society, 'apartmentFormData');
    this.addressService.setAddressData(type, 'formAddressType');
    this.addressService.setAddressData(type, 'apartmentType');
    this.addressService.setIsNewSociety(isNew);
  }

  /**
   * Runs once per new list of societies: reports it, retires the earlier places and asks the maps
   * service if the list is short.
   */
  private followPremises(count: number): void {
    this.reportResults(count);
    // An empty term never asks. With minResults 3, two societies do and three do not.
    const isAsked = this.asksMapsService && this.term() && count < this.config.minResults;
    // Done even when the service is not asked. After palm brought Palm House, a full list for neem
    // must not show it below. It also has to precede the request, so that the answer counts as
    // new.
    this.oldSuggestions.set(this.suggestions());
    if (!isAsked) return;
    const location = this.addressService.getAddressData('location');
    // Four decimals are sent: 12.97159 and 77.59456 become 12.9716,77.5946. Without a location the
    // text is empty.
    this.adapter.searchGooglePremise({
      input: this.term(),
      location: location ? `${location.lat.toFixed(4)},${location.lng.toFixed(4)}` : '',
    });
  }

  /**
   * Serves both lists, so one term can be reported twice: once with the number of societies and
   * once with the number of places.
   */
  private reportResults(count: number): void {
    if (this.term()) this.events.sendSocietySearchResultEvent(count, this.term(), this.flow());
    else this.events.sendSocietyDefaultResultsEvent(count, 'nearby', this.flow());
  }
}
