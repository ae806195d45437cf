/*
 * Shows the address it is given in one of three states: a loader while updating, the address in
 * two lines, or a hint when there is none. It looks nothing up itself; a click on Change is
 * reported to analytics and handed to the parent, which decides where to go.
 */
import { Component, booleanAttribute, input, output } from '@angular/core';
import { SaClick } from '../../../../core/analytics/sa-click';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaLoader } from '../../../../shared/loader/vexa-loader';
import { VexaText } from '../../../../shared/text/vexa-text';
import type { FormattedAddress } from '../../address.records';
import { ADDRESS_ANALYTICS } from '../../constants/address-analytics';

/** The address under the pin, and the way to search for another. */
@Component({
  selector: 'vexa-map-address-search',
  imports: [SaClick, VexaIcon, VexaLoader, VexaText],
  template: `
    <vexa-text type="b2Medium" [class.isError]="error()">{{
      address() || updating() ? title() : ''
    }}</vexa-text>
    @if (updating()) {
      <vexa-loader />
    } @else {
      <div class="row">
        <vexa-icon name="location_v2" />
        <vexa-text class="place" type="s1Bold">{{
          address() ? address()?.firstAddressComponent : 'No address found'
        }}</vexa-text>
        <button
          type="button"
          saClick
          [saEventName]="names.EVENT_NAME"
          [saObjectName]="names.OBJECT_NAME"
          [saObjectValue]="address()?.addressText"
          [saAttributeList]="saAttributeList()"
          (click)="handleSearchClick.emit()"
        >
          <vexa-text type="b1Bold">Change</vexa-text>
        </button>
      </div>
      <vexa-text class="address" type="b2Regular" [class.isError]="error()">{{
        address() ? address()?.addressText : 'Move the map to your door, or search for it.'
      }}</vexa-text>
    }
  `,
  styleUrl: './address-bar.css',
})
export class AddressBar {
  /**
   * Shown only while there is an address or one is being fetched, so it doesn't stand above "No
   * address found".
   */
  readonly title = input<string | null>();
  /**
   * Only colours the title and the address line; the texts don't depend on it.
   */
  readonly error = input(false, { transform: booleanAttribute });
  /**
   * Wins over the address: the loader takes the place of the whole row, so Change can't be clicked
   * meanwhile.
   */
  readonly updating = input(false, { transform: booleanAttribute });
  readonly address = input<FormattedAddress | null>();
  readonly saAttributeList = input<readonly string[] | null>();
  readonly handleSearchClick = output<void>();

  protected readonly names = ADDRESS_ANALYTICS.CLICK.MAP_CHANGE_LOCATION;
}
