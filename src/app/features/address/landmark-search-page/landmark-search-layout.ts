/*
 * Draws the landmark search from its inputs and passes each action of the customer on as an
 * output. It injects no service and keeps no state, so the page around it owns the term, the rows
 * and the loading flag. That page must supply `config` and `flow`, which have no defaults here.
 */
import { Component, computed, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SETTINGS_DEFAULTS } from '../../../core/config/settings-defaults';
import type { AddressFlowParams } from '../address-flow-params';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';
import type { AddressSearchItem } from '../address-search-items';
import { SEARCH_RESULT_TITLES } from '../constants/address-flow';
import { SearchSkeleton } from '../search/search-skeleton';
import { VexaAddressSearchHeader } from '../search/vexa-address-search-header';
import { VexaAddressSearchResultWrapper } from '../search/vexa-address-search-result-wrapper';
import { VexaApartmentNameInfoV2 } from '../search/vexa-apartment-name-info-v2';

@Component({
  selector: 'landmark-search-layout',
  imports: [
    SaClick,
    SearchSkeleton,
    VexaAddressSearchHeader,
    VexaAddressSearchResultWrapper,
    VexaApartmentNameInfoV2,
    VexaIcon,
    VexaText,
  ],
  templateUrl: './landmark-search-layout.html',
  styleUrls: ['../search/search-page.css', './landmark-search-layout.css'],
})
export class LandmarkSearchLayout {
  readonly searchTerm = input('');
  /**
   * Typed after the defaults, so a key added there becomes part of this input too.
   */
  readonly config = input.required<typeof SETTINGS_DEFAULTS.landmarkSearchV2>();
  readonly isLoading = input(false);
  readonly results = input<readonly AddressSearchItem[]>([]);
  readonly flow = input.required<AddressFlowParams>();

  readonly changeTerm = output<string>();
  readonly choose = output<AddressSearchItem>();
  readonly changeLocation = output<void>();

  protected readonly placeholder =
    SETTINGS_DEFAULTS.addressFlowSearchText.addressSearchPlaceholder.landmark;
  /**
   * An empty term means that the rows are places nearby, so they get that title; any text, even
   * one too short to search, switches to the title for results.
   */
  protected readonly title = computed(() =>
    this.searchTerm()
      ? SEARCH_RESULT_TITLES.RESULTS
      : SETTINGS_DEFAULTS.addressFlowSearchText.landmarkSearchResultsTitle.nearby,
  );
  /**
   * Serialised once per flow value and reused until the flow changes.
   */
  protected readonly changeAttributes = computed(() => [JSON.stringify(this.flow())]);
}
