/*
 * Starts the fetch of recent complaints when the page is created and feeds the layout from the
 * adapters' streams. The call's own result is not used; the layout sees whatever those streams
 * emit.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { DateService } from '../../../core/text/date.service';
import { SupportAdapter } from '../../support/support.adapter';
import { ComplaintPageAdapter } from '../complaints.adapter';
import { VexaLayoutComplaints } from './vexa-layout-complaints';

const DAYS = 30;

@Component({
  selector: 'vexa-complaints-container',
  imports: [VexaLayoutComplaints],
  template: `
    <vexa-layout-complaints
      [complaintFollowUpSupport]="complaintFollowUpSupport"
      [complaintsList]="complaintsList()"
      [fetchComplaintList]="fetchComplaintList()"
      [interactionId]="interactionId()"
    />
  `,
})
export class VexaComplaintsContainer {
  private readonly complaintPageAdapter = inject(ComplaintPageAdapter);

  /**
   * The current navigation exists only while it is running, so it has to be read during
   * construction; later it would be null. Anything but a literal true, including no state at all,
   * counts as false.
   */
  protected readonly complaintFollowUpSupport =
    inject(Router).currentNavigation()?.extras.state?.['complaintFollowUpSupport'] === true;
  protected readonly complaintsList = toSignal(this.complaintPageAdapter.complaintsList$);
  protected readonly fetchComplaintList = toSignal(this.complaintPageAdapter.fetchComplaintList$);
  protected readonly interactionId = toSignal(inject(SupportAdapter).interactionId$);

  constructor() {
    // The fields above are set first, so their streams are already subscribed to when the fetch
    // begins.
    this.complaintPageAdapter.fetchComplaintsList(inject(DateService).getTodayDateText(), DAYS);
  }
}
