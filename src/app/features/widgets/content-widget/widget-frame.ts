import { Component, computed, input } from '@angular/core';
import type { TextType } from '../../../shared/text/text-type';
import { VexaText } from '../../../shared/text/vexa-text';
import type { Widget } from '../widget.records';
import { WidgetBlock } from './widget-block';

/** The block and heading of a widget with entries; without any it draws nothing. */
@Component({
  selector: 'widget-frame',
  imports: [VexaText, WidgetBlock],
  templateUrl: './widget-frame.html',
  styleUrl: './widget-frame.css',
})
export class WidgetFrame {
  readonly widget = input<Widget>();
  readonly impression = input.required<{ OBJECT_NAME: string; EVENT_NAME: string }>();
  /** What the impression carries besides the widget's id. */
  readonly attributes = input<Record<string, unknown>>({});
  /** Of the lines around the title, which looks the same everywhere. One without a type isn't shown. */
  readonly textTypes = input<Partial<Record<'header' | 'subtitle', TextType>>>({});

  protected readonly widgetData = computed(() => this.widget()?.widgetData ?? {});
  protected readonly texts = computed(() => {
    const data = this.widgetData();
    const { header, subtitle } = this.textTypes();
    return {
      header: header && data.header,
      title: data.title,
      subtitle: subtitle && data.subtitle,
    };
  });
}
