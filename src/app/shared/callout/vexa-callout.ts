/*
 * Shows a bordered note with an optional icon, title and description. The parent passes the texts
 * and their styles as one object and the icon separately, and the template leaves out whatever is
 * empty. Colours, spacing and the frame can be changed from outside through custom CSS properties
 * with defaults.
 */
import { Component, input } from '@angular/core';
import { VexaImage } from '../image/vexa-image';
import type { TextType } from '../text/text-type';
import { VexaText } from '../text/vexa-text';

/**
 * Any field may be missing or null, so a backend object with gaps can be passed as it is.
 */
export interface CalloutData {
  title?: string | null;
  /**
   * Falls back to 'b2Bold' when null or absent.
   */
  titleType?: TextType | null;
  description?: string | null;
  /**
   * Falls back to 'b3Regular' when null or absent.
   */
  descriptionType?: TextType | null;
}

/** A framed note. */
@Component({
  selector: 'vexa-callout',
  imports: [VexaImage, VexaText],
  template: `
    @if (iconUrl(); as url) {
      <vexa-image useDirectURL [src]="url" />
    }
    <div class="texts">
      @if (data()?.title; as title) {
        <vexa-text class="title" [type]="data()?.titleType || 'b2Bold'">{{ title }}</vexa-text>
      }
      @if (data()?.description; as description) {
        <vexa-text class="description" [type]="data()?.descriptionType || 'b3Regular'">{{
          description
        }}</vexa-text>
      }
    </div>
  `,
  styles: `
    :host {
      display: flex;
      align-items: flex-start;
      gap: var(--vexa-space-small);
      margin-top: var(--vexa-callout-container-margin-top, 0);
      margin-bottom: var(--vexa-callout-container-margin-bottom, 0);
      padding: var(--vexa-callout-padding, 14px 16px);
      border: 1px solid var(--vexa-callout-border-color, var(--vexa-color-border));
      border-radius: var(--vexa-callout-border-radius, var(--vexa-border-radius-small));
      background: var(--vexa-callout-background-color, var(--vexa-color-info-tint));
    }
    vexa-image {
      --vexa-image-width: 20px;
      --vexa-image-height: 20px;
    }
    .texts {
      min-width: 0;
    }
    .title {
      --vexa-text-color: var(--vexa-callout-title-color, var(--vexa-color-slate));

      opacity: var(--vexa-callout-title-text-opacity, 0.7);
    }
    .description {
      --vexa-text-color: var(--vexa-callout-description-color, var(--vexa-color-text-secondary));
    }
    .title + .description {
      margin: var(--vexa-callout-description-margin, 4px 0 0);
    }
  `,
})
export class VexaCallout {
  /**
   * Without data the texts disappear, but the host keeps its border and padding; a parent that
   * wants no frame has to leave out the whole callout.
   */
  readonly data = input<CalloutData | null>();
  /**
   * Handed to the image as a direct URL; without one no image is rendered.
   */
  readonly iconUrl = input<string | null>();
}
