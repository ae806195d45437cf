/*
 * Turns the choices made for a complaint into a request body and a text for the agent. Selected
 * order items become lines sorted by order id, which feed both results; service issues, notes and
 * images follow when there are some. A section's data goes under its template id as the field
 * name, so a section without an id is left out of both. The older flow filters the items and names
 * the complaint differently.
 */
import type { OrderItem } from '../orders/orders.records';

type Id = number | string;

/**
 * The current flow reads the label from name, the older one from value.
 */
interface IssueOption {
  id?: Id;
  name?: string;
  value?: string;
  selected?: boolean;
}

/** What a complaint reads of a chosen order item. */
export interface ComplaintIssue {
  id?: Id;
  selected?: boolean;
  /**
   * Keeps the item out of the older flow only; the current flow still sends it.
   */
  disabled?: boolean;
  dropdownList?: IssueOption[];
  quantity?: number;
  maxQuantity?: number;
  orderData?: Partial<OrderItem> & { delivered_quantity?: number; sku_id?: Id };
  sku_name?: string;
  sku_item_id?: Id;
  business_category_id?: Id;
  feedback_request_id?: Id;
  feedbackParamsObject?: Record<string, boolean>;
  feedbackParamsComment?: string;
}

export interface ComplaintInput {
  orderData?: { id?: Id; ond_template?: { id?: Id; description?: string } };
  serviceData?: { id?: Id };
  notesData?: { id?: Id; expand_template?: { id?: Id }[] };
  notes?: string;
  /**
   * Keyed by order id, so there is one item for each order. The key is converted with Number and
   * has to be numeric.
   */
  orderRelatedIssues: Record<string, ComplaintIssue>;
  selectedServiceIssues?: { name?: string }[];
  isOndSelected?: boolean;
  date: string;
  slot: string;
  interaction_id: string;
  uploadedImages?: string[];
  /**
   * A boolean is sent, false included; null and undefined leave the field out.
   */
  isRefundApplicable?: boolean | null;
  selectedIssueType?: { id?: Id; name?: string } | null;
  parentNodeId?: Id | null;
  /** False asks for the older flow. */
  isSelfServeV3?: boolean;
}

export interface ComplaintLine {
  order_id: number;
  id?: Id;
  complaint_id?: Id;
  complaint_name?: string;
  quantity?: number;
  sku_name?: string;
  sku_id?: Id;
  feedback_request_id?: Id;
  feedback_params: string[];
  feedbackParamsComment: string;
  business_category_id?: Id;
  item_id?: Id;
}

/** Further fields are named by the template ids of the page's sections. */
export interface ComplaintRequestBody {
  order_date: string;
  time_slot: string;
  node_id?: Id | null;
  interaction_id: string;
  complaint_images: string[];
  is_refund_applicable?: boolean;
  [sectionId: string]: unknown;
}

export interface ComplaintRequest {
  requestBody: ComplaintRequestBody;
  /** The same in words, for the agent who may take over. */
  agentMessage: string;
}

/**
 * The input is not changed, but its arrays of images and service issues go into the body uncopied,
 * so changing them later changes the request.
 */
export function buildComplaintRequest(input: ComplaintInput): ComplaintRequest {
  const { orderData, serviceData, notesData, notes, date, slot } = input;
  const isSelfServeV3 = input.isSelfServeV3 ?? true;
  const images = input.uploadedImages ?? [];
  const serviceIssues = input.selectedServiceIssues ?? [];
  const lines = Object.entries(input.orderRelatedIssues)
    .filter(([, issue]) => issue.selected && (isSelfServeV3 || !issue.disabled))
    .map(([orderId, issue]) => complaintLine(Number(orderId), issue, input, isSelfServeV3))
    .sort((a, b) => a.order_id - b.order_id);

  // In the current flow the node is the chosen issue type, or the parent node when that has no id.
  const requestBody: ComplaintRequestBody = {
    order_date: date,
    time_slot: slot,
    node_id: isSelfServeV3 ? (input.selectedIssueType?.id ?? input.parentNodeId) : 1,
    interaction_id: input.interaction_id,
    complaint_images: images,
  };
  if (typeof input.isRefundApplicable === 'boolean') {
    requestBody.is_refund_applicable = input.isRefundApplicable;
  }

  let agentMessage = `Order Date : ${date},\n        Delivery slot type: ${slot},`;
  // An empty list adds no field, and an id of 0 counts as missing.
  if (orderData?.id && lines.length) {
    requestBody[orderData.id] = lines;
    for (const line of lines) {
      agentMessage +=
        `\n                Complaint type : ${line.complaint_name ?? ''}, Order ID: ${line.order_id}, ` +
        `Sku name: ${line.sku_name ?? ''}, Quantity with issues: ${line.quantity ?? ''}`;
    }
  }
  if (serviceData?.id && serviceIssues.length) {
    requestBody[serviceData.id] = serviceIssues;
    const names = serviceIssues.map(({ name }) => `"${name ?? ''}", `).join('');
    agentMessage += `\n        Service related issues: ${names}`;
  }
  // Only the first template is read. Notes need the section's id, this id and a text that is not
  // empty; if one is missing, they stay out of body and message alike.
  const notesTemplateId = notesData?.expand_template?.[0]?.id;
  if (notesData?.id && notesTemplateId && notes) {
    requestBody[notesData.id] = [{ complaint_id: notesTemplateId, notes }];
    agentMessage += `\n        Additional notes: "${notes}"`;
  }
  if (images.length) agentMessage += `\n        Uploaded Images: "${images.join(',')}"`;

  return { requestBody, agentMessage };
}

function complaintLine(
  orderId: number,
  issue: ComplaintIssue,
  { isOndSelected, orderData, selectedIssueType }: ComplaintInput,
  isSelfServeV3: boolean,
): ComplaintLine {
  // In the current flow one issue type holds for all lines; in the older one each item brings its
  // own, the first selected option.
  const chosen: IssueOption | null | undefined = isSelfServeV3
    ? selectedIssueType
    : issue.dropdownList?.find(({ selected }) => selected);
  // When set, it supplies both the id and the name in place of the chosen option.
  const notDelivered = !isSelfServeV3 && isOndSelected ? orderData?.ond_template : undefined;
  const { orderData: order } = issue;
  // A maximum of 0 is passed over, while a delivered quantity of 0 is kept here but then gives way
  // to the issue's own quantity below. With isOndSelected, a maximum of 3 and a quantity of 1, the
  // line says 3.
  const wholeQuantity = issue.maxQuantity || (order?.delivered_quantity ?? order?.deliveredQty);
  const params = issue.feedbackParamsObject ?? {};

  // The comment goes along only while Other is ticked, so a text left from before it was unticked
  // is not sent.
  return {
    order_id: orderId,
    id: issue.id,
    complaint_id: notDelivered ? notDelivered.id : chosen?.id,
    complaint_name: notDelivered
      ? notDelivered.description
      : isSelfServeV3
        ? chosen?.name
        : chosen?.value,
    quantity: (isOndSelected && wholeQuantity) || issue.quantity,
    sku_name: issue.sku_name,
    sku_id: order?.sku_id ?? order?.skuId ?? order?.skuInfo?.skuId,
    feedback_request_id: issue.feedback_request_id,
    feedback_params: Object.keys(params).filter((name) => params[name]),
    feedbackParamsComment: (params['Other'] && issue.feedbackParamsComment) || '',
    business_category_id: issue.business_category_id,
    item_id: issue.sku_item_id,
  };
}
