/*
 * Shows a bubble at the element it sits on, until a timer runs out or the bubble is closed. An
 * effect on `shouldShowToolTip` opens or removes it, and opening creates an `AppTooltip`, fills
 * its inputs and lets it follow the element. Each way out passes through `hideTooltip`, which also
 * records the sighting, but only the timer and the close button emit `handleTooltipEnd`.
 */
import {
  type ComponentRef,
  DestroyRef,
  Directive,
  ElementRef,
  ViewContainerRef,
  booleanAttribute,
  effect,
  inject,
  input,
  output,
  untracked,
} from '@angular/core';
import { AnalyticsService } from '../../core/analytics/analytics.service';
import { ToolTipHelperService } from '../../core/analytics/tool-tip-helper.service';
import { AppTooltip } from './app-tooltip';
import type { TooltipPosition } from './tooltip-place';

/** Points at its element for a few seconds, to introduce what it does. */
@Directive({ selector: '[appTooltip]' })
export class AppTooltipDirective {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly viewContainerRef = inject(ViewContainerRef);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly toolTipHelperService = inject(ToolTipHelperService);
  private bubble?: ComponentRef<AppTooltip>;
  private hideTimer?: ReturnType<typeof setTimeout>;

  readonly appTooltip = input<string | null>();
  readonly tooltipPosition = input<TooltipPosition>('bottom');
  /**
   * In milliseconds, read when the bubble opens.
   */
  readonly timer = input(5000);
  readonly shouldShowToolTip = input(true, { transform: booleanAttribute });
  /** Names the tooltip's events and its record of sightings. */
  readonly toolTipType = input<string | null>();
  readonly shouldHideIcon = input(false, { transform: booleanAttribute });
  readonly shouldHideClose = input(false, { transform: booleanAttribute });
  /** It was read or closed, while its element still stands. */
  readonly handleTooltipEnd = output<void>();

  constructor() {
    effect(() => {
      const shouldShow = this.shouldShowToolTip();
      // Untracked, because `showTooltip` reads the other inputs: a changed text would otherwise
      // replace the bubble and start its time again.
      untracked(() => (shouldShow ? this.showTooltip() : this.hideTooltip()));
    });
    inject(DestroyRef).onDestroy(() => this.hideTooltip());
  }

  showTooltip(): void {
    // Clears an earlier bubble and its timer, so at most one stands.
    this.hideTooltip();
    const bubble = this.viewContainerRef.createComponent(AppTooltip);
    bubble.setInput('content', this.appTooltip());
    bubble.setInput('tooltipPosition', this.tooltipPosition());
    bubble.setInput('toolTipType', this.toolTipType());
    bubble.setInput('shouldHideIcon', this.shouldHideIcon());
    bubble.setInput('shouldHideClose', this.shouldHideClose());
    bubble.instance.closed.subscribe(() => this.endTooltip());
    // Renders the content now, because `follow` measures the bubble straight away to place it.
    bubble.changeDetectorRef.detectChanges();
    bubble.instance.follow(this.element);
    this.bubble = bubble;
    this.hideTimer = setTimeout(() => this.endTooltip(), this.timer());
    this.sendAnalyticsEvent();
  }

  hideTooltip(): void {
    // With no bubble there is nothing to record, so destroying the directive after the timer ran
    // out does not store a second sighting.
    if (!this.bubble) return;
    clearTimeout(this.hideTimer);
    this.bubble.destroy();
    this.bubble = undefined;
    const type = this.toolTipType();
    if (type) void this.toolTipHelperService.setToolTipVisibilityMeta(type);
  }

  private endTooltip(): void {
    // Hidden first, so the bubble is already gone when the host hears of the end.
    this.hideTooltip();
    this.handleTooltipEnd.emit();
  }

  sendAnalyticsEvent(): void {
    this.analyticsService.trackImpression({
      event_name: 'tooltip_visibility',
      object_name: `${this.toolTipType()}_tooltip_visibility`,
    });
  }
}
