/*
 * Builds a collection's view on the shared listing layout: a banner with a fallback, the shelves
 * and the products. Page data yields the title, the banner and the selected shelf as computed
 * values, while scrolling decides whether the header still lies over the banner. A tap on a shelf
 * moves the page to the products, emits the choice to the parent and records the click.
 */
import {
  Component,
  ElementRef,
  computed,
  inject,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { CATEGORY_BANNER_FALLBACK_IMAGE } from '../../../core/constants/media-assets';
import { bannerUrl } from '../../../core/media/banner-url';
import { CdnMediaType, ImageService } from '../../../core/media/image.service';
import { Column } from '../../../core/ui/column';
import { CategoryHeader } from '../../../shared/category-header/category-header';
import { VexaNavigationLoader } from '../../../shared/navigation-loader/vexa-navigation-loader';
import { VariantsModal } from '../../product/variants-modal/variants-modal';
import { WidgetsContainer } from '../../widgets/registry/widgets-container';
import type { L2CategoryEntry } from '../catalogue.records';
import { ListingFailure } from '../listing-failure';
import { ListingLayout } from '../listing-layout';
import { ProductTileWithFilters } from '../product-grid/product-tile-with-filters';
import { COLLECTION_ANALYTICS } from './collection-analytics';
import { CollectionShare } from './collection-share';
import { CollectionShimmer } from './collection-shimmer';
import { CollectionSubCategories } from './collection-sub-categories';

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
export class CollectionLayout extends ListingLayout {
  private readonly analyticsService = inject(AnalyticsService);
  private readonly column = inject(Column);
  /**
   * The query finds the CategoryHeader component but reads its host element, since endOfBanner
   * needs its height.
   */
  private readonly header = viewChild<unknown, ElementRef<HTMLElement>>(CategoryHeader, {
    read: ElementRef,
  });
  private readonly scroller = viewChild<ElementRef<HTMLElement>>('scroller');
  private readonly content = viewChild<ElementRef<HTMLElement>>('content');

  protected readonly names = {
    event: COLLECTION_ANALYTICS.EVENT_NAME.WIDGET_NAME,
    object: COLLECTION_ANALYTICS.IMPRESSION.WIDGET_NAME,
  };
  protected readonly title = computed(() => this.pageData()?.headerInfo?.title);
  /**
   * Undefined while no shelf is marked as selected; should several be, the first one counts.
   */
  private readonly selectedId = computed(
    () => this.subCategories().find(({ selected }) => selected)?.id,
  );
  /**
   * The selected shelf is spread in last and replaces the parent's subcat_id. With none selected
   * the key drops out, because JSON.stringify leaves out undefined.
   */
  protected readonly attributeList = computed(() => [
    JSON.stringify({ ...this.attributeMeta(), subcat_id: this.selectedId() }),
  ]);

  /**
   * Follows both the page data and the column's width; without an image path it stays falsy and no
   * address is built.
   */
  protected readonly banner = computed(() => {
    const path = this.pageData()?.headerInfo?.image;
    return path && bannerUrl(path, this.column.width(), 3);
  });
  /** The fallback, once the banner has failed. */
  protected readonly shownBanner = linkedSignal(() => this.banner());
  protected readonly bgImageURL = signal<string | undefined>(undefined);
  /**
   * Built once at creation with the width of that moment, so the column must be injected above it.
   */
  private readonly fallbackBanner = inject(ImageService).getCloudinaryOptimizedUrl(
    CdnMediaType.IMAGE,
    CATEGORY_BANNER_FALLBACK_IMAGE,
    { width: this.column.width(), height: BANNER_HEIGHT },
  );
  private readonly isScrolledPast = signal(false);
  /**
   * True at the top while no page data is there yet, then only if the data brings a banner. A
   * collection without one gives false at any scroll position.
   */
  protected readonly isOverBanner = computed(
    () => !this.isScrolledPast() && (!this.pageData() || !!this.banner()),
  );

  protected handleBannerLoaded(): void {
    const shown = this.shownBanner();
    // The fallback fires the same load event, and this comparison keeps it from becoming the
    // background image.
    if (shown === this.banner()) this.bgImageURL.set(shown);
  }

  /**
   * shownBanner returns to the real banner when that changes, so a failure does not outlast it. If
   * the fallback fails too, setting the same value again changes nothing, and no loop arises.
   */
  protected handleBannerFailed(): void {
    this.shownBanner.set(this.fallbackBanner);
  }

  /**
   * With the banner's end at 204, a scrollTop of 203 is still over it and 204 is past it.
   */
  protected handleScroll(): void {
    const scroller = this.scroller()?.nativeElement;
    // Covered, the page has no height.
    if (scroller?.clientHeight) this.isScrolledPast.set(scroller.scrollTop >= this.endOfBanner());
  }

  /**
   * Ignores a tap on the shelf already shown, unless a load is running. Otherwise it scrolls
   * first, then hands the choice to the parent, then records the click.
   */
  protected subCategoryClick(subCategory: L2CategoryEntry): void {
    // While another shelf is on its way, this tap takes the one before it back.
    if (subCategory.id === this.selectedId() && !this.isLoading()) return;
    this.scrollToProducts();
    this.handleSubCategoryClick.emit(subCategory);
    // Takes the tapped id, because selectedId comes from the page data and may still name the
    // former shelf.
    const attributes = { ...this.attributeMeta(), subcat_id: subCategory.id };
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
    // The smaller value wins, so this never scrolls down: with the end at 204, a page at 900 goes
    // up to 204 and one at 100 stays.
    if (scroller) scroller.scrollTop = Math.min(scroller.scrollTop, this.endOfBanner());
  }

  /** How far the page has scrolled when its content reaches the header. */
  private endOfBanner(): number {
    // Content at 260 under a header 56 high gives 204. An element that is not rendered counts as
    // 0, and offsetTop is measured from the content's offset parent, so positioning in the
    // template affects the result.
    const header = this.header()?.nativeElement.offsetHeight ?? 0;
    return (this.content()?.nativeElement.offsetTop ?? 0) - header;
  }
}
