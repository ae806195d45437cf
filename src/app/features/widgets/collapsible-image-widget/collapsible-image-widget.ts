/*
 * Shows a banner whose open or closed state lives in the collapsed signal, starting closed and
 * flipped by toggleState. The pictures, the icon colour and the widget's id are derived from the
 * widget input, so a new widget replaces them without touching that state.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import type { Widget } from '../widget.records';
import { WIDGET_ANALYTICS } from '../widget-analytics';
import { WidgetService } from '../widget.service';

/** A banner that a tap opens into a taller picture. */
@Component({
  selector: 'collapsible-image-widget',
  imports: [SaImpression, VexaIcon, VexaImage],
  templateUrl: './collapsible-image-widget.html',
  styleUrl: './collapsible-image-widget.css',
})
export class CollapsibleImageWidget {
  private readonly widgetService = inject(WidgetService);

  readonly widget = input<Widget>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();

  protected readonly impression = WIDGET_ANALYTICS.IMPRESSION.COLLAPSIBLE_IMAGE;
  protected readonly collapsed = signal(true);
  protected readonly widgetId = computed(() => this.widgetService.getWidgetId(this.widget()));
  protected readonly widgetIdText = computed(() => String(this.widgetId() ?? ''));
  protected readonly iconColor = computed(() =>
    this.widgetService.getWidgetStyleKey(this.widget(), 'iconColor'),
  );
  /**
   * The first item is the banner and the second the sheet; with fewer than two the result is
   * undefined, and further items are ignored.
   */
  protected readonly pictures = computed(() => {
    const [banner, sheet] = this.widget()?.widgetData.items ?? [];
    return banner && sheet && { banner: banner.itemData.url, sheet: sheet.itemData.url };
  });
  /**
   * The widget's id is written after the spread so that it wins over a widget_id in the given
   * attributes: 'page' gives way to 7.
   */
  protected readonly saAttributeList = computed(() => [
    JSON.stringify({
      ...this.analyticsAttributeMeta(),
      [WIDGET_ANALYTICS.ATTRIBUTES.WIDGET_ID]: this.widgetId(),
    }),
  ]);

  toggleState(): void {
    this.collapsed.update((collapsed) => !collapsed);
  }
}
