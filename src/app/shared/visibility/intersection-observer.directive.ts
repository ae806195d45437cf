/*
 * Turns the reports of an IntersectionObserver into two outputs, one for entering and one for
 * leaving. Entries and exits are debounced apart from each other, and an entry must then also be
 * confirmed against the screen itself. Both streams end with the directive.
 */
import {
  type AfterViewInit,
  DOCUMENT,
  DestroyRef,
  Directive,
  ElementRef,
  booleanAttribute,
  inject,
  input,
  output,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { debounceTime, filter, partition, share, switchMap, take, takeUntil } from 'rxjs';
import { isIntersecting, watchIntersection } from './watch-intersection';

/** Tells when its element enters and leaves an area of the screen: by default its middle. */
@Directive({ selector: '[intersectionObserver]' })
export class IntersectionObserverDirective implements AfterViewInit {
  private readonly document = inject(DOCUMENT);
  private readonly destroyRef = inject(DestroyRef);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /**
   * Cuts a fifth off the top and the bottom, which leaves the middle 60% of the height.
   */
  readonly rootMargin = input('-20% 0px -20%');
  readonly threshold = input<number | number[]>(0);
  /** Id of the element that is the area; without one it is the viewport. */
  readonly root = input<string | null>();
  readonly debounceTime = input(0);
  readonly checkOnlyWidth = input(false, { transform: booleanAttribute });
  /**
   * Has an effect together with `checkOnlyWidth`, and not when it is 0 or missing.
   */
  readonly itemWidth = input<number | null>();

  readonly visible = output<HTMLElement>();
  readonly notVisible = output<HTMLElement>();

  /**
   * The area and the debounce are read once here, so later changes to those inputs have no effect.
   * An id that matches no element falls back to the viewport.
   */
  ngAfterViewInit(): void {
    const id = this.root();
    const reports = watchIntersection(this.element, {
      root: id ? this.document.getElementById(id) : null,
      rootMargin: this.rootMargin(),
      threshold: this.threshold(),
    }).pipe(share());
    // The report stream is shared, so both halves use one observer.
    const [entries, exits] = partition(reports, isIntersecting);

    // Each new entry replaces the wait of the one before, and an exit ends that wait at once,
    // without its debounce.
    entries
      .pipe(
        debounceTime(this.debounceTime()),
        // The area may reach beyond the screen: its element is then waited for.
        switchMap(() =>
          watchIntersection(this.element).pipe(
            filter((entry) => this.isInView(entry)),
            take(1),
            takeUntil(exits),
          ),
        ),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(() => this.visible.emit(this.element));
    // A short exit is still told after the element has come back, since an entry does not cancel
    // it.
    exits
      .pipe(debounceTime(this.debounceTime()), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.notVisible.emit(this.element));
  }

  /**
   * For an item width of 250, a visible strip of 125 does not count yet.
   */
  private isInView(entry: IntersectionObserverEntry): boolean {
    const width = this.itemWidth();
    return this.checkOnlyWidth() && width
      ? entry.isIntersecting && entry.intersectionRect.width >= width
      : isIntersecting(entry);
  }
}
