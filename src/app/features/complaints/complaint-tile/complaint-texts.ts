/*
 * Turns a complaint into text: two date lines for its tile and the message for an agent. A date
 * that can't be read gives an empty line instead of "Invalid Date".
 */
import type { DateService } from '../../../core/text/date.service';
import { agentMessage } from '../agent-message';
import type { Complaint } from '../complaints.records';

/**
 * An undefined locale means the one of the device, so the month name follows it while the words
 * around it stay English.
 */
const monthOf = (date: Date): string => date.toLocaleString(undefined, { month: 'long' });

export function orderedOn({ order_date }: Complaint, dateService: DateService): string {
  const date = dateService.dateFromText(order_date);
  if (!date) return '';
  return `Ordered on ${date.getDate()}${dateService.getDateSuffix(order_date)} ${monthOf(date)}`;
}

/**
 * '2024-03-21T09:05:00' has no zone and is read as local time: "Raised on March 21,  9:05 AM".
 */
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

export function agentMessageOf(complaint: Complaint): string {
  const { order_date, complaint_type_text, complaint_id, sku_names } = complaint;
  // Missing names leave the Item Details row out; an empty array still adds it, with an empty
  // text.
  return agentMessage([
    ['Delivery Date', order_date],
    ['Complaint type', complaint_type_text],
    ['Complaint ID', complaint_id],
    ...(sku_names ? [['Item Details', sku_names.join(',')] as const] : []),
  ]);
}
