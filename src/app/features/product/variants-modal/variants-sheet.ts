import { Component, input, output } from '@angular/core';
import { MODAL_NAMES } from '../../../core/constants/modals';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import { VariantsModalContentContainer } from './variants-modal-content-container';

/**
 * What `variants-modal` opens: one piece, so that it is loaded as one. It goes by moving out, and
 * takes a second tap on its way: products and tabs lie below.
 */
@Component({
  selector: 'variants-sheet',
  imports: [VariantsModalContentContainer, VexaModal],
  template: `
    <vexa-modal
      #modal
      hideHeaderPin
      [saModalViewEnabled]="false"
      [modalName]="name"
      (handleClose)="handleClose.emit()"
    >
      <variants-modal-content-container
        [itemId]="itemId()"
        [attributeMeta]="attributeMeta()"
        (handleConfirmClick)="modal.closeModal()"
        (handleQuantityUpdate)="handleQuantityUpdate.emit($event)"
      />
    </vexa-modal>
  `,
  styles: `
    vexa-modal {
      --vexa-bottom-sheet-bg-color: var(--vexa-color-page);
    }
  `,
})
export class VariantsSheet {
  readonly itemId = input.required<number>();
  readonly attributeMeta = input<Record<string, unknown> | null>();
  readonly handleClose = output<void>();
  readonly handleQuantityUpdate = output<{ qty: number; skuId?: number | null }>();

  protected readonly name = MODAL_NAMES.VARIANT_MODAL;
}
