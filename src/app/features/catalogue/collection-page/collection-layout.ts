import {
  Component,
  ElementRef,
  type OnInit,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { AppsFlyerService } from '../../../core/analytics/apps-flyer.service';
import { MoengageService } from '../../../core/analytics/moengage.service';
import { PageTimingService } from '../../../core/analytics/page-timing.service';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { CATEGORY_BANNER_FALLBACK_IMAGE } from '../../../core/constants/media-assets';
import { CdnMediaType, ImageService } from '../../../core/media/image.service';
import { UtilService } from '../../../core/text/util.service';
import { Column } from '../../../core/ui/column';
import { CategoryHeader } from '../../../shared/category-header/category-header';
import { VexaNavigationLoader } from '../../../shared/navigation-loader/vexa-navigation-loader';
import { VariantsModal } from '../../product/variants-modal/variants-modal';
import { WidgetsContainer } from '../../widgets/registry/widgets-container';
import { type Widget, WidgetType } from '../../widgets/widget.records';
import type { L2CategoryEntry, ListingPageData } from '../catalogue.records';
import { ListingFailure } from '../listing-failure';
import { ProductTileWithFilters } from '../product-grid/product-tile-with-filters';
import { bannerUrl } from './banner-url';
import { COLLECTION_ANALYTICS } from './collection-analytics';
import { CollectionShare } from './collection-share';
import { CollectionShimmer } from './collection-shimmer';
import { CollectionSubCategories } from './collection-sub-categories';

const IDLE_WITHIN_MS = 2000;
const BANNER_HEIGHT = 280;

/** One collection: its banner, its shelves, its products. */
@Component({
  selector: 'collection-layout',
  imports: [
    CategoryHeader,
    CollectionShare,
    CollectionShimmer,
    CollectionSubCategories,
    ListingFailure,
    ProductTileWithFilters,
    SaImpression,
    VariantsModal,
    VexaNavigationLoader,
    WidgetsContainer,
  ],
  templateUrl: './collection-layout.html',
  styleUrl: './collection-layout.css',
})
export class CollectionLayout implements OnInit {
  private readonly analyticsService = inject(AnalyticsService);
  private readonly appsFlyerService = inject(AppsFlyerService);
  private readonly moengageService = inject(MoengageService);
  private readonly utilService = inject(UtilService);
  private readonly column = inject(Column);
  private readonly header = viewChild<unknown, ElementRef<HTMLElement>>(CategoryHeader, {
    read: ElementRef,
  });
  private readonly scroller = viewChild<ElementRef<HTMLElement>>('scroller');
  private readonly content = viewChild<ElementRef<HTMLElement>>('content');

  readonly isLoading = input(true);
  readonly isError = input(false);
  readonly pageData = input<ListingPageData | null>();
  readonly widgets = input<Widget[]>([]);
  readonly selectedFilter = input<string>();
  readonly resultsAttributes = input<Record<string, unknown>>();

  readonly handleSubCategoryClick = output<L2CategoryEntry>();
  readonly retry = output<void>();

  protected readonly gridType = WidgetType.PRODUCT_GRID_WITH_FILTERS;
  protected readonly names = {
    event: COLLECTION_ANALYTICS.EVENT_NAME.WIDGET_NAME,
    object: COLLECTION_ANALYTICS.IMPRESSION.WIDGET_NAME,
  };
  protected readonly title = computed(() => this.pageData()?.headerInfo?.title);
  protected readonly subCategories = computed(() => this.pageData()?.filters?.l2Categories ?? []);
  private readonly selectedId = computed(
    () => this.subCategories().find(({ selected }) => selected)?.id,
  );
  protected readonly attributeList = computed(() => [
    JSON.stringify({ ...this.resultsAttributes(), subcat_id: this.selectedId() }),
  ]);

  protected readonly banner = computed(() => {
    const path = this.pageData()?.headerInfo?.image;
    return path && bannerUrl(path, this.column.width());
  });
  /** The fallback, once the banner has failed. */
  protected readonly shownBanner = linkedSignal(() => this.banner());
  protected readonly bgImageURL = signal<string | undefined>(undefined);
  private readonly fallbackBanner = inject(ImageService).getCloudinaryOptimizedUrl(
    CdnMediaType.IMAGE,
    CATEGORY_BANNER_FALLBACK_IMAGE,
    { width: this.column.width(), height: BANNER_HEIGHT },
  );
  private readonly isScrolledPast = signal(false);
  protected readonly isOverBanner = computed(
    () => !this.isScrolledPast() && (!this.pageData() || !!this.banner()),
  );

  constructor() {
    const pageTiming = inject(PageTimingService);
    effect(() => {
      if (!this.isLoading()) pageTiming.recordLoaded();
    });
  }

  ngOnInit(): void {
    const attributes = this.resultsAttributes();
    if (!attributes) return;
    this.utilService.executeWhenIdle(() => {
      this.appsFlyerService.trackCatalogListView(attributes);
      this.moengageService.trackProductListView(attributes);
    }, IDLE_WITHIN_MS);
  }

  protected handleBannerLoaded(): void {
    const shown = this.shownBanner();
    if (shown === this.banner()) this.bgImageURL.set(shown);
  }

  protected handleBannerFailed(): void {
    this.shownBanner.set(this.fallbackBanner);
  }

  protected handleScroll(): void {
    const scroller = this.scroller()?.nativeElement;
    // Covered, the page has no height.
    if (scroller?.clientHeight) this.isScrolledPast.set(scroller.scrollTop >= this.endOfBanner());
  }

  protected subCategoryClick(subCategory: L2CategoryEntry): void {
    if (subCategory.id === this.selectedId()) return;
    this.scrollToProducts();
    this.handleSubCategoryClick.emit(subCategory);
    const attributes = { ...this.resultsAttributes(), subcat_id: subCategory.id };
    this.analyticsService.trackClick({
      event_name: 'subcategory_click',
      object_name: 'sub_category',
      object_value: String(subCategory.id),
      attribute1: JSON.stringify(attributes),
    });
  }

  /** The new products begin below the shelves; a banner in view stays where it is. */
  private scrollToProducts(): void {
    const scroller = this.scroller()?.nativeElement;
    if (scroller) scroller.scrollTop = Math.min(scroller.scrollTop, this.endOfBanner());
  }

  /** How far the page has scrolled when its content reaches the header. */
  private endOfBanner(): number {
    const header = this.header()?.nativeElement.offsetHeight ?? 0;
    return (this.content()?.nativeElement.offsetTop ?? 0) - header;
  }
}
