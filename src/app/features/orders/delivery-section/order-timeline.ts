/*
 * Shows the state of a delivery as an accordion header with its steps inside, and opens the
 * delivery proof page. The attributes build on each other: the parent's plus the header title make
 * those for clicks, and the titles and subtitles of the steps are added for impressions. Both end
 * in listOf, as one JSON string or an empty list.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { RouterService } from '../../../core/navigation/router.service';
import { Accordion } from '../../../shared/accordion/accordion';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { ORDERS_ANALYTICS } from '../constants/orders';
import { OrderService } from '../order.service';
import type { DeliveryTimelineStep } from '../orders.records';

/** Where a delivery is; opened, how it got there. */
@Component({
  selector: 'order-timeline',
  imports: [Accordion, SaClick, SaImpression, VexaIcon],
  templateUrl: './order-timeline.html',
  styleUrl: './order-timeline.css',
})
export class OrderTimeline {
  private readonly orderService = inject(OrderService);
  private readonly routerService = inject(RouterService);

  readonly headerIcon = input<string | null>();
  readonly headerTitle = input<string | null>();
  /**
   * Missing steps become an empty list, so OrderService is handed an array in either case.
   */
  readonly timelineItems = input([], {
    transform: (steps?: DeliveryTimelineStep[] | null) => steps ?? [],
  });
  readonly deliveryDate = input<string | null>();
  readonly attributes = input<Record<string, unknown> | null>();

  protected readonly analytics = ORDERS_ANALYTICS;
  protected readonly isOpen = signal(false);

  /**
   * Without attributes the null or undefined is passed on, and both lists below come out empty.
   */
  private readonly clickAttributes = computed(
    () => this.attributes() && { ...this.attributes(), delivery_status: this.headerTitle() },
  );
  protected readonly clickAttributeList = computed(() => listOf(this.clickAttributes()));
  /**
   * Starts from the click attributes, so delivery_status is the same in both events.
   */
  protected readonly impressionAttributeList = computed(() => {
    const attributes = this.clickAttributes();
    return listOf(
      attributes && {
        ...attributes,
        status_title: this.orderService.getDeliveryTimelineTitles(this.timelineItems()),
        status_text: this.orderService.getDeliveryTimelineSubtitles(this.timelineItems()),
      },
    );
  });

  /**
   * The date goes along as a query parameter; without one the call does nothing.
   */
  protected openDeliveryProof(): void {
    const deliveryDate = this.deliveryDate();
    if (deliveryDate) {
      void this.routerService.goToDeliveryProofPage({ queryParams: { deliveryDate } });
    }
  }
}

/**
 * Can stand below the class that uses it, because the computed signals run only after the module
 * has loaded.
 */
const listOf = (record?: object | null): string[] => (record ? [JSON.stringify(record)] : []);
