import type { AddressFormService, InstructionsFormConfig } from './address-form.service';
import type { AddressService } from './address.service';
import { AddressType } from './constants/address';

/** What is asked about the door; more of it where the society's name alone leads nobody there. */
export function instructionsConfigOf(
  type: AddressType | '' | null | undefined,
  formService: AddressFormService,
  addressService: AddressService,
): InstructionsFormConfig | undefined {
  const isHardToFind = type === AddressType.UNKNOWN_SOCIETY && addressService.showLandmarkField();
  const key = isHardToFind ? AddressType.UNKOWN_SOCIETY_LOW_CONFIDENCE : type;
  return formService.deliveryInstructionsFormConfig[key ?? ''];
}
