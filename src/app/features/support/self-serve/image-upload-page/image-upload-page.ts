/*
 * Connects the photo layout to the support store and sends the complaint. Store streams become
 * signals, which the template binds to the layout; uploads go through the photo provider,
 * deletions straight to the adapter. A tap on "Proceed" passes a chain of checks before the
 * complaint is created and reported. Without a selected item or service issue the page leaves for
 * the support root as soon as it is built.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RudderService } from '../../../../core/analytics/rudder.service';
import { RouterService } from '../../../../core/navigation/router.service';
import { AgentHandOver } from '../../agent-hand-over';
import { SupportPageAdapter } from '../../support-page.adapter';
import { SupportPageService } from '../../support-page.service';
import { ComplaintOutcome } from '../complaint-outcome';
import { itemLists, proceedTraits } from '../proceed-traits';
import { ComplaintPhotos } from './complaint-photos';
import { feedbackParamsOf } from './feedback-params';
import { ImageUploadLayout } from './image-upload-layout';

/** The last step of a complaint that needs photos. */
@Component({
  selector: 'image-upload-page',
  imports: [ImageUploadLayout],
  providers: [AgentHandOver, ComplaintOutcome, ComplaintPhotos],
  template: `
    <image-upload-layout
      [loaderType]="outcome.loaderType()"
      [isRefundApplicable]="outcome.isRefundApplicable()"
      [complaintFailure]="outcome.failure()"
      [feedbackData]="feedbackData()"
      [uploadedImages]="uploadedImages()"
      [imageLoader]="photos.isUploading()"
      (fileUpload)="photos.fileUpload($event)"
      (deleteImage)="adapter.deleteUploadedImages($event)"
      (proceed)="proceedHandler()"
    />
  `,
})
export class ImageUploadPage {
  protected readonly adapter = inject(SupportPageAdapter);
  protected readonly outcome = inject(ComplaintOutcome);
  protected readonly photos = inject(ComplaintPhotos);
  private readonly rudderService = inject(RudderService);
  private readonly supportPageService = inject(SupportPageService);

  protected readonly uploadedImages = toSignal(this.adapter.uploadedImages$);
  /**
   * The constructor reads this at once, so the stream must emit on subscription. With requireSync,
   * toSignal throws if it doesn't, instead of starting with undefined, on which `.length` would
   * fail.
   */
  private readonly items = toSignal(this.adapter.selectedOrdersWithIssue$, { requireSync: true });
  private readonly serviceIssues = toSignal(this.adapter.selectedServiceIssues$, {
    requireSync: true,
  });
  private readonly issueType = toSignal(this.adapter.selectSelectedIssueType$);
  private readonly interactionId = toSignal(this.adapter.selectInteractionId$);
  private readonly orderDate = toSignal(this.adapter.date$);
  protected readonly feedbackData = computed(() =>
    feedbackParamsOf(this.items(), this.issueType()),
  );

  constructor() {
    // After a reload nothing is left to send.
    if (!this.items().length && !this.serviceIssues().length) {
      // Calling inject here works because a constructor runs in an injection context; replaceUrl
      // keeps the emptied page out of the browser's history.
      void inject(RouterService).gotoSupportPageRoot({ replaceUrl: true });
    }
  }

  protected proceedHandler(): void {
    // True from either check ends the tap here: no complaint is created and no event is sent.
    if (this.photos.hasFailed() || this.outcome.leaveWhenSent()) return;
    const [items, issueType] = [this.items(), this.issueType()];
    // True means that the orders do not pass, so the handler stops.
    if (this.supportPageService.validateOrders(items, issueType)) return;
    this.adapter.createComplaint();
    this.rudderService.trackClick(
      proceedTraits({
        interaction_id: this.interactionId(),
        order_date: this.orderDate(),
        ...itemLists(items),
        complaint: issueType?.name,
        image_ids: this.uploadedImages(),
      }),
    );
  }
}
