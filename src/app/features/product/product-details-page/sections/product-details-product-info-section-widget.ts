/*
 * Draws a section as an optional heading and its entries, passing the SKU id on to each entry. The
 * section element is there even without entries, so its upper strip shows regardless. The lower
 * strip is added only when isLast is false, which makes that flag decide how the section ends.
 */
import { Component, input } from '@angular/core';
import { VexaText } from '../../../../shared/text/vexa-text';
import { ProductDetailsProductInfoWidgetRenderer } from './product-details-product-info-widget-renderer';
import type { ProductInfoSectionData } from './product-info-section-data';

/** Set off from its neighbours by strips. */
@Component({
  selector: 'product-details-product-info-section-widget',
  imports: [ProductDetailsProductInfoWidgetRenderer, VexaText],
  template: `
    <section [class.notLast]="!data().isLast">
      @if (data().title; as title) {
        <vexa-text type="h5Bold" role="heading" aria-level="2">{{ title }}</vexa-text>
      }
      @for (item of data().items; track $index) {
        <product-details-product-info-widget-renderer [widgetItem]="item" [skuId]="data().skuId" />
      }
    </section>
  `,
  styleUrl: './section.css',
  styles: `
    section {
      border-top: 8px solid var(--vexa-color-sunken);
    }
    .notLast {
      border-bottom: 8px solid var(--vexa-color-sunken);
    }
  `,
})
export class ProductDetailsProductInfoSectionWidget {
  readonly data = input.required<ProductInfoSectionData>();
}
