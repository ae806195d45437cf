/*
 * Shows a title and, in a tinted, centred card, the body of the widget's first item. Further items
 * are ignored, and the component keeps no state of its own.
 */
import { Component, input } from '@angular/core';
import { VexaText } from '../../../shared/text/vexa-text';
import type { AboutWidgetData } from '../about.records';
import { AboutTitle } from './about-title';

@Component({
  selector: 'about-single-coloured-card',
  imports: [AboutTitle, VexaText],
  host: { class: 'screenSection' },
  template: `
    <about-title [title]="data().title" />
    <vexa-text class="card" type="h4Medium">{{ data().items?.[0]?.body }}</vexa-text>
  `,
  styles: `
    .card {
      background: var(--vexa-color-warning-tint);
      text-align: center;
    }
  `,
})
export class AboutSingleColouredCard {
  /**
   * Starts as an empty object, so the template's reads give undefined.
   */
  readonly data = input<AboutWidgetData>({});
}
