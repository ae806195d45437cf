/*
 * Offers a button that leads to the target of a widget, and draws nothing when there is no widget,
 * no target or no type on it. The parent chooses through the click input which event and object
 * names a tap is reported under; the widget's id is the value. After a tap the router service is
 * asked to navigate, and then the parent is told through explored.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';
import type { Widget } from '../widget.records';

/** Leads from a widget to the whole of what it shows a part of. */
@Component({
  selector: 'explore-link',
  imports: [SaClick, VexaIcon, VexaText],
  template: `
    @if (target()?.type) {
      <button
        type="button"
        saClick
        [attr.aria-label]="target()?.label || 'Explore'"
        [saEventName]="click().EVENT_NAME"
        [saObjectName]="click().OBJECT_NAME"
        [saObjectValue]="widgetId()"
        (click)="explore()"
      >
        <vexa-text type="ac1">{{ target()?.label }}</vexa-text>
        <vexa-icon name="ARROW_RIGHT" />
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      justify-content: center;
    }
    button {
      display: flex;
      align-items: center;
      gap: var(--vexa-space-small);
      min-height: var(--vexa-touch-target);
      margin-top: var(--vexa-space-small);
      padding: 0 var(--vexa-space-medium);
      border: 0;
      background: none;
    }
    vexa-icon {
      --vexa-icon-font-size: 12px;
      --vexa-icon-wrapper-size: 20px;

      border-radius: var(--vexa-border-radius-round);
      background: var(--vexa-color-slate);
      color: var(--vexa-color-on-dark);
    }
  `,
})
export class ExploreLink {
  private readonly routerService = inject(RouterService);

  readonly widget = input<Widget>();
  readonly click = input.required<{ OBJECT_NAME: string; EVENT_NAME: string }>();

  readonly explored = output<void>();

  protected readonly target = computed(() => this.widget()?.widgetData.target);
  /**
   * Analytics gets text: 7 becomes '7', and a missing id an empty string.
   */
  protected readonly widgetId = computed(() => String(this.widget()?.widgetId ?? ''));

  protected explore(): void {
    this.routerService.navigateToTarget(this.target());
    // Emitted right after the navigation call without waiting for an outcome, so a listener cannot
    // take it as proof of arrival.
    this.explored.emit();
  }
}
