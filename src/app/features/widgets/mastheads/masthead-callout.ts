/*
 * Draws a centred line of text with the same ornament on either side, the left one turned by half
 * a circle so that a single picture serves both ends.
 */
import { Component, input } from '@angular/core';
import { VexaText } from '../../../shared/text/vexa-text';

/** A line between two flourishes. */
@Component({
  selector: 'masthead-callout',
  imports: [VexaText],
  template: `
    <img class="turned" src="/assets/homeHeaderDecoratorRight.svg" alt="" />
    <vexa-text type="b3Regular">{{ text() }}</vexa-text>
    <img src="/assets/homeHeaderDecoratorRight.svg" alt="" />
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: var(--vexa-space-small);
      padding: 0 var(--vexa-space-medium) 18px;
      text-align: center;
    }
    vexa-text {
      --vexa-text-color: var(--vexa-color-text-secondary);
    }
    .turned {
      transform: rotate(180deg);
    }
  `,
})
export class MastheadCallout {
  /**
   * May be left out: Angular prints undefined as nothing, and the two ornaments are drawn all the
   * same.
   */
  readonly text = input<string>();
}
