/*
 * Asks for a confirmation and reports it to the parent, without starting the refund itself. The
 * cross only closes the modal, while the confirm button first emits and then closes. Both close it
 * through the central modal service, by the id the parent passes in.
 */
import { Component, inject, input, output } from '@angular/core';
import { CentralModalService } from '../../../core/ui/central-modal.service';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';

/** In a central modal: the last question before the wallet is paid out. */
@Component({
  selector: 'navigate-to-refund-modal',
  imports: [VexaButton, VexaIcon, VexaText],
  template: `
    <div class="title">
      <vexa-text type="h5Bold" role="heading" aria-level="2">{{ header() }}</vexa-text>
      <button type="button" class="iconButton" aria-label="Close" (click)="closeModal()">
        <vexa-icon name="cross" />
      </button>
    </div>
    <vexa-text class="content" type="b2Regular">{{ content() }}</vexa-text>
    <vexa-button class="mainButton" text="Confirm" textType="bt2" (handleClick)="clickConfirm()" />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--vexa-space-regular);
      padding: var(--vexa-space-medium);
    }
    .title {
      display: flex;
      gap: var(--vexa-space-small);
      align-items: flex-start;
      justify-content: space-between;
    }
    .iconButton {
      --vexa-icon-font-size: 16px;

      flex: none;
      margin: calc(-1 * var(--vexa-space-small));
    }
    .content {
      --vexa-text-color: var(--vexa-color-text-muted);
    }
  `,
})
export class NavigateToRefundModal {
  private readonly centralModalService = inject(CentralModalService);

  /** Of the central modal that this lies in. */
  readonly id = input('');
  /**
   * Both texts are optional; one that is not set is drawn as empty text.
   */
  readonly header = input<string>();
  readonly content = input<string>();
  readonly gotoRefund = output<void>();

  /**
   * The id has to be the one under which the surrounding modal was opened, since the service is
   * told nothing else about what to close.
   */
  protected closeModal(): void {
    this.centralModalService.close(this.id());
  }

  protected clickConfirm(): void {
    // Outputs emit synchronously, so the parent's handler has already been called when the modal
    // closes. Closing by the cross emits nothing, which is how the parent can tell a cancellation
    // from a consent.
    this.gotoRefund.emit();
    this.closeModal();
  }
}
