/*
 * Draws a checkbox row whose state belongs to the parent. A tap only emits the opposite of the
 * current value, and the tick moves when the parent passes that value back in.
 */
import { Component, booleanAttribute, input, output } from '@angular/core';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';

/** A row to tick. What stands in its `div.listContent` can be tapped without ticking it. */
@Component({
  selector: 'vexa-self-serve-list-item',
  imports: [VexaIcon],
  template: `
    <button
      type="button"
      role="checkbox"
      [attr.aria-checked]="selected()"
      [attr.aria-disabled]="disabled() || null"
      (click)="toggleSelection()"
    >
      <vexa-icon
        [name]="
          selected() ? 'VEXA_ICON_FILLED_SQUARE_CHECKBOX' : 'VEXA_ICON_UNFILLED_SQUARE_CHECKBOX'
        "
      />
      <ng-content />
    </button>
    <ng-content select="div.listContent" />
  `,
  styles: `
    :host {
      display: block;
    }
    button {
      display: flex;
      gap: var(--vexa-space-regular);
      align-items: center;
      width: 100%;
      min-height: 56px;
      padding: var(--vexa-space-regular) 0;
      text-align: start;
    }
    button[aria-disabled] {
      color: var(--vexa-color-text-disabled);
      cursor: default;
    }
    vexa-icon {
      --vexa-icon-font-size: 20px;
      --vexa-icon-color: var(--vexa-color-text-muted);

      flex: none;
    }
    button[aria-checked='true'] vexa-icon {
      --vexa-icon-color: var(--vexa-color-positive);
    }
    button[aria-disabled] vexa-icon {
      --vexa-icon-color: var(--vexa-color-disabled);
    }
  `,
})
export class VexaSelfServeListItem {
  /**
   * With booleanAttribute the bare attribute counts as true and the string "false" as false.
   */
  readonly selected = input(false, { transform: booleanAttribute });
  /**
   * Exposed as aria-disabled and not as the native attribute, so the button keeps its focus and
   * still fires clicks; toggleSelection has to turn those away itself.
   */
  readonly disabled = input(false, { transform: booleanAttribute });

  /** The new state; the parent keeps it. */
  readonly clickHandler = output<boolean>();

  /**
   * A selected row emits false, an unselected one true. Two taps before the parent answers emit
   * the same value twice, as the input has not changed in between.
   */
  protected toggleSelection(): void {
    if (!this.disabled()) this.clickHandler.emit(!this.selected());
  }
}
