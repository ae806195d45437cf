/*
 * Draws a strip with a small centred pin, both sized and coloured by custom properties that a
 * surrounding sheet can override. It is display only and handles no gestures itself.
 */
import { Component, booleanAttribute, input } from '@angular/core';

/** The bar at the top of a sheet that shows it can be pulled down. */
@Component({
  selector: 'vexa-draggable-top',
  template: `
    @if (!hideHeaderPin()) {
      <div class="pin"></div>
    }
  `,
  styles: `
    :host {
      display: block;
      flex: none;
      height: var(--vexa-draggable-top-height, 24px);
      overflow: hidden;
      border-radius: var(--vexa-draggable-top-radius, 24px) var(--vexa-draggable-top-radius, 24px) 0
        0;
      background: var(--vexa-draggable-top-bg-color, transparent);
      box-shadow: var(--vexa-draggable-top-box-shadow, none);
    }
    .pin {
      width: var(--vexa-draggable-pin-width, 40px);
      height: var(--vexa-draggable-pin-height, 6px);
      margin: var(--vexa-draggable-pin-margin-top, 12px) auto 0;
      border-radius: var(--vexa-draggable-pin-radius, 3px);
      background: var(--vexa-color-border);
    }
  `,
})
export class VexaDraggableTop {
  /**
   * Takes away just the pin; the strip keeps its height, so the content below does not move up.
   */
  readonly hideHeaderPin = input(false, { transform: booleanAttribute });
}
