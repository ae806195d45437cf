import { reflectComponentType } from '@angular/core';
import type { ComponentRef, Type } from '@angular/core';
import type { SaAddComponent } from '../../../../shared/dynamic-component/sa-add-component';

/** Creates the component at the host's place; inputs that it doesn't declare are left out. */
export function placeWidget(
  host: SaAddComponent,
  component: Type<unknown>,
  inputs: Record<string, unknown>,
): ComponentRef<unknown> {
  host.viewContainerRef.clear();
  const widget = host.viewContainerRef.createComponent(component);
  const declared = reflectComponentType(component)?.inputs ?? [];
  for (const { templateName } of declared) {
    if (inputs[templateName] !== undefined) widget.setInput(templateName, inputs[templateName]);
  }
  return widget;
}

/** The element that a created component stands on. */
export function elementOf(widget: ComponentRef<unknown>): HTMLElement {
  return widget.location.nativeElement as HTMLElement;
}
