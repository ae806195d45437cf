/*
 * Shows the complaints of a delivery under an accordion title that counts them. The complaint list
 * feeds the title, the header's attributes and the ticket rows, each a computed signal.
 * OrderService reads the single fields of a complaint, so their layout isn't known here. All
 * analytics attributes pass through withAttributes.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { Accordion } from '../../../shared/accordion/accordion';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { ORDERS_ANALYTICS } from '../constants/orders';
import {
  SUPPORT_TICKET_HEADING,
  SUPPORT_TICKET_LABELS,
  SupportTicketStatus,
} from '../constants/support-ticket';
import { OrderService } from '../order.service';
import type { OrderComplaint } from '../orders.records';

/** What the customer complained of, and what came of it. */
@Component({
  selector: 'order-support-ticket',
  imports: [Accordion, SaImpression, VexaIcon],
  templateUrl: './order-support-ticket.html',
  styleUrl: './order-support-ticket.css',
})
export class OrderSupportTicket {
  private readonly orderService = inject(OrderService);

  /**
   * Null and undefined become an empty list, so the signals below can count and map without a
   * check.
   */
  readonly complaintList = input([], {
    transform: (list?: OrderComplaint[] | null) => list ?? [],
  });
  readonly attributes = input<Record<string, unknown> | null>();

  protected readonly analytics = ORDERS_ANALYTICS;
  protected readonly labels = SUPPORT_TICKET_LABELS;
  protected readonly isOpen = signal(false);

  /**
   * One complaint gives "1 Support Ticket", two give "2 Support Tickets".
   */
  protected readonly title = computed(() => {
    const count = this.complaintList().length;
    return `${count} ${SUPPORT_TICKET_HEADING}${count > 1 ? 's' : ''}`;
  });
  protected readonly headerAttributeList = computed(() =>
    this.withAttributes({ support_ticket_count: this.complaintList().length }),
  );
  /**
   * Only an exact 'Resolved' counts as resolved; whatever else the service returns does not.
   */
  protected readonly tickets = computed(() =>
    this.complaintList().map((complaint) => ({
      complaint,
      isResolved: this.orderService.getComplaintStatus(complaint) === SupportTicketStatus.RESOLVED,
      saAttributeList: this.withAttributes({
        issue_id: this.orderService.getComplaintId(complaint),
        status: this.orderService.getComplaintStatus(complaint),
        issue_type: this.orderService.getComplaintType(complaint),
        update_date: this.orderService.getComplaintUpdatedAt(complaint),
      }),
    })),
  );

  /**
   * Gives one JSON string, or an empty list when the parent set no attributes. The added fields
   * come last, so they win over shared ones of the same name.
   */
  private withAttributes(more: object): string[] {
    const attributes = this.attributes();
    return attributes ? [JSON.stringify({ ...attributes, ...more })] : [];
  }
}
