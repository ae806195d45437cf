/*
 * Feeds the delight piece from the store: the adapter's streams go in as signals, and the end of
 * the delight comes back as a dispatch that clears its data.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ReferAdapter } from '../refer.adapter';
import { RefereeDelight } from './referee-delight';

/** Placed last in a page, it tells a referred customer there of the gift. */
@Component({
  selector: 'refer-delight-container',
  imports: [RefereeDelight],
  template: `
    <referee-delight
      [isLoading]="isLoading()"
      [refereeDelightInfo]="refereeDelightInfo()"
      (handleModalClose)="adapter.clearRefereeDelightData()"
    />
  `,
})
export class ReferDelightContainer {
  protected readonly adapter = inject(ReferAdapter);

  protected readonly refereeDelightInfo = toSignal(this.adapter.refereeDelightInfo$);
  /**
   * The store gives its current value on subscription, so this is a boolean from the first read.
   */
  protected readonly isLoading = toSignal(this.adapter.isLoading$, { requireSync: true });
}
