/*
 * Holds the data of a banner that recommends a collection among the search results. The widget
 * input supplies both the content and the analytics values derived from it, and a click on the
 * banner is reported with a navigation target, so that the parent decides on the navigation.
 */
import { Component, computed, input, output } from '@angular/core';
import { SaClick } from '../../../../core/analytics/sa-click';
import { SaImpression } from '../../../../core/analytics/sa-impression';
import type { NavigationTarget } from '../../../../core/navigation/navigation-target';
import { VexaTextHighlight } from '../../../../shared/highlight/vexa-text-highlight';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../../shared/image/vexa-image';
import { VexaText } from '../../../../shared/text/vexa-text';
import type { Widget } from '../../../widgets/widget.records';

/** Recommends a collection beside what was found. */
@Component({
  selector: 'search-banner-collection',
  imports: [SaClick, SaImpression, VexaIcon, VexaImage, VexaText, VexaTextHighlight],
  templateUrl: './search-banner-collection.html',
  styleUrl: './search-banner-collection.css',
})
export class SearchBannerCollection {
  readonly widget = input.required<Widget>();
  /**
   * May be left out or null: spreading either into the attributes adds nothing.
   */
  readonly analyticsAttributeMeta = input<Record<string, unknown> | null>();

  readonly handleCollectionBannerClick = output<NavigationTarget>();

  /**
   * Turned into text, whatever type the id has in the widget.
   */
  protected readonly widgetId = computed(() => String(this.widget().widgetId));
  /**
   * A list with one JSON text. The widget's own title, body and collection_id come after the
   * spread, so they win over keys of the same name in the given meta. When the target or its data
   * are missing, collection_id is undefined and JSON.stringify leaves the key out.
   */
  protected readonly saAttributeList = computed(() => {
    const { title, subtitle, target } = this.widget().widgetData;
    return [
      JSON.stringify({
        ...this.analyticsAttributeMeta(),
        title,
        body: subtitle,
        collection_id: target?.data?.targetId,
      }),
    ];
  });
}
