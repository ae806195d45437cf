/*
 * Derives the address of a picture from its inputs and loads it off screen, and puts it into the
 * `<img>` once it is there. `shown` is the meeting point: the loading effect, the fallback timer
 * and the error paths write to it, and the template draws it. Intersection watchers start far-away
 * direct addresses and mark when the picture was first seen. Timing is tied to that, so that a
 * start is recorded before the end.
 */
import {
  Component,
  DestroyRef,
  ElementRef,
  Injector,
  type OnInit,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { first } from 'rxjs';
import { PERF_EVENT_NAMES } from '../../core/analytics/perf-event-names';
import { StrellService } from '../../core/analytics/strell.service';
import {
  FALLBACK_IMAGE_URL,
  FALLBACK_IMAGE_URL_W300,
  IMAGE_SIZES,
  IN_FOCUS_FALLBACK_IMAGE_URL,
} from '../../core/constants/images';
import { CdnMediaType, ImageService, type TransformOptions } from '../../core/media/image.service';
import { RouterService } from '../../core/navigation/router.service';
import { isIntersecting, watchIntersection } from '../visibility/watch-intersection';
import { loadPicture } from './load-picture';

/**
 * A picture that arrives sooner replaces the empty place directly, without a flash of the
 * fallback.
 */
const PLACEHOLDER_MS = 300;
/**
 * Top, right, bottom and left: the zone reaches twice as far below the screen, where scrolling
 * usually leads.
 */
const NEAR_SCREEN = '1000px 1000px 2000px 1000px';

const FALLBACKS: Partial<Record<string, string>> = {
  defaultPortrait: FALLBACK_IMAGE_URL_W300,
  inversePortrait: IN_FOCUS_FALLBACK_IMAGE_URL,
};

/**
 * A picture from the CDN in the size of its place, or a fallback while it is slow or missing.
 * Its place is kept from the start wherever the proportions are known.
 */
@Component({
  selector: 'vexa-image',
  host: {
    '[style.--vexa-image-width]': 'drawnWidth()',
    '[style.--vexa-image-height]': 'drawnHeight()',
    '[style.--proportions]': 'proportions()',
    '[style.--asked-width.px]': 'askedSize().width',
  },
  template: `
    <span class="place" [class.isSized]="proportions()">
      @if (shown(); as url) {
        <img
          [src]="url"
          [alt]="alt() ?? ''"
          [decoding]="loadStrategy()"
          [attr.fetchpriority]="priorityImage() ? 'high' : 'auto'"
          (load)="drawn()"
          (error)="shown.set(null)"
        />
      }
    </span>
  `,
  styleUrl: './vexa-image.css',
})
export class VexaImage implements OnInit {
  private readonly imageService = inject(ImageService);
  private readonly strellService = inject(StrellService);
  private readonly injector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly src = input<string | null>();
  readonly alt = input<string | null>();
  readonly lazyLoad = input(true, { transform: booleanAttribute });
  readonly imgWidth = input<number | null>();
  readonly imgHeight = input<number | null>();
  readonly aspectRatio = input<number | string | null>();
  readonly resize = input(true, { transform: booleanAttribute });
  readonly isDisabled = input(false, { transform: booleanAttribute });
  readonly useDirectURL = input(false, { transform: booleanAttribute });
  readonly priorityImage = input(false, { transform: booleanAttribute });
  readonly isDPR2Image = input<boolean | null>();
  readonly loadStrategy = input<'auto' | 'sync' | 'async'>('auto');
  readonly fallbackImageType = input('defaultPortrait');

  readonly handleImageLoaded = output<void>();
  readonly handleImageLoadError = output<void>();

  /**
   * The address in the `<img>`: the picture, a fallback, or null for an empty place. An `<img>`
   * that fails sets null, so a broken fallback is not tried over and over.
   */
  protected readonly shown = signal<string | null>(null);
  private readonly isNear = signal(false);
  /**
   * Comes from `updateDimensionStyles` and affects the drawn size, not the size that is asked for.
   */
  private readonly setSize = signal<{ width: number; height?: number } | null>(null);
  private wasSeen = false;

  private readonly fallback = computed(
    () => FALLBACKS[this.fallbackImageType()] ?? FALLBACK_IMAGE_URL,
  );

  /** Changes with the picture only: a new size is no reason to load it again. */
  private readonly address = computed(() => {
    const src = this.src();
    if (!src) return null;
    // A direct address that still waits for its place gives null, just as a missing `src` does;
    // the effect tells the two apart.
    if (this.useDirectURL()) return !this.lazyLoad() || this.isNear() ? src : null;
    const grayscale = this.isDisabled();
    // Size and pixel density are read without being tracked. When `imgWidth` goes from 300 to 80
    // the address stays, while a new `src` or grayscale builds one with the size of that moment.
    return untracked(() =>
      this.imageService.getCloudinaryOptimizedUrl(
        CdnMediaType.IMAGE,
        src,
        { ...this.askedSize(), grayscale },
        this.isDPR2Image(),
      ),
    );
  });

  protected readonly drawnWidth = computed(() => px(this.setSize()?.width));
  /**
   * A set height comes first. Otherwise `imgHeight` counts if it differs from the width: 100 by
   * 150 gives `150px`, 100 by 100 gives null and leaves the height to the proportions.
   */
  protected readonly drawnHeight = computed(() => {
    const height = this.imgHeight();
    return px(this.setSize()?.height ?? (height !== this.imgWidth() ? height : null));
  });

  /**
   * A given ratio wins over the sizes: `4:3` becomes `4 / 3`, the form CSS reads, and the number
   * 1.5 becomes `1.5`. With one side unknown there is null, and no place is kept.
   */
  protected readonly proportions = computed(() => {
    const ratio = this.aspectRatio();
    if (ratio) return String(ratio).replace(':', ' / ');
    const { width, height } = this.askedSize();
    return width && height ? `${width} / ${height}` : null;
  });

  constructor() {
    // Runs again when the address or the fallback changes. What was shown before stays until the
    // new picture is there or the placeholder time is up.
    effect((onCleanup) => {
      const address = this.address();
      const fallback = this.fallback();
      if (!address) {
        // Without a `src` there is nothing to wait for. With one, the address is still held back
        // until the place is near, so the view is left as it is.
        if (!this.src()) this.shown.set(fallback);
        return;
      }
      const placeholder = setTimeout(() => this.shown.set(fallback), PLACEHOLDER_MS);
      // The priority is read untracked, since a change of it should not start the load again.
      const load = loadPicture(address, untracked(this.priorityImage)).subscribe({
        complete: () => {
          clearTimeout(placeholder);
          this.shown.set(address);
        },
        error: () => this.giveUp(address, fallback),
      });
      // The watcher for the first sight fires once, so a picture that changes after it starts its
      // timing here.
      if (this.wasSeen) this.startTiming();
      // Also runs on destroy. Without it a late picture or an old timer could overwrite what has
      // been asked for since.
      onCleanup(() => {
        clearTimeout(placeholder);
        load.unsubscribe();
      });
    });
  }

  /**
   * Inputs have their values here, which they don't in the constructor. `useDirectURL` and
   * `lazyLoad` are read this once to decide whether to watch for nearness.
   */
  ngOnInit(): void {
    // Sends one value and stops watching. If the stream ends without an intersection, the default
    // null is sent in place of an error, so the subscribers run in that case too.
    const whenWithin = (rootMargin: string) =>
      watchIntersection(this.element, { rootMargin }).pipe(
        first(isIntersecting, null),
        takeUntilDestroyed(this.destroyRef),
      );
    if (this.useDirectURL() && this.lazyLoad()) {
      whenWithin(NEAR_SCREEN).subscribe(() => this.isNear.set(true));
    }
    whenWithin('0px').subscribe(() => {
      this.wasSeen = true;
      // A picture that was drawn before it came into sight has had its timing recorded by `drawn`.
      if (!this.isDrawn()) this.startTiming();
    });
  }

  /** Draws the picture in another size without loading it anew. */
  updateDimensionStyles(width: number, height?: number): void {
    // Without a height the drawn one falls back to `imgHeight`. The proportions stay those of the
    // size that was asked for.
    this.setSize.set({ width, height });
  }

  protected drawn(): void {
    // The `<img>` also fires for the fallback, which differs from the address and must not count
    // as loaded.
    if (!this.isDrawn()) return;
    // Not seen yet means that no start has been recorded, so it is made up for here and the end
    // has its partner.
    if (!this.wasSeen) this.startTiming();
    const name = this.timingName();
    const fields = {
      currentUrl: this.currentUrl(),
      mediaType: 'image',
      mediaWidth: this.imgWidth(),
      mediaHeight: this.imgHeight(),
    };
    // The end is recorded in a later task. Name and fields are gathered before it, so that a
    // change of inputs in between can't mix two pictures.
    setTimeout(() => this.strellService.recordEnd(name, fields));
    this.handleImageLoaded.emit();
  }

  /**
   * Reached after the last retry has failed, so one missing picture gives one report and one
   * event.
   */
  private giveUp(address: string, fallback: string): void {
    this.strellService.recordCustomEvent(PERF_EVENT_NAMES.IMAGE_LOAD_ERRORS, {
      screenName: this.currentUrl(),
      isImageLoaded: false,
      imageSource: address,
    });
    this.shown.set(fallback);
    this.handleImageLoadError.emit();
  }

  /**
   * Without `resize` no width or height is asked for. One given side stays alone, so 100 wide
   * doesn't get the default height; the defaults step in when both are missing or 0.
   */
  protected askedSize(): Pick<TransformOptions, 'width' | 'height' | 'aspectRatio'> {
    const aspectRatio = this.aspectRatio() ?? undefined;
    if (!this.resize()) return { aspectRatio };
    const width = this.imgWidth() ?? undefined;
    const height = this.imgHeight() ?? undefined;
    if (width || height) return { width, height, aspectRatio };
    return { width: IMAGE_SIZES.DEFAULT.WIDTH, height: IMAGE_SIZES.DEFAULT.HEIGHT, aspectRatio };
  }

  /**
   * Both can be null while a direct address waits, so equality alone would not do.
   */
  private isDrawn(): boolean {
    return !!this.shown() && this.shown() === this.address();
  }

  private startTiming(): void {
    this.strellService.recordStart(this.timingName());
  }

  /**
   * Start and end have to use the same name to be matched; the address in it keeps different
   * pictures apart.
   */
  private timingName(): string {
    return `${PERF_EVENT_NAMES.MEDIA_LOAD_TIME}_${this.src()}`;
  }

  private currentUrl(): string {
    // Looked up when it is needed, so that creating a picture doesn't itself create the router
    // service.
    return this.injector.get(RouterService).getCurrentUrl();
  }
}

/**
 * Null removes the style property, and 0 counts as no size: 80 gives `80px`, 0 gives null.
 */
const px = (size?: number | null): string | null => (size ? `${size}px` : null);
