/*
 * Draws an accessible on/off button whose look follows the selected input alone. A tap emits the
 * opposite value and changes nothing here, so the knob moves only once the parent passes the new
 * state back. With the default sizes it travels 60 - 34 = 26 pixels. The empty layer behind
 * button::after extends the area that takes taps by 10 pixels on each side.
 */
import { Component, booleanAttribute, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';

/** Shows what is stored: a tap only asks for the change. */
@Component({
  selector: 'switch',
  imports: [SaClick],
  template: `
    <button
      type="button"
      role="switch"
      saClick
      [attr.aria-label]="label()"
      [attr.aria-checked]="selected()"
      [disabled]="disabled()"
      [saObjectName]="saObjectName()"
      [saEventName]="saEventName()"
      [saObjectValue]="selected() ? 'off' : 'on'"
      [saAttributeList]="saAttributeList()"
      (click)="handleSwitchToggle.emit(!selected())"
    ></button>
  `,
  styles: `
    :host {
      display: inline-flex;
    }
    button {
      position: relative;
      width: var(--switch-width, 60px);
      height: var(--switch-height, 34px);
      border-radius: var(--vexa-border-radius-round);
      background: var(--vexa-color-border-strong);
      transition: background-color 0.4s;
    }
    /* The knob */
    button::before {
      position: absolute;
      inset: 4px auto 4px 4px;
      aspect-ratio: 1;
      border-radius: inherit;
      background: var(--vexa-color-surface);
      content: '';
      transition: transform 0.4s;
    }
    button::after {
      position: absolute;
      inset: -10px;
      content: '';
    }
    [aria-checked='true'] {
      background: var(--vexa-color-positive);
    }
    [aria-checked='true']::before {
      transform: translateX(calc(var(--switch-width, 60px) - var(--switch-height, 34px)));
    }
    :disabled {
      opacity: 0.5;
    }
  `,
})
export class Switch {
  readonly label = input<string>();
  /**
   * With booleanAttribute a bare attribute counts as true and the text "false" as false.
   */
  readonly selected = input(false, { transform: booleanAttribute });
  /**
   * A disabled native button fires no click, so nothing is emitted while this is true.
   */
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly saObjectName = input<string>();
  readonly saEventName = input<string>();
  readonly saAttributeList = input<readonly string[]>([]);
  /**
   * Carries the wanted state, not the current one: true when selected is false. The analytics
   * value "on" or "off" is chosen the same way.
   */
  readonly handleSwitchToggle = output<boolean>();
}
