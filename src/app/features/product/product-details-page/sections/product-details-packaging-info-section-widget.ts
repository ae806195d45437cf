/*
 * Draws a section as an optional heading followed by its entries, handing the SKU id down to each
 * of them. Without entries nothing is drawn, not even the heading. The isLast flag in its data has
 * no effect here.
 */
import { Component, input } from '@angular/core';
import { VexaText } from '../../../../shared/text/vexa-text';
import { ProductDetailsProductInfoWidgetRenderer } from './product-details-product-info-widget-renderer';
import type { ProductInfoSectionData } from './product-info-section-data';

@Component({
  selector: 'product-details-packaging-info-section-widget',
  imports: [ProductDetailsProductInfoWidgetRenderer, VexaText],
  template: `
    @if (data().items?.length) {
      <section>
        @if (data().title; as title) {
          <vexa-text type="h5Bold" role="heading" aria-level="2">{{ title }}</vexa-text>
        }
        @for (item of data().items; track $index) {
          <product-details-product-info-widget-renderer
            [widgetItem]="item"
            [skuId]="data().skuId"
          />
        }
      </section>
    }
  `,
  styleUrl: './section.css',
})
export class ProductDetailsPackagingInfoSectionWidget {
  readonly data = input.required<ProductInfoSectionData>();
}
