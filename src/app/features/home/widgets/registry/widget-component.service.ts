/*
 * Creates the component for a widget type in a given host and sets the space below it. An unknown
 * type returns a status before the host is touched. Otherwise the new component replaces what the
 * host held.
 */
import { Injectable } from '@angular/core';
import type { ComponentRef, Type } from '@angular/core';
import { COMPONENT_LOAD_STATUS } from '../../../../core/constants/widgets';
import type { SaAddComponent } from '../../../../shared/dynamic-component/sa-add-component';
import type { Widget } from '../../widget.records';
import { elementOf, placeWidget } from './place-widget';
import { WIDGET_TYPE_TO_COMPONENT_MAPPING } from './widget-components';
import { WidgetEndDivider } from './widget-end-divider';

@Injectable({ providedIn: 'root' })
export class WidgetComponentService {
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
  ): typeof COMPONENT_LOAD_STATUS.NOT_FOUND | undefined {
    const component = this.getComponent(widgetType);
    if (!component) return COMPONENT_LOAD_STATUS.NOT_FOUND;
    const inputs = { widget, analyticsAttributeMeta, lazyloadImages };
    const created = placeWidget(host, component, inputs);
    elementOf(created).style.setProperty('--background-color', backgroundColor);
    this.setBottomSpace(created, host, showDivider, isLast, isFirst);
    // Comes last, so this pass finds the inputs and the divider in place.
    host.cdr.detectChanges();
    return undefined;
  }

  getComponent(widgetType: string): Type<unknown> | null {
    const table = WIDGET_TYPE_TO_COMPONENT_MAPPING;
    // The own-key test keeps inherited names such as 'toString' from counting as types; a type
    // mapped to null also ends as not found.
    return (Object.hasOwn(table, widgetType) && table[widgetType]) || null;
  }

  private setBottomSpace(
    created: ComponentRef<unknown>,
    host: SaAddComponent,
    showDivider: boolean,
    isLast: boolean,
    isFirst: boolean,
  ): void {
    const element = elementOf(created);
    // Last is tested before first, so a sole widget with showDivider gets the 115px margin and no
    // divider element.
    if (isLast) {
      element.style.setProperty('--margin-bottom', showDivider ? '115px' : '50px');
    } else if (!showDivider) {
      element.style.setProperty('--padding-bottom', '24px');
    } else if (isFirst) {
      element.style.marginBottom = '24px';
    } else {
      // The element moves into the widget, but the host's container still owns the divider and
      // destroys it on its next clear.
      element.append(elementOf(host.viewContainerRef.createComponent(WidgetEndDivider)));
    }
  }
}
