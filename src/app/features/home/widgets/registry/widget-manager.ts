/*
 * Hands a widget and its display options to the component service once, after the next render.
 * Later input changes aren't passed on, so another widget needs a new instance. The returned
 * status is dropped, and an unknown type leaves the block empty.
 */
import { Component, afterNextRender, inject, input, viewChild } from '@angular/core';
import { SaAddComponent } from '../../../../shared/dynamic-component/sa-add-component';
import type { Widget } from '../../widget.records';
import { WidgetComponentService } from './widget-component.service';

/** Draws one widget, once, by its type. */
@Component({
  selector: 'widget-manager',
  imports: [SaAddComponent],
  template: '<ng-container saAddComponent />',
  styles: ':host { display: block; }',
})
export class WidgetManager {
  readonly widget = input.required<Widget>();
  readonly backgroundColor = input<string>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();
  readonly isLast = input(false);
  readonly isFirst = input(false);
  readonly lazyloadImages = input(true);
  readonly showDivider = input(false);

  private readonly componentService = inject(WidgetComponentService);
  private readonly host = viewChild.required(SaAddComponent);

  constructor() {
    // The required view child can't be read in the constructor, before the view exists. This hook
    // doesn't run on the server, so no widget is drawn there.
    afterNextRender({
      write: () =>
        this.componentService.loadComponent(
          this.widget().widgetType,
          this.widget(),
          this.host(),
          this.backgroundColor(),
          this.analyticsAttributeMeta(),
          this.showDivider(),
          this.isLast(),
          this.isFirst(),
          this.lazyloadImages(),
        ),
    });
  }
}
