/*
 * Draws a checkbox as a button with an icon and a text. It has no output and doesn't tick itself:
 * the native click bubbles up to the host element, and the form must answer it by passing a new
 * `isTicked`.
 */
import { Component, input } from '@angular/core';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';

/** A line to tick. Its form listens to the tap. */
@Component({
  selector: 'form-tick-box',
  imports: [VexaIcon, VexaText],
  template: `
    <button type="button" role="checkbox" [attr.aria-checked]="isTicked()">
      <vexa-icon
        [name]="
          isTicked() ? 'vexa_icon_filled_square_checkbox' : 'vexa_icon_unfilled_square_checkbox'
        "
      />
      <vexa-text type="b2Medium">{{ text() }}</vexa-text>
    </button>
  `,
  styles: `
    :host {
      display: block;
    }
    button {
      --vexa-icon-font-size: 20px;
      --vexa-icon-color: var(--vexa-color-positive);

      display: flex;
      gap: var(--vexa-space-small);
      align-items: center;
      min-height: var(--vexa-touch-target);
      text-align: start;
    }
  `,
})
export class FormTickBox {
  /**
   * Drives both the icon and `aria-checked`, so screen readers hear what is shown.
   */
  readonly isTicked = input(false);
  readonly text = input<string>();
}
