/*
 * Draws a card for each item, with an image, a title, paragraphs made of text runs and, if the
 * item has a cta text, a button that leads to a question. The cta's action serves as the
 * question's id. A click hands that id to the adapter and then scrolls to the question after the
 * next render, so this component and the FAQ section share nothing but the id.
 */
import { Component, DOCUMENT, Injector, afterNextRender, inject, input } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaText } from '../../../shared/text/vexa-text';
import { AboutAdapter } from '../about.adapter';
import type { AboutWidgetData } from '../about.records';
import { AboutTitle } from './about-title';
import { scrollToQuestion } from './scroll-to-question';

@Component({
  selector: 'about-multiple-card',
  imports: [AboutTitle, SaClick, VexaImage, VexaText],
  host: { class: 'screenSection' },
  template: `
    <about-title [title]="data().title" />
    @for (item of data().items; track $index) {
      <div class="card">
        <vexa-image [src]="item.image" [imgWidth]="102" [imgHeight]="102" />
        <div class="texts">
          <vexa-text type="h5Black">{{ item.title }}</vexa-text>
          @for (paragraph of item.label; track $index) {
            <p class="b3Regular">
              @for (run of paragraph.texts; track $index) {
                <span>{{ run.text }}</span>
              }
            </p>
          }
          @if (item.cta?.text) {
            <button
              type="button"
              saClick
              saObjectName="read_more"
              saEventName="button_click"
              [saObjectValue]="item.cta?.action"
              (click)="readMore(item.cta?.action)"
            >
              <vexa-text type="h2Medium">{{ item.cta?.text }}</vexa-text>
              <img src="/assets/link-arrow.svg" alt="" />
            </button>
          }
        </div>
      </div>
    }
  `,
  styles: `
    .card {
      display: flex;
      gap: var(--vexa-space-regular);
      padding: var(--vexa-space-regular);
      border: 1px solid var(--vexa-color-border);
    }
    vexa-image {
      --vexa-image-wrapper-width: 102px;
      --vexa-image-wrapper-height: 102px;
      --vexa-image-border-radius: var(--vexa-border-radius-small);
    }
    .texts {
      flex: 1;
      min-width: 0;
    }
    p {
      margin: var(--vexa-space-tiny) 0 0;
    }
    button {
      display: flex;
      gap: var(--vexa-space-tiny);
      align-items: center;
      min-height: var(--vexa-touch-target);
      color: var(--vexa-color-positive);
    }
  `,
})
export class AboutMultipleCard {
  private readonly aboutAdapter = inject(AboutAdapter);
  private readonly document = inject(DOCUMENT);
  /**
   * Kept for readMore, which runs on a click and so outside the injection context that
   * afterNextRender otherwise needs.
   */
  private readonly injector = inject(Injector);

  readonly data = input<AboutWidgetData>({});

  /**
   * Takes the id of the question to open, which must equal the id of an item in an FAQ section for
   * the scroll to find its element.
   */
  protected readMore(id = ''): void {
    this.aboutAdapter.updateAccordion(id);
    // Measuring has to wait for the render: opening one question and closing another changes the
    // heights, so a position read now would be out of date.
    afterNextRender(() => scrollToQuestion(this.document, id), { injector: this.injector });
  }
}
