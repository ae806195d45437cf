/*
 * Lists a widget's search terms as chips within buttons, reports the list as one impression and a
 * tap as a click. A tap marks the coming search as one from the recent ones and then navigates to
 * the item's target. The widget service reads both term and target out of an item, so this
 * component knows little of the item's shape.
 */
import { Component, computed, inject, input } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaText } from '../../../shared/text/vexa-text';
import { SearchReferenceType } from '../../search/search.records';
import { SearchService } from '../../search/search.service';
import type { Widget, WidgetItem } from '../widget.records';
import { WidgetService } from '../widget.service';
import { RecentSearchChip } from './recent-search-chip';

/** What the customer has looked for lately; a tap looks for it again. */
@Component({
  selector: 'recent-searches-widget',
  imports: [RecentSearchChip, SaClick, SaImpression, VexaText],
  template: `
    @if (items(); as items) {
      <vexa-text type="h5Bold" role="heading" aria-level="2">{{
        widget()?.widgetData?.title
      }}</vexa-text>
      <div
        class="chips"
        saImpression
        saEventName="recent_search_impression"
        saObjectName="recent_search"
        [saAttributeList]="saAttributeList()"
      >
        @for (item of items; track $index) {
          <button
            type="button"
            saClick
            saEventName="recent_search_click"
            saObjectName="recent_search"
            [saObjectValue]="item.itemData.searchTerm"
            (click)="handleItemClick(item)"
          >
            <recent-search-chip [widgetItem]="item" />
          </button>
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
      padding: var(--vexa-space-medium);
    }
    .chips {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--vexa-space-small);
      padding-top: var(--vexa-space-small);
    }
    button {
      max-width: 100%;
      min-height: var(--vexa-touch-target);
      padding: 0;
    }
  `,
})
export class RecentSearchesWidget {
  private readonly searchService = inject(SearchService);
  private readonly widgetService = inject(WidgetService);
  private readonly routerService = inject(RouterService);

  readonly widget = input<Widget>();

  /**
   * Undefined while there is no widget or no list, which leaves out the heading as well as the
   * chips.
   */
  protected readonly items = computed(() => this.widget()?.widgetData.items);
  /**
   * The whole list travels as one JSON string in an array of one: a single term "milk" gives
   * {"recent_searches":[{"recent_search":"milk"}]}.
   */
  protected readonly saAttributeList = computed(() => [
    JSON.stringify({
      recent_searches: (this.items() ?? []).map((item) => ({
        recent_search: this.widgetService.getSearchTermFromWidgetItem(item),
      })),
    }),
  ]);

  /**
   * An item without a term leads nowhere, and leaves the search reference as it was.
   */
  protected handleItemClick(item: WidgetItem): void {
    if (!this.widgetService.getSearchTermFromWidgetItem(item)) return;
    // Set before navigating, so that the search opened by the target can already find where it
    // came from.
    this.searchService.setSearchReference(SearchReferenceType.RECENTS);
    this.routerService.navigateToTarget(this.widgetService.getTargetData(item));
  }
}
