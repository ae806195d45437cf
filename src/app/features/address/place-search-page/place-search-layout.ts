/*
 * Presents the place search: it takes the term, the results and the loading state from its parent
 * and gives back a changed term or a chosen place id. From these inputs it derives whether to say
 * that nothing was found, and the attributes that describe the result box for analytics.
 */
import { Component, computed, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import type { AddressFlowParams } from '../address-flow-params';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { PageHeader } from '../../../shared/page-header/page-header';
import { VexaSearchInput } from '../../../shared/search-input/vexa-search-input';
import { VexaText } from '../../../shared/text/vexa-text';
import type { AddressSearchItem } from '../address-search-items';
import { CURRENT_LOCATION_PLACE_ID } from '../constants/address-flow';
import { SearchSkeleton } from '../search/search-skeleton';
import type { SearchTexts } from '../search/search-texts';
import { VexaAddressSearchResultWrapper } from '../search/vexa-address-search-result-wrapper';

@Component({
  selector: 'place-search-layout',
  imports: [
    PageHeader,
    SaClick,
    SearchSkeleton,
    VexaAddressSearchResultWrapper,
    VexaIcon,
    VexaSearchInput,
    VexaText,
  ],
  templateUrl: './place-search-layout.html',
  styleUrls: ['../search/search-page.css', './place-search-layout.css'],
})
export class PlaceSearchLayout {
  readonly searchTerm = input('');
  readonly texts = input.required<SearchTexts>();
  readonly isLoading = input(false);
  /**
   * Undefined means that there is no answer yet, an empty list that the answer had no places.
   */
  readonly results = input<readonly AddressSearchItem[]>();
  readonly flow = input.required<AddressFlowParams>();

  readonly changeTerm = output<string>();
  readonly choose = output<string>();

  protected readonly currentLocationId = CURRENT_LOCATION_PLACE_ID;
  /**
   * Undefined results don't count as nothing found, so the message waits for an answer.
   */
  protected readonly isNothingFound = computed(
    () =>
      this.results()?.length === 0 &&
      this.searchTerm().length > this.texts().minSearchTermLength.location,
  );
  /**
   * An array with one JSON string. Its text is 'SEARCH RESULTS' if there are rows, the heading of
   * the message if nothing was found, and empty otherwise.
   */
  protected readonly boxAttributes = computed(() => {
    const nothing = this.isNothingFound() ? this.texts().locationSearchNotInfoText.heading : '';
    const text = this.results()?.length ? 'SEARCH RESULTS' : nothing;
    return [JSON.stringify({ ...this.flow(), search_result_type: 'nearby_place', text })];
  });
}
