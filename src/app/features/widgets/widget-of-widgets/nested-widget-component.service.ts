/*
 * Draws a widget of a group into a given host and dresses it with the group's look. `place` finds
 * and creates the component, sets its inputs and calls the function given here before it runs
 * change detection, so the style variables are there for the first drawing.
 */
import { Injectable } from '@angular/core';
import type { SaAddComponent } from '../../../shared/dynamic-component/sa-add-component';
import type { Widget } from '../widget.records';
import { WidgetRegistry } from '../registry/widget-registry';
import { NESTED_WIDGET_COMPONENTS } from './nested-widget-components';

@Injectable({ providedIn: 'root' })
export class NestedWidgetComponentService extends WidgetRegistry {
  protected readonly components = NESTED_WIDGET_COMPONENTS;

  loadComponent(
    widgetType: string,
    widget: Widget,
    host: SaAddComponent,
    backgroundColor = 'inherit',
    analyticsAttributeMeta?: Record<string, unknown>,
    isLast = false,
  ) {
    return this.place(widgetType, host, { widget, analyticsAttributeMeta }, ({ style }) => {
      style.setProperty('--background-color', backgroundColor);
      // Either the margin or the padding is set, never both, so the last widget adds no 24px at
      // the group's end.
      if (isLast) style.setProperty('--margin-bottom', '0px');
      else style.setProperty('--padding-bottom', '24px');
      style.setProperty('--title-color', 'var(--vexa-color-positive)');
    });
  }
}
