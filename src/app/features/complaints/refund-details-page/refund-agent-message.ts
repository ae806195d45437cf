/*
 * Builds the message an agent gets about a delivery's refunds. It also works without a record: the
 * rows are then passed on without values.
 */
import { agentMessage } from '../agent-message';
import type { ComplaintRefundDetails } from '../complaints.records';

export function refundAgentMessage(details: ComplaintRefundDetails | undefined): string {
  const { delivery_date, complaint_type_text, refunded_complaint_ids, refund_details } =
    details ?? {};
  // Every name brings its own comma, so items A and B give 'A,B,' with one at the end.
  const names = [refund_details?.wallet_refunds, refund_details?.subscription_refunds]
    .flatMap((section) => section?.order_details ?? [])
    .map(({ sku_name }) => `${sku_name},`);
  return agentMessage([
    ['Delivery Date', delivery_date],
    ['Complaint type', complaint_type_text?.join(',')],
    ['Item Details', names.join('')],
    ['Complaint ID', refunded_complaint_ids?.join(',')],
  ]);
}
