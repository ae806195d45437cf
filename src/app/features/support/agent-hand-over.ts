import { DestroyRef, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { merge, take, takeUntil, timer } from 'rxjs';
import { PlatformService } from '../../core/native/platform.service';
import { GlobalEventsService } from '../../core/navigation/global-events.service';
import { RouterService } from '../../core/navigation/router.service';
import { SUPPORT_CHAT_IOS_RETURN_DELAY_MS, SUPPORT_TEXTS } from './constants/support';
import { FreshChatService } from './fresh-chat.service';
import { SupportPageAdapter } from './support-page.adapter';

/** Leads from a help page to an agent, and then to the support home. A page provides its own. */
@Injectable()
export class AgentHandOver {
  private readonly destroyRef = inject(DestroyRef);
  private readonly freshChatService = inject(FreshChatService);
  private readonly globalEventsService = inject(GlobalEventsService);
  private readonly platformService = inject(PlatformService);
  private readonly routerService = inject(RouterService);
  private readonly interactionId = toSignal(inject(SupportPageAdapter).selectInteractionId$);

  /** Without a message there is nothing to talk about, and no chat opens. */
  redirectToAgent(message?: string): void {
    if (message) {
      void this.freshChatService.initiateChat(undefined, SUPPORT_TEXTS.DEFAULT_CHAT_TITLE);
      this.freshChatService.sendFreshchatMessage(message);
    }
    this.subscribeToResumeEvent();
  }

  redirectToSupportPage(): void {
    void this.routerService.gotoSupportPageRoot({
      queryParams: { interactionId: this.interactionId() },
      replaceUrl: true,
    });
  }

  /** A chat covers the app; where none has opened, no return from it can be waited for. */
  private subscribeToResumeEvent(): void {
    const delay$ = timer(SUPPORT_CHAT_IOS_RETURN_DELAY_MS);
    const { resumeEventData$, pauseEventData$ } = this.globalEventsService;
    const isOver$ = this.platformService.isIOS()
      ? delay$
      : merge(resumeEventData$, delay$.pipe(takeUntil(pauseEventData$)));
    isOver$
      .pipe(take(1), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.redirectToSupportPage());
  }
}
