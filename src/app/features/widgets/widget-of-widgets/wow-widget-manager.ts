/*
 * Puts one widget of a group in its place: the base class calls `draw` once after the render, and
 * the service picks the component by type.
 */
import { Component, inject } from '@angular/core';
import { SaAddComponent } from '../../../shared/dynamic-component/sa-add-component';
import { WidgetPlace } from '../registry/widget-place';
import { NestedWidgetComponentService } from './nested-widget-component.service';

@Component({
  selector: 'wow-widget-manager',
  imports: [SaAddComponent],
  template: '<ng-container saAddComponent />',
  styles: ':host { display: block; }',
})
export class WowWidgetManager extends WidgetPlace {
  private readonly componentService = inject(NestedWidgetComponentService);

  protected draw(): void {
    // The inputs are read as plain values, so a later change doesn't reach the drawn widget.
    this.componentService.loadComponent(
      this.widget().widgetType,
      this.widget(),
      this.host(),
      this.backgroundColor(),
      this.analyticsAttributeMeta(),
      this.isLast(),
    );
  }
}
