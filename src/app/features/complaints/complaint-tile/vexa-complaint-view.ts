/*
 * Prepares one complaint for its tile and turns its support actions into a chat or a call. The
 * complaint input feeds computed texts and analytics attributes, so all of them follow when
 * another complaint is set. An action arrives in handleCtaClick, which decides by type; for a
 * chat, triggerChat starts the conversation, sends the complaint's details and reports the click.
 */
import { Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { RudderService } from '../../../core/analytics/rudder.service';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { DateService } from '../../../core/text/date.service';
import { VexaText } from '../../../shared/text/vexa-text';
import { SUPPORT_CHANNELS, SUPPORT_CTA_TYPES } from '../../support/constants/support';
import { FreshChatService } from '../../support/fresh-chat.service';
import { COMPLAINT_ANALYTICS } from '../complaint-analytics';
import type { Complaint, CustomerAction } from '../complaints.records';
import { agentMessageOf, orderedOn, raisedOn } from './complaint-texts';

/** One complaint: what it was about, how it stands, and the way to an agent. */
@Component({
  selector: 'vexa-complaint-view',
  imports: [SaImpression, VexaText],
  templateUrl: './vexa-complaint-view.html',
  styleUrl: './vexa-complaint-view.css',
  host: { '[class.recent]': 'isRecent()' },
})
export class VexaComplaintView {
  private readonly dateService = inject(DateService);
  private readonly freshChatService = inject(FreshChatService);
  private readonly rudderService = inject(RudderService);

  readonly complaintV2 = input.required<Complaint>();
  readonly interactionId = input<string | null>();
  readonly saObjectName = input<string | null>();
  readonly showComplaintTimeline = input(false, { transform: booleanAttribute });
  readonly showFeedbackOption = input(false, { transform: booleanAttribute });

  /** A tap on the texts. */
  readonly complaintClick = output<Complaint>();

  protected readonly analytics = COMPLAINT_ANALYTICS;
  /**
   * Sets the `recent` class on the host for the plain active list only: the name must be 'active'
   * and both flags off. Switching on either the timeline or the feedback takes the class away.
   */
  protected readonly isRecent = computed(
    () =>
      this.saObjectName() === 'active' &&
      !this.showComplaintTimeline() &&
      !this.showFeedbackOption(),
  );
  /**
   * In the list's test a complaint with the channel 'self serve faq' shows no order line, although
   * its order_date is valid.
   */
  protected readonly isFromFaq = computed(
    () => this.complaintV2().channel === SUPPORT_CHANNELS.SELF_SERVE_FAQ,
  );
  protected readonly complaintDateText = computed(() => raisedOn(this.complaintV2()));
  protected readonly issueDateText = computed(() =>
    orderedOn(this.complaintV2(), this.dateService),
  );
  /**
   * Null or missing names give an empty text. The separator is ', ' for reading, while the agent's
   * message joins the same names with a bare ','.
   */
  protected readonly skuNames = computed(() => (this.complaintV2().sku_names ?? []).join(', '));
  /**
   * Can be null or missing by its type, which is why the attributes below read it with `?.`.
   */
  protected readonly status = computed(() => this.complaintV2().complaint_status_timeline);

  /**
   * A single JSON text in an array. JSON.stringify drops undefined members, so a status without a
   * tag sends no complaint_tag at all, whereas a null interaction id is sent as null.
   */
  protected readonly viewAttributes = computed(() => [
    JSON.stringify({
      complaint_status: this.status()?.complaint_status,
      complaint_tag: this.status()?.complaint_status_tag,
      interaction_id: this.interactionId(),
    }),
  ]);
  protected readonly actionAttributes = computed(() => [
    JSON.stringify({
      interaction_id: this.interactionId(),
      complaint_id: this.complaintV2().complaint_id,
    }),
  ]);

  /**
   * Action types other than chat and call do nothing.
   */
  protected handleCtaClick({ type }: CustomerAction): void {
    if (type === SUPPORT_CTA_TYPES.CHAT) this.triggerChat();
    if (type === SUPPORT_CTA_TYPES.CALL) this.freshChatService.callAction();
  }

  private triggerChat(): void {
    // Read once, so that the chat, the message and the report all speak of the same complaint.
    const complaint = this.complaintV2();
    const { complaint_id, complaint_type_text, complaint_creation_time } = complaint;
    // The chat is started before the message is handed over, but not awaited: the message and the
    // click report follow in the same turn, whatever initiateChat still has to do.
    void this.freshChatService.initiateChat(complaint_id, complaint_type_text);
    this.freshChatService.sendFreshchatMessage(agentMessageOf(complaint));
    const { OBJECT_NAME, EVENT_NAME } = COMPLAINT_ANALYTICS.CLICK.SUPPORT_CHAT_WITH_US_CLICK;
    this.rudderService.trackClick({
      object_name: OBJECT_NAME,
      event_name: EVENT_NAME,
      attribute1: JSON.stringify({
        interaction_id: this.interactionId(),
        complaint_id,
        order_date: this.dateService.dateFromText(complaint_creation_time),
      }),
    });
  }
}
