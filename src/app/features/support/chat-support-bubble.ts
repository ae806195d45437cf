/*
 * Shows a draggable button with the number of unread support messages and opens the chat on a
 * click. One stream, started in the constructor, follows the app to the front and back, asks
 * whether a chat is running and, if so, polls the count into a signal. Visibility is computed from
 * that count and the page address, so polling goes on over pages where the button does not show.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { EMPTY, interval, map, merge, of, startWith, switchMap } from 'rxjs';
import { RudderService } from '../../core/analytics/rudder.service';
import { SaImpression } from '../../core/analytics/sa-impression';
import { SETTINGS_KEYS } from '../../core/config/settings-keys';
import { SettingsService } from '../../core/config/settings.service';
import { PageInFront } from '../../core/navigation/page-in-front';
import { GlobalEventsService } from '../../core/navigation/global-events.service';
import { checkPageUrl } from '../../core/navigation/page-url';
import { AppDraggable, type DraggableOptions } from '../../shared/drag/app-draggable';
import { VexaIcon } from '../../shared/icon/vexa-icon';
import { SUPPORT_TEXTS } from './constants/support';
import { FreshChatService } from './fresh-chat.service';

const POLLING_MS = 10_000;

/** Floats over the shop while an agent's messages wait to be read. */
@Component({
  selector: 'chat-support-bubble',
  imports: [AppDraggable, SaImpression, VexaIcon],
  template: `
    @if (isShown()) {
      <button
        type="button"
        id="chathead"
        class="drag-released"
        aria-label="Open the support chat"
        saImpression
        saObjectName="floating_chat_bubble"
        saEventName="floating_chat_bubble_impression"
        [hidden]="isNavigating()"
        [appDraggable]="draggable"
      >
        <vexa-icon name="headphones" />
        <span class="count b4Bold">{{ unreadCount() }}</span>
      </button>
    }
  `,
  styleUrl: './chat-support-bubble.css',
})
export class ChatSupportBubble {
  private readonly freshChatService = inject(FreshChatService);
  private readonly globalEventsService = inject(GlobalEventsService);
  private readonly rudderService = inject(RudderService);
  /**
   * Without this setting the object is empty, no page matches, and the button does not show
   * whatever the count is.
   */
  private readonly settings =
    inject(SettingsService).getSettingsValue(SETTINGS_KEYS.CHAT_SUPPORT_BUBBLE) ?? {};

  /**
   * Keeps the last polled count: neither a pause nor a chat that has ended emits a new one.
   */
  protected readonly unreadCount = signal(0);
  /**
   * Navigation hides the button instead of removing it, so the element and its drag directive live
   * on.
   */
  protected readonly isNavigating = toSignal(this.globalEventsService.isNavigationLoaderActive$, {
    initialValue: false,
  });
  private readonly url = inject(PageInFront).url;
  /**
   * Both conditions have to hold: a count of 3 on an unlisted page shows nothing, nor does a count
   * of 0 on a listed one.
   */
  protected readonly isShown = computed(
    () =>
      this.unreadCount() > 0 &&
      !!this.settings.visibleOnPages?.some((page) => checkPageUrl(this.url(), page)),
  );

  protected readonly draggable: DraggableOptions = {
    stickToEdge: true,
    snapToEdge: true,
    edgeGap: -16,
    initTop: '158px',
    initLeft: 'calc(100% - 64px)',
    onClick: () => this.openChat(),
  };

  /**
   * startWith(true) counts the app as in front from the start, without a first resume event. A
   * pause sends undefined down the chain, which swaps the interval for EMPTY and drops a count
   * still on its way; a resume asks about the chat afresh. takeUntilDestroyed gets no DestroyRef,
   * so it must be called in an injection context such as this constructor.
   */
  constructor() {
    const { resumeEventData$, pauseEventData$ } = this.globalEventsService;
    merge(
      resumeEventData$.pipe(
        map(() => true),
        startWith(true),
      ),
      pauseEventData$.pipe(map(() => false)),
    )
      .pipe(
        switchMap((isInFront) =>
          isInFront ? this.freshChatService.getActiveChatData() : of(undefined),
        ),
        switchMap((chat) =>
          chat?.is_chat_active ? interval(this.settings.pollingInterval ?? POLLING_MS) : EMPTY,
        ),
        switchMap(() => this.freshChatService.getChatCount()),
        takeUntilDestroyed(),
      )
      .subscribe((count) => this.unreadCount.set(count));
  }

  private openChat(): void {
    this.rudderService.trackClick({
      object_name: 'floating_chat_bubble',
      event_name: 'floating_chat_bubble_click',
    });
    void this.freshChatService.initiateChat(null, SUPPORT_TEXTS.DEFAULT_CHAT_TITLE);
  }
}
