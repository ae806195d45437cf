/*
 * Shows the part of the address form that deals with finding the door: photos, tips and the
 * preferred place of delivery. The chosen place comes in as an input and a new choice is announced
 * through an output, so the component holds no selection of its own. Config and address type
 * together decide whether places are offered, and the analytics attributes follow the inputs.
 */
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import type { AddressFlowParams } from '../address-flow-params';
import { VexaFormError } from '../../../shared/form-error/vexa-form-error';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';
import {
  AddressFormService,
  type InstructionsFormConfig,
  type InvalidFields,
} from '../address-form.service';
import { AddressType } from '../constants/address';
import { VexaAddressQuickTips } from './vexa-address-quick-tips';
import { VexaDoorImageUpload } from './vexa-door-image-upload';

/**
 * These texts also go into the analytics attributes, so a new wording changes what is reported.
 */
const PLACES = [
  { text: 'Leave at the front door', icon: 'door' },
  { text: 'Leave with security guard', icon: 'security' },
  { text: 'At the table near the door', icon: 'table' },
  { text: 'In the bag near the door', icon: 'bag_filled' },
];

/** Photos of the door and the place where the order is left. */
@Component({
  selector: 'vexa-address-instructions-form',
  imports: [
    SaClick,
    SaImpression,
    VexaAddressQuickTips,
    VexaDoorImageUpload,
    VexaFormError,
    VexaIcon,
    VexaText,
  ],
  templateUrl: './vexa-address-instructions-form.html',
  styleUrl: './vexa-address-instructions-form.css',
})
export class VexaAddressInstructionsForm {
  readonly addressType = input<string>();
  readonly preferredDeliveryPlace = input<string | null>();
  readonly config = input<Partial<InstructionsFormConfig>>();
  readonly invalidFields = input<InvalidFields>({});
  readonly saContextHasAddress = input<AddressFlowParams>();
  readonly handlePlaceChange = output<string>();

  protected readonly texts = inject(AddressFormService).deliveryInstructionsConfig;
  protected readonly places = PLACES;
  protected readonly showQuickTips = signal(false);
  /**
   * Hidden until a config arrives that asks for it, and for a known society even then.
   */
  protected readonly showPlaces = computed(
    () =>
      this.config()?.preferredDeliveryPlace?.show &&
      this.addressType() !== AddressType.KNOWN_SOCIETY,
  );
  protected readonly attributes = computed(() => [JSON.stringify(this.saContextHasAddress())]);
  /**
   * Recomputed when the selection changes. `JSON.stringify` drops `selected` while it is undefined
   * but writes a null, so the two states differ in the report.
   */
  protected readonly placeAttributes = computed(() => [
    JSON.stringify({
      ...this.saContextHasAddress(),
      delivery_place_texts: PLACES.map(({ text }) => text),
      selected: this.preferredDeliveryPlace(),
    }),
  ]);
}
