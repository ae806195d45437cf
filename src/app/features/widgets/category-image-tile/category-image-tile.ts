/*
 * Shows one picture and, when a name is given, a label with a chevron. It emits nothing and keeps
 * no state: what it draws comes from its inputs, and an empty or missing name leaves the label
 * out.
 */
import { Component, booleanAttribute, input } from '@angular/core';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';

/** A category's picture with its name, as wide as its place. Who places it handles the taps. */
@Component({
  selector: 'category-image-tile',
  imports: [VexaIcon, VexaImage],
  host: { '[class.selected]': 'isSelected()' },
  template: `
    <vexa-image
      [src]="imageUrl()"
      [imgWidth]="148"
      [isDPR2Image]="true"
      fallbackImageType="square"
    />
    @if (categoryName(); as name) {
      <div class="label">
        <span class="b3Medium"><vexa-icon name="chevron_down" />{{ name }}</span>
      </div>
    }
  `,
  styleUrl: './category-image-tile.css',
})
export class CategoryImageTile {
  readonly imageUrl = input<string>();
  readonly categoryName = input<string>();
  /**
   * Mirrored as the class selected on the host element; a bare attribute counts as true.
   */
  readonly isSelected = input(false, { transform: booleanAttribute });
}
