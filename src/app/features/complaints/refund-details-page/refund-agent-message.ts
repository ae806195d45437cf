import { escapeHtml } from '../../../core/text/escape-html';
import type { ComplaintRefundDetails } from '../complaints.records';

/** What the agent reads first; the desk draws it as markup. */
export function refundAgentMessage(details: ComplaintRefundDetails | undefined): string {
  const { delivery_date, complaint_type_text, refunded_complaint_ids, refund_details } =
    details ?? {};
  const names = [refund_details?.wallet_refunds, refund_details?.subscription_refunds]
    .flatMap((section) => section?.order_details ?? [])
    .map(({ sku_name }) => `${sku_name},`);
  return [
    '<body><p>Sorry to hear that your issue is not resolved as per your expectations. ',
    'A support executive will be assigned to assist you shortly and help you with the appropriate resolution.',
    `<br><br>Issue Details:<br>Delivery Date: ${escapeHtml(delivery_date)}`,
    `<br>Complaint type: ${escapeHtml(complaint_type_text?.join(','))}`,
    `<br>Item Details: ${escapeHtml(names.join(''))}`,
    `<br>Complaint ID: ${escapeHtml(refunded_complaint_ids?.join(','))}`,
    '</p></body>',
  ].join('');
}
