import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { IntersectionObserverDirective } from '../../../shared/visibility/intersection-observer.directive';
import type { Widget } from '../widget.records';
import { WidgetManager } from './widget-manager';
import { WidgetSkeleton } from './widget-skeleton';

/** A widget of a page's list, or its skeleton until it comes near the screen. */
@Component({
  selector: 'widgets-container',
  imports: [IntersectionObserverDirective, WidgetManager, WidgetSkeleton],
  templateUrl: './widgets-container.html',
  styleUrl: './widgets-container.css',
})
export class WidgetsContainer {
  readonly widget = input.required<Widget>();
  readonly lazyload = input(false);
  readonly backgroundColor = input<string>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();
  readonly isLast = input(false);
  readonly isFirst = input(false);
  readonly canRender = input(false);
  readonly showDivider = input(false);
  readonly contentLoaded = output<void>();

  /** Once seen it stays drawn, until the page takes `canRender` back. */
  private readonly released = linkedSignal(() => this.canRender());
  protected readonly isDrawn = computed(() => !this.lazyload() || this.released());

  protected release(): void {
    this.released.set(true);
    this.contentLoaded.emit();
  }
}
