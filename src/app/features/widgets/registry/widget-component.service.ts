/*
 * Places the component registered for a widget's type in a host, through the base registry, and
 * then styles the element it gets back. Background and spacing are set as custom properties or
 * margin on that element.
 */
import { Injectable } from '@angular/core';
import type { SaAddComponent } from '../../../shared/dynamic-component/sa-add-component';
import type { Widget } from '../widget.records';
import { WIDGET_TYPE_TO_COMPONENT_MAPPING } from './widget-components';
import { WidgetEndDivider } from './widget-end-divider';
import { WidgetRegistry } from './widget-registry';

@Injectable({ providedIn: 'root' })
export class WidgetComponentService extends WidgetRegistry {
  protected readonly components = WIDGET_TYPE_TO_COMPONENT_MAPPING;

  loadComponent(
    widgetType: string,
    widget: Widget,
    host: SaAddComponent,
    backgroundColor = 'inherit',
    analyticsAttributeMeta?: Record<string, unknown>,
    showDivider = false,
    isLast = false,
    isFirst = false,
    lazyloadImages = true,
  ) {
    const inputs = { widget, analyticsAttributeMeta, lazyloadImages };
    return this.place(widgetType, host, inputs, (element) => {
      const { style } = element;
      style.setProperty('--background-color', backgroundColor);
      // The order decides: last goes before first, so a widget that is both gets 50px, or 115px
      // with a divider wanted. The divider itself is left to widgets in between.
      if (isLast) style.setProperty('--margin-bottom', showDivider ? '115px' : '50px');
      else if (!showDivider) style.setProperty('--padding-bottom', '24px');
      else if (isFirst) style.marginBottom = '24px';
      else {
        // The view container inserts the divider beside its anchor; append then moves it into the
        // widget's element.
        const divider = host.viewContainerRef.createComponent(WidgetEndDivider);
        element.append(divider.location.nativeElement as HTMLElement);
      }
    });
  }
}
