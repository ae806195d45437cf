/*
 * Draws shimmering placeholders in the shape of the wallet: one tall amount card with a round
 * logo, then a short bar and a card for each entry of groups. It takes no inputs and loads
 * nothing; whoever shows it decides when it goes.
 */
import { Component } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';

@Component({
  selector: 'wallet-skeleton',
  imports: [Shimmer],
  host: { class: 'screenSection' },
  template: `
    <div class="card amount">
      <div class="title">
        <shimmer class="logo" [width]="40" [height]="40" />
        <shimmer [width]="120" [height]="24" />
      </div>
      <shimmer [width]="120" [height]="24" />
      <shimmer class="wide" [height]="24" />
      <shimmer class="wide" [height]="48" />
    </div>
    <shimmer [width]="100" [height]="24" />
    @for (group of groups; track group) {
      <div class="card">
        <shimmer [width]="150" [height]="16" />
        <shimmer [width]="250" [height]="16" />
      </div>
    }
  `,
  styles: `
    .card {
      display: grid;
      gap: var(--vexa-space-small);
    }
    .amount {
      gap: var(--vexa-space-medium);
      height: 220px;
    }
    .title {
      display: flex;
      gap: var(--vexa-space-regular);
      align-items: center;
    }
    .logo {
      --shimmer-border-radius: var(--vexa-border-radius-round);
    }
    .wide {
      --shimmer-width: 100%;
    }
  `,
})
export class WalletSkeleton {
  /**
   * The numbers set the loop's length and serve as track keys, so they must differ from one
   * another; four entries draw four cards.
   */
  protected readonly groups = [1, 2, 3, 4];
}
