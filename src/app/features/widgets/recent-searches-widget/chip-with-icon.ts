/*
 * Lays an icon and a shortened text side by side in a pill and emits an event when the pill is
 * clicked. Text, icon name and text type go straight to the shared components.
 */
import { Component, input, output } from '@angular/core';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import type { TextType } from '../../../shared/text/text-type';
import { VexaText } from '../../../shared/text/vexa-text';

/** A pill around a glyph and a text. It is no button of its own, so that it can stand in one. */
@Component({
  selector: 'chip-with-icon',
  imports: [VexaIcon, VexaText],
  host: { '(click)': 'handleClick.emit()' },
  template: `
    <vexa-icon [name]="iconName()" />
    <vexa-text truncate [type]="textType()">{{ text() }}</vexa-text>
  `,
  styles: `
    :host {
      --vexa-icon-font-size: 14px;
      --vexa-icon-color: var(--chip-icon-color, var(--vexa-color-text-muted));

      display: inline-flex;
      gap: 6px;
      align-items: center;
      max-width: 100%;
      min-height: 36px;
      padding: 0 14px 0 12px;
      border: 1px solid var(--vexa-color-border);
      border-radius: var(--vexa-border-radius-round);
      background: var(--vexa-color-surface);
    }
    vexa-text {
      min-width: 0;
    }
  `,
})
export class ChipWithIcon {
  readonly text = input<string | null>();
  readonly iconName = input<string | null>();
  readonly textType = input<TextType | null>();

  /**
   * Emitted from a listener on the host, so a click on icon, text or padding counts. The click
   * itself goes on bubbling, and a button around the pill receives it too.
   */
  readonly handleClick = output<void>();
}
