/*
 * Draws the blocks of an answer in their given order and opens the target of those that can be
 * tapped. The component type picks the markup: a link shows the text in its data, a hyperlink its
 * name, and other types become plain paragraphs. Both kinds of button end in the same click
 * handler.
 */
import { Component, inject, input } from '@angular/core';
import { RouterService } from '../../../../core/navigation/router.service';
import type { SupportNode } from '../../support.records';

/** The blocks of an answer, one under the other. */
@Component({
  selector: 'vexa-support-faq-template',
  template: `
    @for (entry of faqTemplate(); track $index) {
      @switch (entry.component_type) {
        @case ('link') {
          <button type="button" class="b1Regular" (click)="handleClick(entry)">
            {{ entry.data?.text }}
          </button>
        }
        @case ('hyperlink') {
          <button type="button" class="b1Regular" (click)="handleClick(entry)">
            {{ entry.name }}
          </button>
        }
        @default {
          <p class="b1Regular">{{ entry.name }}</p>
          @if (entry.component_type === 'paragraph' && entry.description) {
            <p class="b1Regular">{{ entry.description }}</p>
          }
        }
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--vexa-space-regular);
      /* Answers hold web addresses. */
      overflow-wrap: anywhere;
    }
    p {
      margin: 0;
    }
    button {
      justify-self: start;
      min-height: var(--vexa-touch-target);
      padding: 0;
      color: var(--vexa-color-positive);
      text-align: start;
    }
  `,
})
export class VexaSupportFaqTemplate {
  private readonly routerService = inject(RouterService);

  readonly faqTemplate = input<SupportNode[]>();

  protected handleClick({ data, expand_template: links }: SupportNode): void {
    // A block without nav data keeps its address as the name of its first expanded template.
    const address = links?.[0]?.name;
    // Nav data wins over the address when a block has both; with neither, the tap does nothing.
    if (data?.nav) this.routerService.navigateUrlByType(data.nav.url, data.nav.type);
    else if (address) void this.routerService.goToUrl(address);
  }
}
