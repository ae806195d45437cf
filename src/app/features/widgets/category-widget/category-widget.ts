/*
 * Turns the items of a widget into category tiles and opens the category list page for the tapped
 * one. The widget input feeds widgetData, from which the tiles are derived, so they follow when a
 * new widget arrives. A tap is reported first and then navigates with the query of the item's
 * target. The target's own type plays no part in this.
 */
import { Component, computed, inject, input } from '@angular/core';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaText } from '../../../shared/text/vexa-text';
import type { Widget, WidgetItem } from '../widget.records';
import { CategoryImageTile } from '../category-image-tile/category-image-tile';
import { ExploreLink } from '../content-widget/explore-link';
import { WIDGET_ANALYTICS } from '../widget-analytics';

const TILE = 'category_tile';

/** The shop's categories, each leading to its place on the page of all of them. */
@Component({
  selector: 'category-widget',
  imports: [CategoryImageTile, ExploreLink, SaImpression, VexaText],
  templateUrl: './category-widget.html',
  styleUrl: './category-widget.css',
})
export class CategoryWidget {
  private readonly routerService = inject(RouterService);
  private readonly analyticsService = inject(AnalyticsService);

  readonly widget = input<Widget>();

  protected readonly tileName = TILE;
  protected readonly impression = WIDGET_ANALYTICS.IMPRESSION.FEATURED_CATEGORIES;
  protected readonly exploreClick = WIDGET_ANALYTICS.CLICK.EXPLORE_ALL_CATEGORY_CLICK;
  protected readonly widgetData = computed(() => this.widget()?.widgetData ?? {});
  protected readonly saAttributeList = computed(() => this.getAnalyticsAttributesList());
  /**
   * Tiles carry the itemId as cat_id, whereas clicks carry the categoryId from the query: for item
   * 1 with categoryId '100' that is 1 and '100'.
   */
  protected readonly tiles = computed(() =>
    (this.widgetData().items ?? []).map((item) => ({
      item,
      categoryId: categoryIdOf(item),
      saAttributeList: this.getCategoryAttributeList(item.itemId),
    })),
  );

  handleCategoryClick(item: WidgetItem, position: number): void {
    this.sendCategoryClickAnalyticsEvent(item, position);
    const queryParams = queryParamsOf(item);
    // An item without query parameters is still reported but opens nothing.
    if (queryParams) void this.routerService.goToCategoryListPage({ queryParams });
  }

  private sendCategoryClickAnalyticsEvent(item: WidgetItem, position: number): void {
    this.analyticsService.trackClick({
      event_name: 'category_click',
      object_name: TILE,
      object_value: categoryIdOf(item),
      position: String(position),
      ...this.analyticsService.getAttributeMap(
        this.getCategoryAttributeList(queryParamsOf(item)?.['categoryId']),
      ),
    });
  }

  private getCategoryAttributeList(cat_id: unknown): string[] {
    return this.getAnalyticsAttributesList({ cat_id });
  }

  /**
   * The attributes travel as a list with one JSON string. Widget 7 with cat_id '100' gives
   * {"widget_id":"7","cat_id":"100"}; an undefined cat_id drops out of the JSON.
   */
  private getAnalyticsAttributesList(own: Record<string, unknown> = {}): string[] {
    const widgetId = String(this.widget()?.widgetId ?? '');
    return [JSON.stringify({ [WIDGET_ANALYTICS.ATTRIBUTES.WIDGET_ID]: widgetId, ...own })];
  }
}

const queryParamsOf = ({ itemData }: WidgetItem) => itemData.target?.data?.queryParams;

/**
 * Gives text in every case, so a missing target or categoryId becomes an empty string and not
 * 'undefined'.
 */
const categoryIdOf = (item: WidgetItem): string =>
  String(queryParamsOf(item)?.['categoryId'] ?? '');
