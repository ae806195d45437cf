/*
 * Builds the request body for saving an address in two steps. getModifiedAddress lays the map
 * data, the form and parts of the saved address over a template, reduces media to paths and fills
 * in tower and door ids. getAddressRequestData then picks the members that belong to the address
 * type. The first step's result is a full working record, so it is the second step that decides
 * what is sent.
 */
import { isRecord } from '../../core/text/records';
import type {
  Address,
  AddressFormData,
  AddressInstruction,
  AddressRequestBody,
  GpsLocationData,
  GpsReading,
  PremiseDetails,
  WorkingAddress,
} from './address.records';
import { AddressType } from './constants/address';
import { ADDRESS_TEMPLATE } from './constants/address-templates';

type Towers = PremiseDetails['buildings'];

/** An address on its way to the server: photos are named by their path in the storage. */
export type AddressToSave = Omit<Address, 'instruction' | 'landmark' | 'type'> & {
  type?: AddressType | '' | null;
  instruction?: AddressInstruction<string> | null;
  landmark?: AddressFormData['landmark'];
};

/** The address to save; `towers` are those of a listed society, whose doors are sent by id. */
export function getModifiedAddress(
  working: WorkingAddress,
  form: AddressFormData | null | undefined,
  towers?: Towers | null,
): AddressToSave {
  const { formAddressType: type, formattedAddress, location, savedAddress } = working;
  const isSociety = type === AddressType.KNOWN_SOCIETY || type === AddressType.UNKNOWN_SOCIETY;
  // The template comes first and the members below override it, even with undefined, so a missing
  // form clears those members. The clone keeps nested template objects from being shared between
  // addresses. Societies take their street from the map, other types from the form, and a SKIP
  // address never falls back to the saved city.
  const address: AddressToSave = {
    ...(structuredClone(ADDRESS_TEMPLATE) as unknown as Address),
    type,
    id: savedAddress?.id,
    doorNumber: form?.doorNumber,
    doorId: form?.doorId,
    buildingName: form?.buildingName,
    buildingId: form?.buildingId,
    floorNumber: form?.floorNumber,
    societyName: form?.societyName,
    societyId: form?.premiseId,
    instructions: form?.instructions,
    places: form?.places,
    landmark: form?.landmark,
    gps: working.gps,
    // Saved before the map has told them, they are still those of the saved place.
    streetAddress: isSociety
      ? (formattedAddress?.addressText ?? savedAddress?.streetAddress)
      : form?.streetAddress,
    city: formattedAddress?.city ?? (type === AddressType.SKIP ? undefined : savedAddress?.city),
    location: {
      latLong: location ? { latitude: location.lat, longitude: location.lng } : undefined,
      accuracy: location?.accuracy,
      staleness: location?.staleness,
      isGPSOn: location?.isGPSOn,
      reverseGeocode: working.reverseGeocode,
    },
    instruction: getInstructionKey(form?.instruction),
  };
  return appendTowerAndFlatInfo(address, towers);
}

/** Media go as their paths; one without a path never finished uploading and is left out. */
export function getInstructionKey(
  instruction?: AddressInstruction<unknown> | null,
): AddressInstruction<string> | null {
  if (!instruction) return null;
  // Takes a media object or a ready path: both { reference_path: 'a' } and 'a' give 'a'. An empty
  // or missing path gives null.
  const path = (media: unknown) =>
    ((isRecord(media) ? media['reference_path'] : media) as string | undefined) || null;
  return {
    ...instruction,
    voiceInstruction: path(instruction.voiceInstruction),
    doorImage1: path(instruction.doorImage1),
    doorImage2: path(instruction.doorImage2),
  };
}

export function appendTowerAndFlatInfo(
  address: AddressToSave,
  towers?: Towers | null,
): AddressToSave {
  const { type, buildingId, doorId, buildingName, doorNumber } = address;
  // Ids are looked up only for a known society with a tower list and at least one id missing. If
  // just one is missing, both are looked up again.
  if (!towers || type !== AddressType.KNOWN_SOCIETY || (buildingId && doorId)) return address;
  // Names must match exactly, and the door is sought only within the tower found, as different
  // towers may have doors of the same name. Without a match the id becomes undefined.
  const tower = towers.find(({ name }) => name === buildingName);
  const door = tower?.doors.find(({ name }) => name === doorNumber);
  return { ...address, buildingId: tower?.id, doorId: door?.id };
}

/** Each kind of address has a body of its own; the members keep this order. */
export function getAddressRequestData(address: AddressToSave): AddressRequestBody | undefined {
  const { type, city, instructions } = address;
  const { latLong, reverseGeocode, accuracy, staleness, isGPSOn } = address.location ?? {};
  // Missing readings go out as 0, and an unknown GPS state as null; a real 0 or false is kept.
  const fix = { accuracy: accuracy ?? 0, staleness: staleness ?? 0, isGPSOn: isGPSOn ?? null };
  const location = { latLong, reverseGeocode, ...fix };
  // Spreading a null or undefined adds nothing, so a missing member is absent from the body
  // instead of being sent as null.
  const extras = {
    ...(address.gps && { gps: addGpsLocationData(address.gps) }),
    ...(address.landmark && { landmark: address.landmark }),
    ...(address.instruction && { instruction: address.instruction }),
  };
  switch (type) {
    case AddressType.INDIVIDUAL_HOUSE: {
      // Spread after the extras, this landmark replaces the one they carry. With a placeId it goes
      // whole; without one it is cut down, so { name: 'Park', placeId: '' } is sent as { name:
      // 'Park' }.
      const { landmark } = address;
      return {
        type,
        floorNumber: address.floorNumber,
        doorNumber: address.doorNumber,
        streetAddress: address.streetAddress,
        cityId: city?.id ?? 0,
        buildingName: address.buildingName,
        location,
        instructions,
        ...extras,
        ...(landmark && { landmark: landmark.placeId ? landmark : { name: landmark.name } }),
      };
    }
    // A listed society is identified by ids, so street, city and coordinates stay out; the
    // location carries only the geocode, or an empty object, and the GPS quality.
    case AddressType.KNOWN_SOCIETY:
      return {
        type,
        societyId: address.societyId,
        buildingId: address.buildingId,
        doorId: address.doorId,
        location: { reverseGeocode: reverseGeocode ?? {}, ...fix },
        ...extras,
      };
    case AddressType.UNKNOWN_SOCIETY:
      return {
        type,
        societyName: address.societyName,
        buildingName: address.buildingName,
        doorNumber: address.doorNumber,
        streetAddress: address.streetAddress,
        cityId: city?.id,
        location,
        instructions,
        ...(address.places && { places: address.places }),
        ...extras,
      };
    // The extras are left out here: no landmark, instruction or separate GPS reading is sent.
    case AddressType.SKIP:
      return { type, cityId: city?.id, location, instructions };
    // An empty, null or unknown type has no body, so callers must be ready for undefined.
    default:
      return undefined;
  }
}

/**
 * Missing or null coordinates and accuracy become 0. The last two members fall back only on
 * undefined, so a null in them passes through.
 */
function addGpsLocationData({
  lat,
  lng,
  accuracy,
  staleness,
  isGPSOn,
}: GpsReading): GpsLocationData {
  return {
    latitude: lat ?? 0,
    longitude: lng ?? 0,
    accuracy: accuracy ?? 0,
    // With no reading yet it stays null.
    staleness: staleness === undefined ? 0 : staleness,
    isGPSOn: isGPSOn === undefined ? false : isGPSOn,
  };
}
