/** The element that moves this one when the customer scrolls. */
export function scrollerOf(element: Element): Element | null {
  let parent = element.parentElement;
  while (parent && !/auto|scroll/.test(getComputedStyle(parent).overflowY)) {
    parent = parent.parentElement;
  }
  return parent;
}

/** How far the scroller's upper edge has gone past the element's. */
export function scrolledPast(element: Element, scroller: Element): number {
  return scroller.getBoundingClientRect().top - element.getBoundingClientRect().top;
}
