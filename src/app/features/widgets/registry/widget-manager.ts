import { NgComponentOutlet } from '@angular/common';
import { Component, computed, input, reflectComponentType } from '@angular/core';
import type { Type } from '@angular/core';

/**
 * Draws a widget with the component of its type. One that fails is reported and taken away, and
 * the page around it stands.
 */
@Component({
  selector: 'widget-manager',
  imports: [NgComponentOutlet],
  template: `
    @boundary {
      <ng-container *ngComponentOutlet="component(); inputs: declaredInputs()" />
    } @error {}
  `,
  styles: ':host { display: block; }',
})
export class WidgetManager {
  readonly component = input.required<Type<unknown> | null>();
  /** What the component doesn't declare is left out. */
  readonly inputs = input.required<Record<string, unknown>>();

  protected readonly declaredInputs = computed(() => {
    const component = this.component();
    const declared = (component && reflectComponentType(component)?.inputs) ?? [];
    const inputs = this.inputs();
    return Object.fromEntries(
      declared
        .map(({ templateName }) => [templateName, inputs[templateName]])
        .filter(([, value]) => value !== undefined),
    ) as Record<string, unknown>;
  });
}
