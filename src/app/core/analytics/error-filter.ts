/*
 * Decides by chance whether an error is let through, using a list of filters whose form is checked
 * here because it arrives as `unknown`.
 */
import { isRecord } from '../text/records';

/** Draws whether an error is let through: the first filter that matches it says how often. */
export function isErrorAllowed(message: string | undefined, filters: unknown): boolean {
  const list: unknown[] = Array.isArray(filters) ? filters : [];
  const filter = message && list.find((one) => isMatching(one, message));
  // No message or no match lets the error through. A share of 50 passes a draw of 49; a share of 0
  // never passes, as 0 isn't greater than 0.
  return !filter || Number((filter as FilterRecord)['allowedPercentage']) > Math.random() * 100;
}

type FilterRecord = Record<string, unknown>;

function isMatching(filter: unknown, message: string): boolean {
  if (!isRecord(filter) || !filter['pattern'] || !isNumeric(filter['allowedPercentage'])) {
    return false;
  }
  const pattern = String(filter['pattern']);
  if (filter['regexMatch'] !== true) return message.includes(pattern);
  try {
    return new RegExp(pattern, 'i').test(message);
  } catch {
    // A pattern that doesn't compile counts as no match.
    return false;
  }
}

function isNumeric(value: unknown): boolean {
  return ['number', 'string'].includes(typeof value) && value !== '' && !isNaN(Number(value));
}
