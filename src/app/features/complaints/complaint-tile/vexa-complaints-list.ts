/*
 * Shows one tile for each complaint that has a status, in the order given. The other inputs are
 * handed to every tile unchanged, and a tile's click is emitted again as the list's own. Tiles are
 * tracked by complaint_id, so ids should be unique within a list for Angular to match tiles to
 * complaints.
 */
import { Component, booleanAttribute, computed, input, output } from '@angular/core';
import { isEmpty } from '../../../core/text/records';
import type { Complaint } from '../complaints.records';
import { VexaComplaintView } from './vexa-complaint-view';

@Component({
  selector: 'vexa-complaints-list',
  imports: [VexaComplaintView],
  template: `
    @for (complaint of complaints(); track complaint.complaint_id) {
      <vexa-complaint-view
        [complaintV2]="complaint"
        [interactionId]="interactionId()"
        [saObjectName]="saObjectName()"
        [showComplaintTimeline]="showComplaintTimeline()"
        [showFeedbackOption]="showFeedbackOption()"
        (complaintClick)="complaintClick.emit($event)"
      />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--vexa-space-regular);
    }
  `,
})
export class VexaComplaintsList {
  /**
   * Null and undefined are treated like an empty list, so a parent can bind it before its data has
   * come.
   */
  readonly ComplaintsListV2 = input<readonly Complaint[] | null>();
  readonly interactionId = input<string | null>();
  readonly saObjectName = input<string | null>();
  /**
   * The transform lets the bare attribute in a template count as true.
   */
  readonly showComplaintTimeline = input(false, { transform: booleanAttribute });
  readonly showFeedbackOption = input(false, { transform: booleanAttribute });
  readonly complaintClick = output<Complaint>();

  /** A complaint without a status is shown nowhere. */
  protected readonly complaints = computed(() =>
    (this.ComplaintsListV2() ?? []).filter((one) => !isEmpty(one?.complaint_status_timeline)),
  );
}
