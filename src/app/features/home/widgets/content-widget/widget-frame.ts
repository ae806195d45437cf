/*
 * Prepares what a widget's outer block needs from its record: data, id, texts and a serialized
 * impression. All four are computed from the inputs, so a new widget is picked up without further
 * calls. A missing widget gives empty data and an empty id.
 */
import { Component, computed, input } from '@angular/core';
import { SaImpression } from '../../../../analytics/sa-impression';
import type { TextType } from '../../../../shared/text/text-type';
import { VexaText } from '../../../../shared/text/vexa-text';
import type { Widget } from '../../widget.records';
import { WIDGET_ANALYTICS } from '../widget-analytics';

/** The block of a widget with entries: its background, heading and impression. */
@Component({
  selector: 'widget-frame',
  imports: [SaImpression, VexaText],
  templateUrl: './widget-frame.html',
  styleUrl: './widget-frame.css',
})
export class WidgetFrame {
  readonly widget = input<Widget>();
  readonly impression = input.required<{ OBJECT_NAME: string; EVENT_NAME: string }>();
  /** What the impression carries besides the widget's id. */
  readonly attributes = input<Record<string, unknown>>({});
  /** A text without a type isn't shown. */
  readonly textTypes = input<Partial<Record<'header' | 'title' | 'subtitle', TextType>>>({});

  protected readonly widgetData = computed(() => this.widget()?.widgetData ?? {});
  protected readonly widgetId = computed(() => String(this.widget()?.widgetId ?? ''));
  /**
   * The type acts as a gate: with a type for the title alone, a header in the data is left out.
   */
  protected readonly texts = computed(() => {
    const data = this.widgetData();
    const { header, title, subtitle } = this.textTypes();
    return {
      header: header && data.header,
      title: title && data.title,
      subtitle: subtitle && data.subtitle,
    };
  });
  /**
   * The attributes are spread last, so one under the id's own key would replace the id.
   */
  protected readonly saAttributeList = computed(() => [
    JSON.stringify({
      [WIDGET_ANALYTICS.ATTRIBUTES.WIDGET_ID]: this.widgetId(),
      ...this.attributes(),
    }),
  ]);
}
