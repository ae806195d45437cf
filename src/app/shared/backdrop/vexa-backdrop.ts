import { Component } from '@angular/core';

/** Dims the page behind what lies over it. */
@Component({
  selector: 'vexa-backdrop',
  host: { 'aria-hidden': 'true' },
  template: '',
  styles: `
    :host {
      position: var(--vexa-backdrop-position, fixed);
      z-index: 1000;
      inset: 0;
      background: var(--vexa-backdrop-bg-color, var(--vexa-color-backdrop));
      opacity: var(--vexa-backdrop-opacity, 1);
      animation: var(--vexa-backdrop-animation-name, fadeIn)
        var(--vexa-backdrop-animation-duration, 0.3s)
        var(--vexa-backdrop-animation-timing-function, forwards);
      transition: top 0.3s;
    }
  `,
})
export class VexaBackdrop {}
