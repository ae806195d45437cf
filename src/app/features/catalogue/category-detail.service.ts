import { Injectable } from '@angular/core';
import type { L2CategoryEntry, ListingPageData } from './catalogue.records';

/** What the category page tells the product tiles: while its switcher is open, a tap only closes it. */
@Injectable({ providedIn: 'root' })
export class CategoryDetailService {
  private isPDPNavigationDisabled = false;

  setPDPNavigation(disabled: boolean): void {
    this.isPDPNavigationDisabled = disabled;
  }

  getPDPNavigationStatus(): boolean {
    return this.isPDPNavigationDisabled;
  }

  getSelectedSubCategoryFromPageData(
    pageData?: ListingPageData | null,
  ): L2CategoryEntry | undefined {
    return pageData?.filters?.l2Categories?.find(({ selected }) => selected);
  }
}
