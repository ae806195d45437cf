/*
 * Derives the summary text, map picture and door photos from one address, and leaves updating and
 * closing to the parent. The derived values follow the address input, so a new address refreshes
 * them together.
 */
import { Component, computed, input, output } from '@angular/core';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaText } from '../../../shared/text/vexa-text';
import type { Address } from '../../address/address.records';
import { getAddressSummary } from '../../address/address-texts';
import { mapPictureOf } from './map-picture';

/** The saved address as the delivery partner gets it. */
@Component({
  selector: 'vexa-address-summary',
  imports: [VexaButton, VexaText],
  templateUrl: './vexa-address-summary.html',
  styleUrls: ['./sheet-buttons.css', './vexa-address-summary.css'],
})
export class VexaAddressSummary {
  /**
   * Required, so reading it before the parent has bound it throws; the computed values below read
   * it only when asked.
   */
  readonly address = input.required<Address>();
  readonly handleUpdateAddress = output<void>();
  readonly closeModal = output<void>();

  protected readonly summary = computed(() => getAddressSummary(this.address(), null));
  protected readonly map = computed(() => {
    // An address without coordinates yields undefined instead of a map URL.
    const place = this.address().location?.latLong;
    return place && mapPictureOf(place);
  });
  /**
   * Holds up to two URLs, the first image before the second. Missing images are dropped, so an
   * empty list is possible.
   */
  protected readonly doorImages = computed(() => {
    const { doorImage1, doorImage2 } = this.address();
    return [doorImage1?.signed_url, doorImage2?.signed_url].filter(Boolean);
  });
  protected readonly attributes = [
    JSON.stringify({ modal_name: 'edit_address', address_flow: 'update' }),
  ];
}
