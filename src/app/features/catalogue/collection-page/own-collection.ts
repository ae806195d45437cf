import type { Widget } from '../../widgets/widget.records';
import type { ListingPageData } from '../catalogue.records';

export interface Collection {
  isLoading: boolean;
  isError: boolean;
  pageData?: ListingPageData | null;
  widgets: Widget[];
}

const NOTHING_YET: Collection = { isLoading: true, isError: false, widgets: [] };

/**
 * What a page shows of the slice that all collection pages share: nothing of the others', and
 * while its own is on the way, or fails, what it had before.
 */
export function ownCollection(
  held: Collection,
  isOwn: boolean,
  before: Collection = NOTHING_YET,
): Collection {
  if (!isOwn) return before;
  const { isLoading } = held;
  const isError = !isLoading && held.isError;
  return isLoading || isError ? { ...before, isLoading, isError } : held;
}
