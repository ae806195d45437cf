/*
 * Draws grouped complaints as titled sections in a fixed order. The parent passes a map from
 * status to complaints, the sections are picked from it by known status, and a click in any of the
 * lists is handed up unchanged.
 */
import { Component, booleanAttribute, computed, input, output } from '@angular/core';
import { VexaText } from '../../../shared/text/vexa-text';
import { VexaComplaintsList } from '../complaint-tile/vexa-complaints-list';
import { COMPLAINT_PAGE_TEXTS } from '../complaint-page-texts';
import type { Complaint } from '../complaints.records';

const { REOPENED, OPEN, IN_PROGRESS, RESOLVED } = COMPLAINT_PAGE_TEXTS.COMPLAINT_STATUS;
/**
 * The order here is the order on the page. Each status is a key into the map and must match it to
 * the letter, hyphen and capitals included; complaints under any other key are not drawn.
 */
const SECTIONS = [
  { status: 'Reopened', title: REOPENED },
  { status: 'Open', title: OPEN },
  { status: 'In-progress', title: IN_PROGRESS },
  { status: 'Resolved', title: RESOLVED },
] as const;

/** What is still open comes first. */
@Component({
  selector: 'vexa-complaints-archive-list',
  imports: [VexaComplaintsList, VexaText],
  template: `
    @for (section of sections(); track section.status) {
      <section class="screenSection">
        <vexa-text type="h4Black" role="heading" aria-level="2">{{ section.title }}</vexa-text>
        <vexa-complaints-list
          saObjectName="archive"
          [ComplaintsListV2]="section.complaints"
          [showFeedbackOption]="showFeedbackOption()"
          [interactionId]="interactionId()"
          (complaintClick)="complaintAction.emit($event)"
        />
      </section>
    }
  `,
  styles: `
    section + section {
      border-top: 1px solid var(--vexa-color-border);
    }
  `,
})
export class VexaComplaintsArchiveList {
  readonly complaintsListStatusV2 = input<ReadonlyMap<string, readonly Complaint[]>>(new Map());
  readonly showFeedbackOption = input(false, { transform: booleanAttribute });
  readonly interactionId = input<string>();
  readonly complaintAction = output<Complaint>();

  /**
   * A map filled with Resolved first and Open second still gives Open, then Resolved. A status
   * missing from the map yields no section, but one with an empty list would keep its heading.
   */
  protected readonly sections = computed(() =>
    SECTIONS.flatMap((section) => {
      const complaints = this.complaintsListStatusV2().get(section.status);
      return complaints ? [{ ...section, complaints }] : [];
    }),
  );
}
