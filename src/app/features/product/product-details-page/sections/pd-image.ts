/*
 * Shows a single picture from its data. A missing or empty url draws nothing, because the template
 * tests it first.
 */
import { Component, input } from '@angular/core';
import { VexaImage } from '../../../../shared/image/vexa-image';

@Component({
  selector: 'pd-image',
  imports: [VexaImage],
  template: `
    @if (data().url; as url) {
      <vexa-image [src]="url" [resize]="false" />
    }
  `,
  styles: `
    vexa-image {
      --vexa-image-border-radius: var(--vexa-border-radius-small);
    }
  `,
})
export class PdImage {
  readonly data = input.required<{ url?: string }>();
}
