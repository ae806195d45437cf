import { Component } from '@angular/core';

/** The ring that turns while something loads. */
@Component({
  selector: 'vexa-loader',
  host: { role: 'status', 'aria-label': 'Loading' },
  template: `<span class="ring"></span>`,
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      justify-content: center;
      width: var(--vexa-loader-width, 100px);
      height: var(--vexa-loader-height, 100px);
      vertical-align: middle;
    }
    .ring {
      box-sizing: border-box;
      width: 65%;
      aspect-ratio: 1;
      border: var(--vexa-loader-border-width, 8px) solid
        var(--vexa-loader-color, var(--vexa-color-positive));
      border-top-color: transparent;
      border-radius: 50%;
      animation: turn var(--vexa-infinite-loader-duration, 1.2s) linear
        var(--vexa-infinite-loader-iteration-count, infinite)
        var(--vexa-infinite-loader-direction, normal);
    }
    @keyframes turn {
      to {
        transform: rotate(1turn);
      }
    }
  `,
})
export class VexaLoader {}
