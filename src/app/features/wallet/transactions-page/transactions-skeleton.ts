/*
 * Draws grey placeholder cards in the place of transactions until the first page arrives.
 */
import { Component } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';

@Component({
  selector: 'transactions-skeleton',
  imports: [Shimmer],
  host: { class: 'screenSection' },
  template: `
    @for (card of cards; track card) {
      <div class="card">
        <shimmer [width]="150" [height]="16" />
        <shimmer class="text" [width]="200" [height]="12" />
        <shimmer [width]="90" [height]="16" />
        <shimmer [width]="125" [height]="12" />
        <shimmer [width]="110" [height]="12" />
      </div>
    }
  `,
  styles: `
    .card {
      display: grid;
      gap: var(--vexa-space-regular);
    }
    .text {
      margin-bottom: var(--vexa-space-extra-large);
    }
  `,
})
export class TransactionsSkeleton {
  /**
   * One card is drawn per entry. The numbers serve only as track keys, so they must differ from
   * each other; add or remove one to change the count.
   */
  protected readonly cards = [1, 2, 3, 4, 5];
}
