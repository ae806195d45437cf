import {
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  booleanAttribute,
  computed,
  inject,
  input,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { VexaImage } from '../../../shared/image/vexa-image';

type Images = readonly { path: string }[];

/**
 * The pictures of a product, round and round. A grid shows hundreds of them and few are ever
 * swiped: all but the first picture wait for a finger.
 */
@Component({
  selector: 'product-tile-image-swiper',
  imports: [SaClick, VexaImage],
  templateUrl: './product-tile-image-swiper.html',
  styleUrl: './product-tile-image-swiper.css',
})
export class ProductTileImageSwiper {
  private readonly injector = inject(Injector);
  private readonly slider = viewChild<ElementRef<HTMLElement>>('slider');

  readonly images = input([], { transform: (list?: Images | null) => list ?? [] });
  readonly skuId = input<number | null>();
  readonly oos = input(false, { transform: booleanAttribute });
  readonly showOverlay = input(false, { transform: booleanAttribute });
  readonly imageSwipeEnabled = input<boolean>();

  protected readonly objectValue = computed(() => this.skuId()?.toString());
  private readonly paths = computed(() => this.images().map(({ path }) => path), {
    equal: (one, other) => one.join() === other.join(),
  });
  protected readonly isTouched = signal(false);
  protected readonly active = linkedSignal(() => this.paths() && 0);
  protected readonly dots = computed(() => (this.paths().length > 1 ? this.paths() : []));

  /** A copy of the neighbour at either end: from there the row jumps unseen to the real one. */
  protected readonly slides = computed(() => {
    const paths = this.paths();
    if (paths.length < 2) return paths;
    // The row has to be longer than its place for the first swipe to move it.
    if (!this.isTouched()) return [...paths.slice(0, 1), null];
    return [...paths.slice(-1), ...paths, ...paths.slice(0, 1)];
  });

  protected drawAll(): void {
    if (this.isTouched() || this.paths().length < 2 || !this.imageSwipeEnabled()) return;
    this.isTouched.set(true);
    afterNextRender({ write: () => this.jumpTo(1) }, { injector: this.injector });
  }

  protected follow(): void {
    const slider = this.slider()?.nativeElement;
    const count = this.paths().length;
    if (!slider?.clientWidth || count < 2) return;
    const place = slider.scrollLeft / slider.clientWidth;
    this.active.set((Math.round(place) + count - 1) % count);
    // Widths in whole pixels are never quite the row's own.
    if (place < 0.02) this.jumpTo(count);
    else if (place > count + 0.98) this.jumpTo(1);
  }

  private jumpTo(slide: number): void {
    const slider = this.slider()?.nativeElement;
    if (slider) slider.scrollLeft = slide * slider.clientWidth;
  }
}
