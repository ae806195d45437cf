/*
 * Finds the delivery instruction of an address, either the edited one or one gathered from the
 * saved fields, with media brought into a single shape.
 */
import type { AddressFormData, AddressInstruction, InstructionMedia } from './address.records';

export const EMPTY_INSTRUCTION: Readonly<AddressInstruction> = {
  textInstruction: null,
  voiceInstruction: null,
  preferredDeliveryPlace: null,
  doorImage1: null,
  doorImage2: null,
};

/** What the customer has changed, or else what the saved address holds beside its other fields. */
export function instructionOf(data?: AddressFormData | null): AddressInstruction | undefined {
  // An instruction of all nulls is still truthy, so clearing every field does not bring the saved
  // values back.
  if (data?.instruction) return data.instruction;
  const saved: AddressInstruction = {
    textInstruction: data?.textInstruction || null,
    voiceInstruction: shown(data?.voiceInstruction),
    preferredDeliveryPlace: data?.preferredDeliveryPlace || null,
    doorImage1: shown(data?.doorImage1),
    doorImage2: shown(data?.doorImage2),
  };
  // Empty strings and unusable media have become null above, so an address without any instruction
  // gives undefined.
  return Object.values(saved).some(Boolean) ? saved : undefined;
}

/**
 * Moves signed_url to url. Media without a signed_url become null, even when they have a
 * reference_path.
 */
function shown(media?: InstructionMedia | null): InstructionMedia | null {
  const url = media?.signed_url;
  return media && url ? { url, reference_path: media.reference_path } : null;
}
