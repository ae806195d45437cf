/*
 * Draws the questions as accordions under an optional title. Which one is open isn't kept here: it
 * comes in with each item's collapse flag, so a change in the store reaches the accordions through
 * the data input. Without items only the band is drawn.
 */
import { Component, input } from '@angular/core';
import { Accordion } from '../../../shared/accordion/accordion';
import { VexaText } from '../../../shared/text/vexa-text';
import type { AboutItem, AboutWidgetData } from '../about.records';

/**
 * The hr above each accordion carries the question's id, which makes it the element that
 * scrollToQuestion looks up; without it a jump finds nothing. An item with no collapse flag counts
 * as open, since expand is its negation.
 */
@Component({
  selector: 'about-faq-section',
  imports: [Accordion, VexaText],
  template: `
    <div class="band"></div>
    @if (data().items?.length) {
      <section class="screenSection">
        @if (data().title) {
          <vexa-text class="title" type="h4Black" role="heading" aria-level="2">
            {{ data().title }}
          </vexa-text>
        }
        <div>
          @for (item of data().items; track $index) {
            <hr [id]="item.id" />
            <accordion
              saObjectName="faqs"
              saEventName="accordion_click"
              [title]="item.title"
              [expand]="!item.collapse"
              [saAttributeList]="attributesOf(item)"
            >
              @for (block of item.data; track $index) {
                @if (block.title) {
                  <vexa-text type="b2Medium">{{ block.title }}</vexa-text>
                }
                @for (sentence of block.sentences; track $index) {
                  <vexa-text class="sentence" type="b3Regular">{{ sentence }}</vexa-text>
                }
              }
            </accordion>
          }
        </div>
      </section>
    }
  `,
  styles: `
    .band {
      height: 8px;
      background: var(--vexa-color-page);
    }
    .title {
      text-transform: uppercase;
    }
    hr {
      height: 1px;
      margin: 0;
      border: 0;
      background: var(--vexa-color-border);
    }
    .sentence {
      --vexa-text-color: var(--vexa-color-text-secondary);

      padding-bottom: var(--vexa-space-small);
    }
  `,
})
export class AboutFaqSection {
  readonly data = input<AboutWidgetData>({});

  /**
   * Packs the question and its answer into one JSON string within a list. The id and the collapse
   * flag stay out, so opening a question doesn't change the text.
   */
  protected attributesOf({ title, data }: AboutItem): string[] {
    return [JSON.stringify({ title, text: data })];
  }
}
