import {
  Component,
  type OnInit,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { AppsFlyerService } from '../../../core/analytics/apps-flyer.service';
import { MoengageService } from '../../../core/analytics/moengage.service';
import { PageTimingService } from '../../../core/analytics/page-timing.service';
import { UtilService } from '../../../core/text/util.service';
import { whileInFront } from '../../../core/ui/while-in-front';
import { CategoryHeader } from '../../../shared/category-header/category-header';
import { VexaNavigationLoader } from '../../../shared/navigation-loader/vexa-navigation-loader';
import { IntersectionObserverDirective } from '../../../shared/visibility/intersection-observer.directive';
import { VariantsModal } from '../../product/variants-modal/variants-modal';
import { WidgetsContainer } from '../../widgets/registry/widgets-container';
import { type Widget, WidgetType } from '../../widgets/widget.records';
import type { L2CategoryEntry, ListingPageData } from '../catalogue.records';
import { CategoryDetailService } from '../category-detail.service';
import { ListingFailure } from '../listing-failure';
import { ProductTileWithFilters } from '../product-grid/product-tile-with-filters';
import { CategoryFloatingWidget } from './category-floating-widget';
import { CategoryShimmer } from './category-shimmer';
import { SwitcherPlace } from './switcher-place';

const IDLE_WITHIN_MS = 2000;
/** More than a page still moves after the tap that opened the switcher. */
const SCROLL_PX = 40;

/** One category: its widgets, its products, and a switcher to its other shelves. */
@Component({
  selector: 'vexa-category-details',
  imports: [
    CategoryFloatingWidget,
    CategoryHeader,
    CategoryShimmer,
    IntersectionObserverDirective,
    ListingFailure,
    ProductTileWithFilters,
    VariantsModal,
    VexaNavigationLoader,
    WidgetsContainer,
  ],
  providers: [SwitcherPlace],
  templateUrl: './vexa-category-details.html',
  styleUrl: './vexa-category-details.css',
})
export class VexaCategoryDetails implements OnInit {
  private readonly categoryService = inject(CategoryDetailService);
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
  protected readonly switcherOffset = inject(SwitcherPlace).offset;
  protected readonly subCategories = computed(() => this.pageData()?.filters?.l2Categories ?? []);
  protected readonly selectedL2Category = computed(() =>
    this.categoryService.getSelectedSubCategoryFromPageData(this.pageData()),
  );
  protected readonly widgetClosed = signal(true);

  /** What has opened the switcher, so that only its opposite closes it again. */
  private openedAtEnd = false;
  private openedAt = 0;
  private scrollTop = 0;
  private hasScrolled = false;
  protected isFiltering = false;

  constructor() {
    const pageTiming = inject(PageTimingService);
    effect(() => {
      if (!this.isLoading()) pageTiming.recordLoaded();
    });
    effect(() => {
      this.pageData();
      this.hasScrolled = false;
      this.closeSwitcher();
    });
    // Left open it would keep the tiles of every other page from opening their products.
    whileInFront(() => () => this.closeSwitcher());
  }

  ngOnInit(): void {
    const attributes = this.attributeMeta();
    if (!attributes) return;
    this.utilService.executeWhenIdle(() => {
      this.appsFlyerService.trackCatalogListView(attributes);
      this.moengageService.trackProductListView(attributes);
    }, IDLE_WITHIN_MS);
  }

  protected handleWidgetToggleStatus(closed: boolean): void {
    if (closed) this.closeSwitcher();
    else this.openSwitcher();
  }

  protected closeSwitcher(): void {
    this.widgetClosed.set(true);
    this.openedAtEnd = false;
    this.categoryService.setPDPNavigation(false);
  }

  protected handleScroll(event: Event): void {
    this.scrollTop = (event.target as Element).scrollTop;
    this.hasScrolled = true;
    const moved = Math.abs(this.scrollTop - this.openedAt);
    if (!this.widgetClosed() && !this.openedAtEnd && moved > SCROLL_PX) this.closeSwitcher();
  }

  protected handleEndVisible(): void {
    if (!this.hasScrolled || this.isFiltering || !this.widgetClosed()) return;
    this.openSwitcher();
    this.openedAtEnd = true;
  }

  protected handleEndHidden(): void {
    if (this.openedAtEnd) this.closeSwitcher();
  }

  private openSwitcher(): void {
    this.openedAt = this.scrollTop;
    this.widgetClosed.set(false);
    this.categoryService.setPDPNavigation(true);
  }
}
