/*
 * Shows a centred icon, title and subtitle, as a purely presentational block without outputs. The
 * title is exposed as a level two heading through its role, since the text component is not a
 * heading element by itself.
 */
import { Component, input } from '@angular/core';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';

@Component({
  selector: 'vexa-refund-success-details',
  imports: [VexaIcon, VexaText],
  template: `
    @if (iconImage()) {
      <vexa-icon [name]="iconImage()" />
    }
    <vexa-text type="h3Black" role="heading" aria-level="2">{{ title() }}</vexa-text>
    <vexa-text class="subtitle" type="b2Regular">{{ subtitle() }}</vexa-text>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--vexa-space-small);
      justify-items: center;
      padding: var(--vexa-space-large) var(--vexa-space-medium);
      text-align: center;
    }
    vexa-icon {
      --vexa-icon-color: var(--vexa-color-positive);
      --vexa-icon-font-size: 64px;
    }
    .subtitle {
      --vexa-text-color: var(--vexa-color-text-muted);
    }
  `,
})
export class VexaRefundSuccessDetails {
  /**
   * Null, undefined or an empty name leaves out the icon element, so the grid keeps no gap for it.
   */
  readonly iconImage = input<string | null>();
  readonly title = input<string | null>();
  readonly subtitle = input<string | null>();
}
