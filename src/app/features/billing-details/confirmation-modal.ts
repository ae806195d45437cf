/*
 * Shows one of two views from its inputs: a loader with the loading texts, or a tick with the
 * success texts. It keeps no state and doesn't open or close the dialog around it; that is up to
 * the component that uses it.
 */
import { Component, input } from '@angular/core';
import { VexaIcon } from '../../shared/icon/vexa-icon';
import { VexaLoader } from '../../shared/loader/vexa-loader';
import { VexaText } from '../../shared/text/vexa-text';

/** In a central modal: how far a save is. */
@Component({
  selector: 'confirmation-modal',
  imports: [VexaIcon, VexaLoader, VexaText],
  template: `
    @if (isLoading()) {
      <vexa-loader />
      <vexa-text type="h3Black">{{ loadingTitle() }}</vexa-text>
      <vexa-text type="b1Regular">{{ loadingSubtitle() }}</vexa-text>
    } @else if (success()) {
      <vexa-icon name="tick" />
      <vexa-text type="h3Black">{{ successTitle() }}</vexa-text>
      <vexa-text type="b1Regular">{{ successSubtitle() }}</vexa-text>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--vexa-space-regular);
      align-content: center;
      justify-items: center;
      min-height: 280px;
      padding: var(--vexa-space-extra-large) var(--vexa-space-large);
      text-align: center;
    }
    vexa-loader {
      --vexa-loader-width: 100px;
      --vexa-loader-height: 100px;
      --vexa-loader-border-width: 10px;
    }
    vexa-icon {
      --vexa-icon-font-size: 40px;
      --vexa-icon-color: var(--vexa-color-on-dark);
      --vexa-icon-wrapper-size: 100px;

      border-radius: var(--vexa-border-radius-round);
      background: var(--vexa-color-positive);
    }
  `,
})
export class ConfirmationModal {
  /**
   * Checked first, so the loader stays as long as this is true, even if success is already set.
   */
  readonly isLoading = input(false);
  /**
   * With both flags false nothing is drawn, but the host keeps its minimum height.
   */
  readonly success = input(false);
  /**
   * All four texts are optional; a missing one leaves its line empty.
   */
  readonly loadingTitle = input<string>();
  readonly loadingSubtitle = input<string>();
  readonly successTitle = input<string>();
  readonly successSubtitle = input<string>();
}
