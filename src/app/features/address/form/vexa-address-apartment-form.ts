/*
 * Adds to the shared address form what an apartment needs, above all the tick box for a society
 * with a single block. The box has no field of its own: its state is a marker value in
 * `buildingName`.
 */
import { Component, computed, input } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { AddressType, SINGLE_BLOCK_APARTMENT } from '../constants/address';
import { AddressFormField } from './address-form-field';
import { AddressFormInputs, fieldTexts } from './address-form-inputs';
import { FormTickBox } from './form-tick-box';

/** Society, tower and flat: chosen from lists for a listed society, typed for any other. */
@Component({
  selector: 'vexa-address-apartment-form',
  imports: [AddressFormField, FormTickBox, SaClick],
  templateUrl: './vexa-address-apartment-form.html',
  styleUrl: './address-form.css',
})
export class VexaAddressApartmentForm extends AddressFormInputs {
  readonly addressType = input<AddressType | ''>();
  /** Only then the customer has said that it is an apartment. */
  readonly shouldTakeAddressTypeAsSeparatePage = input(false);

  protected readonly residencyType = 'apartment';
  /**
   * Merged once at creation; later settings aren't picked up.
   */
  readonly fields = fieldTexts('apartmentAddressFormInputV2', this.formService.apartmentFormConfig);

  protected readonly isUnlisted = computed(
    () => this.addressType() === AddressType.UNKNOWN_SOCIETY,
  );
  protected readonly isSingleBlock = computed(
    () => this.data().buildingName === SINGLE_BLOCK_APARTMENT,
  );
  /**
   * With an empty `buildingName` the box shows; with 'Tower A' it goes, since a named tower rules
   * out a single block; with the marker it stays, so that it can be unticked.
   */
  protected readonly shouldShowSingleBlockApartmentCheckBox = computed(
    () =>
      this.isUnlisted() &&
      this.shouldTakeAddressTypeAsSeparatePage() &&
      (!this.data().buildingName || this.isSingleBlock()),
  );
  protected readonly boxAttributes = computed(() => [
    JSON.stringify({ default_value: false, ...this.flow() }),
  ]);

  /**
   * Unticking empties the name, and a name typed earlier isn't restored.
   */
  protected toggleIsSingleBlockApartment(): void {
    const buildingName = this.isSingleBlock() ? '' : SINGLE_BLOCK_APARTMENT;
    this.handleInputChange.emit({ buildingName });
  }
}
