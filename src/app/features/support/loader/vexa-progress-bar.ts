/*
 * Draws a horizontal bar whose inner span is as wide, in percent of the host, as the one input
 * says.
 */
import { Component, input } from '@angular/core';

/** Keeps its place when it is given no percentage. */
@Component({
  selector: 'vexa-progress-bar',
  template: '<span [style.width.%]="percentage()"></span>',
  styles: `
    :host {
      display: block;
      min-width: 10%;
      height: var(--vexa-progress-bar-height, 6px);
      overflow: hidden;
      border-radius: var(--vexa-border-radius-round);
      background: var(--vexa-color-sunken);
    }
    span {
      display: block;
      width: 0;
      height: 100%;
      border-radius: inherit;
      background: var(--vexa-color-positive);
      transition: width var(--vexa-progress-bar-duration, 0s);
    }
  `,
})
export class VexaProgressBar {
  /**
   * Null or undefined takes the inline width away, so the stylesheet's width of 0 holds. Values
   * aren't clamped; above 100 the host cuts off the overflow.
   */
  readonly percentage = input<number | null>();
}
