import { Component, booleanAttribute, computed, input } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaVirtualScrollImpression } from '../../../core/analytics/sa-virtual-scroll-impression';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { RupeePipe } from '../../../shared/rupee/rupee.pipe';
import { AddToCartButtonContainer } from '../../cart/add-to-cart/add-to-cart-button-container';
import { ProductTile } from './product-tile';
import { ProductTileImageSwiper } from './product-tile-image-swiper';

/**
 * A product as it stands on every shelf. Its texts are plain elements in classes of the type
 * scale: a grid draws a row of tiles within one frame of a thumb's scroll.
 */
@Component({
  selector: 'category-product-tile',
  imports: [
    AddToCartButtonContainer,
    ProductTileImageSwiper,
    RupeePipe,
    SaClick,
    SaVirtualScrollImpression,
    VexaIcon,
  ],
  templateUrl: './category-product-tile.html',
  styleUrls: ['./product-tile.css', './category-product-tile.css'],
})
export class CategoryProductTile extends ProductTile {
  readonly hideProposition = input(false, { transform: booleanAttribute });
  readonly imageSwipeEnabled = input(true, { transform: booleanAttribute });
  readonly hideSkuTagSource = input(false, { transform: booleanAttribute });

  protected readonly images = computed(() => {
    const media = this.sku()?.media;
    return this.imageSwipeEnabled() ? media : media?.slice(0, 1);
  });
}
