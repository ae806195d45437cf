/*
 * Draws a picture with its title below, and leaves taps to whoever places it. Being selected puts
 * a class on the host, which turns the title aqua and outlines the picture; a long title is cut
 * through the text component's line count of three.
 */
import { Component, booleanAttribute, input } from '@angular/core';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaText } from '../../../shared/text/vexa-text';

/**
 * The image inputs 172 by 156 are twice 86 by 78, the aspect ratio in the styles, so both pairs
 * must change together.
 */
@Component({
  selector: 'floating-image-with-title',
  imports: [VexaImage, VexaText],
  host: { '[class.selected]': 'isSelected()' },
  template: `
    <vexa-image [src]="src()" [lazyLoad]="false" [imgWidth]="172" [imgHeight]="156" />
    <vexa-text type="discountHeaderH4" truncate>{{ title() }}</vexa-text>
  `,
  styles: `
    :host {
      --vexa-text-color: var(--vexa-color-on-dark-secondary);
      --vexa-text-transform: uppercase;
      --vexa-text-truncate-line-count: 3;

      display: grid;
      gap: 6px;
      text-align: center;
    }
    vexa-image {
      --vexa-image-border-radius: var(--vexa-border-radius-medium);

      width: 100%;
      aspect-ratio: 86 / 78;
    }
    :host(.selected) {
      --vexa-text-color: var(--vexa-color-aqua);
    }
    :host(.selected) vexa-image {
      border-radius: var(--vexa-border-radius-medium);
      outline: 2px solid var(--vexa-color-aqua);
      outline-offset: 2px;
    }
  `,
})
export class FloatingImageWithTitle {
  readonly src = input<string>();
  readonly title = input<string>();
  /**
   * With booleanAttribute the bare attribute counts as true and the string "false" as false.
   */
  readonly isSelected = input(false, { transform: booleanAttribute });
}
