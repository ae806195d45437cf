/*
 * Manages the keyboard focus of a dialog from its creation to its removal. It remembers what had
 * the focus, moves it inside after the first render, wraps Tab at both ends and hands it back on
 * destroy.
 */
import {
  DOCUMENT,
  Directive,
  ElementRef,
  type OnDestroy,
  afterNextRender,
  inject,
} from '@angular/core';

const TITLE = 'h1, h2, h3, h4, [role="heading"], vexa-text';
const TAB_STOPS =
  'a[href], button:enabled, input:enabled, select:enabled, textarea:enabled, [tabindex="0"]';

/**
 * Shared by all dialogs, so that generated ids don't repeat.
 */
let titleCount = 0;

/** Makes its element a dialog: named by its title, it takes the focus, keeps it and gives it back. */
@Directive({
  selector: '[modalFocus]',
  host: {
    role: 'dialog',
    'aria-modal': 'true',
    tabindex: '-1',
    '(keydown.tab)': 'keepInside($event, false)',
    '(keydown.shift.tab)': 'keepInside($event, true)',
  },
})
export class ModalFocus implements OnDestroy {
  private readonly document = inject(DOCUMENT);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /**
   * Read on creation, before the dialog takes the focus itself.
   */
  private readonly opener = this.document.activeElement;

  constructor() {
    afterNextRender(() => this.takeFocus());
  }

  ngOnDestroy(): void {
    const { activeElement, body } = this.document;
    // Focus falls to the body when its element is removed. If it is anywhere else outside, someone
    // moved it on purpose and it stays there.
    const isFocusLost = activeElement === body || this.element.contains(activeElement);
    if (isFocusLost && this.opener instanceof HTMLElement) focusInPlace(this.opener);
  }

  protected keepInside(event: Event, isBackwards: boolean): void {
    const stops = [...this.element.querySelectorAll<HTMLElement>(TAB_STOPS)].filter(
      (stop) => stop.tabIndex >= 0 && stop.getClientRects().length,
    );
    // With stops A, B and C, Tab on C goes to A, and Shift+Tab on A goes to C.
    const [last, next] = isBackwards ? [stops.at(0), stops.at(-1)] : [stops.at(-1), stops.at(0)];
    const { activeElement } = this.document;
    const isAtEnd = activeElement === last || (isBackwards && activeElement === this.element);
    // Between the ends the browser moves the focus. With no stops at all the key is swallowed, so
    // the focus can't leave.
    if (stops.length && !isAtEnd) return;
    event.preventDefault();
    if (next) focusInPlace(next);
  }

  private takeFocus(): void {
    const title = this.element.querySelector(TITLE);
    if (title) {
      title.id ||= `modal-title-${++titleCount}`;
      this.element.setAttribute('aria-labelledby', title.id);
    }
    // A field inside that already took the focus keeps it.
    if (!this.element.contains(this.document.activeElement)) focusInPlace(this.element);
  }
}

/** A sheet on its way in lies below the screen: scrolling to it would shift the page. */
function focusInPlace(element: HTMLElement): void {
  element.focus({ preventScroll: true });
}
