import { Component } from '@angular/core';
import { Shimmer } from '../../../../shared/shimmer/shimmer';

@Component({
  selector: 'product-details-product-info-skeleton',
  imports: [Shimmer],
  template: `
    <shimmer [width]="123" [height]="12" />
    <shimmer [width]="312" [height]="24" />
    <shimmer [width]="182" [height]="24" />
    <shimmer [width]="262" [height]="12" />
    <shimmer [width]="182" [height]="12" />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--vexa-space-regular);
      padding: 0 var(--vexa-space-medium);
    }
  `,
})
export class ProductDetailsProductInfoSkeleton {}
