/*
 * Shows the result page with its loader up for the first four seconds. The time is fixed: no
 * request is made or awaited here.
 */
import { Component, DestroyRef, inject, signal } from '@angular/core';
import { CLOSE_ACCOUNT_PAGE_TEXTS } from '../close-account-texts';
import { CloseAccountRefundProcessLayout } from './close-account-refund-process-layout';

const LOADING_MS = 4000;

@Component({
  selector: 'close-account-refund-process-container',
  imports: [CloseAccountRefundProcessLayout],
  template: `
    <close-account-refund-process-layout
      [isLoading]="isLoading()"
      [loaderTitle]="texts.REFUND_PROCESSING_TITLE"
      [loaderSubtitle]="texts.REFUND_PROCESSING_SUBTITLE"
    />
  `,
})
export class CloseAccountRefundProcessContainer {
  protected readonly texts = CLOSE_ACCOUNT_PAGE_TEXTS;
  protected readonly isLoading = signal(true);

  constructor() {
    const wait = setTimeout(() => this.isLoading.set(false), LOADING_MS);
    // Stops the timer if the customer leaves earlier, so it does not fire for a destroyed
    // component.
    inject(DestroyRef).onDestroy(() => clearTimeout(wait));
  }
}
