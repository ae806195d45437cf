import { Component, booleanAttribute, input } from '@angular/core';
import { VexaLoader } from '../../../shared/loader/vexa-loader';

/** Balls that are thrown from hand to hand, or the kit's spinner. */
@Component({
  selector: 'support-loader',
  imports: [VexaLoader],
  template: `
    @if (infiniteRollerLoader()) {
      <div class="roller" aria-hidden="true">
        @for (ball of balls; track ball) {
          <i class="arm" [style.animation-delay.s]="ball"></i>
          <i class="shadow" [style.animation-delay.s]="ball"></i>
        }
      </div>
    } @else {
      <vexa-loader />
    }
  `,
  styleUrl: './support-loader.css',
})
export class SupportLoader {
  readonly infiniteRollerLoader = input(false, { transform: booleanAttribute });
  /** Seconds that each lags behind. */
  protected readonly balls = [0, 0.15, 0.3];
}
