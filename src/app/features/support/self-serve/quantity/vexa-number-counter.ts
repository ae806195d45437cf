/*
 * Turns taps into changes that respect a minimum and a maximum, while the parent owns the
 * quantity. Up to the threshold there is an ADD button, whose taps are emitted after a delay;
 * above it the plain counter stands, and its steps of 1 or -1 are widened where they would land
 * between none and the minimum. On start, a quantity already in that gap is raised.
 */
import {
  Component,
  DestroyRef,
  type OnInit,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  output,
} from '@angular/core';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaCounter } from './vexa-counter';

const ADD_DELAY_MS = 250;

/** Chooses a number of units within limits. The parent applies each change to its `quantity`. */
@Component({
  selector: 'vexa-number-counter',
  imports: [VexaCounter, VexaIcon],
  host: {
    '[class]': 'type()',
    '[class.forCartItem]': 'forCartItem()',
    '[class.narrow]': 'hideText() && !quantity()',
  },
  template: `
    @if (quantity() > thresholdQty()) {
      <vexa-counter
        [quantity]="quantity()"
        [plusDisabled]="plusDisabled() || isMaxQuantityAdded()"
        [minusDisabled]="isMinusLocked()"
        (handleClick)="handleCounterClick($event)"
      />
    } @else {
      <button type="button" class="add b3Bold" (click)="delayedClick()">
        <vexa-icon name="add" />
        @if (!hideText()) {
          ADD
        }
      </button>
    }
  `,
  styleUrl: './vexa-number-counter.css',
})
export class VexaNumberCounter implements OnInit {
  readonly quantity = input(0);
  /** Up to this quantity there is only a button to add. */
  readonly thresholdQty = input(0);
  readonly plusDisabled = input(false, { transform: booleanAttribute });
  readonly minusDisabled = input(false, { transform: booleanAttribute });
  readonly maxQuantity = input<number>();
  /** The smallest quantity other than none. */
  readonly minQuantity = input<number>();
  /** Adds the first unit by itself. */
  readonly autoIncrement = input(false, { transform: booleanAttribute });
  /** Keeps to the minimum. */
  readonly isCart = input(false, { transform: booleanAttribute });
  readonly hideText = input(false, { transform: booleanAttribute });
  readonly type = input<'default' | 'flat' | 'secondary'>('default');
  readonly forCartItem = input(false, { transform: booleanAttribute });

  /** The change to apply; with a minimum it can be more than one unit. */
  readonly handleClick = output<number>();

  /**
   * Timers that have not fired yet. Several can run at once, as quick taps on ADD each start one.
   */
  private readonly waits = new Set<ReturnType<typeof setTimeout>>();
  /**
   * 0 stands for "no minimum to mind". A minimum of 1 is the same as none, since single steps
   * already go between 0 and 1; a minimum of 3 stays 3.
   */
  private readonly minimum = computed(() => {
    const quantity = this.minQuantity() ?? 1;
    return quantity === 1 ? 0 : quantity;
  });
  /**
   * Without a maximum the quantity is compared with undefined, so this never locks plus.
   */
  protected readonly isMaxQuantityAdded = computed(
    () => this.quantity() > 0 && this.quantity() === this.maxQuantity(),
  );
  /**
   * In a cart with a minimum of 3, minus is locked at 3 and open at 4, and minusDisabled is not
   * asked. In the other cases minusDisabled alone decides.
   */
  protected readonly isMinusLocked = computed(() =>
    this.isCart() && this.minimum() ? this.quantity() === this.minimum() : this.minusDisabled(),
  );

  constructor() {
    // Depends on autoIncrement alone, so the unit it adds does not make it run again when the
    // quantity changes.
    effect(() => {
      if (this.autoIncrement()) this.delayedClick();
    });
    // Without this, a tap just before the component goes would still emit afterwards.
    inject(DestroyRef).onDestroy(() => this.waits.forEach(clearTimeout));
  }

  /**
   * Inputs are not set yet in the constructor, hence the hook. It runs once: 2 with a minimum of 3
   * emits 1, while 0 is left alone.
   */
  ngOnInit(): void {
    const missing = this.minimum() - this.quantity();
    if (this.quantity() > 0 && missing > 0) this.handleClick.emit(missing);
  }

  /**
   * A new tap does not restart an earlier wait, so three quick taps emit 1 three times.
   */
  protected delayedClick(): void {
    const wait = setTimeout(() => {
      this.waits.delete(wait);
      this.handleClick.emit(1);
    }, ADD_DELAY_MS);
    this.waits.add(wait);
  }

  /**
   * With a minimum of 3, plus at 0 emits 3 and minus at 3 emits -3, so the quantity skips 1 and 2.
   * At 5, minus emits -1. Without a minimum the step passes unchanged.
   */
  protected handleCounterClick(step: number): void {
    const [quantity, minimum] = [this.quantity(), this.minimum()];
    if (minimum && step > 0 && quantity === 0) this.handleClick.emit(minimum);
    else if (minimum && step < 0 && quantity <= minimum) this.handleClick.emit(-quantity);
    else this.handleClick.emit(step);
  }
}
