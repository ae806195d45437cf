/*
 * Draws a row of products that shakes as a hint that there is more to the side. The component
 * registers its hint with the nudge service when it starts, and asks that service for leave when
 * the row comes into view. The shaking stops when the animation ends, or for good when the
 * customer scrolls the row or follows the explore link. One signal, isShaking, carries the state
 * to the row.
 */
import { Component, type OnInit, computed, inject, input, signal } from '@angular/core';
import type { NudgeType } from '../../../core/analytics/nudge-type';
import { NudgeService } from '../../../core/analytics/nudge.service';
import { IntersectionObserverDirective } from '../../../shared/visibility/intersection-observer.directive';
import { ExploreLink } from '../content-widget/explore-link';
import { WidgetFrame } from '../content-widget/widget-frame';
import type { Widget } from '../widget.records';
import { WIDGET_ANALYTICS } from '../widget-analytics';
import { carouselAttributes } from './carousel-attributes';
import { ProductRow } from './product-row';
import { ProductTileCarouselContainer } from './product-tile-carousel-container';

/**
 * Passed on with the registration. Nothing is counted here: whether a hint is still due is for the
 * nudge service to answer.
 */
const HINT_LIMITS = { maxCount: 5, coolOffTime: 0, priority: 1, perSessionLimit: 1 };

/** A row of short tiles that moves by itself now and then, until the customer has scrolled it. */
@Component({
  selector: 'hinted-product-carousel',
  imports: [
    ExploreLink,
    IntersectionObserverDirective,
    ProductRow,
    ProductTileCarouselContainer,
    WidgetFrame,
  ],
  template: `
    <widget-frame
      [widget]="widget()"
      [impression]="impression"
      [attributes]="attributes()"
      [textTypes]="textTypes"
    >
      <product-row
        intersectionObserver
        [widget]="widget()"
        [analyticsAttributeMeta]="analyticsAttributeMeta()"
        [isShaking]="isShaking()"
        (visible)="startAnimation()"
        (animationend)="isShaking.set(false)"
        (handleHorizontalScroll)="endHints()"
      >
        <ng-template let-entry>
          <product-tile-carousel-container
            hideProposition
            hideSkuTagSource
            [imageSwipeEnabled]="false"
            [widgetItem]="entry.item"
            [overrideSkuId]="entry.item.itemData.defaultSkuId"
            [analyticsAttributeMeta]="entry.attributes"
          />
        </ng-template>
      </product-row>
      <explore-link [widget]="widget()" [click]="exploreClick" (explored)="endHints()" />
    </widget-frame>
  `,
  styles: ':host { display: block; }',
})
export class HintedProductCarousel implements OnInit {
  private readonly nudgeService = inject(NudgeService);

  readonly widget = input<Widget>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();
  /**
   * Names the hint in each call to the service, so registering, asking and cancelling must all use
   * the same value.
   */
  readonly nudgeType = input.required<NudgeType>();

  protected readonly impression = WIDGET_ANALYTICS.IMPRESSION.REORDER_PRODUCT_TILE_CAROUSEL;
  protected readonly exploreClick = {
    EVENT_NAME: 'button_click',
    OBJECT_NAME: 'explore_button_click',
  };
  protected readonly textTypes = { subtitle: 'ac1' };
  protected readonly attributes = computed(() => carouselAttributes(this.widget()));
  /**
   * Set only once the service agrees, and put back when the animation ends, so that a later hint
   * can start it afresh.
   */
  protected readonly isShaking = signal(false);

  /**
   * A required input can't be read in the constructor yet, but here it can. This also runs before
   * the row is drawn, so the hint is registered before startAnimation can ask about it.
   */
  ngOnInit(): void {
    this.nudgeService.addClientNudge({
      nudgeType: this.nudgeType(),
      nudgeData: {},
      nudgeConfig: HINT_LIMITS,
    });
  }

  /**
   * Runs when the row reports itself visible. The answer comes later, and without a yes the row
   * stays still.
   */
  protected async startAnimation(): Promise<void> {
    if (await this.nudgeService.shouldShowNudge(this.nudgeType())) this.isShaking.set(true);
  }

  /** Who has found the other products needs no hint, today or later. */
  protected endHints(): void {
    // Stops a shake that is under way at once; cancelling the nudge alone would leave it to run to
    // its end.
    this.isShaking.set(false);
    void this.nudgeService.cancelNudgeType(this.nudgeType());
  }
}
