/*
 * Draws one result as a button and attaches what analytics should know about a tap on it. Inputs
 * feed two computed values: `distance` for the caption under the pin, and `attributes` for the
 * click event. The component emits nothing itself; the click bubbles to the host, where the list
 * picks it up.
 */
import { Component, booleanAttribute, computed, input } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import type { AddressFlowParams } from '../address-flow-params';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';
import { formatDistanceToShow } from '../distance-text';

/** One result. Its list listens to the tap. */
@Component({
  selector: 'vexa-address-search-result',
  imports: [SaClick, VexaIcon, VexaText],
  template: `
    <button
      type="button"
      class="listRow"
      saClick
      saObjectName="location_search"
      saEventName="location_search_click"
      [saObjectValue]="searchTerm()"
      [saAttributeList]="attributes()"
    >
      @if (showPin()) {
        <span class="pin">
          <vexa-icon name="location_pin" />
          @if (distance()) {
            <vexa-text type="caption">{{ distance() }}</vexa-text>
          }
        </span>
      }
      <span class="rowTexts">
        <vexa-text type="h5Bold" truncate>{{ title() }}</vexa-text>
        @if (subTitle()) {
          <vexa-text type="b2Regular" truncate>{{ subTitle() }}</vexa-text>
        }
      </span>
    </button>
  `,
  styles: `
    :host {
      display: block;
    }
    .pin {
      display: grid;
      flex: none;
      gap: 2px;
      justify-items: center;
      width: 44px;
      color: var(--vexa-color-text-muted);
      white-space: nowrap;
    }
  `,
})
export class VexaAddressSearchResult {
  readonly title = input('');
  readonly subTitle = input<string>();
  /**
   * Counted from 0 and reported unchanged, so the first row has position 0.
   */
  readonly index = input(0);
  readonly searchTerm = input<string>();
  readonly saContextHasAddress = input<AddressFlowParams>();
  readonly resultType = input<string>();
  /**
   * Governs the whole pin column, so without it the distance isn't drawn either.
   */
  readonly showPin = input(false, { transform: booleanAttribute });
  /**
   * Affects only the caption: the deviation in metres is still reported when this is off.
   */
  readonly showApartmentDeviationEnabled = input(true, { transform: booleanAttribute });
  readonly distanceDeviationMeters = input<number>();

  /**
   * An empty text makes the template leave out the caption while the pin stays.
   */
  protected readonly distance = computed(() =>
    this.showApartmentDeviationEnabled()
      ? formatDistanceToShow(this.distanceDeviationMeters())
      : '',
  );
  /**
   * `JSON.stringify` drops undefined values, so an empty result type or unknown deviation leaves
   * no key. A missing term is turned into an empty string instead, which keeps its key. The row's
   * own keys follow the context and win over equal names there.
   */
  protected readonly attributes = computed(() => [
    JSON.stringify({
      ...this.saContextHasAddress(),
      search_term: this.searchTerm() ?? '',
      search_result_position: this.index(),
      search_result: this.title(),
      search_result_deviation: this.distanceDeviationMeters(),
      search_result_type: this.resultType() || undefined,
    }),
  ]);
}
