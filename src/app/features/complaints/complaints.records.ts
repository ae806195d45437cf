/**
 * Describes the records that the complaint pages and their store share. Complaints and refund
 * records both carry support actions and feedback, so those shapes are declared once and reused.
 * Many members are optional or nullable, and readers fall back with `?.` and `??` instead of
 * expecting them. The fetch state is kept beside the lists, because an empty list alone can't tell
 * "none" from "not loaded".
 */
export interface CustomerAction {
  type: string;
  text: string;
}

export interface CcSupportDetails {
  title?: string;
  customer_action?: CustomerAction[];
}

export interface ComplaintFeedbackInfo {
  feedback_request_id: number;
  customer_id?: number;
  feedback_entity_id?: string;
  feedback_type?: string;
  params?: {
    heading?: string;
    feedback_params?: {
      value: number;
      heading?: string;
      statements?: string[];
      sub_heading?: string;
    }[];
  };
  status?: string;
  feedback_date?: string;
}

export interface Complaint {
  /**
   * Identifies the complaint: lists track their tiles by it and a chat is started with it.
   */
  complaint_id: number;
  /** Local time without a zone. */
  complaint_creation_time: string;
  /**
   * A day such as '2024-03-22', shown as "Ordered on 22nd March".
   */
  order_date: string;
  time_slot?: string | null;
  complaint_type?: string;
  complaint_type_text?: string;
  sku_names?: string[] | null;
  /** A complaint without a status is shown nowhere. */
  complaint_status_timeline?: {
    complaint_status: string;
    complaint_status_tag?: string;
    colour?: string;
    bg_colour?: string;
    updated_at?: string;
    icon_image_type?: string;
  } | null;
  complaint_timeline?: unknown;
  channel?: string;
  feedback_info?: ComplaintFeedbackInfo | null;
  cc_support_details?: CcSupportDetails | null;
  /** Set on the device: raised since the app was started. */
  is_new?: boolean;
}

export interface ComplaintListResponse {
  complaint_list: Complaint[];
  complaint_exist?: boolean;
}

/**
 * What was given back for one item: an amount, or days added. The product tile prefers the amount
 * when both are set.
 */
export interface RefundedOrderDetail {
  /**
   * Compared with the orderId of the delivery's items; a refund without a match is left out of the
   * refunded rows.
   */
  order_id: number;
  sku_id: number;
  sku_name: string;
  /**
   * Finished text with its currency sign, such as '₹49.00', so it can't be added up.
   */
  refund_amount?: string | null;
  complaint_quantity?: number;
  days_extended?: string | null;
}

export interface RefundSection {
  heading_section?: { title?: string; colour?: string; total_amount?: string };
  order_details?: RefundedOrderDetail[];
  redirection_cta?: { title?: string; colour?: string; url?: string };
}

export interface NonRefundedDetails {
  title?: string;
  border_colour?: string;
  cta?: { title?: string; url?: string; icon_image_type?: string; colour?: string };
}

/**
 * One record can cover several complaints, hence the arrays of types and ids at its end.
 */
export interface ComplaintRefundDetails {
  title?: string;
  sub_title?: string;
  icon_image_type?: string;
  cc_support_details?: CcSupportDetails | null;
  /**
   * Either section can be null on its own. The agent's message names the items of both, wallet
   * first.
   */
  refund_details?: {
    wallet_refunds?: RefundSection | null;
    subscription_refunds?: RefundSection | null;
  } | null;
  non_refunded_complaint_details?: NonRefundedDetails | null;
  feedback_info?: ComplaintFeedbackInfo | null;
  delivery_date?: string;
  complaint_type_text?: string[];
  refunded_complaint_ids?: number[];
}

/** Follow-up of a complaint just raised. */
export interface ComplaintDetails {
  complaint_details?: { complaint_id?: number };
  feedback_info?: ComplaintFeedbackInfo | null;
  /**
   * Lets unlisted members through as unknown, so they have to be narrowed before use.
   */
  [member: string]: unknown;
}

/**
 * The object gives the values at run time, and the type of the same name below is the union of
 * them, so one import serves for both.
 */
export const ComplaintListFetchState = {
  /** The last request has failed. */
  NO_ACTION: '0',
  IDLE: 'idle',
  FETCHING_COMPLAINT_LIST: 'fetching_complaint_list',
} as const;
export type ComplaintListFetchState =
  (typeof ComplaintListFetchState)[keyof typeof ComplaintListFetchState];

export interface ComplaintState {
  complaintDetails: ComplaintDetails | null;
  complaintRefundDetails?: ComplaintRefundDetails;
  complaintsList: Complaint[];
  complaintsListWithTimeline: Complaint[];
  complaint?: Complaint;
  /**
   * Only IDLE together with an empty list leads to the "no issues" screen; after a failure it must
   * be NO_ACTION.
   */
  fetchComplaintList: ComplaintListFetchState;
  hasPastComplaints?: boolean;
}
