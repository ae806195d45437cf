/*
 * Picks the component for a section by its widget type and gives it one data object. That object
 * joins the section's content with the SKU id and the section's place on the page, which the
 * section component reads or passes on to its entries.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, type Type, booleanAttribute, computed, input } from '@angular/core';
import type { ProductSection } from '../../product-details.records';
import { ProductDetailsPackagingInfoSectionWidget } from './product-details-packaging-info-section-widget';
import { ProductDetailsProductInfoSectionWidget } from './product-details-product-info-section-widget';

/**
 * Two types share the packaging component, so a change to it shows in both.
 */
const COMPONENT_WIDGET = new Map<string, Type<unknown>>([
  ['productInfoSection', ProductDetailsProductInfoSectionWidget],
  ['howWeBringBestToYouSection', ProductDetailsPackagingInfoSectionWidget],
  ['packagingInfoSection', ProductDetailsPackagingInfoSectionWidget],
]);

/** A section by its type; kinds that a newer server adds are not drawn. */
@Component({
  selector: 'product-details-widget-renderer',
  imports: [NgComponentOutlet],
  template: `<ng-container *ngComponentOutlet="component(); inputs: { data: data() }" />`,
})
export class ProductDetailsWidgetRenderer {
  readonly widgetItem = input.required<ProductSection>();
  readonly skuId = input<number>();
  /**
   * A host that leaves this out gets a section treated as the last one.
   */
  readonly isLast = input(true, { transform: booleanAttribute });

  protected readonly component = computed(
    () => COMPONENT_WIDGET.get(this.widgetItem().widgetType) ?? null,
  );
  /**
   * The two page values come last and win over equal names in the section's data.
   */
  protected readonly data = computed(() => ({
    ...this.widgetItem().widgetData,
    skuId: this.skuId(),
    isLast: this.isLast(),
  }));
}
