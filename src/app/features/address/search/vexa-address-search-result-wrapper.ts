/*
 * Draws up to two lists of results under one title and tells the parent which item was tapped.
 * Both lists share the term, pin and distance settings, but each has its own output, so the parent
 * can treat the two sources differently. The rows have no output of their own; their native click
 * is caught on the row element here and turned into the item. Positions start at 0 in each list.
 */
import { Component, booleanAttribute, input, output } from '@angular/core';
import type { AddressFlowParams } from '../address-flow-params';
import { VexaText } from '../../../shared/text/vexa-text';
import type { AddressSearchItem } from '../address-search-items';
import { VexaAddressSearchResult } from './vexa-address-search-result';

/** A titled list of results, those of the maps service after the platform's own. */
@Component({
  selector: 'vexa-address-search-result-wrapper',
  imports: [VexaAddressSearchResult, VexaText],
  template: `
    @if (title() && (searchResults()?.length || googlePremiseResults()?.length)) {
      <vexa-text class="title" type="b3Medium" role="heading" aria-level="2">{{
        title()
      }}</vexa-text>
    }
    @for (item of searchResults(); track item) {
      <vexa-address-search-result
        [title]="item.title"
        [subTitle]="item.subtitle"
        [distanceDeviationMeters]="item.distance_meters"
        [index]="$index"
        [searchTerm]="searchTerm()"
        [resultType]="resultType()"
        [saContextHasAddress]="saContextHasAddress()"
        [showPin]="showPin()"
        [showApartmentDeviationEnabled]="showApartmentDeviationEnabled()"
        (click)="handleSearchResultClick.emit(item)"
      />
    }
    @for (item of googlePremiseResults(); track item) {
      <vexa-address-search-result
        resultType="google_search"
        [title]="item.title"
        [subTitle]="item.subtitle"
        [distanceDeviationMeters]="item.distance_meters"
        [index]="$index"
        [searchTerm]="searchTerm()"
        [saContextHasAddress]="saContextHasAddress()"
        [showPin]="showPin()"
        [showApartmentDeviationEnabled]="showApartmentDeviationEnabled()"
        (click)="handleGoogleSearchResultClick.emit(item)"
      />
    }
  `,
  styles: `
    :host {
      display: block;
    }
    vexa-address-search-result + vexa-address-search-result {
      border-top: 1px solid var(--vexa-color-border);
    }
    .title {
      --vexa-text-color: var(--vexa-color-text-muted);

      display: block;
      padding-bottom: var(--vexa-space-tiny);
    }
  `,
})
export class VexaAddressSearchResultWrapper {
  /**
   * Shown only when it has text and at least one list has an item, so no heading stands above
   * nothing.
   */
  readonly title = input<string>();
  /**
   * Rows are tracked by object identity: a list rebuilt with new objects gets new row components,
   * even when the contents are equal.
   */
  readonly searchResults = input<readonly AddressSearchItem[]>();
  readonly googlePremiseResults = input<readonly AddressSearchItem[]>();
  readonly searchTerm = input<string>();
  readonly saContextHasAddress = input<AddressFlowParams>();
  /**
   * Applies to `searchResults` alone; rows of the second list are fixed to "google_search".
   */
  readonly resultType = input<string>();
  /**
   * The transform lets a parent write the bare attribute `showPin` for true.
   */
  readonly showPin = input(false, { transform: booleanAttribute });
  readonly showApartmentDeviationEnabled = input(true, { transform: booleanAttribute });

  /**
   * Emits the very object from the input list, not a copy.
   */
  readonly handleSearchResultClick = output<AddressSearchItem>();
  readonly handleGoogleSearchResultClick = output<AddressSearchItem>();
}
