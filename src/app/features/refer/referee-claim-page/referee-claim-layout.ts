/*
 * Splits one claim result between two children: the code field gets the whole of it for its inline
 * error, the dialog only the modal message. Submitted codes and the closing of the dialog go up to
 * the page as outputs, so nothing here touches the store.
 */
import { Component, booleanAttribute, input, output } from '@angular/core';
import { ReferClaimModal } from '../claim-result/refer-claim-modal';
import type { RefereeGiftClaimResult } from '../refer.records';
import { RefereeClaim } from './referee-claim';

@Component({
  selector: 'referee-claim-layout',
  imports: [ReferClaimModal, RefereeClaim],
  template: `
    <referee-claim
      [refereeGiftApplyData]="refereeGiftApplyData()"
      [referrerCode]="referrerCode()"
      [isLoading]="isLoading()"
      (handleSubmitClick)="handleSubmitClick.emit($event)"
    />
    <refer-claim-modal
      modalId="refer-claim-error-modal"
      [message]="refereeGiftApplyData()?.modalMessage"
      (handleClose)="clearStoreData.emit()"
    />
  `,
})
export class RefereeClaimLayout {
  readonly refereeGiftApplyData = input<RefereeGiftClaimResult | null>();
  readonly referrerCode = input('');
  readonly isLoading = input(false, { transform: booleanAttribute });
  readonly handleSubmitClick = output<string>();
  /**
   * Follows the closing of the dialog, so that the answer just read is dropped from the state.
   */
  readonly clearStoreData = output<void>();
}
