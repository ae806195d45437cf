import { Component } from '@angular/core';

/** The ring that turns while something loads. */
@Component({
  selector: 'vexa-loader',
  host: { role: 'status', 'aria-label': 'Loading' },
  template: `<span class="ring"></span>`,
  styles: `
    :host {
      --vexa-loader-color: var(--vexa-color-positive);
      --vexa-loader-width: 100px;
      --vexa-loader-height: 100px;
      --vexa-loader-border-width: 8px;
      --vexa-infinite-loader-duration: 1.2s;
      --vexa-infinite-loader-iteration-count: infinite;
      --vexa-infinite-loader-direction: normal;

      display: inline-flex;
      align-items: center;
      justify-content: center;
      width: var(--vexa-loader-width);
      height: var(--vexa-loader-height);
      vertical-align: middle;
    }
    .ring {
      box-sizing: border-box;
      width: calc(var(--vexa-loader-width) * 0.65);
      aspect-ratio: 1;
      border: var(--vexa-loader-border-width) solid var(--vexa-loader-color);
      border-top-color: transparent;
      border-radius: 50%;
      animation: turn var(--vexa-infinite-loader-duration) linear
        var(--vexa-infinite-loader-iteration-count) var(--vexa-infinite-loader-direction);
    }
    @keyframes turn {
      to {
        transform: rotate(1turn);
      }
    }
  `,
})
export class VexaLoader {}
