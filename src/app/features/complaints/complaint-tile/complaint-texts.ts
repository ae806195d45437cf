import type { DateService } from '../../../core/text/date.service';
import { escapeHtml } from '../../../core/text/escape-html';
import type { Complaint } from '../complaints.records';

const monthOf = (date: Date): string => date.toLocaleString(undefined, { month: 'long' });

export function orderedOn({ order_date }: Complaint, dateService: DateService): string {
  const date = dateService.dateFromText(order_date);
  if (!date) return '';
  return `Ordered on ${date.getDate()}${dateService.getDateSuffix(order_date)} ${monthOf(date)}`;
}

export function raisedOn({ complaint_creation_time: time }: Complaint): string {
  const moment = new Date(time);
  if (Number.isNaN(moment.getTime())) return '';
  const clock = moment.toLocaleTimeString(undefined, {
    hour: 'numeric',
    minute: '2-digit',
    hour12: true,
  });
  return `Raised on ${monthOf(moment)} ${moment.getDate()},  ${clock}`;
}

/** What the agent reads first; the desk draws it as markup. */
export function agentMessageOf(complaint: Complaint): string {
  const { order_date, complaint_type_text, complaint_id, sku_names } = complaint;
  return [
    '<body><p>Sorry to hear that your issue is not resolved as per your expectations. ',
    'A support executive will be assigned to assist you shortly and help you with the appropriate resolution.',
    `<br><br>Issue Details:<br>Delivery Date: ${escapeHtml(order_date)}`,
    `<br>Complaint type: ${escapeHtml(complaint_type_text)}`,
    `<br>Complaint ID: ${escapeHtml(complaint_id)}`,
    sku_names ? `<br>Item Details: ${escapeHtml(sku_names.join(','))}` : '',
    '</p></body>',
  ].join('');
}
