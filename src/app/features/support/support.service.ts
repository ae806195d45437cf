/*
 * Decides by day and status which complaints are active, and by day whether a delivery can still
 * be complained about. Both go through isWithin(). The ids of complaints raised in this session
 * are kept in memory here, and getActiveComplaints() uses them to mark its results as new. Two
 * further methods build request data for the support layout and for the photo feedback.
 */
import { Injectable, inject } from '@angular/core';
import { DateService } from '../../core/text/date.service';
import type { Complaint } from '../complaints/complaints.records';
import { FEEDBACK_CHANNELS, SUPPORT_LAYOUT_DEFAULTS } from './constants/support';
import type { SelfServeState } from './support.records';

type Raised = readonly Pick<Complaint, 'complaint_id'>[] | null;

export interface ActiveComplaintConfig {
  ACTIVE_COMPLAINT_DAYS: number;
  ACTIVE_COMPLAINT_STATUS: readonly string[];
}

/** Which complaints still matter, and until when one can be raised. */
@Injectable({ providedIn: 'root' })
export class SupportService {
  private readonly dateService = inject(DateService);
  /** Raised since the app was started. */
  private readonly newComplaintIds: number[] = [];

  getNewComplaintId(): number | undefined {
    // The id added last, or undefined while none has been raised.
    return this.newComplaintIds.at(-1);
  }

  setNewComplaintId(complaints?: Raised): void {
    // Appends in the given order, so the last one of the list becomes the newest. Null or a
    // missing list adds nothing.
    this.newComplaintIds.push(...(complaints ?? []).map(({ complaint_id }) => complaint_id));
  }

  isComplaintInSameSession({ complaint_id }: Complaint): boolean {
    return this.newComplaintIds.includes(complaint_id);
  }

  getActiveComplaints(
    complaints: readonly Complaint[] | null | undefined,
    { ACTIVE_COMPLAINT_DAYS, ACTIVE_COMPLAINT_STATUS }: ActiveComplaintConfig,
    newComplaints?: Raised,
  ): Complaint[] {
    // New means raised in this session or named by the caller's own list.
    const isNew = (one: Complaint) =>
      this.isComplaintInSameSession(one) ||
      !!newComplaints?.some(({ complaint_id }) => complaint_id === one.complaint_id);
    return (complaints ?? [])
      .filter(({ complaint_status_timeline: timeline, complaint_creation_time: time }) => {
        // A complaint without a timeline or status is left out. The status must match the
        // configured text exactly, capitals included.
        const status = timeline?.complaint_status;
        return (
          !!status &&
          ACTIVE_COMPLAINT_STATUS.includes(status) &&
          this.isWithin(ACTIVE_COMPLAINT_DAYS, time)
        );
      })
      .map((one) => ({ ...one, ...(isNew(one) && { is_new: true }) }));
  }

  isSelfServeAllowedForCurrentDelivery(dayLimit: number | undefined, date: string): boolean {
    // A limit of 0 or none at all means that any date is allowed.
    return !dayLimit || this.isWithin(dayLimit, date);
  }

  getLayoutRequestBody(isLayoutV2: boolean, params: { days?: number } = {}) {
    // The second layout asks for 0 days whatever the caller passed. In the first one an explicit 0
    // is kept, since ?? replaces just null and undefined.
    return {
      faqNodeId: SUPPORT_LAYOUT_DEFAULTS.FAQ_L1_NODE_ID,
      todayDate: this.dateService.getTodayDateText(),
      numOfDays: isLayoutV2 ? 0 : (params.days ?? SUPPORT_LAYOUT_DEFAULTS.ORDER_DAYS),
    };
  }

  /** What the customer said of the delivery photo on the way to a complaint. */
  feedbackResponseObject(
    deliveryDate: string,
    deliverySlot: string,
    { primaryResponse }: Pick<SelfServeState['podFeedbackResponse'], 'primaryResponse'>,
    { isPodFeedbackPage, podFeedback }: SelfServeState['podData'],
    tags: readonly { key: string }[] = [],
  ) {
    // Nothing to send unless the photo page was part of the complaint and its main question was
    // answered.
    if (!isPodFeedbackPage || !primaryResponse) return undefined;
    return {
      delivery_date: deliveryDate,
      delivery_slot: deliverySlot,
      image_type: podFeedback.imageType,
      source_page: FEEDBACK_CHANNELS.COMPLAINT_FEEDBACK_CHANNEL,
      answer: { tags: tags.map(({ key }) => key), key: primaryResponse },
    };
  }

  private isWithin(days: number, text?: string): boolean {
    const date = this.dateService.dateFromText(text);
    // The limit itself still counts: 8 days back passes a limit of 8. Math.abs treats coming days
    // like past ones, and a text that gives no date fails.
    return !!date && Math.abs(this.dateService.daysFromToday(date)) <= days;
  }
}
