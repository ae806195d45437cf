/*
 * Lets a sheet be dragged down by touch and tells the parent when it was pulled far enough. Touch
 * listeners on the host record where a drag starts and write the distance to custom CSS properties
 * for the stylesheet to use. The sheet doesn't close itself: it only emits, and the parent
 * decides.
 */
import {
  Component,
  ElementRef,
  type OnInit,
  booleanAttribute,
  inject,
  input,
  output,
} from '@angular/core';
import { VexaDraggableTop } from '../draggable-top/vexa-draggable-top';

const CLOSE_DISTANCE_PX = 75;

/** A panel at the bottom edge that follows the finger down. */
@Component({
  selector: 'vexa-bottom-sheet',
  imports: [VexaDraggableTop],
  template: `
    <div class="sheet">
      <vexa-draggable-top [hideHeaderPin]="hideHeaderPin()" />
      <div class="content"><ng-content /></div>
    </div>
  `,
  styleUrl: './vexa-bottom-sheet.css',
})
export class VexaBottomSheet implements OnInit {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /**
   * Undefined while no drag may move the sheet, as after a touch that began in scrolled content.
   */
  private startY?: number;

  readonly disableSwipe = input(false, { transform: booleanAttribute });
  readonly hideHeaderPin = input(false, { transform: booleanAttribute });
  readonly handleSwipeDown = output<void>();

  ngOnInit(): void {
    // Read once, after the inputs are set; later changes of `disableSwipe` have no effect.
    if (this.disableSwipe()) return;
    const listen = (type: string, react: (y: number, event: TouchEvent) => void) =>
      this.element.addEventListener(
        type,
        (event) => {
          // `changedTouches` still holds the finger on `touchend`, when `touches` no longer does.
          const touch = (event as TouchEvent).changedTouches[0];
          if (touch) react(touch.pageY, event as TouchEvent);
        },
        { passive: true },
      );
    listen('touchstart', (y, event) => this.startDrag(y, event.target));
    listen('touchmove', (y) => this.drag(y));
    listen('touchend', (y) => this.endDrag(y));
    listen('touchcancel', () => this.springBack());
  }

  private startDrag(y: number, target: EventTarget | null): void {
    this.startY = this.isScrolled(target) ? undefined : y;
    // Without a transition the sheet follows the finger directly.
    this.move(0, 'none');
  }

  private drag(y: number): void {
    // Only positions below the start move the sheet: from 400 to 460 it shifts by 60.
    if (this.startY !== undefined && y > this.startY) this.move(y - this.startY, 'none');
  }

  private endDrag(y: number): void {
    // Exactly 75 is enough: a drag from 400 emits at 475 and springs back at 474.
    if (this.startY !== undefined && y - this.startY >= CLOSE_DISTANCE_PX) {
      this.handleSwipeDown.emit();
    } else {
      this.springBack();
    }
  }

  private springBack(): void {
    this.move(0, 'transform');
  }

  private move(distance: number, transition: 'none' | 'transform'): void {
    this.element.style.setProperty('--wrapper-transition-name', transition);
    // Written as a bare number, so the stylesheet has to supply the unit.
    this.element.style.setProperty('--wrapper-position-y', String(distance));
  }

  /** In a scrolled list the finger goes down to scroll back up. */
  private isScrolled(target: EventTarget | null): boolean {
    let element = target instanceof Element ? target : null;
    // Looks at the target and its ancestors up to the host, which is itself left out.
    while (element && element !== this.element) {
      if (element.scrollTop > 0) return true;
      element = element.parentElement;
    }
    return false;
  }
}
