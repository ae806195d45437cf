/*
 * Draws the common outline of the referrer landings and leaves gaps for what differs. Projected
 * content is sorted by selector: an element of class aboveImage goes between title and picture,
 * each vexa-button into the footer, and the rest below the picture. The selectors see only direct
 * children of the frame, so a button wrapped in another element would land below the picture
 * instead. The landing's analytics names for the FAQ link are built here, too.
 */
import { Component, booleanAttribute, computed, input } from '@angular/core';
import type { NavigationTarget } from '../../../core/navigation/navigation-target';
import { CategoryHeader } from '../../../shared/category-header/category-header';
import {
  CATEGORY_HEADER_CLICK_NAMES,
  type HeaderClickNames,
} from '../../../shared/category-header/click-names';
import { VexaTextHighlight } from '../../../shared/highlight/vexa-text-highlight';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaPageFooter } from '../../../shared/page-footer/vexa-page-footer';
import { VexaText } from '../../../shared/text/vexa-text';
import type { ReferrerInfo } from '../refer.records';

/**
 * Kept outside the class, so all frames hand the header the same object.
 */
const FAQS: NavigationTarget = { type: 'referrer_faq', label: 'View FAQs' };

/** What the landings have in common: header, title, picture, and the buttons at the bottom. */
@Component({
  selector: 'referrer-frame',
  imports: [CategoryHeader, VexaImage, VexaPageFooter, VexaText, VexaTextHighlight],
  host: { class: 'screen' },
  template: `
    <category-header
      isSearchDisabled
      isTransparent
      [isAlignLeft]="false"
      [alternateHeaderCta]="faqs"
      [clickAnalyticsObjectName]="clicks()"
    />
    <section class="screenSection">
      <vexa-text type="h2StyledText" role="heading" aria-level="1">
        {{ referrerInfo().heading }}
      </vexa-text>
      @if (showSubHeading() && referrerInfo().subHeading?.text) {
        <vexa-text-highlight
          type="b1Regular"
          [text]="referrerInfo().subHeading?.text"
          [highlightedText]="referrerInfo().subHeading?.highlightedText"
        />
      }
      <ng-content select=".aboveImage" />
      <vexa-image [src]="referrerInfo().imageUrl" [imgWidth]="230" [imgHeight]="212" />
      <ng-content />
    </section>
    <vexa-page-footer><ng-content select="vexa-button" /></vexa-page-footer>
  `,
  styles: `
    :host {
      --vexa-page-footer-box-shadow: none;

      background: linear-gradient(var(--vexa-color-offer-tint), var(--vexa-color-surface) 60%);
    }
    .screenSection {
      justify-items: center;
      padding-top: 0;
      text-align: center;
    }
    vexa-image {
      --vexa-image-wrapper-width: 230px;

      margin-block: var(--vexa-space-small);
    }
    /* What the vouchers have come to stays above the buttons. */
    @media (max-height: 740px) {
      vexa-image {
        margin-block: 0;
        zoom: 0.6;
      }
    }
    vexa-page-footer ::ng-deep vexa-button + vexa-button {
      margin-top: var(--vexa-space-small);
    }
  `,
})
export class ReferrerFrame {
  readonly referrerInfo = input.required<ReferrerInfo>();
  /**
   * The transform lets a landing switch it on by the bare attribute. Even then the subheading
   * needs a text to appear.
   */
  readonly showSubHeading = input(false, { transform: booleanAttribute });
  /**
   * The default suits the exhausted landing; the other one passes its own name.
   */
  readonly faqObjectName = input('referrer_faq_exhausted');

  protected readonly faqs = FAQS;
  /**
   * The spread comes first, so that the FAQ names replace the header's usual ones and the others
   * stay. For 'referrer_faq' the event becomes 'referrer_faq_click'.
   */
  protected readonly clicks = computed<HeaderClickNames>(() => ({
    ...CATEGORY_HEADER_CLICK_NAMES,
    ALTERNATE_CTA: {
      OBJECT_NAME: this.faqObjectName(),
      EVENT_NAME: `${this.faqObjectName()}_click`,
    },
  }));
}
