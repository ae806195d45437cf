/**
 * Reads, classifies and compares values of unknown shape without changing them. A path is followed
 * segment by segment: a null or undefined on the way makes the rest undefined, but an empty
 * segment throws the caller's message.
 */
export function readPath(source: unknown, path: string, emptySegment: string): unknown {
  let value = source;
  for (const name of path.split('.')) {
    if (!name) throw new Error(emptySegment);
    value = (value as Record<string, unknown> | null | undefined)?.[name];
  }
  return value;
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/**
 * Functions and dates have no own keys to count, so they are settled first; 0, false and NaN count
 * as empty.
 */
export function isEmpty(value: unknown): boolean {
  if (typeof value === 'function' || value instanceof Date) return false;
  if (typeof value === 'object' && value !== null) return Object.keys(value).length === 0;
  return !value;
}

export function isLengthyArray(value: unknown): value is unknown[] {
  return Array.isArray(value) && value.length > 0;
}

export function compareObjects(a: unknown, b: unknown): boolean {
  if (a === b) return true;
  if (typeof a !== 'object' || typeof b !== 'object' || !a || !b) return false;
  if (a instanceof Date && b instanceof Date) return a.getTime() === b.getTime();
  const left = Object.entries(a);
  const right = b as Record<string, unknown>;
  return (
    left.length === Object.keys(b).length &&
    left.every(([name, value]) => Object.hasOwn(b, name) && compareObjects(value, right[name]))
  );
}
