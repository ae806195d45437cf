/*
 * Connects the claim form to the store and claims the code of an opened invitation without waiting
 * for the customer. Results and the loading flag come down as signals; typed codes and requests to
 * clear go back to the adapter.
 */
import { Component, DestroyRef, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewDidEnter } from '@ionic/angular';
import { queryParam } from '../../../core/navigation/route-params';
import { ReferAdapter } from '../refer.adapter';
import { ReferScreen } from '../refer-screen';
import { RefereeClaimLayout } from './referee-claim-layout';

@Component({
  selector: 'referee-claim-page',
  imports: [RefereeClaimLayout],
  template: `
    <referee-claim-layout
      [refereeGiftApplyData]="refereeGiftApplyData()"
      [referrerCode]="referrerCode"
      [isLoading]="isLoading()"
      (handleSubmitClick)="adapter.applyRefereeGiftCode($event)"
      (clearStoreData)="adapter.clearStoreData()"
    />
  `,
})
export class RefereeClaimPage implements ViewDidEnter {
  protected readonly adapter = inject(ReferAdapter);
  private readonly screen = inject(ReferScreen);

  protected readonly refereeGiftApplyData = toSignal(this.adapter.refereeGiftApplyData$);
  protected readonly isLoading = toSignal(this.adapter.isLoading$, { requireSync: true });
  /** Of the invitation that was opened. */
  protected readonly referrerCode = queryParam('referrerCode') ?? '';

  /**
   * The layout receives the same code, so the field knows what was asked here. Clearing on
   * destruction keeps this visit's answer from greeting the next one.
   */
  constructor() {
    if (this.referrerCode) this.adapter.applyRefereeGiftCode(this.referrerCode);
    inject(DestroyRef).onDestroy(() => this.adapter.clearStoreData());
  }

  /**
   * Runs on each entry, also on a return to a page that Ionic kept alive, when the constructor
   * doesn't run again.
   */
  ionViewDidEnter(): void {
    this.screen.enter();
  }
}
