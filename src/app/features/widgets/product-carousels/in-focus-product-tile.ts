/*
 * Takes over the behaviour of the ordinary product tile and gives it a template and styles of its
 * own. Only the attributes for a click on the picture are added, and one method of the base class
 * is replaced.
 */
import { Component, computed } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { RupeePipe } from '../../../shared/rupee/rupee.pipe';
import { AddToCartButtonContainer } from '../../cart/add-to-cart/add-to-cart-button-container';
import { ProductTile } from '../../product/product-tile/product-tile';

/** A product in large, in light texts, with the add-to-cart control on its picture. */
@Component({
  selector: 'in-focus-product-tile',
  imports: [AddToCartButtonContainer, RupeePipe, SaClick, SaImpression, VexaIcon, VexaImage],
  templateUrl: './in-focus-product-tile.html',
  styleUrl: './in-focus-product-tile.css',
})
export class InFocusProductTile extends ProductTile {
  /**
   * A list with one entry, the attributes as JSON text. Without any it holds "{}" rather than
   * nothing.
   */
  protected readonly imageClickAttributes = computed(() => [
    JSON.stringify(this.analyticsAttributeMeta() ?? {}),
  ]);

  /**
   * Answers null whatever the inputs are, in place of what the base class would give.
   */
  protected override passedAttributes(): null {
    return null;
  }
}
