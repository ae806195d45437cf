/*
 * Looks a name up in a table of classes and draws the result as an empty `<i>`, which the class
 * fills with a glyph. The box of the `<i>` is measured in `em`, so the font size alone sets how
 * large the icon is.
 */
import { Component, booleanAttribute, computed, input } from '@angular/core';
import { ICON_CLASSES } from './icon-classes';

/** A glyph of the icon font, by its name in any letter case. It is decoration: name what it means. */
@Component({
  selector: 'vexa-icon',
  host: { 'aria-hidden': 'true' },
  template: `<i [class]="glyph()" [class.disabled]="disabled()" [style.color]="color()"></i>`,
  styles: `
    :host {
      display: var(--vexa-icon-display, inline-flex);
      flex: none;
      align-items: center;
      justify-content: center;
      width: var(--vexa-icon-width, var(--vexa-icon-wrapper-size, fit-content));
      height: var(--vexa-icon-height, var(--vexa-icon-wrapper-size, auto));
      vertical-align: middle;
    }
    i {
      display: block;
      width: 1em;
      height: 1em;
      color: var(--vexa-icon-color, currentcolor);
      font-size: var(--vexa-icon-font-size, 14px);
      font-style: normal;
      font-weight: var(--vexa-icon-font-weight, var(--vexa-weight-normal));
      line-height: 1;
    }
    .disabled {
      opacity: var(--vexa-icon-disable-opacity, 0.3);
    }
  `,
})
export class VexaIcon {
  readonly name = input<string | null>();
  readonly disabled = input(false, { transform: booleanAttribute });
  /**
   * Without a value the inline style is absent, and the colour comes from `--vexa-icon-color` or
   * the text around the icon.
   */
  readonly color = input<string | null>();

  /**
   * The table is keyed in capitals: `arrow_left` is looked up as `ARROW_LEFT`. A name without an
   * entry gives undefined, and the icon is drawn without a glyph class.
   */
  protected readonly glyph = computed(() => {
    // Read as `unknown` because the declared type doesn't hold at run time: a number such as 5
    // would throw on `toUpperCase`.
    const name: unknown = this.name();
    // Some names come from the server.
    return typeof name === 'string' ? ICON_CLASSES[name.toUpperCase()] : undefined;
  });
}
