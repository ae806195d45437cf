import { Component, afterNextRender, inject, input, viewChild } from '@angular/core';
import { SaAddComponent } from '../../../../shared/dynamic-component/sa-add-component';
import type { Widget } from '../../widget.records';
import { NestedWidgetComponentService } from './nested-widget-component.service';

@Component({
  selector: 'wow-widget-manager',
  imports: [SaAddComponent],
  template: '<ng-container saAddComponent />',
  styles: ':host { display: block; }',
})
export class WowWidgetManager {
  readonly widget = input.required<Widget>();
  readonly backgroundColor = input<string>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();
  readonly isLast = input(false);

  private readonly componentService = inject(NestedWidgetComponentService);
  private readonly host = viewChild.required(SaAddComponent);

  constructor() {
    afterNextRender({
      write: () =>
        this.componentService.loadComponent(
          this.widget().widgetType,
          this.widget(),
          this.host(),
          this.backgroundColor(),
          this.analyticsAttributeMeta(),
          this.isLast(),
        ),
    });
  }
}
