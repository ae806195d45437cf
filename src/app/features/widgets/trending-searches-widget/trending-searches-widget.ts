/*
 * Shows search terms as a grid of picture buttons, four to a row, and navigates to an item's
 * target on a tap. The template passes over an item that has neither a term nor a picture, and
 * tracks the items by position, so equal terms do no harm. Title case is for the eye only: the
 * click reports the term as it came. One impression covers the whole grid, while each button
 * reports its own clicks.
 */
import { Component, computed, inject, input } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { RouterService } from '../../../core/navigation/router.service';
import { UtilService } from '../../../core/text/util.service';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaText } from '../../../shared/text/vexa-text';
import { SearchReferenceType } from '../../search/search.records';
import { SearchService } from '../../search/search.service';
import type { Widget, WidgetItem } from '../widget.records';
import { WidgetService } from '../widget.service';

/** What others look for, in pictures. */
@Component({
  selector: 'trending-searches-widget',
  imports: [SaClick, SaImpression, VexaIcon, VexaImage, VexaText],
  template: `
    @if (items(); as items) {
      <div class="title">
        <vexa-icon name="TRENDING" />
        <vexa-text type="h5Bold" role="heading" aria-level="2">{{
          widget()?.widgetData?.title
        }}</vexa-text>
      </div>
      <div
        class="terms"
        saImpression
        saEventName="trending_search_impression"
        saObjectName="trending_search"
        [saAttributeList]="saAttributeList()"
      >
        @for (item of items; track $index) {
          @if (item.itemData.searchTerm || item.itemData.image) {
            <button
              type="button"
              saClick
              saEventName="trending_search_click"
              saObjectName="trending_search"
              [saObjectValue]="item.itemData.searchTerm"
              (click)="handleItemClick(item)"
            >
              <vexa-image
                priorityImage
                [src]="item.itemData.image"
                [imgWidth]="78"
                [imgHeight]="78"
              />
              <vexa-text type="b3Medium">{{
                utilService.toTitleCase(item.itemData.searchTerm ?? '')
              }}</vexa-text>
            </button>
          }
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
      padding: var(--vexa-space-medium);
    }
    .title {
      --vexa-icon-font-size: 18px;
      --vexa-icon-color: var(--vexa-color-positive);

      display: flex;
      gap: var(--vexa-space-small);
      align-items: center;
    }
    .terms {
      display: grid;
      grid-template-columns: repeat(4, minmax(0, 1fr));
      gap: var(--vexa-space-medium) var(--vexa-space-regular);
      padding-top: var(--vexa-space-regular);
    }
    button {
      display: grid;
      gap: var(--vexa-space-small);
      align-content: start;
      justify-items: center;
      padding: 0;
      text-align: center;
    }
    vexa-image {
      --vexa-image-border-radius: var(--vexa-border-radius-medium);
    }
  `,
})
export class TrendingSearchesWidget {
  private readonly searchService = inject(SearchService);
  private readonly widgetService = inject(WidgetService);
  private readonly routerService = inject(RouterService);
  /**
   * Protected, unlike the other services, because the template calls `toTitleCase` and can't reach
   * private members.
   */
  protected readonly utilService = inject(UtilService);

  readonly widget = input<Widget>();

  /**
   * Undefined while there is no widget or it has no `items`, and then the template draws nothing.
   * An empty list is truthy, so it still draws the title.
   */
  protected readonly items = computed(() => this.widget()?.widgetData.items);
  /**
   * One JSON string in a list. Terms `milk` and `bread` give
   * `{"trending_searches":[{"trending_search":"milk"},{"trending_search":"bread"}]}`, and no items
   * give an empty inner list. Items that the template passes over are still in it, as nothing is
   * filtered here.
   */
  protected readonly saAttributeList = computed(() => [
    JSON.stringify({
      trending_searches: (this.items() ?? []).map((item) => ({
        trending_search: this.widgetService.getSearchTermFromWidgetItem(item),
      })),
    }),
  ]);

  protected handleItemClick(item: WidgetItem): void {
    // Comes before the navigation, so that a screen which reads the reference as it opens finds
    // this search marked as trending, and not the value left by an earlier one.
    this.searchService.setSearchReference(SearchReferenceType.TRENDING);
    this.routerService.navigateToTarget(this.widgetService.getTargetData(item));
  }
}
