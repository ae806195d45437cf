/*
 * Shows a loader and hands the customer to an agent as soon as the page is created. The topic's
 * name from the navigation state goes into the first message, and the hand-over later leads on to
 * the support home.
 */
import { Component, inject } from '@angular/core';
import { AgentHandOver } from '../../agent-hand-over';
import { SUPPORT_CHAT_DEFAULT_MESSAGE, SUPPORT_CHAT_QUERY_PREFIX } from '../../constants/support';
import { openingState } from '../../opening-state';
import { VexaSelfServeComplaintLoader } from '../../loader/vexa-self-serve-complaint-loader';
import type { FaqNavigationState } from '../faq-navigation-state';

/** Where the questions end without an answer: an agent takes over. */
@Component({
  selector: 'faq-exit-state-page',
  imports: [VexaSelfServeComplaintLoader],
  providers: [AgentHandOver],
  template: `
    <main class="screen">
      <vexa-self-serve-complaint-loader loaderType="freshchat-redirection-process" />
    </main>
  `,
})
export class FaqExitStatePage {
  /**
   * Both cases pass a message, because redirectToAgent opens no chat without one.
   */
  constructor() {
    const { faqName } = openingState<FaqNavigationState>();
    inject(AgentHandOver).redirectToAgent(
      faqName ? SUPPORT_CHAT_QUERY_PREFIX + faqName : SUPPORT_CHAT_DEFAULT_MESSAGE,
    );
  }
}
