import { DestroyRef, ElementRef, afterNextRender, inject } from '@angular/core';

/**
 * Runs while the page around a piece is in front, and anew each time it comes back. What `start`
 * returns ends it: when another page covers this one, and with the piece.
 */
export function whileInFront(start: () => () => void): void {
  const element = inject<ElementRef<Element>>(ElementRef).nativeElement;
  const destroyRef = inject(DestroyRef);
  let end: (() => void) | undefined;
  const enter = () => (end ??= start());
  const leave = () => {
    end?.();
    end = undefined;
  };

  // Only then it stands in its page. What lies outside the pages is always in front.
  afterNextRender(() => {
    const page = element.closest('ion-router-outlet > *');
    // Events of the page and no effects: those stand still while it is covered.
    page?.addEventListener('ionViewWillEnter', enter);
    page?.addEventListener('ionViewDidLeave', leave);
    destroyRef.onDestroy(() => {
      page?.removeEventListener('ionViewWillEnter', enter);
      page?.removeEventListener('ionViewDidLeave', leave);
      leave();
    });
    if (!page?.classList.contains('ion-page-hidden')) enter();
  });
}
