/*
 * Keeps a list of complaints for each account and turns a short complaint into the full ticket
 * that the app reads. `openTicket` fetches the account's list through `ticketsOf`, derives the id,
 * the texts and the colours, and appends the result. The list is the live state, so a change to a
 * ticket taken from it is a change to the stored one.
 */
import { customerState } from '../state.ts';
import type { Account } from '../world.ts';

/** A complaint about a delivery, as the app reads it. */
export interface Ticket {
  complaintId: number;
  complaintCreationTime: string;
  /** The delivery's date. */
  orderDate: string;
  timeSlot: string;
  complaintType: string;
  complaintTypeText: string;
  skuNames: string[] | null;
  complaintStatusTimeline: {
    complaintStatus: 'Resolved' | 'In-progress';
    complaintStatusTag: string;
    updatedAt: string;
    iconImageType: string;
    colour: string;
    bgColour: string;
  };
  [member: string]: unknown;
}

type Complaint = Pick<Ticket, 'orderDate' | 'complaintType' | 'complaintTypeText' | 'skuNames'> & {
  raisedAt: Date;
  updatedAt?: Date;
  isResolved: boolean;
};

const state = customerState<{ tickets: Ticket[] }>('tickets', () => ({ tickets: [] }));

export const ticketsOf = (account: Account): Ticket[] => state(account).tickets;

export function openTicket(account: Account, complaint: Complaint): Ticket {
  // Without `updatedAt` the ticket counts as last touched when it was raised. `told` holds the
  // fields that go into the ticket unchanged.
  const { raisedAt, updatedAt = raisedAt, isResolved, ...told } = complaint;
  const tickets = ticketsOf(account);
  // The id comes from the list's length: customer 7 with two tickets gets 703. Removing a ticket
  // would therefore make a later id repeat.
  const ticket: Ticket = {
    ...told,
    complaintId: account.customer.id * 100 + tickets.length + 1,
    complaintCreationTime: localTime(raisedAt),
    timeSlot: '',
    complaintStatusTimeline: {
      complaintStatus: isResolved ? 'Resolved' : 'In-progress',
      complaintStatusTag: isResolved ? 'Issue resolved' : 'We are looking into it',
      updatedAt: `${clock(updatedAt)}, ${day(updatedAt)}`,
      iconImageType: isResolved ? 'approve' : 'error',
      colour: isResolved ? '#0f7d58' : '#a85a00',
      bgColour: isResolved ? '#eef8ec' : '#fef3e7',
    },
    complaintTimeline: [],
    channel: 'self serve order',
    feedbackInfo: null,
    ccSupportDetails: null,
  };
  tickets.push(ticket);
  return ticket;
}

/** Without a zone: the app reads it as its own. */
function localTime(moment: Date): string {
  // `toISOString` writes UTC, so the moment is first shifted by the zone's offset. In India the
  // offset is -330 minutes: 08:12 there is 02:42 UTC, and adding 330 minutes makes it read 08:12
  // again. The slice drops the milliseconds and the "Z".
  const inUtc = new Date(moment.getTime() - moment.getTimezoneOffset() * 60_000);
  return inUtc.toISOString().slice(0, 19);
}

const clock = (moment: Date): string =>
  moment.toLocaleTimeString('en-US', { hour: '2-digit', minute: '2-digit' });
const day = (moment: Date): string =>
  moment.toLocaleDateString('en-IN', { day: '2-digit', month: 'short' });
