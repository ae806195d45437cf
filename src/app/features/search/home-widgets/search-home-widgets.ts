/*
 * Renders the given widgets one below the other, in the order in which they come, with a thick
 * line between neighbours.
 */
import { Component, input } from '@angular/core';
import { WidgetsContainer } from '../../widgets/registry/widgets-container';
import type { Widget } from '../../widgets/widget.records';

/** What the customer may want before a letter is typed. */
@Component({
  selector: 'search-home-widgets',
  imports: [WidgetsContainer],
  template: `
    @for (widget of widgets(); track widget.widgetId) {
      <widgets-container [widget]="widget" />
    }
  `,
  styles: `
    :host:not([hidden]) {
      display: block;
    }
    widgets-container {
      display: block;
    }
    widgets-container + widgets-container {
      border-top: 8px solid var(--vexa-color-page);
    }
  `,
})
export class SearchHomeWidgets {
  /**
   * Null, undefined and an empty list all render nothing. The widgetId is the track key, so it
   * should be unique within the list.
   */
  readonly widgets = input<readonly Widget[] | null>();
}
