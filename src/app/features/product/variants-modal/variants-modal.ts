import { Component, inject, input, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MODAL_NAMES } from '../../../core/constants/modals';
import { whileInFront } from '../../../core/ui/while-in-front';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import { ProductAdapter } from '../product.adapter';
import { VariantsModalContentContainer } from './variants-modal-content-container';

/**
 * Opens when an add-to-cart control asks which variant is meant. Every page with product tiles
 * places one.
 */
@Component({
  selector: 'variants-modal',
  imports: [VariantsModalContentContainer, VexaModal],
  template: `
    @if (isReady() && itemId(); as id) {
      <vexa-modal
        hideHeaderPin
        [saModalViewEnabled]="false"
        [modalName]="name"
        (handleClose)="close()"
        (handleBackdropClick)="close()"
      >
        <variants-modal-content-container
          [itemId]="id"
          [attributeMeta]="attributeMeta()"
          (handleConfirmClick)="close()"
          (handleQuantityUpdate)="handleQuantityUpdate.emit($event)"
        />
      </vexa-modal>
    }
  `,
  styles: `
    vexa-modal {
      --vexa-bottom-sheet-bg-color: var(--vexa-color-page);
    }
  `,
})
export class VariantsModal {
  private readonly productAdapter = inject(ProductAdapter);

  readonly attributeMeta = input<Record<string, unknown> | null>();
  readonly handleQuantityUpdate = output<{ qty: number; skuId?: number | null }>();

  protected readonly name = MODAL_NAMES.VARIANT_MODAL;
  protected readonly itemId = toSignal(this.productAdapter.variantModalItemId$);
  protected readonly isReady = signal(false);
  private openWhenLeft?: number | null;

  constructor() {
    // The id is the whole app's: what another page has left open isn't for this one.
    whileInFront(() => {
      if (this.itemId() !== this.openWhenLeft) this.close();
      this.isReady.set(true);
      return () => (this.openWhenLeft = this.itemId());
    });
  }

  protected close(): void {
    this.productAdapter.resetVariantModalItemId();
  }
}
