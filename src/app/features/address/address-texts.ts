/*
 * Writes an address as one line of text, in a short form joined by dashes and a summary whose
 * parts depend on the kind of address. Both drop blank parts and, where a mark applies, the marks
 * for a missing level, which named() filters out, before the city is added.
 */
import type { Address } from './address.records';
import {
  AddressType,
  SINGLE_BLOCK_APARTMENT,
  SINGLE_FLOOR,
  SINGLE_HOUSE,
} from './constants/address';
import { CITIES } from './constants/location';
import { isEmpty } from '../../core/text/records';

/** The address in one line; an invitation where there is none yet. */
export function getAddressText(address?: Address | null, withoutCity = false): string {
  // The order matters: a missing or empty object gives no text, while an address that merely lacks
  // a type gives the invitation.
  if (!address || isEmpty(address)) return '';
  if (!address.type) return 'ADD AN ADDRESS';
  const isHouse = address.type === AddressType.INDIVIDUAL_HOUSE;
  // Door '12', building 'A' and society 'Green' give '12 - A - Green'. The floor is used for
  // individual houses only; for other types the entry is false and is filtered out.
  const text = [
    named(address.doorNumber, SINGLE_HOUSE),
    isHouse && named(address.floorNumber, SINGLE_FLOOR),
    named(address.buildingName, SINGLE_BLOCK_APARTMENT),
    address.societyName,
    address.streetAddress,
  ]
    .filter(Boolean)
    .join(' - ');
  // With no other text the city is left out too, so the line never starts with a comma.
  return withoutCity || !text || !address.city?.name ? text : `${text}, ${address.city.name}`;
}

/** The same for a summary; `kind` is that of the form being filled, if any. */
export function getAddressSummary(address: Address, kind: string | undefined | null): string {
  const { doorNumber, floorNumber, buildingName, societyName, streetAddress, city } = address;
  const parts: Partial<Record<string, (string | undefined)[]>> = {
    [AddressType.INDIVIDUAL_HOUSE]: [
      prefixed('Door: ', named(doorNumber, SINGLE_HOUSE)),
      prefixed('Floor: ', named(floorNumber, SINGLE_FLOOR)),
      named(buildingName),
      streetAddress,
    ],
    [AddressType.KNOWN_SOCIETY]: [
      named(doorNumber),
      named(buildingName),
      named(societyName),
      streetAddress,
    ],
    [AddressType.UNKNOWN_SOCIETY]: [
      named(doorNumber),
      named(buildingName, SINGLE_BLOCK_APARTMENT),
      named(societyName),
      streetAddress,
    ],
  };
  // The kind of the form goes before the address's own type. A kind without a list above gives an
  // empty summary.
  const own = parts[kind || address.type || ''];
  if (!own) return '';
  // The state is not part of the address; it is found in CITIES by the city's id and left out when
  // there is no match.
  const state = CITIES.find(({ id }) => id === city?.id)?.state;
  const place = [city?.name ?? '', ...(state ? [state] : [])];
  return `${own.filter(Boolean).join(', ')}, ${place.join(', ')}`;
}

/** Nothing for a blank, and for the mark of a building that has no such level. */
function named(text: string | undefined, mark?: string): string | undefined {
  const trimmed = text?.trim();
  // Trimming serves the test only: ' 12 ' is returned with its blanks, whereas '  ' gives
  // undefined.
  return trimmed && trimmed !== mark ? text : undefined;
}

function prefixed(prefix: string, text?: string): string | undefined {
  // Without a text there is no prefix either, so a label such as 'Floor: ' never stands alone.
  return text && prefix + text;
}
