/*
 * Presents the refund record of a delivery and leads on to the wallet, an agent or the support
 * page. The record and the delivery's orders meet in walletRelatedOrderDetails, which holds the
 * refunded rows. Redirects go through redirectToUrl, so the day and the interaction travel with
 * them. Clicks go through trackClick and share their ids with the impressions by way of
 * `reported`.
 */
import { Component, computed, inject, input } from '@angular/core';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaPageFooter } from '../../../shared/page-footer/vexa-page-footer';
import { PageHeader } from '../../../shared/page-header/page-header';
import { VexaText } from '../../../shared/text/vexa-text';
import type { OrderDeliveryInfo } from '../../orders/orders.records';
import { SUPPORT_CTA_TYPES } from '../../support/constants/support';
import { FreshChatService } from '../../support/fresh-chat.service';
import { COMPLAINT_ANALYTICS } from '../complaint-analytics';
import type { ComplaintRefundDetails, CustomerAction } from '../complaints.records';
import { refundAgentMessage } from './refund-agent-message';
import { refundedItemsOf } from './refunded-items';
import { VexaNonRefundedDetails } from './vexa-non-refunded-details';
import { VexaRefundDetails } from './vexa-refund-details';
import { VexaRefundSuccessDetails } from './vexa-refund-success-details';

const SUPPORT_URL = '/support';

/** What a delivery's complaints have brought. */
@Component({
  selector: 'vexa-complaint-refund-details-layout',
  imports: [
    PageHeader,
    SaImpression,
    VexaButton,
    VexaNonRefundedDetails,
    VexaPageFooter,
    VexaRefundDetails,
    VexaRefundSuccessDetails,
    VexaText,
  ],
  templateUrl: './vexa-complaint-refund-details-layout.html',
  styleUrl: './vexa-complaint-refund-details-layout.css',
})
export class VexaComplaintRefundDetailsLayout {
  private readonly routerService = inject(RouterService);
  private readonly freshChatService = inject(FreshChatService);
  private readonly analyticsService = inject(AnalyticsService);

  /** YYYY-MM-DD, of the delivery. */
  readonly orderDate = input('');
  readonly formattedDate = input('');
  /**
   * Until it is set there are no orders to match, so no refund gets a row.
   */
  readonly orderHistory = input<OrderDeliveryInfo>();
  readonly complaintRefundDetails = input<ComplaintRefundDetails>();
  readonly interactionId = input<string>();

  protected readonly chatView = COMPLAINT_ANALYTICS.IMPRESSION.SUPPORT_CHAT_WITH_US_IMPRESSION;
  protected readonly walletRefunds = computed(
    () => this.complaintRefundDetails()?.refund_details?.wallet_refunds,
  );
  /**
   * Depends on both the record and the delivery, so it doesn't matter which of them arrives first.
   */
  protected readonly walletRelatedOrderDetails = computed(() =>
    refundedItemsOf(this.walletRefunds(), this.orderHistory()?.orders),
  );
  /**
   * The one source of ids for impressions and clicks. Note that complaint_id holds the whole array
   * here, such as [7, 8].
   */
  private readonly reported = computed(() => ({
    interaction_id: this.interactionId(),
    complaint_id: this.complaintRefundDetails()?.refunded_complaint_ids,
  }));
  /**
   * Gives for example '{"interaction_id":"abc","complaint_id":[7,8]}', as the only entry of the
   * array.
   */
  protected readonly attributes = computed(() => [JSON.stringify(this.reported())]);

  protected goToWallet(): void {
    void this.routerService.goToWalletPage();
  }

  protected goToSupport(): void {
    // Replaces this page in the history, so going back from support doesn't return to it.
    this.redirectToUrl(SUPPORT_URL, true);
  }

  /**
   * "Home" is the support page here. The navigation isn't awaited, so the click is reported
   * without waiting for it to finish.
   */
  protected backToHome(): void {
    this.goToSupport();
    this.trackClick(COMPLAINT_ANALYTICS.CLICK.SUPPORT_BUTTON_CLICK, this.reported());
  }

  /**
   * A call is handed over without a click report; a chat is started and then reported. Other types
   * end at the return.
   */
  protected handleSupportAction({ type }: CustomerAction): void {
    if (type === SUPPORT_CTA_TYPES.CALL) this.freshChatService.callAction();
    if (type !== SUPPORT_CTA_TYPES.CHAT) return;
    this.triggerChat();
    // Adds the delivery's day to the shared ids, which the back button's report doesn't carry.
    this.trackClick(COMPLAINT_ANALYTICS.CLICK.SUPPORT_CHAT_WITH_US_CLICK, {
      ...this.reported(),
      order_date: this.orderDate(),
    });
  }

  /**
   * A missing or empty url does nothing, so a button whose record has no link is harmless. By
   * default this page stays in the history.
   */
  protected redirectToUrl(url: string | undefined, replaceUrl = false): void {
    if (!url) return;
    // The refund details container reads the day under this same state key, 'orderDate', so the
    // two must be renamed together.
    void this.routerService.goToUrl(url, {
      replaceUrl,
      state: { orderDate: this.orderDate() },
      queryParams: { interactionId: this.interactionId() },
    });
  }

  /**
   * Starts the chat, sends the details and then leaves for support. With the ids 7 and 8 the chat
   * is started for 7 alone, while the message names both. Without a record both arguments are
   * undefined, and the message is still sent.
   */
  private triggerChat(): void {
    const details = this.complaintRefundDetails();
    void this.freshChatService.initiateChat(
      details?.refunded_complaint_ids?.[0],
      details?.complaint_type_text?.join(', '),
    );
    this.freshChatService.sendFreshchatMessage(refundAgentMessage(details));
    // Comes after both chat calls, and doesn't wait for the chat to be ready before it leaves the
    // page.
    this.goToSupport();
  }

  /**
   * The attributes are sent as one JSON text in attribute1, so undefined members disappear on the
   * way.
   */
  private trackClick(names: { EVENT_NAME: string; OBJECT_NAME: string }, attributes: object): void {
    this.analyticsService.trackClick({
      event_name: names.EVENT_NAME,
      object_name: names.OBJECT_NAME,
      attribute1: JSON.stringify(attributes),
    });
  }
}
