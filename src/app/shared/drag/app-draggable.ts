import {
  DOCUMENT,
  Directive,
  ElementRef,
  type OnDestroy,
  type OnInit,
  inject,
  input,
} from '@angular/core';

export interface DraggableOptions {
  initTop?: string;
  initLeft?: string;
  /** On release the element stays in its parent's box and is marked with the edges it rests on. */
  stickToEdge?: boolean;
  /** With `stickToEdge`: released in the middle it moves to the nearer side. */
  snapToEdge?: boolean;
  /** Pixels between element and edge; a negative gap lets it hang over. */
  edgeGap?: number;
  onDragStart?: () => void;
  whileDragging?: (left: number, top: number) => void;
  onDragEnd?: () => void;
  onClick?: () => void;
}

const DRAG_DELAY_MS = 100;
const EDGES = ['top', 'bottom', 'left', 'right'] as const;
type Edge = (typeof EDGES)[number];
interface Rest {
  position: number;
  edge?: Edge;
}

/** Lets a finger or the mouse move its element, which its own styles have to position. */
@Directive({
  selector: '[appDraggable]',
  host: {
    '(mousedown)': 'press($event)',
    '(touchstart)': 'press($event)',
    '(click)': 'activate($event)',
  },
})
export class AppDraggable implements OnInit, OnDestroy {
  private readonly document = inject(DOCUMENT);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private isDragging = false;
  private startX = 0;
  private startY = 0;
  private dragTimer?: ReturnType<typeof setTimeout>;
  private listening?: AbortController;

  readonly appDraggable = input<DraggableOptions>();

  ngOnInit(): void {
    const { initTop, initLeft } = this.options;
    if (initTop) this.element.style.top = initTop;
    if (initLeft) this.element.style.left = initLeft;
  }

  ngOnDestroy(): void {
    this.endPress();
  }

  protected press(event: MouseEvent | TouchEvent): void {
    if ('button' in event && event.button !== 0) return;
    event.preventDefault();
    this.endPress();
    const { x, y } = pointer(event);
    this.isDragging = false;
    this.startX = x - this.element.offsetLeft;
    this.startY = y - this.element.offsetTop;
    this.followPointer();
    this.dragTimer = setTimeout(() => {
      this.isDragging = true;
      // Its own way of easing into place would keep it behind the finger.
      this.element.style.transition = 'none';
      this.options.onDragStart?.();
    }, DRAG_DELAY_MS);
  }

  /** A press ends as a tap by itself; this is the click of a keyboard or screen reader. */
  protected activate(event: MouseEvent): void {
    if (event.detail === 0) this.options.onClick?.();
  }

  private get options(): DraggableOptions {
    return this.appDraggable() ?? {};
  }

  private followPointer(): void {
    this.listening = new AbortController();
    // Not passive: the page must not scroll along.
    const options = { passive: false, signal: this.listening.signal };
    const move = (event: Event) => this.move(event as MouseEvent | TouchEvent);
    const release = (event: Event) => this.release(event);
    for (const type of ['mousemove', 'touchmove']) {
      this.document.addEventListener(type, move, options);
    }
    for (const type of ['mouseup', 'touchend', 'touchcancel']) {
      this.document.addEventListener(type, release, options);
    }
  }

  private endPress(): void {
    clearTimeout(this.dragTimer);
    this.listening?.abort();
  }

  private move(event: MouseEvent | TouchEvent): void {
    event.preventDefault();
    if (!this.isDragging) return;
    const { x, y } = pointer(event);
    this.place(x - this.startX, y - this.startY);
    this.options.whileDragging?.(x - this.startX, y - this.startY);
  }

  private release(event: Event): void {
    event.preventDefault();
    this.endPress();
    if (!this.isDragging) {
      if (event.type !== 'touchcancel') this.options.onClick?.();
      return;
    }
    this.isDragging = false;
    this.element.style.transition = '';
    this.options.onDragEnd?.();
    if (this.options.stickToEdge) this.settle();
  }

  private settle(): void {
    const { offsetLeft, offsetTop, offsetWidth, offsetHeight, parentElement } = this.element;
    if (!parentElement) return;
    // Its own place counts from what it is positioned in: on a wide screen not the window's edge.
    const own = this.element.getBoundingClientRect();
    const parent = parentElement.getBoundingClientRect();
    const box = new DOMRect(
      parent.left - own.left + offsetLeft,
      parent.top - own.top + offsetTop,
      parent.width,
      parent.height,
    );
    const { snapToEdge, edgeGap = 0 } = this.options;

    const atTop: Rest = { position: box.top + edgeGap, edge: 'top' };
    const atBottom: Rest = { position: box.bottom - offsetHeight - edgeGap, edge: 'bottom' };
    const atLeft: Rest = { position: box.left + edgeGap, edge: 'left' };
    const atRight: Rest = { position: box.right - offsetWidth - edgeGap, edge: 'right' };

    let vertical: Rest = { position: offsetTop };
    if (offsetTop < box.top) vertical = atTop;
    else if (offsetTop > box.bottom - offsetHeight) vertical = atBottom;

    let horizontal: Rest = { position: offsetLeft };
    if (offsetLeft < box.left) horizontal = atLeft;
    else if (offsetLeft > box.right - offsetWidth) horizontal = atRight;
    else if (snapToEdge) {
      const isNearerLeft = offsetLeft - box.left <= box.right - (offsetLeft + offsetWidth / 2);
      horizontal = isNearerLeft ? atLeft : atRight;
    }

    this.place(horizontal.position, vertical.position);
    for (const edge of EDGES) {
      const isStuck = edge === vertical.edge || edge === horizontal.edge;
      this.element.classList.toggle(`drag-stuck-${edge}`, isStuck);
    }
  }

  private place(left: number, top: number): void {
    this.element.style.left = `${left}px`;
    this.element.style.top = `${top}px`;
  }
}

function pointer(event: MouseEvent | TouchEvent): { x: number; y: number } {
  const { clientX = 0, clientY = 0 } = 'touches' in event ? (event.touches[0] ?? {}) : event;
  return { x: clientX, y: clientY };
}
