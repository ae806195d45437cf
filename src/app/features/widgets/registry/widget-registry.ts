import { ErrorHandler, inject, reflectComponentType } from '@angular/core';
import type { Type } from '@angular/core';
import { COMPONENT_LOAD_STATUS } from '../../../core/constants/widgets';
import type { SaAddComponent } from '../../../shared/dynamic-component/sa-add-component';

/** Widget type to its component; null until that is built. */
export type WidgetComponents = Readonly<Record<string, Type<unknown> | null>>;

/** Draws widgets by their type. A type without a component draws nothing. */
export abstract class WidgetRegistry {
  private readonly errorHandler = inject(ErrorHandler);
  protected abstract readonly components: WidgetComponents;

  getComponent(widgetType: string): Type<unknown> | null {
    return (Object.hasOwn(this.components, widgetType) && this.components[widgetType]) || null;
  }

  /** Inputs that the component doesn't declare are left out. */
  protected place(
    widgetType: string,
    host: SaAddComponent,
    inputs: Record<string, unknown>,
    dress: (element: HTMLElement) => void,
  ): typeof COMPONENT_LOAD_STATUS.NOT_FOUND | undefined {
    const component = this.getComponent(widgetType);
    if (!component) return COMPONENT_LOAD_STATUS.NOT_FOUND;
    const { viewContainerRef, cdr } = host;
    viewContainerRef.clear();
    const widget = viewContainerRef.createComponent(component);
    const declared = reflectComponentType(component)?.inputs ?? [];
    for (const { templateName } of declared) {
      if (inputs[templateName] !== undefined) widget.setInput(templateName, inputs[templateName]);
    }
    dress(widget.location.nativeElement as HTMLElement);
    try {
      cdr.detectChanges();
    } catch (error) {
      // Left in place it would fail again with every redraw, and hold up the whole page.
      viewContainerRef.clear();
      this.errorHandler.handleError(error);
    }
    return undefined;
  }
}
