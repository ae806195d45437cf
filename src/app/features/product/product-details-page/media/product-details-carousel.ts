/*
 * Shows a variant's media and keeps a strip of thumbnails in step with the story being shown. When
 * the active story changes, the strip moves if that story's thumbnail is not fully in view.
 * Scrolls by the customer are reported as swipes, while those the component makes itself are
 * marked by a flag and left out. Each new SKU also sends one story impression.
 */
import {
  Component,
  ElementRef,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  signal,
  untracked,
  viewChildren,
} from '@angular/core';
import { RudderService } from '../../../../core/analytics/rudder.service';
import { SaClick } from '../../../../core/analytics/sa-click';
import { mediaName } from '../../../../core/media/media-name';
import {
  type HorizontalScrollEvent,
  VexaHorizontal,
} from '../../../../shared/horizontal/vexa-horizontal';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../../shared/image/vexa-image';
import { Stories } from '../../../../shared/stories/stories';
import type { ProductMedia } from '../../product-details.records';
import { VexaCalloutTicker } from '../footer/vexa-callout-ticker';
import { PRODUCTS_DETAILS_ANALYTICS_CONSTANTS } from '../product-details-analytics';
import { ProductDetailsCarouselSkeleton } from './product-details-carousel-skeleton';

/** A thumbnail with its gap. */
const STEP = 80;
const { CLICK, IMPRESSION } = PRODUCTS_DETAILS_ANALYTICS_CONSTANTS;

/** The variant's pictures and videos, how fresh it is, and a strip to jump by. */
@Component({
  selector: 'product-details-carousel',
  imports: [
    ProductDetailsCarouselSkeleton,
    SaClick,
    Stories,
    VexaCalloutTicker,
    VexaHorizontal,
    VexaIcon,
    VexaImage,
  ],
  templateUrl: './product-details-carousel.html',
  styleUrl: './product-details-carousel.css',
})
export class ProductDetailsCarousel {
  private readonly rudderService = inject(RudderService);

  readonly stories = input<readonly ProductMedia[]>();
  readonly freshnessInfo = input<readonly string[]>();
  readonly showLoader = input(false, { transform: booleanAttribute });
  readonly showCarousel = input(false, { transform: booleanAttribute });
  readonly skuId = input<number>();
  readonly analyticsAttributesFromParent = input<Record<string, unknown>>({});
  readonly skuDescription = input<readonly (string | undefined)[]>([]);

  protected readonly click = CLICK.THUMBNAIL;
  protected readonly carouselActiveIndex = signal(0);
  /**
   * A single picture needs no strip; it takes two or more.
   */
  protected readonly hasStrip = computed(() => (this.stories()?.length ?? 0) > 1);
  private readonly thumbnails = viewChildren<ElementRef<HTMLElement>>('thumbnail');
  /**
   * Unset until the scroller reports that it is ready; before that, a change of story moves
   * nothing.
   */
  private strip?: HTMLElement;
  /** The strip moved by itself: that is no swipe. */
  private autoScrolled = false;

  constructor() {
    // Only the SKU id is tracked. Without untracked, a change to the media, the freshness lines or
    // the parent's attributes would report the same SKU again.
    effect(() => {
      if (this.skuId()) untracked(() => this.reportStory());
    });
  }

  protected updateActiveIndex(index: number): void {
    this.carouselActiveIndex.set(index);
    const tile = this.thumbnails()[index]?.nativeElement.getBoundingClientRect();
    const view = this.strip?.getBoundingClientRect();
    // A thumbnail that is wholly in view leaves the strip where the customer put it.
    if (!tile || !view || (tile.left >= view.left && tile.right <= view.right)) return;
    this.moveStrip(index);
  }

  protected onHorizontalWrapperReady(strip: HTMLElement): void {
    this.strip = strip;
  }

  protected onHorizontalScroll({ direction }: HorizontalScrollEvent): void {
    if (!this.autoScrolled) this.reportSwipe(direction);
    // The flag covers one scroll event, so the next one counts as a swipe again.
    this.autoScrolled = false;
  }

  protected getAttributesList({ type, path }: ProductMedia): string[] {
    // One of the two ids is filled and the other null, depending on the type. The media keys come
    // after the parent's attributes, so they win where names clash.
    const isVideo = type === 'video';
    return [
      JSON.stringify({
        ...this.analyticsAttributesFromParent(),
        image_id: isVideo ? null : mediaName(path),
        video_id: isVideo ? mediaName(path) : null,
        media_type: type,
      }),
    ];
  }

  private moveStrip(index: number): void {
    const { strip } = this;
    if (!strip) return;
    // The furthest the strip can scroll: content 600 wide in a view of 360 leaves 240.
    const end = strip.scrollWidth - strip.clientWidth;
    // The first story returns to the start. Any other goes one step on, but not past the end: from
    // 200 with an end of 240, the step to 280 stops at 240.
    const left = index ? Math.min(strip.scrollLeft + STEP, end) : 0;
    // A strip already in place would send no scroll event, so the flag would stay up and swallow
    // the customer's next swipe.
    if (Math.abs(left - strip.scrollLeft) < 1) return;
    this.autoScrolled = true;
    strip.scrollLeft = left;
  }

  private reportSwipe(swipe_type: string): void {
    this.rudderService.trackClick({
      object_name: CLICK.SWIPE.OBJECT_NAME,
      event_name: CLICK.SWIPE.EVENT_NAME,
      object_value: String(this.skuId()),
      attribute1: JSON.stringify({ ...this.analyticsAttributesFromParent(), swipe_type }),
    });
  }

  /**
   * Without media, JSON.stringify drops media_ids altogether, while one_liner is sent as empty
   * text. Undefined parts of the SKU description become null, so the others keep their places.
   */
  private reportStory(): void {
    this.rudderService.trackImpression({
      object_name: IMPRESSION.STORY.OBJECT_NAME,
      event_name: IMPRESSION.STORY.EVENT_NAME,
      object_value: String(this.skuId()),
      position: '1',
      attribute1: JSON.stringify({
        ...this.analyticsAttributesFromParent(),
        media_ids: this.stories()?.map(({ path }) => mediaName(path)),
        one_liner: this.freshnessInfo()?.join(',') ?? '',
        sku_description: this.skuDescription(),
      }),
    });
  }
}
