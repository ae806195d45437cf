/**
 * Texts of the support ticket accordion, and the statuses that a complaint is compared with.
 */
export const SupportTicketStatus = { RESOLVED: 'Resolved', PROGRESS: 'In-progress' } as const;

/**
 * Singular; the accordion's title adds the "s".
 */
export const SUPPORT_TICKET_HEADING = 'Support Ticket';

export const SUPPORT_TICKET_LABELS = {
  ISSUE_ID: 'Issue ID:',
  ISSUE_TYPE: 'Issue Type:',
  UPDATED_AT: 'Updated at',
} as const;
