/**
 * Fixed wording for the complaints screens: status labels and the two lines of the empty state.
 */
export const COMPLAINT_PAGE_TEXTS = {
  COMPLAINT_STATUS: {
    REOPENED: 'Reopened',
    OPEN: 'Open',
    IN_PROGRESS: 'Resolution in progress',
    RESOLVED: 'Resolved',
  },
  NO_COMPLAINTS_TITLE: 'Yay, this is good!',
  NO_COMPLAINTS_SUBTITLE: 'You haven’t had any issues with Quellfair in the last 30 days!',
} as const;
