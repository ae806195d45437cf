/** Encodes an id that becomes part of a path. Dot segments would lead to another endpoint. */
export function pathSegment(id: string | number): string {
  const text = String(id);
  if (text === '.' || text === '..') throw new Error(`Not an id: "${text}"`);
  return encodeURIComponent(text);
}
