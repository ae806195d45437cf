import { DOCUMENT, DestroyRef, Directive, inject, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter, fromEvent, merge, take, takeUntil, timer } from 'rxjs';

const FIRST_SIGNAL_MS = 150;
const INTERVAL_MS = 100;

/** Tells of a press by finger or mouse: its start, every moment that it is held, its end. */
@Directive({
  selector: '[longPress]',
  host: { '(pointerdown)': 'follow($event)', '(contextmenu)': '$event.preventDefault()' },
})
export class LongPress {
  private readonly document = inject(DOCUMENT);
  private readonly destroyRef = inject(DestroyRef);

  readonly longPress = output<void>();
  readonly longPressStart = output<void>();
  readonly longPressEnd = output<void>();

  protected follow({ button, pointerId }: PointerEvent): void {
    if (button !== 0) return;
    // The finger may slide off, or the page may take it over to scroll.
    const end = merge(
      fromEvent<PointerEvent>(this.document, 'pointerup'),
      fromEvent<PointerEvent>(this.document, 'pointercancel'),
    ).pipe(
      filter((event) => event.pointerId === pointerId),
      take(1),
      takeUntilDestroyed(this.destroyRef),
    );
    this.longPressStart.emit();
    timer(FIRST_SIGNAL_MS, INTERVAL_MS)
      .pipe(takeUntil(end), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.longPress.emit());
    end.subscribe(() => this.longPressEnd.emit());
  }
}
