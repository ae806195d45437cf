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

const state = customerState<{ tickets: Ticket[] }>('tickets', () => ({ tickets: [] }));

/** Whoever takes complaints adds theirs to it. */
export const ticketsOf = (account: Account): Ticket[] => state(account).tickets;
