import { Component } from '@angular/core';

/** Pins its content to an edge of the page; the top one when nothing else is said. */
@Component({
  selector: 'vexa-sticky-wrapper',
  template: `<div class="sticky bottomBar"><ng-content /></div>`,
  styles: `
    .sticky {
      position: var(--vexa-sticky-wrapper-position, absolute);
      z-index: var(--vexa-sticky-wrapper-z-index);
      top: var(--vexa-sticky-wrapper-top, 0);
      right: var(--vexa-sticky-wrapper-right, 0);
      bottom: var(--vexa-sticky-wrapper-bottom, auto);
      left: var(--vexa-sticky-wrapper-left, 0);
      width: var(--vexa-sticky-wrapper-width, 100%);
      background: var(--vexa-sticky-wrapper-bg-color, transparent);
      box-shadow: var(--vexa-sticky-wrapper-box-shadow, none);
      transform: var(--vexa-sticky-wrapper-transform, translate3d(0, 0, 0));
      transition: var(--vexa-sticky-wrapper-transition-name, transform)
        var(--vexa-sticky-wrapper-transition-duration, 0.3s)
        var(--vexa-sticky-wrapper-transition-timing-function, ease-in-out);
    }
  `,
})
export class VexaStickyWrapper {}
