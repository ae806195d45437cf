/*
 * Composes the message that an agent gets about a complaint, and polls for the refund of
 * complaints that were just raised. The search waits, asks once, waits again if nothing was found
 * and asks a second time. Whatever is found is put into the support page adapter before the page
 * name is emitted, so the caller can navigate on that name. Failed and empty requests count as not
 * found.
 */
import { DestroyRef, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  type Observable,
  catchError,
  defaultIfEmpty,
  defer,
  map,
  of,
  switchMap,
  take,
  timer,
} from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import { escapeHtml } from '../../../core/text/escape-html';
import { isEmpty } from '../../../core/text/records';
import type { ComplaintRefundDetails } from '../../complaints/complaints.records';
import { SUPPORT_PAGE_NAMES } from '../constants/support';
import { SupportPageAdapter } from '../support-page.adapter';
import type { ComplaintCreationResult } from '../support.records';

type Redirection = NonNullable<ComplaintCreationResult['redirection_details']>;

const CLOSING =
  'Thanks for sharing the above details. Please wait while we connect you to an agent, ' +
  'rest assured your issue will be resolved';

/** What is told and waited for once a complaint was sent. */
@Injectable({ providedIn: 'root' })
export class ComplaintFollowUpService {
  private readonly apiService = inject(ApiService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly supportPageAdapter = inject(SupportPageAdapter);

  /** The chat reads markup; what the customer wrote is none. */
  getAgentMessage(
    { id, firstName, lastName }: { id?: number | null; firstName?: string; lastName?: string },
    summary = '',
  ): string {
    // The four values are escaped before they go into the template; the tags around them have to
    // stay markup.
    const [cid, first, last, details] = [id, firstName, lastName, summary].map(escapeHtml);
    return (
      `<body><p>Complaint details:<br>CID: ${cid}<br>First name: ${first}, Last name: ${last},` +
      `<br>${details}<br>${CLOSING}</p></body>`
    );
  }

  /** Looks for the refund twice, and names the page to go on to. Only the end of the app ends it. */
  getRedirectionUrlForRefundDetails(
    complaintIds: readonly number[],
    { delay_time = 2, retry_after = 1 }: Redirection = {},
  ): Observable<string> {
    // The wait comes before the request. With the defaults the first request leaves after 2
    // seconds, the second 1 second after the first came back without a refund.
    const after = (seconds: number) =>
      timer(seconds * 1000).pipe(switchMap(() => this.findRefundDetails(complaintIds)));
    // A hit skips the second search. A miss on both gives the support page, which the caller can
    // take as the sign for an agent.
    return after(delay_time).pipe(
      switchMap((isFound) => (isFound ? of(true) : after(retry_after))),
      map((isFound) => (isFound ? SUPPORT_PAGE_NAMES.REFUND_DETAILS : SUPPORT_PAGE_NAMES.SUPPORT)),
      takeUntilDestroyed(this.destroyRef),
    );
  }

  /** Silent: an agent takes over when nothing is found. */
  private findRefundDetails(complaintIds: readonly number[]): Observable<boolean> {
    // A synchronous throw while the request is built becomes an error of the stream, which
    // catchError below turns into false.
    return defer(() =>
      this.apiService.get<ComplaintRefundDetails | null>({
        path: 'SELF_SERVE_COMPLAINT_REFUND_DETAILS',
        queryParams: { complaint_ids: complaintIds },
        silent: true,
      }),
    ).pipe(
      take(1),
      map((details) => {
        // An answer whose refund details are still empty counts as a miss, so the second search
        // gets its turn.
        if (!details || isEmpty(details.refund_details)) return false;
        this.supportPageAdapter.setComplaintRefundDetails(details);
        return true;
      }),
      defaultIfEmpty(false),
      catchError(() => of(false)),
    );
  }
}
