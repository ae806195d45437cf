/** Shorter words have too many neighbours to forgive a letter. */
const FORGIVEN_FROM = 3;

export const wordsOf = (text: string): string[] =>
  text
    .toLowerCase()
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean);

/**
 * Those whose words begin with every word of the query, best first. When there are none, one
 * wrong, missing, extra or swapped letter in each word is forgiven. `textsOf` names the texts of an
 * entry, the weightiest first.
 */
export function findByWords<T>(
  entries: readonly T[],
  query: string,
  textsOf: (entry: T) => readonly string[],
): T[] {
  const asked = wordsOf(query);
  if (!asked.length) return [];
  const find = (begins: (word: string, start: string) => boolean): T[] =>
    entries
      .map((entry) => ({ entry, place: placeOf(asked, textsOf(entry), begins) }))
      .filter(({ place }) => place < Infinity)
      .sort((one, other) => one.place - other.place)
      .map(({ entry }) => entry);
  const exact = find((word, start) => word.startsWith(start));
  return exact.length ? exact : find(almostBegins);
}

/** 0 when the first text begins with the query; the further back a word stands, the more. */
function placeOf(
  asked: string[],
  texts: readonly string[],
  begins: (word: string, start: string) => boolean,
): number {
  const words = texts.flatMap((text, weight) =>
    wordsOf(text).map((word, index) => ({ word, place: 10 * weight + index })),
  );
  return asked.reduce((sum, start) => {
    const found = words.find(({ word }) => begins(word, start));
    return sum + (found ? found.place : Infinity);
  }, 0);
}

export function almostBegins(word: string, start: string): boolean {
  if (word.startsWith(start)) return true;
  if (start.length < FORGIVEN_FROM) return false;
  let at = 0;
  while (word[at] === start[at]) at++;
  const rest = start.slice(at + 1);
  return (
    word.startsWith(rest, at + 1) ||
    word.startsWith(rest, at) ||
    word.startsWith(start.slice(at), at + 1) ||
    (start[at] === word[at + 1] &&
      start[at + 1] === word[at] &&
      word.startsWith(start.slice(at + 2), at + 2))
  );
}
