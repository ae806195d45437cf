import { Component, input } from '@angular/core';

/** A box that breathes in the place of what is still loading. Sizes in pixels. */
@Component({
  selector: 'shimmer',
  template: '',
  styles: `
    :host {
      display: block;
      width: var(--shimmer-width, 0);
      max-width: 100%;
      height: var(--shimmer-height, 0);
      margin-block: var(--shimmer-margin-top, 0) var(--shimmer-margin-bottom, 0);
      border-radius: var(--shimmer-border-radius);
      background: var(--shimmer-background-color, var(--vexa-color-skeleton));
      animation: breathe 1.2s ease-in-out infinite alternate;
    }
    @keyframes breathe {
      to {
        opacity: 0.5;
      }
    }
  `,
  host: { 'aria-hidden': 'true', '[style.width.px]': 'width()', '[style.height.px]': 'height()' },
})
export class Shimmer {
  readonly width = input<number>();
  readonly height = input<number>();
}
