import type { NavigationTarget } from '../../core/navigation/navigation-target';
import type { Widget } from '../widgets/widget.records';

export interface OrderSkuInfo {
  skuId: number;
  itemId: number;
  skuName: string;
  variantUnit: string;
  media?: { path: string; type?: string }[];
  pricingInfo?: { unitMrp: number; unitPrice: number };
  /** No longer sold. */
  deprecated?: boolean;
}

export interface OrderStatusLine {
  title: string;
  value: string;
}

export interface OrderStatusSheetText {
  text: string;
  textProminence?: string;
}

export interface OrderStatusSheetInfo {
  title?: string;
  subtitle?: string;
  items?: { label: OrderStatusSheetText; value: OrderStatusSheetText; showBorder?: boolean }[];
}

/** Shown under the item when it has a message. */
export interface OrderStatusInfo {
  icon?: string;
  message?: string;
  color?: string;
}

export interface OrderItem {
  orderId: number;
  /** With `entityType` it names the item within its date. */
  entityId: number;
  entityType: string;
  skuId?: number;
  skuInfo?: OrderSkuInfo;
  status: string;
  statusInfo?: OrderStatusInfo;
  statusContext?: OrderStatusLine[][] & { refundType?: string };
  /** Replaces `statusContext` in the status sheet. */
  statusBottomsheetInfo?: OrderStatusSheetInfo;
  /** Quantities as shown, with their unit … */
  scheduledQuantity?: string;
  deliveredQuantity?: string;
  /** … and as numbers. */
  scheduledQty?: number;
  deliveredQty?: number;
  cancelledOrder?: boolean;
  meta?: Record<string, unknown> | null;
}

/** Names one item of one date. */
export interface OrderItemRef {
  entityId: number;
  entityType: string;
  deliveryDate: string;
}

/** Empty when there is nothing to show. */
export interface OrderStatusDisplay {
  status?: string;
  statusType?: 'frequency' | 'warning' | 'text' | 'info';
  statusIcon?: 'approve' | 'stop_watch' | 'error_octagon';
  statusText?: string;
}

export interface DeliveryTimelineStep {
  status: string;
  achieved: boolean;
  title: string;
  subtitle?: string;
  showDeliveryProofCta?: boolean;
}

export interface DeliveryTimeline {
  icon?: string;
  title?: string | null;
  timeline?: DeliveryTimelineStep[];
}

export interface OrderComplaint {
  complaintId: number;
  complaintCreationTime: string;
  orderDate: string;
  timeSlot?: string;
  complaintType?: string;
  complaintTypeText?: string;
  skuNames?: string[] | null;
  complaintStatusTimeline?: {
    complaintStatus: string;
    complaintStatusTag?: string;
    updatedAt?: string;
    iconImageType?: string;
  };
}

/** One delivery date. */
export interface OrderDeliveryInfo {
  /** YYYY-MM-DD. */
  deliveryDate: string;
  title?: string;
  subtitle?: string;
  description?: string;
  ordersCountInfo?: string;
  showAddCta?: boolean;
  addCtaInfo?: { target?: NavigationTarget; descriptionText?: string };
  showCancelCta?: boolean;
  showHelp?: boolean;
  orders?: OrderItem[];
  deliveryTimeline?: DeliveryTimeline;
  complaintList?: OrderComplaint[] | null;
}

export interface OrderDeliveryList {
  deliveryInfo?: OrderDeliveryInfo[];
  /** Counts from 1. */
  page?: number;
  nextPageExists?: boolean;
  totalDeliveryCount?: number;
  showViewAll?: boolean;
}

export interface NoOrdersTemplate {
  bannerUrl?: string;
  title?: string;
  subtitle?: string;
  ctaInfo?: { target?: NavigationTarget };
}

export interface OrdersPageData {
  futureOrders?: OrderDeliveryList;
  pastOrders?: OrderDeliveryList;
  noOrdersState?: NoOrdersTemplate;
}

export interface OrdersState {
  loading: boolean;
  homePageData?: OrdersPageData;
  /** All of them; "My Orders" has the first few among its own data. */
  futureOrders?: OrderDeliveryList;
  /** They were not waited for, or "My Orders" has loaded anew since. */
  areFutureOrdersOutdated: boolean;
  refreshRequired: boolean;
  loadingMorePastOrders: boolean;
  entityIdForCancellation?: number;
  entityIdForStatusContext?: number;
  entityTypeForCancellation?: string;
  entityTypeForStatusContext?: string;
  deliveryDateForCancellation?: string;
  deliveryDateForStatusContext?: string;
  widgets: Widget[];
}
