/*
 * Asks whether the address is a flat in a society or an individual house, and passes the answer
 * on. The choice starts from the type held by AddressService, lives in a local signal while the
 * customer taps, and is written back on confirmation. After that the component emits the type, so
 * the listener can go on to the next step.
 */
import { Component, computed, inject, output, signal } from '@angular/core';
import { SaClick } from '../../../../core/analytics/sa-click';
import { VexaButton } from '../../../../shared/button/vexa-button';
import { VexaCallout } from '../../../../shared/callout/vexa-callout';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../../shared/image/vexa-image';
import { VexaText } from '../../../../shared/text/vexa-text';
import { AddressService } from '../../../address/address.service';
import { ADDRESS_TYPE_TEXT, AddressType } from '../../../address/constants/address';

const { INDIVIDUAL_HOUSE, KNOWN_SOCIETY, SKIP } = AddressType;
/**
 * The key for both reading and writing the type in AddressService. The two must match, or a
 * confirmed type would not be found when the modal opens again.
 */
const WORKING_TYPE = 'formAddressType';
const IMAGES = 'prod/media/assets/images';

/** Asks for the kind of house before its form opens. */
@Component({
  selector: 'select-address-type-modal',
  imports: [SaClick, VexaButton, VexaCallout, VexaIcon, VexaImage, VexaText],
  template: `
    <vexa-text type="h4Black" role="heading" aria-level="2">
      Please select your house type
    </vexa-text>
    <div class="choices">
      @for (choice of choices; track choice.type) {
        <button
          type="button"
          [attr.aria-pressed]="selectedAddressType() === choice.type"
          saClick
          saEventName="button_click"
          saObjectName="house_type_v2"
          [saObjectValue]="choice.name"
          (click)="selectAddressType(choice.type)"
        >
          <vexa-image [src]="choice.image" [imgWidth]="160" [imgHeight]="180" />
          <vexa-text type="b2Bold">{{ choice.label }}</vexa-text>
          @if (selectedAddressType() === choice.type) {
            <vexa-icon name="TICK_FILLED" />
          }
        </button>
      }
    </div>
    <vexa-callout
      iconUrl="/assets/icons/decoration.png"
      [data]="{ title: 'Not sure where your house belongs? Choose individual house!' }"
    />
    <vexa-button
      class="mainButton"
      text="Confirm and Proceed"
      textType="bt2"
      saEventName="button_click"
      saObjectName="confirm_and_proceed"
      saObjectValue="residency_type_view_2"
      [disabled]="!isAddressTypeSelected()"
      (handleClick)="submitClick()"
    />
  `,
  styleUrl: './select-address-type-modal.css',
})
export class SelectAddressTypeModal {
  private readonly addressService = inject(AddressService);

  readonly handleSubmitClick = output<AddressType>();

  /**
   * For each choice, type is what gets stored and emitted, name goes to the click report and label
   * is what the customer reads. The template tracks the entries by type, so the types have to
   * differ.
   */
  protected readonly choices = [
    {
      type: KNOWN_SOCIETY,
      name: 'apartment',
      label: ADDRESS_TYPE_TEXT[KNOWN_SOCIETY],
      image: `${IMAGES}/address_form_select_society.png`,
    },
    {
      type: INDIVIDUAL_HOUSE,
      name: 'individual_house',
      label: ADDRESS_TYPE_TEXT[INDIVIDUAL_HOUSE],
      image: `${IMAGES}/address_form_select_individual_house.png`,
    },
  ];
  /**
   * Read once, at creation, so an earlier answer shows as already selected. The cast checks
   * nothing, which is why isAddressTypeSelected tests the value itself.
   */
  protected readonly selectedAddressType = signal(
    this.addressService.getAddressData(WORKING_TYPE) as AddressType | null | undefined,
  );
  /**
   * Enables the confirm button. A missing type, SKIP or a stored value that AddressType doesn't
   * contain leaves it disabled until one of the two choices is tapped.
   */
  protected readonly isAddressTypeSelected = computed(() => {
    const type = this.selectedAddressType();
    return !!type && type !== SKIP && Object.values(AddressType).includes(type);
  });

  /**
   * Changes the local signal alone. Leaving without confirming keeps the stored type as it was.
   */
  protected selectAddressType(type: AddressType): void {
    this.selectedAddressType.set(type);
  }

  protected submitClick(): void {
    const type = this.selectedAddressType();
    // Covers a missing type and narrows it for the calls below. SKIP and unknown values are held
    // back by the disabled button, not here.
    if (!type) return;
    // Stored before the event, so a listener that opens the form at once can already read the new
    // type.
    this.addressService.setAddressData(type, WORKING_TYPE);
    this.handleSubmitClick.emit(type);
  }
}
