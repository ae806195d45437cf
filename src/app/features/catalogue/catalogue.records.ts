import type { Widget } from '../widgets/widget.records';

export interface ListingPageData {
  id?: number;
  headerInfo?: { title?: string; subTitle?: string; image?: string };
  filters?: { l2Categories?: { id: number; selected?: boolean; [member: string]: unknown }[] };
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

export interface CategoryListState {
  pageData: { title?: string } | null;
  widgets: Widget[];
  isLoading: boolean;
  isError: boolean;
}
