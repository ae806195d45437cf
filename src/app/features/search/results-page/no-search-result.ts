/*
 * Tells the customer that a search led to nothing and offers a button to ask for the product. The
 * term that was searched for goes into the sentence on top, into the impression and into the
 * report of the button's click. The component does not navigate: it emits the click and leaves the
 * rest to its parent.
 */
import { Component, input, output } from '@angular/core';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaText } from '../../../shared/text/vexa-text';

/** Nothing was found: the shop would like to know what was wanted. */
@Component({
  selector: 'no-search-result',
  imports: [SaImpression, VexaButton, VexaImage, VexaText],
  template: `
    <section
      saImpression
      saEventName="no_search_result_impression"
      saObjectName="no_search_result"
      [saObjectValue]="searchTerm()"
    >
      @if (searchTerm()?.trim(); as term) {
        <vexa-text class="term" type="h5Bold" role="status"
          >We couldn’t find any results for&nbsp;‘{{ term }}’</vexa-text
        >
      }
      <div class="box">
        <div class="texts">
          <vexa-text type="h4Black" role="heading" aria-level="2"
            >But we always want to serve you the best!</vexa-text
          >
          <vexa-text type="b2Regular"
            >Is there a quellfair item you want us to stock up on? Let us know and we’ll do our best
            to get you the freshest! 🙌</vexa-text
          >
          <vexa-button
            text="Let us know"
            textType="bt2"
            icon="CIRCLE_RIGHT"
            iconPosition="right"
            saEventName="button_click"
            saObjectName="request_product"
            [saObjectValue]="searchTerm()"
            (handleClick)="handleSearchFeedbackClick.emit()"
          />
        </div>
        <vexa-image
          src="prod/media/assets/images/no-search-result.png"
          [imgWidth]="102"
          [imgHeight]="172"
        />
      </div>
    </section>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--vexa-space-medium);
    }
    .term {
      display: block;
      padding-bottom: var(--vexa-space-medium);
      overflow-wrap: anywhere;
    }
    .box {
      display: flex;
      align-items: flex-end;
      overflow: hidden;
      border-radius: var(--vexa-border-radius-large);
      background: var(--vexa-color-brand-tint);
    }
    .texts {
      display: grid;
      flex: 1;
      gap: var(--vexa-space-regular);
      justify-items: start;
      min-width: 0;
      padding: var(--vexa-space-medium) 0 var(--vexa-space-medium) var(--vexa-space-medium);
    }
  `,
})
export class NoSearchResult {
  /**
   * Trimmed for the sentence alone: " milk " is shown as "milk", while both reports carry it as it
   * came. A term that is null, empty or just blanks leaves the sentence out, and the box with the
   * button stays.
   */
  readonly searchTerm = input<string | null>();

  /**
   * Carries no term. The page that listens reads the term from its own state before it clears the
   * search.
   */
  readonly handleSearchFeedbackClick = output<void>();
}
