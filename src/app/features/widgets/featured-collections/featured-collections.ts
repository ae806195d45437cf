/*
 * Shows a widget's items in a slider that can move on by itself. A finished video scrolls to the
 * next tile; if that one is a picture, a timer scrolls on from it, and so on until a video comes
 * up, whose end has to give the next push. Each such move also needs the widget to be in view and
 * its first view to be over. Separately, an observer on each tile keeps the index of the one in
 * front, whether the customer or the code did the scrolling.
 */
import {
  Component,
  DestroyRef,
  ElementRef,
  afterNextRender,
  computed,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter } from 'rxjs';
import { FEATURED_COLLECTIONS_LAYOUT } from '../layout-sizes';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaText } from '../../../shared/text/vexa-text';
import { IntersectionObserverDirective } from '../../../shared/visibility/intersection-observer.directive';
import { isIntersecting, watchIntersection } from '../../../shared/visibility/watch-intersection';
import type { Widget } from '../widget.records';
import { WidgetEntry } from '../content-widget/widget-entry';
import { WidgetFrame } from '../content-widget/widget-frame';
import { VexaVideo } from '../../../shared/video/vexa-video';
import { VIDEO_EXTENSIONS } from '../../../shared/video/video-extensions';
import { WIDGET_ANALYTICS } from '../widget-analytics';

const { ATTRIBUTES, ATTRIBUTE_VALUES, IMPRESSION } = WIDGET_ANALYTICS;
const VIEW_READY_MS = 200;

/** A slider of tall pictures and videos; the end of a video moves it on. */
@Component({
  selector: 'featured-collections',
  imports: [
    IntersectionObserverDirective,
    VexaIcon,
    VexaImage,
    VexaText,
    VexaVideo,
    WidgetEntry,
    WidgetFrame,
  ],
  templateUrl: './featured-collections.html',
  styleUrls: ['../content-widget/row.css', './featured-collections.css'],
})
export class FeaturedCollections {
  private readonly destroyRef = inject(DestroyRef);
  private readonly slider = viewChild.required<ElementRef<HTMLElement>>('slider');

  readonly widget = input<Widget>();
  readonly lazyloadImages = input(true);

  protected readonly impression = IMPRESSION.FEATURED_COLLECTIONS;
  protected readonly typeOfCollection = ATTRIBUTE_VALUES.COLLECTION_OF_COLLECTIONS;
  protected readonly layout = FEATURED_COLLECTIONS_LAYOUT;
  protected readonly textTypes = { subtitle: 'ac1' };
  protected readonly items = computed(() => this.widget()?.widgetData.items ?? []);
  protected readonly activeTileIndex = signal(0);
  protected readonly attributes = computed(() => ({
    [ATTRIBUTES.TYPE_OF_COL]: ATTRIBUTE_VALUES.COLLECTION_OF_COLLECTIONS,
    [ATTRIBUTES.ASSOCIATED_ITEM_IDS]: this.items().map(({ itemId }) => itemId),
    [ATTRIBUTES.AUTOSCROLL]: false,
  }));

  private widgetVisible = false;
  private viewReady = false;
  /** Nothing moves by itself until the customer has scrolled here. */
  private firstView = true;
  private imageTimeout?: ReturnType<typeof setTimeout>;

  constructor() {
    afterNextRender(() => {
      // Coming into view during this wait doesn't end the first view, so a slider that is on
      // screen from the start holds still until it has been left and seen again.
      const ready = setTimeout(() => (this.viewReady = true), VIEW_READY_MS);
      this.destroyRef.onDestroy(() => clearTimeout(ready));
      this.watchTiles();
    });
    this.destroyRef.onDestroy(() => this.clearImageTimeout());
  }

  /**
   * The comparison minds upper and lower case, so an ending must be written just as in the list. A
   * missing url counts as a picture.
   */
  protected isTileAssetVideo(url = ''): boolean {
    return VIDEO_EXTENSIONS.some((extension) => url.endsWith(extension));
  }

  protected handleWidgetVisible(): void {
    this.widgetVisible = true;
    if (this.viewReady) this.firstView = false;
  }

  protected handleWidgetNotVisible(): void {
    this.widgetVisible = false;
  }

  /**
   * The end of the last video doesn't lead back to the start, though the timer of a last picture
   * does. With no items the limit is -1, so an empty list counts as the end and no tile is looked
   * up.
   */
  protected handleVideoPlayFinished(index: number): void {
    const isLast = this.activeTileIndex() >= this.items().length - 1;
    if (this.canMove() && !isLast) this.scrollNextTileInView(index);
  }

  protected clearImageTimeout(): void {
    clearTimeout(this.imageTimeout);
  }

  /** The tile under the middle of the slider is the one in front. */
  private watchTiles(): void {
    const root = this.slider().nativeElement;
    // Side margins of -50% shrink the observed area to a line down the middle. The tiles are
    // collected once, after the first render, and each keeps the index it had then.
    Array.from(root.children).forEach((tile, index) =>
      watchIntersection(tile, { root, rootMargin: '0px -50%' })
        .pipe(filter(isIntersecting), takeUntilDestroyed(this.destroyRef))
        .subscribe(() => this.activeTileIndex.set(index)),
    );
  }

  /** Scrolls the slider only: the page stays where the customer has put it. */
  private scrollNextTileInView(index: number): void {
    // Wraps round: with three items, index 2 leads to (2 + 1) % 3 = 0.
    const next = (index + 1) % this.items().length;
    const slider = this.slider().nativeElement;
    const tile = slider.children[next] as HTMLElement;
    // Centres the tile: 250 px wide at 270, in a slider of 390, it gives 270 + (250 - 390) / 2 =
    // 200.
    slider.scrollLeft = tile.offsetLeft + (tile.offsetWidth - slider.clientWidth) / 2;
    // A video gives the next push by its end, so a timer left over from a picture must not cut it
    // short.
    if (this.isTileAssetVideo(this.items()[next]?.itemData.url)) this.clearImageTimeout();
    else this.setAutoScrollTimeout(next);
  }

  private setAutoScrollTimeout(index: number): void {
    // Keeps to one timer at a time; two would make the slider jump twice.
    this.clearImageTimeout();
    this.imageTimeout = setTimeout(() => {
      // Asked when the time is up, not when the timer is set. If the widget is out of view by
      // then, the chain stops until a video ends again.
      if (this.canMove()) this.scrollNextTileInView(index);
    }, this.layout.autoscrollTimer);
  }

  private canMove(): boolean {
    return this.widgetVisible && !this.firstView;
  }
}
