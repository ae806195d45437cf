/*
 * Shows a picture with a name below it and draws a line under both while `isSelected` is set. The
 * inputs feed the template directly, and selection works only through a class on the host. The
 * line is positioned absolutely within the host's bottom padding of 6px, so selecting an item does
 * not shift its neighbours. Its width is 80% of 80px, which is 64px, the default width of the
 * picture. The name's box is two lines high by default, 2 x 15px = 30px, so short and long names
 * take the same room.
 */
import { Component, booleanAttribute, input } from '@angular/core';
import { VexaImage } from '../image/vexa-image';
import type { TextType } from '../text/text-type';
import { VexaText } from '../text/vexa-text';

/** A sub-category's picture over its name, underlined while it is the chosen one. */
@Component({
  selector: 'sub-category-image-with-title',
  imports: [VexaImage, VexaText],
  host: { '[class.selected]': 'isSelected()' },
  template: `
    <vexa-image
      [src]="src()"
      [imgWidth]="64"
      [imgHeight]="64"
      [isDPR2Image]="true"
      fallbackImageType="square"
      [class.compact]="compact()"
    />
    <span class="title" [class.top]="resize()">
      <vexa-text truncate [type]="textType()">{{ title() }}</vexa-text>
    </span>
  `,
  styles: `
    :host {
      position: relative;
      display: flex;
      flex-direction: column;
      flex: none;
      align-items: center;
      gap: var(--vexa-space-tiny);
      width: 80px;
      padding-bottom: 6px;
      text-align: center;
    }
    vexa-image {
      --vexa-image-width: var(--sub-category-image-background-size, 64px);
      --vexa-image-height: var(--sub-category-image-background-size, 64px);
      --vexa-image-border-radius: var(--vexa-border-radius-medium);
    }
    .compact {
      --vexa-image-width: 60px;
      --vexa-image-height: auto;
    }
    .title {
      --vexa-text-color: var(--sub-category-title-text-color, var(--vexa-color-text-secondary));
      --vexa-text-transform: var(--sub-category-title-text-transform, none);
      --vexa-text-truncate-line-count: 2;

      display: flex;
      align-items: center;
      justify-content: center;
      width: 100%;
      height: var(--sub-category-title-text-height, 2lh);
      line-height: 15px;
    }
    .top {
      align-items: flex-start;
    }
    :host(.selected) .title {
      --vexa-text-color: var(--sub-category-title-selected-text-color, var(--vexa-color-text));
    }
    :host(.selected)::after {
      position: absolute;
      bottom: 0;
      width: 80%;
      height: 2px;
      border-radius: 2px;
      background: var(--vexa-color-slate);
      content: '';
    }
  `,
})
export class SubCategoryImageWithTitle {
  readonly src = input<string | null>();
  readonly title = input<string | null>();
  readonly isSelected = input(false, { transform: booleanAttribute });
  /**
   * Handed on to `vexa-text`, which uses it as a class name.
   */
  readonly textType = input<TextType>('discountHeaderH4');
  /**
   * Narrows the picture to 60px and lets its height follow. The class outranks the element
   * selector, so a host's `--sub-category-image-background-size` has no effect while this is set.
   */
  readonly compact = input(false, { transform: booleanAttribute });
  /** Keeps the names of a row on one line at their top; the picture stays as it is. */
  readonly resize = input(false, { transform: booleanAttribute });
}
