/*
 * Shows one button with the title of the chat and a line on its state, and tells the parent when
 * it is pressed. Opening the chat is left to the parent, since this component knows no service.
 */
import { Component, input, output } from '@angular/core';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';
import type { ActiveChatInfo } from '../chat.records';

/** The way back into a running chat. */
@Component({
  selector: 'vexa-resume-chat',
  imports: [VexaIcon, VexaText],
  template: `
    <button type="button" class="card listRow" (click)="handleOnResumeClick.emit()">
      <span class="icon" [class.unread]="count()"><vexa-icon name="headphones" /></span>
      <span class="rowTexts">
        <vexa-text type="s1Bold">{{ resumeChatData()?.chat_title }}</vexa-text>
        <vexa-text type="b3Regular">{{
          count() ? count() + ' ' + subtitle() : 'Online'
        }}</vexa-text>
      </span>
      <vexa-icon name="chevron_right" />
    </button>
  `,
  styles: `
    .card {
      padding: var(--vexa-space-regular) var(--vexa-space-medium);
    }
    .icon {
      position: relative;
      display: grid;
      place-items: center;
      width: 40px;
      height: 40px;
      border-radius: 50%;
      background: var(--vexa-color-brand-tint);
      color: var(--vexa-color-positive);
    }
    .unread::after {
      position: absolute;
      top: 0;
      right: 0;
      width: 10px;
      height: 10px;
      border-radius: 50%;
      background: var(--vexa-color-negative);
      content: '';
    }
  `,
})
export class VexaResumeChat {
  /**
   * May be missing: the title then stays blank, but the button still shows and works, so the
   * parent decides whether to render it.
   */
  readonly resumeChatData = input<ActiveChatInfo | null>();
  /** Messages that the customer hasn't read. */
  readonly count = input(0);
  /**
   * Follows the count: 3 and 'new messages' give '3 new messages'. At a count of 0 it isn't used;
   * the line reads 'Online' and the red dot goes.
   */
  readonly subtitle = input('');
  readonly handleOnResumeClick = output<void>();
}
