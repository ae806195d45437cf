/*
 * Shows a small card of advice for taking door photos and reports its display and its closing. The
 * texts are constants that feed both the template and the analytics attributes, so what is
 * reported matches what is shown. Closing emits an event and changes nothing here; the parent has
 * to take the card away.
 */
import { Component, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';

const HEADING = 'Some tips to click better images';
/**
 * The template tracks each row by its text, so the entries must differ from one another.
 */
const DO = ['Click in clear and proper light', 'Use portrait mode only', 'Image from 7 feet away'];
const DONT = 'No blurr or dark pictures';

/** How to take a photo that a rider can use. */
@Component({
  selector: 'vexa-address-quick-tips',
  imports: [SaClick, SaImpression, VexaIcon, VexaText],
  template: `
    <div
      class="tips"
      saImpression
      saObjectName="instruction"
      saEventName="banner_impression"
      [saObjectValue]="heading"
      [saAttributeList]="attributes()"
    >
      <img src="/assets/icons/bulb.png" alt="" width="20" height="20" />
      <vexa-text type="b3Bold">{{ heading }}</vexa-text>
      @for (tip of good; track tip) {
        <vexa-icon class="do" name="tick" />
        <vexa-text type="b3Regular">{{ tip }}</vexa-text>
      }
      <vexa-icon class="dont" name="cross" />
      <vexa-text type="b3Regular">{{ bad }}</vexa-text>
      <button
        type="button"
        class="iconButton"
        aria-label="Close"
        saClick
        saObjectName="cross"
        saEventName="button_click"
        saObjectValue="add_door_images"
        [saAttributeList]="attributes()"
        (click)="handleTipsClose.emit()"
      >
        <vexa-icon name="cross" />
      </button>
    </div>
  `,
  styles: `
    .tips {
      --vexa-icon-font-size: 12px;

      position: relative;
      display: grid;
      grid-template-columns: 20px 1fr;
      gap: var(--vexa-space-small);
      align-items: center;
      padding: var(--vexa-space-medium);
      border-radius: var(--vexa-border-radius-medium);
      background: var(--vexa-color-surface);
      box-shadow: var(--vexa-shadow-large);
    }
    .do {
      color: var(--vexa-color-positive);
    }
    .dont {
      color: var(--vexa-color-negative);
    }
    button {
      position: absolute;
      top: 0;
      right: 0;
    }
  `,
})
export class VexaAddressQuickTips {
  readonly saContextHasAddress = input<object>();
  readonly handleTipsClose = output<void>();

  protected readonly heading = HEADING;
  protected readonly good = DO;
  protected readonly bad = DONT;

  protected attributes(): string[] {
    // Joins the three good tips and the bad one with commas: "Click in clear and proper light,Use
    // portrait mode only,Image from 7 feet away,No blurr or dark pictures".
    const body_text = [...DO, DONT].join(',');
    // The context is spread last, so a key of the same name in it would win over `title_text` or
    // `body_text`; without a context the spread adds nothing.
    return [JSON.stringify({ title_text: HEADING, body_text, ...this.saContextHasAddress() })];
  }
}
