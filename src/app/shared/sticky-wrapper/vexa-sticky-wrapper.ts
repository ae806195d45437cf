import { Component } from '@angular/core';

/** Pins its content to an edge of the screen; the top one when nothing else is said. */
@Component({
  selector: 'vexa-sticky-wrapper',
  template: `<div class="box"><ng-content /></div>`,
  styles: `
    :host {
      --vexa-sticky-wrapper-position: absolute;
      --vexa-sticky-wrapper-top: 0;
      --vexa-sticky-wrapper-bottom: auto;
      --vexa-sticky-wrapper-left: 0;
      --vexa-sticky-wrapper-right: 0;
      --vexa-sticky-wrapper-width: 100%;
      --vexa-sticky-wrapper-bg-color: transparent;
      --vexa-sticky-wrapper-transform: translate3d(0, 0, 0);
      --vexa-sticky-wrapper-transition-name: transform;
      --vexa-sticky-wrapper-transition-duration: 0.3s;
      --vexa-sticky-wrapper-transition-timing-function: ease-in-out;
      --vexa-sticky-wrapper-box-shadow: none;
    }
    .box {
      position: var(--vexa-sticky-wrapper-position);
      z-index: var(--vexa-sticky-wrapper-z-index);
      top: var(--vexa-sticky-wrapper-top);
      right: var(--vexa-sticky-wrapper-right);
      bottom: var(--vexa-sticky-wrapper-bottom);
      left: var(--vexa-sticky-wrapper-left);
      width: var(--vexa-sticky-wrapper-width);
      background: var(--vexa-sticky-wrapper-bg-color);
      box-shadow: var(--vexa-sticky-wrapper-box-shadow);
      transform: var(--vexa-sticky-wrapper-transform);
      transition: var(--vexa-sticky-wrapper-transition-name)
        var(--vexa-sticky-wrapper-transition-duration)
        var(--vexa-sticky-wrapper-transition-timing-function);
    }
  `,
})
export class VexaStickyWrapper {}
