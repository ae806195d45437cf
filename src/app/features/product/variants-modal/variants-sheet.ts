import { Component, input, output } from '@angular/core';
import { MODAL_NAMES } from '../../../core/constants/modals';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import { VariantsModalContentContainer } from './variants-modal-content-container';

/** What `variants-modal` opens: one piece, so that it is loaded as one. */
@Component({
  selector: 'variants-sheet',
  imports: [VariantsModalContentContainer, VexaModal],
  template: `
    <vexa-modal
      hideHeaderPin
      [saModalViewEnabled]="false"
      [modalName]="name"
      (handleClose)="handleClose.emit()"
      (handleBackdropClick)="handleClose.emit()"
    >
      <variants-modal-content-container
        [itemId]="itemId()"
        [attributeMeta]="attributeMeta()"
        (handleConfirmClick)="handleClose.emit()"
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
