/** The same number for the same texts in every run, evenly spread from 0 to 1. */
export function chance(...parts: unknown[]): number {
  let hash = 2166136261;
  for (const letter of parts.join('/')) {
    hash = Math.imul(hash ^ letter.charCodeAt(0), 16777619);
  }
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32;
}

/** One of a list that isn't empty, always the same for the same texts. */
export function pick<T>(list: readonly T[], ...parts: unknown[]): T {
  return list[Math.floor(chance(...parts) * list.length)] as T;
}
