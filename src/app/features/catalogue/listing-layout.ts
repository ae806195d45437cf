/*
 * Holds the inputs, outputs and tracking that listing layouts inherit; a subclass brings the
 * template. Data comes in through inputs, choices and retries leave through outputs, and two side
 * effects run here: page timing when loading ends, and list-view tracking at the start.
 */
import { Directive, type OnInit, computed, effect, inject, input, output } from '@angular/core';
import { AppsFlyerService } from '../../core/analytics/apps-flyer.service';
import { MoengageService } from '../../core/analytics/moengage.service';
import { PageTimingService } from '../../core/analytics/page-timing.service';
import { UtilService } from '../../core/text/util.service';
import { type Widget, WidgetType } from '../widgets/widget.records';
import type { L2CategoryEntry, ListingPageData } from './catalogue.records';

const IDLE_WITHIN_MS = 2000;

/** What a category and a collection have in common, however they look. */
@Directive()
export abstract class ListingLayout implements OnInit {
  private readonly utilService = inject(UtilService);
  private readonly appsFlyerService = inject(AppsFlyerService);
  private readonly moengageService = inject(MoengageService);

  readonly isLoading = input(true);
  readonly isError = input(false);
  readonly pageData = input<ListingPageData | null>();
  readonly widgets = input<Widget[] | null>();
  readonly selectedFilter = input<string>();
  readonly attributeMeta = input<Record<string, unknown>>();

  readonly handleSubCategoryClick = output<L2CategoryEntry>();
  readonly retry = output<void>();

  protected readonly gridType = WidgetType.PRODUCT_GRID_WITH_FILTERS;
  /**
   * Missing page data, filters or categories all end in an empty list, so subclasses needn't check
   * for null.
   */
  protected readonly subCategories = computed(() => this.pageData()?.filters?.l2Categories ?? []);

  constructor() {
    const pageTiming = inject(PageTimingService);
    // Runs again whenever isLoading returns to false after another load.
    effect(() => {
      if (!this.isLoading()) pageTiming.recordLoaded();
    });
  }

  /**
   * Inputs aren't set yet in the constructor. The attributes are read once here, so later ones
   * aren't tracked; a subclass with its own ngOnInit must call this one.
   */
  ngOnInit(): void {
    const attributes = this.attributeMeta();
    if (!attributes) return;
    this.utilService.executeWhenIdle(() => {
      this.appsFlyerService.trackCatalogListView(attributes);
      this.moengageService.trackProductListView(attributes);
    }, IDLE_WITHIN_MS);
  }
}
