/** A bullet takes the place of the number that a term starts with. */
export function getTerm(term: unknown): string {
  if (typeof term !== 'string') return '';
  const stop = term.indexOf('.');
  return stop < 0 ? term : `• ${term.slice(stop + 1)}`;
}
