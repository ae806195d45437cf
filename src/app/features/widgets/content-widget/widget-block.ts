import { Component, computed, input } from '@angular/core';
import { SaImpression } from '../../../core/analytics/sa-impression';
import type { Widget } from '../widget.records';
import { WIDGET_ANALYTICS } from '../widget-analytics';

/** What a widget stands in: it has the colour that the server gave, and reports its appearance. */
@Component({
  selector: 'widget-block',
  imports: [SaImpression],
  template: `
    <section
      saImpression
      [saEventName]="impression().EVENT_NAME"
      [saObjectName]="impression().OBJECT_NAME"
      [saObjectValue]="widgetId()"
      [saAttributeList]="saAttributeList()"
      [saPosition]="widget()?.rank"
    >
      <ng-content />
    </section>
  `,
  styles: ':host { display: block; }',
  host: { '[style.background-color]': "widget()?.widgetData?.style?.['backgroundColor']" },
})
export class WidgetBlock {
  readonly widget = input<Widget>();
  readonly impression = input.required<{ OBJECT_NAME: string; EVENT_NAME: string }>();
  /** What the impression carries besides the widget's id. */
  readonly attributes = input<Record<string, unknown>>({});

  protected readonly widgetId = computed(() => String(this.widget()?.widgetId ?? ''));
  protected readonly saAttributeList = computed(() => [
    JSON.stringify({
      [WIDGET_ANALYTICS.ATTRIBUTES.WIDGET_ID]: this.widgetId(),
      ...this.attributes(),
    }),
  ]);
}
