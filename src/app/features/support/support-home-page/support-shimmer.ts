/*
 * Draws twelve placeholder bars, a title with three rows and then four pairs of title and row,
 * sized by custom properties that .title overrides for the narrow bars.
 */
import { Component } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';

@Component({
  selector: 'support-shimmer',
  imports: [Shimmer],
  template: `
    <shimmer class="title" />
    <shimmer />
    <shimmer />
    <shimmer />
    @for (section of sections; track section) {
      <shimmer class="title" />
      <shimmer />
    }
  `,
  styles: `
    :host {
      --shimmer-width: 100%;
      --shimmer-height: 64px;
      --shimmer-border-radius: var(--vexa-border-radius-medium);

      display: grid;
      gap: var(--vexa-space-regular);
      padding: var(--vexa-space-medium);
    }
    .title {
      --shimmer-width: 213px;
      --shimmer-height: 22px;
      --shimmer-border-radius: var(--vexa-border-radius-small);
    }
  `,
})
export class SupportShimmer {
  /**
   * Just the number of pairs; the values serve as distinct track keys and aren't shown.
   */
  protected readonly sections = [1, 2, 3, 4];
}
