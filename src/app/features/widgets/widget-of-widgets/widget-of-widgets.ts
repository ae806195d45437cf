/*
 * Takes a group's data apart into its widgets, their background colour and the attributes for
 * analytics. All follow from the `widget` input; without data the list is empty and the colour is
 * `inherit`. The grouped table settles which types can be drawn, and as it has no line for a
 * group, groups don't nest.
 */
import { Component, computed, input } from '@angular/core';
import { VexaText } from '../../../shared/text/vexa-text';
import { GROUPED_WIDGET_COMPONENTS } from '../registry/widget-components';
import { WidgetManager } from '../registry/widget-manager';
import type { Widget } from '../widget.records';
import { WidgetBlock } from '../content-widget/widget-block';
import { WIDGET_ANALYTICS } from '../widget-analytics';

const { ATTRIBUTES } = WIDGET_ANALYTICS;

/** Several widgets under one title. */
@Component({
  selector: 'widget-of-widgets',
  imports: [VexaText, WidgetBlock, WidgetManager],
  templateUrl: './widget-of-widgets.html',
  styleUrl: './widget-of-widgets.css',
})
export class WidgetOfWidgets {
  readonly widget = input<Widget>();

  protected readonly components = GROUPED_WIDGET_COMPONENTS;
  protected readonly impression = WIDGET_ANALYTICS.IMPRESSION.WIDGET_OF_WIDGETS;
  protected readonly widgetData = computed(() => this.widget()?.widgetData ?? {});
  protected readonly widgets = computed(() => this.widgetData().widgets ?? []);
  protected readonly backgroundColor = computed(
    () => this.widgetData().style?.['backgroundColor'] ?? 'inherit',
  );
  /**
   * Lists the ids in order, with those of widgets whose type can't be drawn.
   */
  protected readonly attributes = computed(() => ({
    [ATTRIBUTES.ASSOCIATED_WIDGET_IDS]: this.widgets().map(({ widgetId }) => widgetId),
    [ATTRIBUTES.AUTOSCROLL]: false,
  }));
}
