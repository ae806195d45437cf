import type { Widget } from '../widgets/widget.records';

/** A sub-category, as the pages of its category offer it. */
export interface L2CategoryEntry {
  id: number;
  name?: string;
  image?: string;
  selected?: boolean;
}

/** A category with its sub-categories. */
export interface L1CategoryEntry extends Omit<L2CategoryEntry, 'selected'> {
  /** False: may stand open when the page does. */
  collapse?: boolean;
  l2Categories: L2CategoryEntry[];
}

export interface ListingPageData {
  id?: number;
  headerInfo?: { title?: string; subTitle?: string; image?: string };
  filters?: { l2Categories?: L2CategoryEntry[] };
}

export interface CategoryDetailsState {
  loadingWidgets: boolean;
  isError: boolean;
  categoryPageData: ListingPageData | null;
  widgets: Widget[] | null;
}

export interface CollectionState {
  loadingWidgets: boolean;
  isError: boolean;
  collectionPageData: ListingPageData | null;
  widgets: Widget[];
}

/** Its widgets bring lists of categories, unlike those of all other pages. */
export interface CategoryListPage {
  pageData?: { title?: string };
  widgets?: { widgetData: L1CategoryEntry[] }[];
}

export interface CategoryListState {
  pageData: NonNullable<CategoryListPage['pageData']> | null;
  widgets: NonNullable<CategoryListPage['widgets']>;
  isLoading: boolean;
  isError: boolean;
}
