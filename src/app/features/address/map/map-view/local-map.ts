/*
 * Draws square pictures and markers on one layer and shifts that layer so that `middle` lies in
 * the centre of the element. Position, size and zoom are signals, and what is drawn is computed
 * from them. A drag changes `middle` here and reports it, but the zoom belongs to the parent:
 * wheel and pinch ask for a level, and nothing changes until the input does. A new `center` comes
 * in through an effect and moves the map by `goTo`.
 */
import {
  Component,
  DestroyRef,
  ElementRef,
  afterNextRender,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  untracked,
} from '@angular/core';
import { environment } from '../../../../../environments/environment';
import type { LatLng } from '../../../../core/session/customer.records';
import type { MapMarker } from './map-marker';
import { WORLD_SIZE, type WorldPoint, project, unproject } from './mercator';
import { pinchSteps } from './pinch-steps';
import { type Square, isSameView, squaresIn } from './squares';

/** A finger that moves less than this taps. */
const DRAG_FROM_PX = 4;
const WHEEL_STEP_MS = 200;
const DRAWING_MS = 600;
const ZOOM = { min: 3, max: 20 } as const;

/** A map of square pictures that follows the finger. */
@Component({
  selector: 'local-map',
  template: `
    <div class="layer" [class.isGliding]="isGliding()" [style.transform]="transform()">
      @for (tile of tiles(); track tile.url) {
        <img
          alt=""
          draggable="false"
          decoding="async"
          [src]="tile.url"
          [style.left.px]="tile.left"
          [style.top.px]="tile.top"
          [style.width.px]="tile.size"
          [style.height.px]="tile.size"
        />
      }
      @for (marker of placedMarkers(); track $index) {
        <div
          class="marker"
          [style.left.px]="marker.left"
          [style.top.px]="marker.top"
          [style.z-index]="marker.zIndex"
        >
          @if (marker.picture) {
            <button type="button" [attr.aria-label]="marker.label" (click)="tapMarker()">
              <img alt="" draggable="false" [src]="marker.picture" />
            </button>
          } @else if (marker.symbol; as symbol) {
            <svg aria-hidden="true" width="1" height="1">
              <path
                vector-effect="non-scaling-stroke"
                [attr.d]="symbol.path"
                [attr.transform]="'scale(' + symbol.scale + ')'"
                [attr.fill]="symbol.fillColor ?? 'none'"
                [attr.fill-opacity]="symbol.fillOpacity ?? 1"
                [attr.stroke]="symbol.strokeColor ?? 'none'"
                [attr.stroke-width]="symbol.strokeWeight ?? 1"
              />
            </svg>
          }
        </div>
      }
    </div>
  `,
  styleUrl: './local-map.css',
  host: {
    '(pointerdown)': 'press($event)',
    '(pointermove)': 'move($event)',
    '(pointerup)': 'lift($event)',
    '(pointercancel)': 'lift($event)',
    '(wheel)': 'turnWheel($event)',
  },
})
export class LocalMap {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly center = input<LatLng | null>();
  readonly zoom = input.required<number>();
  readonly markers = input<readonly MapMarker[]>([]);
  readonly handleCenterChange = output<LatLng>();
  readonly handleZoomChange = output<number>();
  readonly handleDragEnd = output<void>();
  readonly handleMarkerClick = output<void>();

  private readonly size = signal({ width: 0, height: 0 });
  /**
   * In units of the world, not pixels, so a step of the zoom leaves it as it is.
   */
  private readonly middle = signal<WorldPoint>(project({ lat: 0, lng: 0 }));
  /** Pixels in a unit of the world's map. */
  private readonly scale = computed(() => 2 ** this.zoom());
  /**
   * The layer begins near where the map was last set to: browsers draw nothing millions of pixels
   * away from an element's corner.
   */
  private readonly corner = signal<WorldPoint>({ x: 0, y: 0 });
  /**
   * Set for a short move to a new centre, and cleared when a drag begins, so that the layer keeps
   * up with the finger.
   */
  protected readonly isGliding = signal(false);

  /**
   * In a view 400 pixels wide, with the middle 1000 pixels right of the corner, the layer shifts
   * by 200 - 1000 = -800 pixels.
   */
  protected readonly transform = computed(() => {
    const { width, height } = this.size();
    const { x, y } = this.onLayer(this.middle());
    return `translate3d(${Math.round(width / 2 - x)}px, ${Math.round(height / 2 - y)}px, 0)`;
  });

  /**
   * Worked out again at every move, but an equal view keeps the old array, so a drag within the
   * same squares doesn't rebuild the tiles.
   */
  private readonly squares = computed(() => this.squaresAt(this.zoom()), { equal: isSameView });
  /** Those of the last step of the zoom, until the new ones have been drawn over them. */
  private readonly oldSquares = linkedSignal<number, Square[]>({
    source: this.zoom,
    // From zoom 15 to 16 this gives the squares of 15 around the present middle. Untracked, since
    // otherwise a drag would run it again, with `last.source` already at 16.
    computation: (_zoom, last) => (last ? untracked(() => this.squaresAt(last.source)) : []),
  });

  /**
   * The old squares come first, so that the new ones lie over them. An old one is stretched to
   * fit: at zoom 16 a square of 15 is 512 pixels wide, one of 16 is 256.
   */
  protected readonly tiles = computed(() =>
    [...this.oldSquares(), ...this.squares()].map(({ zoom, column, row }) => {
      const unit = WORLD_SIZE / 2 ** zoom;
      const place = this.onLayer({ x: column * unit, y: row * unit });
      const path = `${zoom}/${column}/${row}`;
      return {
        url: `${environment.media.mapTiles}/${path}.svg`,
        left: Math.round(place.x),
        top: Math.round(place.y),
        size: unit * this.scale(),
      };
    }),
  );

  /**
   * A text is the address of a picture, all else a symbol. The circle's path has a radius of 1, so
   * its `scale` is the radius in pixels.
   */
  protected readonly placedMarkers = computed(() =>
    this.markers().map(({ position, icon, zIndex, label }) => {
      const { x: left, y: top } = this.onLayer(project(position));
      const isPicture = typeof icon === 'string';
      return {
        left,
        top,
        zIndex,
        label,
        picture: isPicture ? icon : undefined,
        symbol: isPicture
          ? undefined
          : {
              ...icon,
              path: icon.path === 'circle' ? 'M-1 0a1 1 0 1 0 2 0a1 1 0 1 0-2 0' : icon.path,
            },
      };
    }),
  );

  /**
   * The pointer that may drag the map, and where it was last taken into account.
   */
  private finger?: { id: number; x: number; y: number; isDragging: boolean };
  private readonly pressed = new Set<number>();
  private lastWheelStep = 0;

  constructor() {
    // Only `center` may be tracked: `goTo` also reads `middle`, and with that tracked each drag
    // would throw the map back to the centre it was given.
    effect(() => {
      const center = this.center();
      if (center) untracked(() => this.goTo(project(center)));
    });
    // Another step of the zoom within the time stops the timer and starts a new one. Emptying the
    // list runs this again, and it returns at once.
    effect((onCleanup) => {
      if (!this.oldSquares().length) return;
      const timer = setTimeout(() => this.oldSquares.set([]), DRAWING_MS);
      onCleanup(() => clearTimeout(timer));
    });
    const observer = new ResizeObserver(() => this.measure());
    // The element can be measured only once it has been drawn.
    afterNextRender(() => {
      this.measure();
      observer.observe(this.element);
    });
    const endPinches = pinchSteps(this.element, (levels) => this.zoomBy(levels));
    inject(DestroyRef).onDestroy(() => {
      observer.disconnect();
      endPinches();
    });
  }

  protected press({ pointerId, clientX, clientY }: PointerEvent): void {
    this.pressed.add(pointerId);
    // Two fingers zoom, around where the first one had taken the map.
    if (this.finger?.isDragging) this.handleDragEnd.emit();
    // After a pinch the finger that stays down drags nothing: all have to be lifted before a new
    // press counts.
    this.finger =
      this.pressed.size === 1
        ? { id: pointerId, x: clientX, y: clientY, isDragging: false }
        : undefined;
  }

  protected move({ pointerId, clientX, clientY }: PointerEvent): void {
    const finger = this.finger;
    if (finger?.id !== pointerId) return;
    const [right, down] = [clientX - finger.x, clientY - finger.y];
    if (!finger.isDragging) {
      // Returns without storing the place, so small moves add up from the press: 3 pixels do
      // nothing, and at 5 the map moves the whole 5.
      if (Math.hypot(right, down) < DRAG_FROM_PX) return;
      finger.isDragging = true;
      this.isGliding.set(false);
      // From here on moves outside the element arrive too. Capturing at the press could take the
      // click away from a marker's button.
      this.element.setPointerCapture(pointerId);
    }
    [finger.x, finger.y] = [clientX, clientY];
    const scale = this.scale();
    // The middle goes against the finger: 50 pixels to the right at zoom 10 take 50 / 1024 units
    // off `x`.
    this.middle.update(({ x, y }) => ({ x: x - right / scale, y: y - down / scale }));
    this.handleCenterChange.emit(unproject(this.middle()));
  }

  protected lift({ pointerId }: PointerEvent): void {
    // Done for every pointer, also those that don't drag, or the next single press would count as
    // a second finger.
    this.pressed.delete(pointerId);
    if (this.finger?.id !== pointerId) return;
    if (this.finger.isDragging) this.handleDragEnd.emit();
    this.finger = undefined;
  }

  protected turnWheel(event: WheelEvent): void {
    // Stands before the time check, so that turns which are too early to zoom don't scroll the
    // page either.
    event.preventDefault();
    if (event.timeStamp - this.lastWheelStep < WHEEL_STEP_MS) return;
    this.lastWheelStep = event.timeStamp;
    this.zoomBy(-Math.sign(event.deltaY));
  }

  protected tapMarker(): void {
    this.handleMarkerClick.emit();
  }

  /**
   * A level outside the limits is dropped without a word to the parent.
   */
  private zoomBy(levels: number): void {
    const zoom = this.zoom() + levels;
    if (zoom >= ZOOM.min && zoom <= ZOOM.max) this.handleZoomChange.emit(zoom);
  }

  private goTo(target: WorldPoint): void {
    const { x, y } = this.middle();
    const { width, height } = this.size();
    const away = Math.max(Math.abs(target.x - x), Math.abs(target.y - y)) * this.scale();
    // Less than half a pixel is no move. So a parent can hand back the centre it was just told,
    // without a new event each time.
    if (away < 0.5) return;
    // In a view of 400 by 800, a target 500 pixels away is glided to. One 900 away is jumped to,
    // and the layer's corner goes along, so that pixel distances on the layer stay small.
    const isNear = away < Math.max(width, height);
    this.isGliding.set(isNear);
    if (!isNear) this.corner.set(target);
    this.middle.set(target);
    this.handleCenterChange.emit(unproject(target));
  }

  /**
   * Works from the given zoom, not from `scale`, as it is also asked for the level just left.
   * Until there is a size and a centre it gives no squares, so no pictures of the starting point
   * are loaded.
   */
  private squaresAt(zoom: number): Square[] {
    const [{ width, height }, { x, y }, scale] = [this.size(), this.middle(), 2 ** zoom];
    if (!width || !this.center()) return [];
    return squaresIn({ x: x * scale - width / 2, y: y * scale - height / 2, width, height }, zoom);
  }

  /** In pixels from the layer's corner. */
  private onLayer({ x, y }: WorldPoint): WorldPoint {
    const [corner, scale] = [this.corner(), this.scale()];
    return { x: (x - corner.x) * scale, y: (y - corner.y) * scale };
  }

  private measure(): void {
    const { clientWidth: width, clientHeight: height } = this.element;
    // A covered page has no size; it comes back as it was.
    if (width && height) this.size.set({ width, height });
  }
}
