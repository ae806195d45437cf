/*
 * Gives its template what it needs to draw a banner, report its appearance and the click on its
 * button, and lead to the button's target through the router service. Everything shown is read
 * from the widget's data.
 */
import { Component, computed, inject, input } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaText } from '../../../shared/text/vexa-text';
import type { Widget } from '../widget.records';
import { WIDGET_ANALYTICS } from '../widget-analytics';
import { MastheadCallout } from './masthead-callout';

/** One large picture with a title and a button over it. */
@Component({
  selector: 'masthead-v2',
  imports: [MastheadCallout, SaClick, SaImpression, VexaImage, VexaText],
  templateUrl: './masthead-v2.html',
  styleUrl: './masthead-v2.css',
})
export class MastheadV2 {
  protected readonly routerService = inject(RouterService);

  readonly widget = input<Widget>();

  protected readonly impression = WIDGET_ANALYTICS.IMPRESSION.MASTHEAD_V2;
  protected readonly click = WIDGET_ANALYTICS.CLICK.MASTHEAD_CTA_CLICK;
  /**
   * Falls back to an empty object, so the template can ask for any field before a widget has come;
   * a field that is missing then leaves its part out.
   */
  protected readonly widgetData = computed(() => this.widget()?.widgetData ?? {});
}
