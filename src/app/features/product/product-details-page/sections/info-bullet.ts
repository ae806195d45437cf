/*
 * Draws a list of points, each with a title, a description and, where one is given, an icon in a
 * round badge.
 */
import { Component, input } from '@angular/core';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaText } from '../../../../shared/text/vexa-text';

/**
 * Tracking by index lets two points carry the same title. The pre-line wrap keeps the line breaks
 * in a description, and flex: none stops a long text from squeezing the badge out of round.
 */
@Component({
  selector: 'info-bullet',
  imports: [VexaIcon, VexaText],
  template: `
    @for (point of data().points; track $index) {
      <div class="point">
        @if (point.icon) {
          <span class="circle"><vexa-icon [name]="point.icon" /></span>
        }
        <div>
          <vexa-text type="b3Medium">{{ point.title }}</vexa-text>
          <vexa-text class="description" type="b3Regular">{{ point.description }}</vexa-text>
        </div>
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--vexa-space-regular);
    }
    .point {
      display: flex;
      gap: var(--vexa-space-regular);
    }
    .circle {
      --vexa-icon-font-size: 18px;

      display: grid;
      flex: none;
      width: 36px;
      height: 36px;
      border-radius: var(--vexa-border-radius-round);
      background: var(--vexa-color-brand-tint);
      color: var(--vexa-color-brand);
      place-items: center;
    }
    .description {
      --vexa-text-wrap: pre-line;
      --vexa-text-color: var(--vexa-color-text-secondary);
    }
  `,
})
export class InfoBullet {
  /**
   * The data must be given, but its points may be missing; the loop then draws nothing.
   */
  readonly data = input.required<{
    points?: readonly { icon?: string; title: string; description: string }[];
  }>();
}
