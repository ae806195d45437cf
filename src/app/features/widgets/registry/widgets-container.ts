/*
 * Decides for one widget of a page whether it counts as drawn and how much room it takes. The type
 * picks the component, and component and data together give the height, which also tells the
 * browser what size to assume while it skips the content. A lazy widget with a height waits for
 * `canRender` or for `release`; any other is drawn from the start.
 */
import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { IntersectionObserverDirective } from '../../../shared/visibility/intersection-observer.directive';
import { WidgetType, type Widget } from '../widget.records';
import { WidgetOfWidgets } from '../widget-of-widgets/widget-of-widgets';
import { WIDGET_COMPONENTS } from './widget-components';
import { WidgetEndDivider } from './widget-end-divider';
import { widgetHeight } from './widget-height';
import { WidgetManager } from './widget-manager';
import { WidgetSkeleton } from './widget-skeleton';

/** A widget of a page's list, or its skeleton until it comes near the screen. */
@Component({
  selector: 'widgets-container',
  imports: [IntersectionObserverDirective, WidgetEndDivider, WidgetManager, WidgetSkeleton],
  templateUrl: './widgets-container.html',
  styleUrl: './widgets-container.css',
  host: { '[style.contain-intrinsic-block-size]': '`auto ${height()}px`' },
})
export class WidgetsContainer {
  readonly widget = input.required<Widget>();
  readonly lazyload = input(false);
  readonly backgroundColor = input('inherit');
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();
  readonly isLast = input(false);
  readonly isFirst = input(false);
  readonly canRender = input(false);
  readonly showDivider = input(false);
  readonly contentLoaded = output<void>();

  /** A group draws from the same table, so it can't stand there itself. */
  protected readonly component = computed(() => {
    const { widgetType } = this.widget();
    if (widgetType === WidgetType.WIDGET_OF_WIDGETS) return WidgetOfWidgets;
    return WIDGET_COMPONENTS.get(widgetType) ?? null;
  });
  protected readonly inputs = computed(() => ({
    widget: this.widget(),
    analyticsAttributeMeta: this.analyticsAttributeMeta(),
    lazyloadImages: !this.lazyload(),
  }));
  /**
   * A last widget gets 115px with the divider and 50px without. Before that, no divider means 24px
   * of padding, and with one only the first widget gets a margin. Names with dashes in front act
   * only where a style reads them.
   */
  protected readonly spaceBelow = computed((): Record<string, string> => {
    if (this.isLast()) return { '--margin-bottom': this.showDivider() ? '115px' : '50px' };
    if (!this.showDivider()) return { '--padding-bottom': '24px' };
    return this.isFirst() ? { 'margin-bottom': '24px' } : {};
  });

  /** Once seen it stays drawn, until the page takes `canRender` back. */
  private readonly released = linkedSignal(() => this.canRender());
  /**
   * A type without a component gives 0 even when its data has items, so `isDrawn` is true and no
   * skeleton waits for it.
   */
  protected readonly height = computed(() => (this.component() ? widgetHeight(this.widget()) : 0));
  /** What draws nothing has no skeleton either. */
  protected readonly isDrawn = computed(
    () => !this.lazyload() || !this.height() || this.released(),
  );

  protected release(): void {
    // Holds until `canRender` changes, when the linked signal takes that value instead.
    this.released.set(true);
    this.contentLoaded.emit();
  }
}
