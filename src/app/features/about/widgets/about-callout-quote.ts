/*
 * Shows a tinted card with the title and subtitle of the widget's first item and a button that
 * opens the support chat. The content comes in through the data input, and the computed first
 * narrows it to the one item the template reads. The button takes only its text from the item; its
 * click goes straight to the chat service.
 */
import { Component, computed, inject, input } from '@angular/core';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaText } from '../../../shared/text/vexa-text';
import { FreshChatService } from '../../support/fresh-chat.service';
import type { AboutWidgetData } from '../about.records';

@Component({
  selector: 'about-callout-quote',
  imports: [VexaButton, VexaText],
  template: `
    <div class="band"></div>
    <div class="screenSection">
      <div class="card">
        <div class="texts">
          <vexa-text type="b2Bold">{{ first()?.title }}</vexa-text>
          <vexa-text type="b3Regular">{{ first()?.subtitle }}</vexa-text>
        </div>
        <vexa-button
          textType="bt5"
          saObjectName="contact_us"
          saEventName="button_click"
          [text]="first()?.cta?.text"
          (handleClick)="freshChatService.initiateChat()"
        />
      </div>
    </div>
  `,
  styles: `
    .band {
      height: 8px;
      background: var(--vexa-color-page);
    }
    .card {
      display: flex;
      gap: var(--vexa-space-regular);
      align-items: center;
      border-left: 4px solid var(--vexa-color-positive);
      background: var(--vexa-color-brand-tint);
    }
    .texts {
      flex: 1;
    }
  `,
})
export class AboutCalloutQuote {
  protected readonly freshChatService = inject(FreshChatService);

  readonly data = input<AboutWidgetData>({});
  /**
   * Undefined while there are no items, which is why the template reads each field with ?. and the
   * card then shows without texts.
   */
  protected readonly first = computed(() => this.data().items?.[0]);
}
