/*
 * Prepares the list of an item's variants, reports the modal's view to analytics and leads on to
 * the product page. The item, the cart value and the usual variant come from the parent. The same
 * attributes go into each analytics report, with the modal's name added last so that a caller
 * can't replace it.
 */
import { Component, type OnInit, computed, inject, input, output } from '@angular/core';
import { RudderService } from '../../../core/analytics/rudder.service';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { RouterService } from '../../../core/navigation/router.service';
import { RupeePipe } from '../../../shared/rupee/rupee.pipe';
import { VexaText } from '../../../shared/text/vexa-text';
import type { ProductItem, ProductSku } from '../../goods/goods.records';
import { VariantProductTile } from './variant-product-tile';
import { VARIANTS_MODAL_ANALYTICS } from './variants-modal-analytics';

const MODAL_VIEW = 'sku_variant_modal_view';

@Component({
  selector: 'variants-modal-content',
  imports: [RupeePipe, SaClick, SaImpression, VariantProductTile, VexaText],
  templateUrl: './variants-modal-content.html',
  styleUrl: './variants-modal-content.css',
})
export class VariantsModalContent implements OnInit {
  private readonly routerService = inject(RouterService);
  private readonly rudderService = inject(RudderService);

  readonly item = input.required<ProductItem>();
  readonly itemId = input<number>();
  readonly defaultSku = input<ProductSku>();
  readonly itemCartValue = input(0);
  readonly attributeMeta = input<Record<string, unknown> | null>();

  readonly handleConfirmClick = output<void>();
  readonly handleViewDetailsClick = output<void>();
  readonly handleQuantityUpdate = output<{ qty: number; skuId?: number | null }>();

  protected readonly analytics = VARIANTS_MODAL_ANALYTICS;
  /**
   * Keeps the order of `variantSkus`. An id without data still gets an entry, with `sku`
   * undefined, so the template has to allow for that.
   */
  protected readonly variants = computed(() => {
    const { variantSkus = [], skuData } = this.item();
    return variantSkus.map((skuId) => ({ skuId, sku: skuData?.[skuId] }));
  });
  protected readonly tileAttributes = computed(() => ({
    ...this.attributeMeta(),
    reference_modal: 'sku_variant',
  }));
  /**
   * A list with a single JSON string. Variants 11, 12 and 13 are joined into "11, 12, 13"; fields
   * that are undefined drop out of the JSON.
   */
  protected readonly saAttributeList = computed(() => [
    JSON.stringify({
      ...this.attributeMeta(),
      variant_sku_ids: this.item().variantSkus?.join(', '),
      default_sku_id: this.defaultSku()?.skuId,
      reference_modal: 'sku_variant',
    }),
  ]);

  /**
   * Required inputs can't be read in the constructor yet, and this hook runs once, so the view is
   * reported once for each opening, with the attributes as they are then.
   */
  ngOnInit(): void {
    this.rudderService.trackImpression({
      object_name: MODAL_VIEW,
      event_name: MODAL_VIEW,
      event_type: 'modal_view',
      attribute1: this.saAttributeList()[0],
    });
  }

  protected goToProductPage(): void {
    // The outputs are synchronous: the container has cleared the modal's item id before navigation
    // starts.
    this.handleViewDetailsClick.emit();
    this.openPage(this.defaultSku()?.skuId);
  }

  protected openPage(selectedSkuId?: number): void {
    const itemId = this.itemId();
    // Without an item id there is no page to go to. `goToProductPage` has told the parent to close
    // by then all the same.
    if (!itemId) return;
    void this.routerService.goToProductDetailsPage(itemId, { queryParams: { selectedSkuId } });
  }
}
