/*
 * Draws a widget inside another one, looking its type up in the table of nested types alone. An
 * unknown type returns a status before the host is touched; otherwise the component replaces the
 * host's content and is styled through custom properties.
 */
import { Injectable } from '@angular/core';
import type { Type } from '@angular/core';
import { COMPONENT_LOAD_STATUS } from '../../../../core/constants/widgets';
import type { SaAddComponent } from '../../../../shared/dynamic-component/sa-add-component';
import type { Widget } from '../../widget.records';
import { elementOf, placeWidget } from '../registry/place-widget';
import { NESTED_WIDGET_COMPONENTS } from './nested-widget-components';

@Injectable({ providedIn: 'root' })
export class NestedWidgetComponentService {
  loadComponent(
    widgetType: string,
    widget: Widget,
    host: SaAddComponent,
    backgroundColor = 'inherit',
    analyticsAttributeMeta?: Record<string, unknown>,
    isLast = false,
  ): typeof COMPONENT_LOAD_STATUS.NOT_FOUND | undefined {
    const component = this.getComponent(widgetType);
    if (!component) return COMPONENT_LOAD_STATUS.NOT_FOUND;
    const { style } = elementOf(placeWidget(host, component, { widget, analyticsAttributeMeta }));
    style.setProperty('--background-color', backgroundColor);
    // Just one of the two is set, so the last widget's padding and the others' margin stay as
    // their own styles have them.
    if (isLast) style.setProperty('--margin-bottom', '0px');
    else style.setProperty('--padding-bottom', '24px');
    style.setProperty('--title-color', 'var(--vexa-color-positive)');
    host.cdr.detectChanges();
    return undefined;
  }

  getComponent(widgetType: string): Type<unknown> | null {
    const table = NESTED_WIDGET_COMPONENTS;
    // Inherited names such as 'constructor' don't count as types.
    return (Object.hasOwn(table, widgetType) && table[widgetType]) || null;
  }
}
