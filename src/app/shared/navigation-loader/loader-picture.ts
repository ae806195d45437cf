import { Component, input } from '@angular/core';
import { NAVIGATION_LOADER_CONFIG } from './navigation-loader-config';
import { VexaText } from '../text/vexa-text';

/** The animated picture with a quote that covers the whole screen while something loads. */
@Component({
  selector: 'loader-picture',
  imports: [VexaText],
  template: `
    <!-- The page's own first picture, until the moving one is there to cover it. -->
    <svg viewBox="0 0 450 120" aria-hidden="true"><use href="#launch-picture" /></svg>
    <img [src]="mediaSrc" alt="" />
    <vexa-text type="h5Black">{{ quote() }}</vexa-text>
  `,
  styles: `
    :host {
      position: fixed;
      inset: 0;
      z-index: var(--vexa-layer-loader);
      display: grid;
      /* The picture stands in the middle, however long the quote. */
      grid-template: 1fr 80px 1fr / 100%;
      justify-items: center;
      gap: 20px;
      padding: 0 12.5%;
      background: var(--vexa-color-surface);
      text-align: center;
    }
    svg,
    img {
      grid-area: 2 / 1;
      width: 300px;
      max-width: none;
      height: 80px;
    }
    vexa-text {
      grid-row: 3;
    }
  `,
  host: { role: 'status' },
})
export class LoaderPicture {
  readonly quote = input('');
  protected readonly mediaSrc = NAVIGATION_LOADER_CONFIG.LOADER_GIF;
}
