/*
 * Shows the message as an alert, and renders nothing while it is null, undefined or empty.
 */
import { Component, input } from '@angular/core';
import { VexaText } from '../text/vexa-text';

/** The line under a field that says what is wrong with it. */
@Component({
  selector: 'vexa-form-error',
  imports: [VexaText],
  template: `@if (errMsg()) {
    <vexa-text
      type="b3Medium"
      role="alert"
      [class]="warningType() === 'soft' ? 'softError' : 'error'"
    >
      {{ errMsg() }}
    </vexa-text>
  }`,
  styles: `
    .error {
      --vexa-text-color: var(--vexa-color-negative);
    }
    .softError {
      --vexa-text-color: var(--vexa-color-text-muted);
    }
  `,
})
export class VexaFormError {
  readonly errMsg = input<string | null>();
  /**
   * Only the exact value 'soft' gives the muted colour; anything else, or nothing, gives the
   * negative one.
   */
  readonly warningType = input<string | null>();
}
