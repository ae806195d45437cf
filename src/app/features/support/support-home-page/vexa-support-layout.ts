/*
 * Lays out the help home page from its inputs and turns clicks into navigation, analytics or
 * outputs. Chats and complaints have outputs, so the page above acts on them. Topics and the issue
 * history are opened here through RouterService, and both report the click through the same
 * method. Neither waits for the navigation before it reports.
 */
import { Component, booleanAttribute, inject, input, output } from '@angular/core';
import { RudderService } from '../../../core/analytics/rudder.service';
import { RouterService } from '../../../core/navigation/router.service';
import { PageHeader } from '../../../shared/page-header/page-header';
import { VexaText } from '../../../shared/text/vexa-text';
import type { Complaint } from '../../complaints/complaints.records';
import type { ActiveChatInfo } from '../chat.records';
import { DELIVERY_SLOT, SUPPORT_TEXTS } from '../constants/support';
import { SUPPORT_ANALYTICS_CONSTANTS } from '../constants/support-analytics';
import { VexaSupportList } from '../support-list/vexa-support-list';
import type { SupportNode } from '../support.records';
import { SupportShimmer } from './support-shimmer';
import { VexaActiveComplaintsListView } from './vexa-active-complaints-list-view';
import { VexaResumeChat } from './vexa-resume-chat';

@Component({
  selector: 'vexa-support-layout',
  imports: [
    PageHeader,
    SupportShimmer,
    VexaActiveComplaintsListView,
    VexaResumeChat,
    VexaSupportList,
    VexaText,
  ],
  templateUrl: './vexa-support-layout.html',
})
export class VexaSupportLayout {
  private readonly routerService = inject(RouterService);
  private readonly rudderService = inject(RudderService);

  /**
   * booleanAttribute also takes the bare attribute as true.
   */
  readonly loading = input(false, { transform: booleanAttribute });
  readonly interactionId = input('');
  readonly complaintsList = input<readonly Complaint[] | null>();
  /** Help with orders, then all other topics. */
  readonly supportRootNodes = input<readonly SupportNode[]>([]);
  readonly activeChatData = input<ActiveChatInfo | null>();
  readonly unreadCount = input(0);

  readonly resumeChat = output<void>();
  readonly complaintClick = output<Complaint>();

  protected readonly texts = SUPPORT_TEXTS;
  /**
   * A list with one entry, in the shape that VexaSupportList takes for its rows.
   */
  protected readonly history = [{ name: 'Issue History' }];

  /**
   * A node without a URL opens nothing, yet its click is still reported.
   */
  protected openNode({ id, name, next_page_url: url, url_params }: SupportNode): void {
    const interactionId = this.interactionId();
    if (url) {
      // The node's own url_params replace the default state as a whole; they aren't merged, so
      // slot and node_id are missing then unless the node brings them.
      void this.routerService.goToUrl(url, {
        state: url_params ?? { slot: DELIVERY_SLOT, node_id: id },
        queryParams: { interactionId },
      });
    }
    // The third part of the path, counting the empty one before a leading slash: '/faq/l1' splits
    // into '', 'faq', 'l1' and gives 'l1'. A URL without 'faq', or no URL, gives false.
    const level = url?.includes('faq') ? url.split('/')[2] : false;
    this.reportClick(name, { interaction_id: interactionId, node_id: id, node_level: level });
  }

  protected openHistory(): void {
    void this.routerService.goToComplaintsPage();
    this.reportClick('Issues', { interaction_id: this.interactionId() });
  }

  /**
   * The details travel as JSON text in one attribute, so a key whose value is undefined drops out.
   */
  private reportClick(value: string, attributes: object): void {
    const { OBJECT_NAME, EVENT_NAME } = SUPPORT_ANALYTICS_CONSTANTS.CLICK.SUPPORT_CLICK;
    this.rudderService.trackClick({
      object_name: OBJECT_NAME,
      event_name: EVENT_NAME,
      object_value: value,
      attribute1: JSON.stringify(attributes),
    });
  }
}
