/*
 * Uploads complaint photos one request per file and hands each resulting address to the support
 * page adapter. A counter of running uploads drives isUploading, and the outcome goes either to
 * keep() or to giveUp(). The first failure is final for this instance: it sets hasFailed, shows a
 * toast and, after a delay, moves on to the support page with a text about an agent. Once the
 * complaint was sent, late answers are dropped on both ways.
 */
import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { finalize, map, skip, take, takeUntil, timer } from 'rxjs';
import { RudderService } from '../../../../core/analytics/rudder.service';
import { ApiService } from '../../../../core/api/api.service';
import { RouterService } from '../../../../core/navigation/router.service';
import { ToastService } from '../../../../core/ui/toast.service';
import { SUPPORT_ANALYTICS_CONSTANTS } from '../../constants/support-analytics';
import { SupportPageAdapter } from '../../support-page.adapter';

const FAILURE_TEXT = 'Error in uploading. Redirecting to CC agent';
const AGENT_TEXT =
  'Please wait while we connect you to an agent, rest assured your issue will be resolved';
/**
 * Leaves time to read the toast before the page changes.
 */
const REDIRECTION_DELAY_MS = 2000;

/** Brings photos to the server as soon as they are chosen. */
@Injectable()
export class ComplaintPhotos {
  private readonly adapter = inject(SupportPageAdapter);
  private readonly apiServices = inject(ApiService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly routerService = inject(RouterService);
  private readonly rudderService = inject(RudderService);
  private readonly toastService = inject(ToastService);

  private readonly interactionId = toSignal(this.adapter.selectInteractionId$);
  private readonly orderDate = toSignal(this.adapter.date$);
  private readonly items = toSignal(this.adapter.selectedOrdersWithIssue$);
  private readonly isSent = toSignal(this.adapter.isComplaintSent$);

  /**
   * A count rather than a flag, because uploads can overlap: with two running, the first to end
   * takes it from 2 to 1 and isUploading stays true.
   */
  private readonly uploads = signal(0);
  readonly isUploading = computed(() => this.uploads() > 0);
  /** An agent takes over. */
  readonly hasFailed = signal(false);

  /**
   * Returns at once; callers follow the upload through isUploading and hasFailed. The count goes
   * up before the request and comes down in finalize, which runs on success, on failure and when a
   * change of the issue type cancels the upload.
   */
  fileUpload(file: File): void {
    const body = new FormData();
    body.append('file', file, file.name);
    body.append('interaction_id', this.interactionId() ?? '');
    this.uploads.update((count) => count + 1);
    this.apiServices
      .post<{ url?: string } | null>({ path: 'IMAGE_UPLOAD', body, useCustomErrorHandler: true })
      .pipe(
        take(1),
        map((answer) => {
          const url = this.apiServices.fetchModelDataFromRes<{ url?: string } | null>(answer)?.url;
          // An answer without an address is thrown, so that it takes the same way as a failed
          // request and ends in giveUp().
          if (!url) throw new Error('The photo has no address');
          return url;
        }),
        finalize(() => this.uploads.update((count) => count - 1)),
        // Who steps back to the form meanwhile finds the photo on return.
        takeUntil(this.adapter.selectSelectedIssueType$.pipe(skip(1))),
      )
      .subscribe({ next: (url) => this.keep(url), error: () => this.giveUp() });

    // The click is tracked as soon as the upload has begun, whatever becomes of it.
    const { OBJECT_NAME, EVENT_NAME } = SUPPORT_ANALYTICS_CONSTANTS.CLICK.IMAGE_UPLOAD_CLICK;
    this.rudderService.trackClick({
      object_name: OBJECT_NAME,
      event_name: EVENT_NAME,
      attribute1: JSON.stringify({
        interaction_id: this.interactionId(),
        sku_id: this.items()?.map(({ id }) => id),
        order_date: this.orderDate(),
      }),
    });
  }

  private keep(url: string): void {
    // The complaint has gone without it.
    if (this.isSent()) return;
    // The upload isn't tied to the page's destruction, so this can run after the customer has left
    // it; the adapter holds the address for their return.
    this.adapter.setUploadedImages(url);
    const { OBJECT_NAME, EVENT_NAME } =
      SUPPORT_ANALYTICS_CONSTANTS.IMPRESSION.IMAGE_UPLOAD_IMPRESSION;
    this.rudderService.trackClick({
      object_name: OBJECT_NAME,
      event_name: EVENT_NAME,
      object_value: url,
      attribute1: JSON.stringify({ source: 'camera', image_status: 'uploaded' }),
    });
  }

  private giveUp(): void {
    // Several photos may fail together: the first sets hasFailed and the rest stop here, so there
    // is one toast and one redirection. A page that has gone must not redirect either.
    if (this.isSent() || this.hasFailed() || this.destroyRef.destroyed) return;
    this.hasFailed.set(true);
    void this.toastService.present(FAILURE_TEXT, { cssClass: 'vexaToastUpperBottom' });
    // Leaving the page during the delay cancels the redirection.
    timer(REDIRECTION_DELAY_MS)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => {
        const state = { agentTransfer: AGENT_TEXT };
        void this.routerService.goToSupportPage({ state, replaceUrl: true });
      });
  }
}
