/*
 * Flattens the faults of an address form into one record: their count, the residency type and two
 * text entries per field, blank unless that field is at fault.
 */
import type { InvalidFields } from '../address-form.service';

const FIELDS = [
  'door_number',
  'street_address',
  'floor_number',
  'instructions',
  'building_name',
  'landmark',
];

/** How the form stood when the customer tapped Save. */
export function saveClickAttributes(type: string, invalid: InvalidFields): Record<string, unknown> {
  const faults = Object.entries(invalid);
  const texts = FIELDS.flatMap((field) => [
    [`${field}_validation_type`, ''],
    [`${field}_error_text`, ''],
  ]);
  // Later spreads win, so a fault overwrites the blanks set before it. A faulty field outside
  // FIELDS still adds its own two entries.
  return {
    total_number_of_errors: faults.length,
    residency_type: snakeCase(type),
    ...Object.fromEntries(texts),
    ...Object.fromEntries(
      faults.flatMap(([field, fault]) => [
        [`${snakeCase(field)}_error_text`, fault?.error],
        [`${snakeCase(field)}_validation_type`, fault?.errorType],
      ]),
    ),
  };
}

function snakeCase(text: string): string {
  // Turns doorNumber into door_number, which is what lets a fault land on the blank key of the
  // same field.
  return text.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);
}
