export interface LandmarkFilter {
  enabled?: boolean;
  bannedTerms?: readonly string[];
}

/** Customers write "near City Mall"; the maps service finds only "City Mall". */
export function trimLandmarkSearchTerm(term: string, filter: LandmarkFilter): string {
  if (!filter.enabled) return term;
  const isBanned = (text: string) => !!filter.bannedTerms?.includes(text.toLowerCase());
  const trimmed = term.trim();
  if (isBanned(trimmed)) return '';
  const [first = '', ...rest] = trimmed.split(' ');
  return isBanned(first) ? rest.join(' ') : trimmed;
}
