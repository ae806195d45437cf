/*
 * Stands in for the edit form while it loads, with a grid of two columns: two boxes share the
 * first row, and three wide ones take a full row each.
 */
import { Component } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';

@Component({
  selector: 'account-edit-shimmer',
  imports: [Shimmer],
  template: `
    <shimmer />
    <shimmer />
    <shimmer class="wide" />
    <shimmer class="wide" />
    <shimmer class="wide" />
  `,
  styles: `
    :host {
      --shimmer-width: 100%;
      --shimmer-height: 56px;

      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: var(--vexa-space-large) var(--vexa-space-medium);
      padding: var(--vexa-space-large) var(--vexa-space-medium);
    }
    .wide {
      grid-column: span 2;
    }
  `,
})
export class AccountEditShimmer {}
