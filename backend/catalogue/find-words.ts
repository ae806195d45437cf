/** Shorter words have too many neighbours to forgive a letter. */
const FORGIVEN_FROM = 3;

export const wordsOf = (text: string): string[] =>
  text
    .toLowerCase()
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean);

/**
 * Those whose words begin with every word of the query, best first. When there are none, one
 * wrong, missing, extra or swapped letter in each word is forgiven. A name's last word says what the
 * thing is: milk chocolate is no milk. `textsOf` names all texts of an entry, the weightiest first.
 */
export function findByWords<T>(
  entries: readonly T[],
  query: string,
  nameOf: (entry: T) => string,
  textsOf = (entry: T): readonly string[] => [nameOf(entry)],
): T[] {
  // Goods are named by the one: "Tomato" for "tomatoes".
  const asked = wordsOf(query).map((word) => word.replace(/oes$/, 'o'));
  if (!asked.length) return [];
  const find = (begins: (word: string, start: string) => boolean): T[] => {
    const placeOf = (entry: T): number => {
      const kind = wordsOf(nameOf(entry)).at(-1) ?? '';
      const texts = textsOf(entry).map(wordsOf);
      return asked.reduce((sum, start) => {
        const weight = texts.findIndex((words) => words.some((word) => begins(word, start)));
        if (weight < 0) return Infinity;
        return sum + weight + (begins(kind, start) ? 0 : texts.length);
      }, 0);
    };
    return entries
      .map((entry) => ({ entry, place: placeOf(entry) }))
      .filter(({ place }) => place < Infinity)
      .sort((one, other) => one.place - other.place)
      .map(({ entry }) => entry);
  };
  const exact = find((word, start) => word.startsWith(start));
  return exact.length ? exact : find(almostBegins);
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
