import { Component, inject, input } from '@angular/core';
import { SaAddComponent } from '../../../shared/dynamic-component/sa-add-component';
import { WidgetComponentService } from './widget-component.service';
import { WidgetPlace } from './widget-place';

@Component({
  selector: 'widget-manager',
  imports: [SaAddComponent],
  template: '<ng-container saAddComponent />',
  styles: ':host { display: block; }',
})
export class WidgetManager extends WidgetPlace {
  private readonly componentService = inject(WidgetComponentService);

  readonly isFirst = input(false);
  readonly lazyloadImages = input(true);
  readonly showDivider = input(false);

  protected draw(): void {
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
    );
  }
}
