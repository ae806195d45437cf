import { EMPTY, Observable } from 'rxjs';

/** Tells each time the element's visible part crosses a threshold, and at first how it stands. */
export function watchIntersection(
  element: Element,
  options?: IntersectionObserverInit,
): Observable<IntersectionObserverEntry> {
  if (!('IntersectionObserver' in globalThis)) return EMPTY;
  return new Observable((subscriber) => {
    const observer = new IntersectionObserver(
      (entries) => entries.forEach((entry) => subscriber.next(entry)),
      options,
    );
    observer.observe(element);
    return () => observer.disconnect();
  });
}

/** Below its first threshold an element counts as outside, though a part of it is in view. */
export const isIntersecting = (entry: IntersectionObserverEntry): boolean =>
  entry.isIntersecting || entry.intersectionRatio > 0;
