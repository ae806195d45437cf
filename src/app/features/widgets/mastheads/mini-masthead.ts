/*
 * Draws a single callout with the widget's header on a background colour that the server may
 * choose, and reports its appearance.
 */
import { Component, computed, input } from '@angular/core';
import { SaImpression } from '../../../core/analytics/sa-impression';
import type { Widget } from '../widget.records';
import { WIDGET_ANALYTICS } from '../widget-analytics';
import { MastheadCallout } from './masthead-callout';

/** The top of a home page without pictures: one line below the page's header. */
@Component({
  selector: 'mini-masthead',
  imports: [MastheadCallout, SaImpression],
  template: `
    <section
      saImpression
      [saObjectName]="impression.OBJECT_NAME"
      [saEventName]="impression.EVENT_NAME"
      [style.background-color]="widgetData().style?.['backgroundColor']"
    >
      <masthead-callout [text]="widgetData().header" />
    </section>
  `,
  styles: `
    section {
      padding-top: 165px;
    }
  `,
})
export class MiniMasthead {
  readonly widget = input<Widget>();

  /**
   * The same impression as the masthead with stories, so reports don't tell the two apart by these
   * names.
   */
  protected readonly impression = WIDGET_ANALYTICS.IMPRESSION.MASTHEAD;
  /**
   * Without a widget or a style the colour is undefined, and Angular sets no background.
   */
  protected readonly widgetData = computed(() => this.widget()?.widgetData ?? {});
}
