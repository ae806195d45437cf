/*
 * Turns one entry of a section into the component registered for its type. The entry's data and
 * the SKU id are merged into a single object, which the outlet passes on as the data input.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, type Type, computed, input } from '@angular/core';
import { VexaCallout } from '../../../../shared/callout/vexa-callout';
import type { ProductInfoItem } from '../../product-details.records';
import { InfoBullet } from './info-bullet';
import { PdImage } from './pd-image';
import { PdLongText } from './pd-long-text';
import { PdParagraphWithTitle } from './pd-paragraph-with-title';
import { PdTags } from './pd-tags';
import { PdVideos } from './pd-videos';

/**
 * Keys are compared exactly, case included. A component added here needs an input named data, the
 * only one the outlet sets.
 */
const COMPONENT_INFO_ITEM = new Map<string, Type<unknown>>([
  ['bullets', InfoBullet],
  ['callout', VexaCallout],
  ['paragraphwithtitle', PdParagraphWithTitle],
  ['longtext', PdLongText],
  ['tags', PdTags],
  ['image', PdImage],
  ['video', PdVideos],
]);

/** One entry of a section, by its type. */
@Component({
  selector: 'product-details-product-info-widget-renderer',
  imports: [NgComponentOutlet],
  template: `<ng-container *ngComponentOutlet="component(); inputs: { data: data() }" />`,
  styles: `
    /* Unknown entries leave no gap. */
    :host(:not(:has(*))) {
      display: none;
    }
  `,
})
export class ProductDetailsProductInfoWidgetRenderer {
  readonly widgetItem = input.required<ProductInfoItem>();
  readonly skuId = input<number>();

  /**
   * With null the outlet creates nothing, and the host then hides itself.
   */
  protected readonly component = computed(
    () => COMPONENT_INFO_ITEM.get(this.widgetItem().itemType) ?? null,
  );
  /**
   * The SKU id is spread last, so it replaces a skuId in the entry's own data, even when it is
   * undefined here.
   */
  protected readonly data = computed(() => ({
    ...this.widgetItem().itemData,
    skuId: this.skuId(),
  }));
}
