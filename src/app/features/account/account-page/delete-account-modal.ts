/*
 * Asks for consent before an account is deleted. The class deletes nothing itself: it reports the
 * decision or the closing to the parent, which also controls whether the modal is shown.
 */
import { Component, input, output, signal } from '@angular/core';
import { MODAL_NAMES } from '../../../core/constants/modals';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import { VexaText } from '../../../shared/text/vexa-text';

@Component({
  selector: 'delete-account-modal',
  imports: [VexaButton, VexaIcon, VexaModal, VexaText],
  templateUrl: './delete-account-modal.html',
  styleUrls: ['./sheet-buttons.css', './delete-account-modal.css'],
})
export class DeleteAccountModal {
  readonly showDeleteAccount = input(false);
  readonly closeDeleteAccountModal = output<void>();
  readonly handleDeleteAccount = output<void>();

  /**
   * Consent starts as false and belongs to this instance, not to the store.
   */
  protected readonly agreedOnCondition = signal(false);
  protected readonly modalName = MODAL_NAMES.DELETE_ACCOUNT;
  /**
   * Has to come after modalName, because fields are set in order. Before it, the name would be
   * undefined and JSON.stringify would drop the key.
   */
  protected readonly attributes = [JSON.stringify({ reference_modal: this.modalName })];
  protected readonly notes = [
    'All your data, orders including subscriptions / membership / wallet balance if exists will be cancelled and refunded to source with in 4-7 working days.',
    'Refund summary and the confirmation of account deletion will be shared over the email within next 24 hours.',
  ];
}
