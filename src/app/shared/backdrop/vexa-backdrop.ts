import { Component, ViewEncapsulation } from '@angular/core';

/** Dims the page behind what lies over it. Its animations are global, as parents choose one by name. */
@Component({
  selector: 'vexa-backdrop',
  encapsulation: ViewEncapsulation.None,
  host: { 'aria-hidden': 'true' },
  template: '',
  styles: `
    :where(vexa-backdrop) {
      --vexa-backdrop-opacity: 1;
      --vexa-backdrop-position: fixed;
      --vexa-backdrop-bg-color: var(--vexa-color-backdrop);
      --vexa-backdrop-animation-name: fadeIn;
      --vexa-backdrop-animation-duration: 0.3s;
      --vexa-backdrop-animation-timing-function: forwards;

      position: var(--vexa-backdrop-position);
      z-index: 1000;
      inset: 0;
      background: var(--vexa-backdrop-bg-color);
      opacity: var(--vexa-backdrop-opacity);
      animation: var(--vexa-backdrop-animation-name) var(--vexa-backdrop-animation-duration)
        var(--vexa-backdrop-animation-timing-function);
      transition: top 0.3s;
    }
    @keyframes fadeIn {
      from {
        opacity: 0;
      }
    }
    @keyframes fadeOut {
      to {
        opacity: 0;
      }
    }
  `,
})
export class VexaBackdrop {}
