import { Component, input } from '@angular/core';

/** A ring that fills clockwise from the top, around a label. */
@Component({
  selector: 'round-progress-bar',
  host: {
    role: 'progressbar',
    'aria-valuemin': '0',
    'aria-valuemax': '100',
    'aria-label': 'Progress',
    '[attr.aria-valuenow]': 'progress()',
    '[style.--progress]': 'progress()',
  },
  template: `
    <svg viewBox="0 0 100 100" aria-hidden="true">
      <circle cx="50" cy="50" r="45" />
      <circle class="done" cx="50" cy="50" r="45" pathLength="100" />
    </svg>
    <span><ng-content /></span>
  `,
  styles: `
    :host {
      --size: var(--w, 40px);

      display: inline-grid;
      flex: none;
      width: var(--size);
      height: var(--size);
      place-items: center;
      font-size: calc(var(--size) * 0.35);
      font-weight: var(--vexa-font-weight-bold);
    }
    svg,
    span {
      grid-area: 1 / 1;
    }
    circle {
      fill: none;
      stroke: var(--progress-bar-secondary-color, var(--vexa-color-sunken));
      stroke-width: 10;
    }
    .done {
      stroke: var(--progress-bar-primary-color, var(--vexa-color-positive));
      stroke-dasharray: max(0, var(--progress)) 200;
      stroke-linecap: round;
      transform: rotate(-90deg);
      transform-origin: center;
      transition: stroke-dasharray var(--vexa-duration-regular);
    }
  `,
})
export class RoundProgressBar {
  readonly progress = input(0);
}
