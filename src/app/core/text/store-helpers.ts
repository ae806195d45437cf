/*
 * Offers path lookup with a fallback, emptiness checks and short random ids.
 */
import { readPath } from './records';

export { isEmpty, isLengthyArray } from './records';

export function getNestedValue(source: unknown, path: string, fallback?: unknown): unknown {
  const value = readPath(source, path, 'Impossible to set null property');
  return value === undefined ? fallback : value;
}

/**
 * May be shorter than asked, and is null when the random number is exactly 0.
 */
export function generateRandomId(length = 8): string | null {
  const digits = Math.random().toString(36).slice(2);
  return digits.slice(0, length) || null;
}
