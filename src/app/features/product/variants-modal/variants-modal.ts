import { Component, inject, input, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { partLoadedWhenIdle } from '../../../core/ui/load-part';
import { whileInFront } from '../../../core/ui/while-in-front';
import { ProductAdapter } from '../product.adapter';
import { VariantsSheet } from './variants-sheet';

/**
 * Opens when an add-to-cart control asks which variant is meant. Every page with product tiles
 * places one, with the page: it has to stand there before the first tap.
 */
@Component({
  selector: 'variants-modal',
  imports: [VariantsSheet],
  template: `
    @defer (when isLoaded()) {
      @if (isReady() && itemId(); as id) {
        <variants-sheet
          [itemId]="id"
          [attributeMeta]="attributeMeta()"
          (handleClose)="close()"
          (handleQuantityUpdate)="handleQuantityUpdate.emit($event)"
        />
      }
    }
  `,
})
export class VariantsModal {
  private readonly productAdapter = inject(ProductAdapter);

  readonly attributeMeta = input<Record<string, unknown> | null>();
  readonly handleQuantityUpdate = output<{ qty: number; skuId?: number | null }>();

  /** A tap before that opens the sheet as soon as it is there. */
  protected readonly isLoaded = partLoadedWhenIdle(() => import('./variants-sheet'));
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
