/*
 * Asks for confirmation before signing out. Closing the modal and choosing to stay both emit the
 * same event, while confirming calls the auth service directly and emits nothing. The parent owns
 * the visibility through showLogoutModal.
 */
import { Component, inject, input, output } from '@angular/core';
import { MODAL_NAMES } from '../../../core/constants/modals';
import { AuthService } from '../../../core/session/auth.service';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import { VexaText } from '../../../shared/text/vexa-text';

@Component({
  selector: 'logout-modal',
  imports: [VexaButton, VexaModal, VexaText],
  template: `
    @if (showLogoutModal()) {
      <vexa-modal
        saObjectName="logout_widget"
        saEventName="logout_widget_modal_view"
        [modalName]="modalName"
        (handleClose)="closeLogoutModal.emit()"
      >
        <div class="content">
          <vexa-text type="h4Black" role="heading" aria-level="2">
            Are you sure you want to logout of your account?
          </vexa-text>
          <div class="buttons">
            <vexa-button
              class="quietButton"
              text="Stay signed in"
              textType="h5Bold"
              saObjectName="stay_signed_in"
              saEventName="button_click"
              [saAttributeList]="attributes"
              (handleClick)="closeLogoutModal.emit()"
            />
            <vexa-button
              class="mainButton"
              text="Logout"
              textType="h5Bold"
              saObjectName="confirm_logout"
              saEventName="button_click"
              [saAttributeList]="attributes"
              (handleClick)="authService.logout()"
            />
          </div>
        </div>
      </vexa-modal>
    }
  `,
  styleUrl: './sheet-buttons.css',
})
export class LogoutModal {
  /**
   * The template calls logout on it, which is why it is not private.
   */
  protected readonly authService = inject(AuthService);

  /**
   * The modal does not hide itself: after closeLogoutModal it stays until the parent sets this
   * back to false.
   */
  readonly showLogoutModal = input(false);
  readonly closeLogoutModal = output<void>();

  protected readonly modalName = MODAL_NAMES.LOGOUT_CONFIRMATION;
  /**
   * Both buttons send this same attribute, so their clicks can be tied to the modal. It reads
   * modalName, which must therefore be declared first.
   */
  protected readonly attributes = [JSON.stringify({ reference_modal: this.modalName })];
}
