import { DOCUMENT, DestroyRef, type Signal, inject, signal } from '@angular/core';

/** How much of the page the on-screen keyboard covers, in px: nothing where the page shrinks with it. */
export function injectKeyboardHeight(): Signal<number> {
  const { body, defaultView } = inject(DOCUMENT);
  const viewport = defaultView?.visualViewport;
  const height = signal(0);
  if (!viewport) return height.asReadonly();

  const stop = new AbortController();
  const measure = () => {
    // A page that was zoomed in is cut off for another reason.
    const covered = body.clientHeight - viewport.height - viewport.offsetTop;
    height.set(viewport.scale > 1 ? 0 : Math.max(0, Math.round(covered)));
  };
  viewport.addEventListener('resize', measure, { signal: stop.signal });
  viewport.addEventListener('scroll', measure, { signal: stop.signal });
  const pageSize = new ResizeObserver(measure);
  pageSize.observe(body);
  inject(DestroyRef).onDestroy(() => {
    stop.abort();
    pageSize.disconnect();
  });
  return height.asReadonly();
}
