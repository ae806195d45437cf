/*
 * Draws a line of text with a full-width button below it, both filled from inputs. There is no
 * output for the tap: the native click bubbles from the button to the host element, where a parent
 * can bind `(click)`. The click and impression directives get the same object name and value, so
 * both are given the same identity.
 */
import { Component, input } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';

/** Under the results: takes what no list holds. The page listens to the tap. */
@Component({
  selector: 'vexa-address-add-custom-info',
  imports: [SaClick, SaImpression, VexaIcon, VexaText],
  template: `
    <vexa-text type="b2Regular">{{ subTitle() }}</vexa-text>
    <button
      type="button"
      saClick
      saImpression
      [saObjectName]="saObjectName()"
      [saObjectValue]="saObjectValue()"
    >
      <vexa-icon name="add_circle" />
      <vexa-text type="s1Bold">{{ title() }}</vexa-text>
    </button>
  `,
  styles: `
    :host {
      display: block;
      padding-block: var(--vexa-space-medium);
    }
    button {
      --vexa-icon-font-size: 20px;

      display: flex;
      gap: var(--vexa-space-small);
      align-items: center;
      width: 100%;
      min-height: var(--vexa-touch-target);
      color: var(--vexa-color-positive);
      text-align: start;
      overflow-wrap: anywhere;
    }
  `,
})
export class VexaAddressAddCustomInfo {
  readonly title = input('');
  /**
   * May be left unset; the text element is still drawn, with nothing in it.
   */
  readonly subTitle = input<string>();
  readonly saObjectName = input<string>();
  /**
   * The dash is what both directives receive when the parent binds no value.
   */
  readonly saObjectValue = input('-');
}
