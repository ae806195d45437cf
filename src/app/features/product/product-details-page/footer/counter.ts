import { Component, booleanAttribute, input, output } from '@angular/core';
import { SaClick } from '../../../../core/analytics/sa-click';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import type { TextType } from '../../../../shared/text/text-type';
import { VexaText } from '../../../../shared/text/vexa-text';
import { PRODUCTS_DETAILS_ANALYTICS_CONSTANTS } from '../product-details-analytics';

/** Minus, the quantity, plus. Dimmed buttons still take taps: the owner says why nothing happens. */
@Component({
  selector: 'counter',
  imports: [SaClick, VexaIcon, VexaText],
  host: { role: 'group', 'aria-label': 'Quantity in the cart' },
  template: `
    <button
      type="button"
      aria-label="Remove one"
      saClick
      [class.dimmed]="minusDisabled()"
      [saObjectName]="click.QUANTITY_CHANGE_MINUS.OBJECT_NAME"
      [saEventName]="click.QUANTITY_CHANGE_MINUS.EVENT_NAME"
      [saObjectValue]="saObjectValue()"
      [saAttributeList]="attributeList(quantity() - 1)"
      (click)="minusClick()"
    >
      <vexa-icon name="subtract" />
    </button>
    <vexa-text aria-live="polite" [type]="vexaTextType() ?? 'b1Bold'">{{ quantity() }}</vexa-text>
    <button
      type="button"
      aria-label="Add one more"
      saClick
      [class.dimmed]="plusDisabled()"
      [saObjectName]="click.QUANTITY_CHANGE_PLUS.OBJECT_NAME"
      [saEventName]="click.QUANTITY_CHANGE_PLUS.EVENT_NAME"
      [saObjectValue]="saObjectValue()"
      [saAttributeList]="attributeList(quantity() + 1)"
      (click)="plusClick()"
    >
      <vexa-icon name="add" />
    </button>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      justify-content: space-between;
      min-width: 132px;
    }
    button {
      position: relative;
      display: grid;
      width: var(--counter-button-size, 36px);
      height: var(--counter-button-size, 36px);
      border-radius: var(--vexa-border-radius-small);
      background: var(--vexa-color-positive);
      color: var(--vexa-color-on-dark);
      place-items: center;
    }
    /* Room for the thumb beyond what is drawn. */
    button::after {
      position: absolute;
      inset: calc((100% - var(--vexa-touch-target)) / 2);
      content: '';
    }
    .dimmed {
      opacity: 0.5;
    }
    vexa-text {
      min-width: 3ch;
      font-variant-numeric: tabular-nums;
      text-align: center;
    }
  `,
})
export class Counter {
  readonly quantity = input(0);
  readonly plusDisabled = input(false, { transform: booleanAttribute });
  readonly minusDisabled = input(false, { transform: booleanAttribute });
  readonly vexaTextType = input<TextType>();
  readonly saObjectValue = input<string>();

  /** The change: +1 or -1. */
  readonly handleClick = output<number>();
  readonly handleDisabledPlusClick = output<void>();

  protected readonly click = PRODUCTS_DETAILS_ANALYTICS_CONSTANTS.CLICK;

  protected plusClick(): void {
    if (this.plusDisabled()) this.handleDisabledPlusClick.emit();
    else this.handleClick.emit(1);
  }

  protected minusClick(): void {
    if (!this.minusDisabled()) this.handleClick.emit(-1);
  }

  protected attributeList(sku_quantity: number): string[] {
    return [JSON.stringify({ post_click_value: { sku_quantity } })];
  }
}
