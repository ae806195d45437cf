/*
 * Gathers the data for the refund details layout and passes it on as inputs. The delivery's day
 * comes from the navigation that led here and is read once; it gives the formatted date and
 * selects the delivery from the store. The refund record and the interaction id are streams turned
 * into signals, so the layout follows them as they change.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { of } from 'rxjs';
import { DateService } from '../../../core/text/date.service';
import { SupportAdapter } from '../../support/support.adapter';
import { ComplaintPageAdapter } from '../complaints.adapter';
import { VexaComplaintRefundDetailsLayout } from './vexa-complaint-refund-details-layout';

@Component({
  selector: 'vexa-complaint-refund-details-container',
  imports: [VexaComplaintRefundDetailsLayout],
  template: `
    <vexa-complaint-refund-details-layout
      [orderDate]="orderDate"
      [formattedDate]="formattedDate"
      [orderHistory]="orderHistory()"
      [complaintRefundDetails]="complaintRefundDetails()"
      [interactionId]="interactionId()"
    />
  `,
})
export class VexaComplaintRefundDetailsContainer {
  private readonly complaintPageAdapter = inject(ComplaintPageAdapter);
  private readonly dateService = inject(DateService);

  /**
   * The current navigation is there only while it runs, so this has to be read during
   * construction. Without a day in its state the result is an empty text.
   */
  protected readonly orderDate = String(
    inject(Router).currentNavigation()?.extras.state?.['orderDate'] ?? '',
  );
  /**
   * This field and orderHistory use orderDate, so they must stay below it.
   */
  protected readonly formattedDate = this.format(this.orderDate);
  protected readonly complaintRefundDetails = toSignal(
    this.complaintPageAdapter.complaintRefundDetails$,
  );
  protected readonly interactionId = toSignal(inject(SupportAdapter).interactionId$);
  /**
   * Without a day the store isn't asked, and the signal is simply undefined.
   */
  protected readonly orderHistory = toSignal(
    this.orderDate
      ? this.complaintPageAdapter.getOrderDeliveryByDate(this.orderDate)
      : of(undefined),
  );

  /**
   * '2024-03-21' becomes "21 March 2024" in English; a text that is no date becomes empty.
   */
  private format(text: string): string {
    const date = this.dateService.dateFromText(text);
    return date ? this.dateService.textFromDate(date, 'dd LLLL yyyy') : '';
  }
}
