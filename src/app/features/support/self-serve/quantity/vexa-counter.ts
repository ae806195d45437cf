/*
 * Shows a quantity between two buttons and reports taps as steps. It never changes the number
 * itself: at 2, a tap on plus emits 1, and 2 stays on screen until the parent passes 3. Each
 * button has its own lock, which decides whether a tap goes out as a step or as a tap on a locked
 * sign.
 */
import { Component, booleanAttribute, input, output } from '@angular/core';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaText } from '../../../../shared/text/vexa-text';

/** A quantity between minus and plus. A locked sign says that it was tapped, and does nothing. */
@Component({
  selector: 'vexa-counter',
  imports: [VexaIcon, VexaText],
  template: `
    <button
      type="button"
      aria-label="One less"
      [attr.aria-disabled]="minusDisabled() || null"
      (click)="minusClick()"
    >
      <vexa-icon name="subtract" />
    </button>
    <vexa-text type="b2Bold" aria-live="polite">{{ quantity() }}</vexa-text>
    <button
      type="button"
      aria-label="One more"
      [attr.aria-disabled]="plusDisabled() || null"
      (click)="plusClick()"
    >
      <vexa-icon name="add" />
    </button>
  `,
  styles: `
    :host {
      --vexa-icon-font-size: 14px;

      display: flex;
      align-items: center;
      justify-content: space-between;
      width: 100%;
      height: 100%;
    }
    button {
      display: grid;
      width: var(--vexa-touch-target);
      height: var(--vexa-touch-target);
      padding: 0;
      place-content: center;
      color: inherit;
    }
    button[aria-disabled] {
      --vexa-icon-color: var(--vexa-color-text-disabled);
    }
    vexa-text {
      min-width: 2ch;
      text-align: center;
      font-variant-numeric: tabular-nums;
    }
  `,
})
export class VexaCounter {
  /**
   * Null or undefined is drawn as empty text, not as 0.
   */
  readonly quantity = input<number | null>();
  /**
   * Becomes aria-disabled, not disabled: a truly disabled button would fire no click, and the
   * locked tap could not be reported. When unlocked, null removes the attribute altogether.
   */
  readonly plusDisabled = input(false, { transform: booleanAttribute });
  readonly minusDisabled = input(false, { transform: booleanAttribute });

  /** 1 or -1. */
  readonly handleClick = output<number>();
  readonly handleDisabledPlusClick = output<void>();
  readonly handleDisabledMinusClick = output<void>();

  protected plusClick(): void {
    if (this.plusDisabled()) this.handleDisabledPlusClick.emit();
    else this.handleClick.emit(1);
  }

  protected minusClick(): void {
    if (this.minusDisabled()) this.handleDisabledMinusClick.emit();
    else this.handleClick.emit(-1);
  }
}
