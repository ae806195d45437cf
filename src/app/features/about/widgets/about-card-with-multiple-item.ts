/*
 * Lists the widget's items in one tinted card, each with a heading, ticked lines of text and an
 * image beside them. The whole content comes from the data input; the component keeps no state and
 * handles no clicks.
 */
import { Component, input } from '@angular/core';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaText } from '../../../shared/text/vexa-text';
import type { AboutWidgetData } from '../about.records';
import { AboutTitle } from './about-title';

/**
 * Both loops track by $index, so the items need no id and equal lines of text may repeat. The
 * border belongs to .item + .item, so it stands between items and not above the first: three items
 * get two dashed lines. Sizes and colours reach the image and the icon as custom properties, which
 * inherit into child components.
 */
@Component({
  selector: 'about-card-with-multiple-item',
  imports: [AboutTitle, VexaIcon, VexaImage, VexaText],
  host: { class: 'screenSection' },
  template: `
    <about-title [title]="data().title" />
    <div class="card">
      @for (item of data().items; track $index) {
        <div class="item">
          <div class="texts">
            <vexa-text type="h4Black">{{ item.title }}</vexa-text>
            @for (line of item.body; track $index) {
              <div class="line">
                <vexa-icon name="tick" />
                <vexa-text type="b2Medium">{{ line }}</vexa-text>
              </div>
            }
          </div>
          <vexa-image [src]="item.image" [resize]="false" />
        </div>
      }
    </div>
  `,
  styles: `
    .card {
      background: var(--vexa-color-brand-tint);
    }
    .item {
      display: flex;
      gap: var(--vexa-space-regular);
      align-items: center;
    }
    .item + .item {
      margin-top: var(--vexa-space-medium);
      padding-top: var(--vexa-space-medium);
      border-top: 1px dashed var(--vexa-color-border-strong);
    }
    .texts {
      display: grid;
      flex: 1;
      gap: var(--vexa-space-small);
    }
    .line {
      --vexa-icon-color: var(--vexa-color-positive);

      display: flex;
      gap: var(--vexa-space-small);
      align-items: center;
    }
    vexa-image {
      --vexa-image-wrapper-width: 87px;
      --vexa-image-wrapper-height: 124px;
      --vexa-image-border-radius: var(--vexa-border-radius-small);
    }
  `,
})
export class AboutCardWithMultipleItem {
  /**
   * The empty default lets the template read title and items before a value is set.
   */
  readonly data = input<AboutWidgetData>({});
}
