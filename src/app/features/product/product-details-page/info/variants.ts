/*
 * Offers the pack sizes and passes the chosen one up as a number through handleClick. It keeps no
 * selection of its own, so a choice shows only once the parent hands down a new list.
 */
import { Component, booleanAttribute, input, output } from '@angular/core';
import { SaClick } from '../../../../core/analytics/sa-click';
import { VexaHorizontal } from '../../../../shared/horizontal/vexa-horizontal';
import { RupeePipe } from '../../../../shared/rupee/rupee.pipe';
import { Shimmer } from '../../../../shared/shimmer/shimmer';
import { PRODUCTS_DETAILS_ANALYTICS_CONSTANTS } from '../product-details-analytics';
import type { VariantInfo } from '../shown-sku';

/** The pack sizes to choose from. */
@Component({
  selector: 'variants',
  imports: [RupeePipe, SaClick, Shimmer, VexaHorizontal],
  templateUrl: './variants.html',
  styleUrl: './variants.css',
})
export class Variants {
  readonly variants = input<readonly VariantInfo[]>([]);
  /**
   * With booleanAttribute, the bare attribute in a template counts as true.
   */
  readonly showLoader = input(false, { transform: booleanAttribute });
  readonly showVariants = input(false, { transform: booleanAttribute });
  readonly saAttributeList = input<readonly string[]>([]);
  readonly handleClick = output<number>();

  /**
   * Held as a field because a template reaches only members of its class.
   */
  protected readonly click = PRODUCTS_DETAILS_ANALYTICS_CONSTANTS.CLICK.SKU_VARIANT;
}
