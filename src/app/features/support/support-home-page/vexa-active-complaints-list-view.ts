/*
 * Picks at most two complaints from the given list and shows them, with nothing drawn when none is
 * left. SupportService decides which complaints are active; the order and the limit are set here.
 * The same component serves the home page and a page of its own, where the heading goes and the
 * timeline comes.
 */
import { Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { VexaText } from '../../../shared/text/vexa-text';
import { VexaComplaintsList } from '../../complaints/complaint-tile/vexa-complaints-list';
import type { Complaint } from '../../complaints/complaints.records';
import { SupportService } from '../support.service';

/**
 * Goes to getActiveComplaints as a whole, while the number is also the limit of the slice below.
 */
const ActiveComplaintConfig = {
  ACTIVE_COMPLAINT_STATUS: ['In-progress', 'Resolved'],
  ACTIVE_COMPLAINT_NUMBER: 2,
  ACTIVE_COMPLAINT_DAYS: 8,
};

/** The complaints that the customer most likely comes back for: just raised ones first. */
@Component({
  selector: 'vexa-active-complaints-list-view',
  imports: [VexaComplaintsList, VexaText],
  template: `
    @if (recent().length) {
      <section class="screenSection">
        @if (!isRecentIssuesPage()) {
          <vexa-text type="h4Black" role="heading" aria-level="2">Recent issues</vexa-text>
        }
        <vexa-complaints-list
          [ComplaintsListV2]="recent()"
          [showComplaintTimeline]="isRecentIssuesPage()"
          [interactionId]="interactionId()"
          (complaintClick)="emitComplaintClick.emit($event)"
        />
      </section>
    }
  `,
})
export class VexaActiveComplaintsListView {
  private readonly supportService = inject(SupportService);

  readonly complaintsList = input<readonly Complaint[] | null>();
  readonly interactionId = input<string | null>();
  readonly isRecentIssuesPage = input(false, { transform: booleanAttribute });
  readonly emitComplaintClick = output<Complaint>();

  /**
   * Both filters keep the given order within their group. With A old, B new and C old the result
   * is B, A, and C falls to the limit of two. Cutting before the sorting would lose a new
   * complaint that stands third.
   */
  protected readonly recent = computed(() => {
    const active = this.supportService.getActiveComplaints(
      this.complaintsList(),
      ActiveComplaintConfig,
    );
    const newOnes = active.filter(({ is_new }) => is_new);
    const others = active.filter(({ is_new }) => !is_new);
    return [...newOnes, ...others].slice(0, ActiveComplaintConfig.ACTIVE_COMPLAINT_NUMBER);
  });
}
