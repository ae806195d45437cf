/*
 * Shows a quantity counter for one item of the complaint and passes each step of it to the parent.
 * Nothing is stored here: the number, its limit and the error mark all derive from the item, so a
 * tap shows only once the parent hands down a changed item.
 */
import { Component, computed, input, output } from '@angular/core';
import { VexaText } from '../../../../shared/text/vexa-text';
import type { SelfServeIssueItem } from '../../support.records';
import { VexaNumberCounter } from '../quantity/vexa-number-counter';

/** How many units of a ticked item went wrong. One unit needs no question. */
@Component({
  selector: 'vexa-order-details',
  imports: [VexaNumberCounter, VexaText],
  template: `
    @if (isShown()) {
      <!-- The page scrolls to the first mark. -->
      <div
        class="row"
        [class.missing]="isMissing()"
        [attr.id]="isMissing() ? 'selfServeErrorMsg' : null"
      >
        <vexa-text type="b2Medium">{{ label() }}</vexa-text>
        <vexa-number-counter
          [quantity]="quantity()"
          [maxQuantity]="item().maxQuantity"
          [thresholdQty]="-1"
          [minusDisabled]="!quantity()"
          (handleClick)="updateItemQty.emit($event)"
        />
      </div>
    }
  `,
  styles: `
    .row {
      display: flex;
      align-items: center;
      justify-content: space-between;
      padding: 0 0 var(--vexa-space-regular) var(--vexa-space-extra-large);
      color: var(--vexa-color-text-secondary);
    }
    .missing {
      --vexa-number-counter-color: var(--vexa-color-negative);

      color: var(--vexa-color-negative);
    }
  `,
})
export class VexaOrderDetails {
  readonly item = input.required<SelfServeIssueItem>();
  readonly label = input<string | null>();

  readonly updateItemQty = output<number>();

  protected readonly quantity = computed(() => this.item().quantity ?? 0);
  /**
   * An item with maxQuantity 3 is asked about once it is selected and isOrderDetails is set, while
   * a limit of 1 or a missing one (counted as 0) hides the row.
   */
  protected readonly isShown = computed(() => {
    const { selected, isOrderDetails, maxQuantity = 0 } = this.item();
    return selected && isOrderDetails && maxQuantity > 1;
  });
  /**
   * A quantity above zero lifts the mark even while quantityError is still set on the item.
   */
  protected readonly isMissing = computed(() => this.item().quantityError && !this.quantity());
}
