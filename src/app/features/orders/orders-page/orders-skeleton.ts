/*
 * Draws five placeholder bars: a title over one block, then a title over two. It has no inputs or
 * state; sizes reach `shimmer` through custom properties, which `.title` overrides for the narrow
 * bars.
 */
import { Component } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';

@Component({
  selector: 'orders-skeleton',
  imports: [Shimmer],
  template: `
    <shimmer class="title" />
    <shimmer />
    <shimmer class="title" />
    <shimmer />
    <shimmer />
  `,
  styles: `
    :host {
      --shimmer-width: 100%;
      --shimmer-height: 160px;
      --shimmer-border-radius: var(--vexa-border-radius-medium);

      display: grid;
      gap: var(--vexa-space-regular);
      padding: var(--vexa-space-medium);
    }
    .title {
      --shimmer-width: 25%;
      --shimmer-height: 20px;
      --shimmer-border-radius: var(--vexa-border-radius-small);
    }
  `,
})
export class OrdersSkeleton {}
