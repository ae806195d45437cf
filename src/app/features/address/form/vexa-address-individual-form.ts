/*
 * Collects the details of a single house and reports edits outwards instead of storing them. The
 * tick is derived from `data()`, so it changes once the parent has passed the emitted values back
 * in. The landmark field opens the search page on the first click and stays a plain text field
 * after that.
 */
import { Component, computed } from '@angular/core';
import { SINGLE_FLOOR, SINGLE_HOUSE } from '../constants/address';
import { AddressFormField } from './address-form-field';
import { AddressFormInputs, type FieldName, fieldTexts } from './address-form-inputs';
import { FormTickBox } from './form-tick-box';

const BUILDING = 'Building Name / House No. / Plot No.*';

/** An independent house or building. */
@Component({
  selector: 'vexa-address-individual-form',
  imports: [AddressFormField, FormTickBox],
  templateUrl: './vexa-address-individual-form.html',
  styleUrl: './address-form.css',
})
export class VexaAddressIndividualForm extends AddressFormInputs {
  protected readonly residencyType = 'individual_house';
  /**
   * The later `buildingName` key replaces the individual one: texts come from the apartment form,
   * with name and placeholder overridden by `BUILDING`.
   */
  readonly fields = {
    ...fieldTexts('individualAddressFormInputV2', this.formService.individualFormConfig),
    buildingName: {
      ...fieldTexts('apartmentAddressFormInputV2', this.formService.apartmentFormConfig)
        .buildingName,
      name: BUILDING,
      placeholder: BUILDING,
    },
  };

  protected readonly isSingleHouse = computed(() => this.data().doorNumber === SINGLE_HOUSE);
  protected readonly isSingleFloor = computed(() => this.data().floorNumber === SINGLE_FLOOR);
  protected readonly shouldShowTickFilled = computed(
    () => this.isSingleHouse() && this.isSingleFloor(),
  );
  /** The list comes first; who found nothing there comes back and types. */
  private hasSearchedLandmark = false;

  /**
   * Leading spaces go, trailing ones stay, so "  Green " becomes "Green " and a second word can
   * follow.
   */
  override change(field: FieldName, text: string): void {
    super.change(field, text.trimStart());
  }

  protected toggleIsSingleHouse(): void {
    // A half match counts as unticked: a single house with floor "2" gets both constants, and the
    // next toggle empties both fields.
    const [floorNumber, doorNumber] = this.shouldShowTickFilled()
      ? ['', '']
      : [SINGLE_FLOOR, SINGLE_HOUSE];
    this.handleInputChange.emit({ floorNumber, doorNumber });
  }

  protected openLandmarks(): void {
    if (this.hasSearchedLandmark) return;
    this.hasSearchedLandmark = true;
    this.handleInputFieldClick.emit('landmark');
  }
}
