/*
 * Shows a tinted box with up to three rows: a heading, an advice and a warning. The input may be
 * null or unset; `tips` turns that into an empty object, from which both the template and the
 * analytics attributes read. Rows appear independently, but the box and its impression directive
 * are there even when no text is.
 */
import { Component, computed, input } from '@angular/core';
import { SaImpression } from '../../../core/analytics/sa-impression';
import type { AddressFlowParams } from '../address-flow-params';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';

/**
 * Each text is optional, and an empty one counts as missing, because the template tests for
 * truthiness before it draws the row with its icon.
 */
export interface SearchTips {
  heading?: string;
  do?: string;
  dont?: string;
}

/** What to type, and what not. */
@Component({
  selector: 'vexa-apartment-name-info-v2',
  imports: [SaImpression, VexaIcon, VexaText],
  template: `
    <div
      class="tips"
      saImpression
      saObjectName="instructions"
      saEventName="banner_impression"
      [saObjectValue]="tips().heading ?? ''"
      [saAttributeList]="attributes()"
    >
      @if (tips().heading; as heading) {
        <img src="/assets/icons/bulb.png" alt="" width="20" height="20" />
        <vexa-text type="b3Bold">{{ heading }}</vexa-text>
      }
      @if (tips().do; as text) {
        <vexa-icon class="do" name="tick" />
        <vexa-text type="b3Regular">{{ text }}</vexa-text>
      }
      @if (tips().dont; as text) {
        <vexa-icon class="dont" name="cross" />
        <vexa-text type="b3Regular">{{ text }}</vexa-text>
      }
    </div>
  `,
  styles: `
    :host {
      display: block;
      flex: none;
      padding: var(--vexa-space-tiny) var(--vexa-space-medium) 0;
    }
    .tips {
      display: grid;
      grid-template-columns: 20px 1fr;
      gap: var(--vexa-space-tiny) var(--vexa-space-small);
      align-items: center;
      justify-items: start;
      padding: var(--vexa-space-regular);
      border-radius: var(--vexa-border-radius-medium);
      background: var(--vexa-color-brand-tint);
    }
    vexa-icon {
      --vexa-icon-font-size: 12px;

      justify-self: center;
    }
    .do {
      color: var(--vexa-color-positive);
    }
    .dont {
      color: var(--vexa-color-negative);
    }
  `,
})
export class VexaApartmentNameInfoV2 {
  /**
   * Null is allowed beside undefined, so a parent can pass on a setting that has no tips.
   */
  readonly infoLabelText = input<SearchTips | null>();
  readonly saContextHasAddress = input<AddressFlowParams>();

  /**
   * The fallback object lets the readers below use plain property access without a null check.
   */
  protected readonly tips = computed(() => this.infoLabelText() ?? {});
  /**
   * Missing texts become empty strings so that their keys stay in the JSON. With only `do` set to
   * "Full name", the body has that text in `body_text_do` and empty strings for the title and
   * `body_text_dont`. The context is spread first, so these keys win over equal names in it.
   */
  protected readonly attributes = computed(() => [
    JSON.stringify({
      ...this.saContextHasAddress(),
      title_text: this.tips().heading ?? '',
      body_text_do: this.tips().do ?? '',
      body_text_dont: this.tips().dont ?? '',
    }),
  ]);
}
