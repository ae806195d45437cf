import type { Complaint } from '../complaints.records';

/** Each group keeps the order of the list; a complaint without a status is in none. */
export function complaintsByStatus(
  complaints: readonly Complaint[] | null | undefined,
): Map<string, Complaint[]> {
  const groups = new Map<string, Complaint[]>();
  for (const complaint of complaints ?? []) {
    const status = complaint.complaint_status_timeline?.complaint_status;
    if (status) groups.set(status, [...(groups.get(status) ?? []), complaint]);
  }
  return groups;
}
