/*
 * Turns SKU, timeline and complaint records that may be missing into single values, so callers
 * need no null checks of their own. The methods share no state and don't call one another. A
 * missing image path becomes '' and a missing price 0, while the other SKU and complaint getters
 * pass on undefined.
 */
import { Injectable } from '@angular/core';
import { getOrderItemStatus } from './order-item-status';
import type {
  DeliveryTimelineStep,
  OrderComplaint,
  OrderItem,
  OrderSkuInfo,
} from './orders.records';

type Sku = OrderSkuInfo | null | undefined;
type Complaint = OrderComplaint | null | undefined;
type Steps = readonly DeliveryTimelineStep[] | null | undefined;

/** Reads order records, of which any part may be missing. */
@Injectable({ providedIn: 'root' })
export class OrderService {
  readonly getOrderItemStatus = getOrderItemStatus;

  getPrimaryImageFromSku(sku: Sku): string {
    // Takes the first media entry whatever its type; an empty list gives '' just as a missing one
    // does.
    return sku?.media?.[0]?.path ?? '';
  }

  getUnitPriceFromSku(sku: Sku): number {
    // A result of 0 can mean a zero price or no price at all.
    return sku?.pricingInfo?.unitPrice ?? 0;
  }

  getSkuIdFromSku(sku: Sku): number | undefined {
    return sku?.skuId;
  }

  getItemIdFromSku(sku: Sku): number | undefined {
    return sku?.itemId;
  }

  getSkuNameFromSku(sku: Sku): string | undefined {
    return sku?.skuName;
  }

  getVariantUnitFromSku(sku: Sku): string | undefined {
    return sku?.variantUnit;
  }

  getDeprecationFlagFromSku(sku: Sku): boolean | undefined {
    return sku?.deprecated;
  }

  getDeliveryTimelineTitles(steps: Steps): string[] {
    return (steps ?? []).map(({ title }) => title);
  }

  getDeliveryTimelineSubtitles(steps: Steps): (string | undefined)[] {
    // Keeps an undefined entry for a step without subtitle, so indexes still match those of the
    // titles.
    return (steps ?? []).map(({ subtitle }) => subtitle);
  }

  getComplaintId(complaint: Complaint): number | undefined {
    return complaint?.complaintId;
  }

  getComplaintStatus(complaint: Complaint): string | undefined {
    return complaint?.complaintStatusTimeline?.complaintStatus;
  }

  getComplaintUpdatedAt(complaint: Complaint): string | undefined {
    return complaint?.complaintStatusTimeline?.updatedAt;
  }

  /** The key, not the text shown. */
  getComplaintType(complaint: Complaint): string | undefined {
    return complaint?.complaintType;
  }

  isOrderTooltipRequired(
    item: Pick<OrderItem, 'deliveredQuantity' | 'scheduledQuantity'>,
  ): boolean {
    // Compares the displayed strings, not amounts: '1 kg' and '1000 g' count as different.
    return item.deliveredQuantity !== item.scheduledQuantity;
  }
}
