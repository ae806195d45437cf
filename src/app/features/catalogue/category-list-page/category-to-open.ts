import type { L1CategoryEntry } from '../catalogue.records';

/** Place of the category that stands open at first: the link's, else the server's choice; or -1. */
export function categoryToOpen(categories: readonly L1CategoryEntry[], linkedId?: string): number {
  return categories.findLastIndex(({ id, collapse }) =>
    linkedId ? String(id) === linkedId : collapse === false,
  );
}
