/*
 * Shows one banner with a button under it, both leading to the category list page. Only the first
 * item of the data input is used, and without an item or its banner the whole section is left out,
 * title included. Impressions and clicks are reported under one object name.
 */
import { Component, computed, inject, input } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaImage } from '../../../shared/image/vexa-image';
import type { AboutWidgetData } from '../about.records';
import { AboutTitle } from './about-title';

/**
 * The image and the button send the same click event, so saObjectValue is what tells them apart:
 * 'image' or 'explore_all_button'. The image has no text of its own, so the inner button takes the
 * item's cta text as its aria-label.
 */
@Component({
  selector: 'about-curated-collection',
  imports: [AboutTitle, SaClick, SaImpression, VexaButton, VexaImage],
  template: `
    @if (first(); as item) {
      @if (item.banner) {
        <section class="screenSection">
          <about-title [title]="data().title" />
          <div
            saImpression
            saObjectName="curated_collection"
            saEventName="curated_collection_impression"
          >
            <button
              type="button"
              saClick
              saObjectName="curated_collection"
              saObjectValue="image"
              saEventName="curated_collection_click"
              [attr.aria-label]="item.cta?.text"
              (click)="routerService.goToCategoryListPage()"
            >
              <vexa-image [src]="item.banner" [aspectRatio]="1.8" />
            </button>
          </div>
          <vexa-button
            class="mainButton"
            textType="bt3"
            saObjectName="curated_collection"
            saObjectValue="explore_all_button"
            saEventName="curated_collection_click"
            [text]="item.cta?.text"
            (handleClick)="routerService.goToCategoryListPage()"
          />
        </section>
      }
    }
  `,
  styles: `
    button {
      display: block;
      width: 100%;
      padding: 0;
    }
    vexa-image {
      --vexa-image-border-radius: var(--vexa-border-radius-medium);
    }
  `,
})
export class AboutCuratedCollection {
  protected readonly routerService = inject(RouterService);

  readonly data = input<AboutWidgetData>({});
  protected readonly first = computed(() => this.data().items?.[0]);
}
