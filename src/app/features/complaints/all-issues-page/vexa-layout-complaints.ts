/*
 * Shows the complaints screen with one of three bodies: a loader during a fetch, the archive list
 * when there is at least one complaint, or a cheerful empty state. The branches are tested in that
 * order, so a running fetch hides a list that is already there. The component asks for no data
 * itself; its inputs decide everything. With an empty list and a state of NO_ACTION, or none yet,
 * no branch matches and the header stands alone.
 */
import { Component, computed, input } from '@angular/core';
import { VexaLoader } from '../../../shared/loader/vexa-loader';
import { PageHeader } from '../../../shared/page-header/page-header';
import { VexaText } from '../../../shared/text/vexa-text';
import { COMPLAINT_PAGE_TEXTS } from '../complaint-page-texts';
import { type Complaint, ComplaintListFetchState } from '../complaints.records';
import { complaintsByStatus } from './complaints-by-status';
import { VexaComplaintsArchiveList } from './vexa-complaints-archive-list';

@Component({
  selector: 'vexa-layout-complaints',
  imports: [PageHeader, VexaComplaintsArchiveList, VexaLoader, VexaText],
  template: `
    <main class="screen">
      <page-header
        showHeader
        [title]="complaintFollowUpSupport() ? 'Select an issue to proceed' : 'All Issues'"
      />
      @if (isLoading()) {
        <vexa-loader />
      } @else if (complaintsList()?.length) {
        <vexa-complaints-archive-list
          [complaintsListStatusV2]="complaintsListStatusV2()"
          [interactionId]="interactionId()"
        />
      } @else if (hasNone()) {
        <div class="empty">
          <img src="assets/no_issues.png" alt="" width="260" height="200" />
          <vexa-text type="h4Black">{{ TEXTS.NO_COMPLAINTS_TITLE }}</vexa-text>
          <vexa-text class="subtitle" type="b2Regular">{{
            TEXTS.NO_COMPLAINTS_SUBTITLE
          }}</vexa-text>
        </div>
      }
    </main>
  `,
  styles: `
    vexa-loader {
      margin: auto;
    }
    .empty {
      display: grid;
      gap: var(--vexa-space-small);
      justify-items: center;
      margin: auto;
      padding: var(--vexa-space-large);
      text-align: center;
    }
    .subtitle {
      --vexa-text-color: var(--vexa-color-text-muted);
    }
  `,
})
export class VexaLayoutComplaints {
  readonly complaintFollowUpSupport = input(false);
  /**
   * Undefined, null and an empty array all count as no complaints, because the template asks for a
   * truthy length.
   */
  readonly complaintsList = input<readonly Complaint[] | null>();
  readonly fetchComplaintList = input<ComplaintListFetchState>();
  readonly interactionId = input<string>();

  protected readonly TEXTS = COMPLAINT_PAGE_TEXTS;
  /**
   * An unset fetch state is not loading, so a list that is already there shows without waiting for
   * one.
   */
  protected readonly isLoading = computed(
    () => this.fetchComplaintList() === ComplaintListFetchState.FETCHING_COMPLAINT_LIST,
  );
  /** Nobody is praised for a list that didn't come. */
  protected readonly hasNone = computed(
    () => this.fetchComplaintList() === ComplaintListFetchState.IDLE,
  );
  /**
   * Derived from the list alone, so a change of the fetch state doesn't group the complaints
   * again.
   */
  protected readonly complaintsListStatusV2 = computed(() =>
    complaintsByStatus(this.complaintsList()),
  );
}
