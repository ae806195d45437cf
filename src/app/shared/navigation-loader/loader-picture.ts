import { Component, input } from '@angular/core';
import { NAVIGATION_LOADER_CONFIG } from './navigation-loader-config';
import { VexaText } from '../text/vexa-text';

/** The animated picture with a quote that covers the whole screen while something loads. */
@Component({
  selector: 'loader-picture',
  imports: [VexaText],
  template: `
    <img [src]="mediaSrc" alt="" height="80" />
    <vexa-text type="h5Black">{{ quote() }}</vexa-text>
  `,
  styles: `
    :host {
      position: fixed;
      inset: 0;
      z-index: var(--vexa-layer-loader);
      display: flex;
      flex-direction: column;
      align-items: center;
      justify-content: center;
      gap: 20px;
      padding: 0 12.5%;
      background: var(--vexa-color-surface);
      text-align: center;
    }
    img {
      height: 80px;
    }
  `,
  host: { role: 'status' },
})
export class LoaderPicture {
  readonly quote = input('');
  protected readonly mediaSrc = NAVIGATION_LOADER_CONFIG.LOADER_GIF;
}
