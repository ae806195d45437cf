/*
 * Makes one item of a widget a button that reports itself and opens the item's target. The parent
 * gives the whole widget and an index, and item, id and label are computed from these two.
 * Impression and click share the id, attributes and position, so the two can be matched. The
 * impression is bound to the span around the picture, while the caption is projected outside it.
 */
import { Component, computed, inject, input } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import type { NavigationTarget } from '../../../core/navigation/navigation-target';
import { RouterService } from '../../../core/navigation/router.service';
import type { Widget } from '../widget.records';
import { WIDGET_ANALYTICS } from '../widget-analytics';

const { ATTRIBUTES, CLICK, IMPRESSION } = WIDGET_ANALYTICS;

/** An entry of a widget: a picture, perhaps with a caption, that leads to its target. */
@Component({
  selector: 'widget-entry',
  imports: [SaClick, SaImpression],
  template: `
    <button
      type="button"
      saClick
      [attr.aria-label]="name()"
      [saEventName]="click.EVENT_NAME"
      [saObjectName]="click.OBJECT_NAME"
      [saObjectValue]="itemId()"
      [saAttributeList]="saAttributeList()"
      [saPosition]="index() + 1"
      (click)="navClick(item()?.itemData?.target)"
    >
      <span
        saImpression
        [saEventName]="impression.EVENT_NAME"
        [saObjectName]="impression.OBJECT_NAME"
        [saObjectValue]="itemId()"
        [saAttributeList]="saAttributeList()"
        [saPosition]="index() + 1"
      >
        <ng-content />
      </span>
      <ng-content select="[caption]" />
    </button>
  `,
  styles: `
    :host,
    span {
      display: block;
    }
    button {
      display: block;
      width: 100%;
      padding: 0;
      border: 0;
      border-radius: var(--entry-radius, var(--vexa-border-radius-medium));
      background: none;
      color: inherit;
      text-align: center;
    }
    /* Its place shows while the picture is on its way, and when it never comes. */
    span {
      overflow: hidden;
      border-radius: inherit;
      background: var(--vexa-color-sunken);
    }
  `,
})
export class WidgetEntry {
  private readonly routerService = inject(RouterService);

  readonly widget = input<Widget>();
  /** Place in the widget's list of items. */
  readonly index = input.required<number>();
  readonly typeOfCollection = input.required<string>();

  protected readonly click = CLICK.BANNER_IMPRESSION;
  protected readonly impression = IMPRESSION.BANNER_IMPRESSION;
  /**
   * Undefined without a widget, without items or past the end of the list; the id then becomes
   * empty text.
   */
  protected readonly item = computed(() => this.widget()?.widgetData.items?.[this.index()]);
  protected readonly itemId = computed(() => String(this.item()?.itemId ?? ''));
  /** Many entries are a picture with the words drawn in. */
  protected readonly name = computed(
    () =>
      this.item()?.itemData.title ||
      `${this.widget()?.widgetData.title ?? ''} ${this.index() + 1}`.trim(),
  );
  /**
   * A list of one string, which itself holds a JSON array with one object. The target's data is
   * spread last, so its keys win over equal ones; without a target just the widget's id and the
   * collection type remain.
   */
  protected readonly saAttributeList = computed(() => [
    JSON.stringify([
      {
        [ATTRIBUTES.WIDGET_ID]: String(this.widget()?.widgetId ?? ''),
        [ATTRIBUTES.TYPE_OF_COL]: this.typeOfCollection(),
        ...this.item()?.itemData.target?.data,
      },
    ]),
  ]);

  /**
   * Gets undefined for an item without a target; what happens then is left to the router service.
   */
  navClick(target?: NavigationTarget | null): void {
    this.routerService.navigateToTarget(target);
  }
}
