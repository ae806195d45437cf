import { Component, input } from '@angular/core';

/** A plain box in the place of what is still loading. Sizes in pixels. */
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
      border-radius: var(--shimmer-border-radius, 0);
      background: var(--shimmer-background-color, var(--vexa-color-skeleton));
    }
  `,
  host: { 'aria-hidden': 'true', '[style.width.px]': 'width()', '[style.height.px]': 'height()' },
})
export class Shimmer {
  readonly width = input<number>();
  readonly height = input<number>();
}
