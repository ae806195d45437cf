/*
 * Feeds the help layout from the store, read as signals through the adapter, and from two signals
 * of its own that hold the running chat. Entering the view starts the loads of topics and
 * complaints. The streams of GlobalEventsService drive the rest: one runs arrive(), which acts on
 * what the last screen sent along, the other just asks for the chat again. When the page goes, it
 * clears the FAQ data that it would otherwise leave in the shared store.
 */
import { Component, DestroyRef, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular';
import { PlatformService } from '../../../core/native/platform.service';
import { GlobalEventsService } from '../../../core/navigation/global-events.service';
import { DateService } from '../../../core/text/date.service';
import type { ActiveChatInfo } from '../chat.records';
import { SUPPORT_TEXTS } from '../constants/support';
import { FreshChatService } from '../fresh-chat.service';
import { SupportPageAdapter } from '../support-page.adapter';
import { SupportPageService } from '../support-page.service';
import { SupportLayoutFetchState } from '../support.records';
import { SupportService } from '../support.service';
import { arrivalStateOf } from './arrival-state';
import { VexaSupportLayout } from './vexa-support-layout';

/**
 * The same number as ACTIVE_COMPLAINT_DAYS in the recent issues list, which picks from what this
 * request brings.
 */
const COMPLAINT_DAYS = 8;
const RESOLVED_HOURS = 24;
const STATUS_BAR_COLOUR = '#ffffff';

/** Where help begins, and where complaints lead back to. */
@Component({
  selector: 'support-home-page',
  imports: [VexaSupportLayout],
  template: `
    <vexa-support-layout
      [loading]="loading()"
      [interactionId]="interactionId()"
      [complaintsList]="complaintsList()"
      [supportRootNodes]="rootNodes()"
      [activeChatData]="activeChatData()"
      [unreadCount]="unreadCount()"
      (resumeChat)="freshChatService.initiateChat()"
      (complaintClick)="supportPageAdapter.setComplaint($event)"
    />
  `,
})
export class SupportHomePage implements ViewWillEnter {
  protected readonly supportPageAdapter = inject(SupportPageAdapter);
  protected readonly freshChatService = inject(FreshChatService);
  private readonly supportPageService = inject(SupportPageService);
  private readonly supportService = inject(SupportService);
  private readonly dateService = inject(DateService);
  private readonly platformService = inject(PlatformService);
  private readonly router = inject(Router);

  protected readonly complaintsList = toSignal(this.supportPageAdapter.complaintsList$);
  /**
   * The store gives its current value on subscribing, so requireSync holds and the signal is never
   * undefined. A source that emits later would throw here.
   */
  protected readonly interactionId = toSignal(this.supportPageAdapter.selectInteractionId$, {
    requireSync: true,
  });
  protected readonly rootNodes = toSignal(this.supportPageAdapter.supportRootNodes, {
    requireSync: true,
  });
  /**
   * Anything but IDLE shows the page as loading while fewer than two roots are there. The single
   * root that the orders page fetches isn't enough: 1 < 2. With two roots a reload stays unseen.
   */
  private readonly fetchState = toSignal(this.supportPageAdapter.selectFetchSupportLayoutData$);
  /** Later loads bring the topics up to date under the customer's eyes. */
  protected readonly loading = computed(
    () => this.fetchState() !== SupportLayoutFetchState.IDLE && this.rootNodes().length < 2,
  );

  protected readonly activeChatData = signal<ActiveChatInfo | undefined>(undefined);
  protected readonly unreadCount = signal(0);

  constructor() {
    const { isSupportPage$, resumeEventData$ } = inject(GlobalEventsService);
    // takeUntilDestroyed without an argument needs the injection context, so these subscriptions
    // belong in the constructor.
    isSupportPage$.pipe(takeUntilDestroyed()).subscribe(() => this.arrive());
    resumeEventData$.pipe(takeUntilDestroyed()).subscribe(() => void this.refreshChat());
    inject(DestroyRef).onDestroy(() => this.supportPageAdapter.clearSelfServeFaqData());
  }

  /**
   * Ionic can keep a page alive beneath others, so this runs again on a return, when the
   * constructor doesn't.
   */
  ionViewWillEnter(): void {
    // Comes before the layout request, because the effect takes the interaction id that the store
    // holds when that request arrives.
    this.supportPageAdapter.setInteractionData();
    this.supportPageService.getLayoutData({}, false, true);
    this.fetchComplaints();
    void this.platformService.setStatusBarCustom(STATUS_BAR_COLOUR, true);
  }

  private arrive(): void {
    // After going back or a reload the state is an empty object, so both branches below are
    // skipped and only the clearing and the chat refresh remain.
    const { issueRaised, complaints, agentTransfer } = arrivalStateOf(
      this.router.lastSuccessfulNavigation(),
    );
    if (issueRaised) {
      this.supportService.setNewComplaintId(complaints);
      // The list is asked for again here because the one in the store may date from before the
      // complaint was raised.
      this.fetchComplaints();
    }
    if (agentTransfer) {
      void this.freshChatService.initiateChat(null, SUPPORT_TEXTS.ACTIVE_CHAT_TITLE);
      this.freshChatService.sendFreshchatMessage(agentTransfer);
    }
    this.supportPageAdapter.clearSelfServeFaqData();
    void this.refreshChat();
  }

  private fetchComplaints(): void {
    const today = this.dateService.getTodayDateText();
    // The undefined holds the place of complaintTimeline, which this page leaves open.
    this.supportPageAdapter.fetchComplaintsListV2(today, COMPLAINT_DAYS, undefined, RESOLVED_HOURS);
  }

  /**
   * The chat is set before the count is asked for, so for a moment a new chat can stand beside the
   * previous count. Setting both at the end would delay the chat.
   */
  private async refreshChat(): Promise<void> {
    this.activeChatData.set(await this.freshChatService.getActiveChatData());
    this.unreadCount.set(await this.freshChatService.getChatCount());
  }
}
