import { type Signal, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { Observable } from 'rxjs';
import type { Widget } from '../widgets/widget.records';
import type { ListingPageData } from './catalogue.records';

export interface Listing {
  isLoading: boolean;
  isError: boolean;
  pageData?: ListingPageData | null;
  widgets?: Widget[] | null;
}

const NOTHING_YET: Listing = { isLoading: true, isError: false, widgets: [] };

interface ListingSource {
  isLoading$: Observable<boolean>;
  isError$: Observable<boolean>;
  widgets$: Observable<Widget[] | null>;
  isHeldFor(reader: object): boolean;
}

/**
 * What a page shows of the slice that all pages of its kind share: nothing of the others', and
 * while its own is on the way, or fails, what it had before.
 */
export function listingOf(
  reader: object,
  source: ListingSource,
  pageData$: Observable<ListingPageData | null>,
): Signal<Listing> {
  const isLoading = toSignal(source.isLoading$, { requireSync: true });
  const isError = toSignal(source.isError$, { requireSync: true });
  const pageData = toSignal(pageData$);
  const widgets = toSignal(source.widgets$);
  return linkedSignal<Listing, Listing>({
    source: () => ({
      isLoading: isLoading(),
      isError: isError(),
      pageData: pageData(),
      widgets: widgets(),
    }),
    computation: (held, before) => ownListing(held, source.isHeldFor(reader), before?.value),
  });
}

export function ownListing(held: Listing, isOwn: boolean, before = NOTHING_YET): Listing {
  if (!isOwn) return before;
  const { isLoading } = held;
  const isError = !isLoading && held.isError;
  return isLoading || isError ? { ...before, isLoading, isError } : held;
}
