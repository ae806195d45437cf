/*
 * Lays out pictures of 100 by 100 in a wrapping row. Tracking by index lets the same url stand
 * twice, and missing urls draw nothing.
 */
import { Component, input } from '@angular/core';
import { VexaImage } from '../../../../shared/image/vexa-image';

@Component({
  selector: 'pd-tags',
  imports: [VexaImage],
  template: `
    @for (url of data().urls; track $index) {
      <vexa-image [src]="url" [imgWidth]="100" [imgHeight]="100" [lazyLoad]="false" />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      justify-content: space-evenly;
    }
  `,
})
export class PdTags {
  readonly data = input.required<{ urls?: readonly string[] }>();
}
