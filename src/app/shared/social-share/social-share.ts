import { Component, output } from '@angular/core';
import { VexaIcon } from '../icon/vexa-icon';

/** The round share button of a page's header. */
@Component({
  selector: 'social-share',
  imports: [VexaIcon],
  template: `
    <button type="button" aria-label="Share" (click)="handleShareClick.emit()">
      <span><vexa-icon name="share" /></span>
    </button>
  `,
  styles: `
    button {
      display: grid;
      width: var(--vexa-touch-target);
      height: var(--vexa-touch-target);
      place-items: center;
    }
    span {
      --vexa-icon-font-size: 18px;

      display: grid;
      width: 36px;
      height: 36px;
      border-radius: var(--vexa-border-radius-round);
      background: var(--vexa-color-surface);
      box-shadow: var(--vexa-shadow-small);
      color: var(--vexa-color-text);
      place-items: center;
    }
  `,
})
export class SocialShare {
  readonly handleShareClick = output<void>();
}
