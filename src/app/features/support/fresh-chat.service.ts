/*
 * Opens support conversations on the chat desk and points to the phone number when that fails. An
 * opening loads the routing, asks for an earlier conversation, introduces the customer to the
 * desk, and then either restores that conversation or starts a new one. Requests to the server may
 * fail or time out without stopping the chat, while a refusal by the desk leads to the phone.
 * Routing, the anonymous flag and the webhook flag live on between openings, and clearing the user
 * resets the first and the last.
 */
import { Injectable, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { type Observable, firstValueFrom, timeout } from 'rxjs';
import { environment } from '../../../environments/environment';
import { PERF_EVENT_NAMES } from '../../core/analytics/perf-event-names';
import { StrellService } from '../../core/analytics/strell.service';
import { ApiService } from '../../core/api/api.service';
import { PlatformService } from '../../core/native/platform.service';
import { RouterService } from '../../core/navigation/router.service';
import { DbService } from '../../core/storage/db.service';
import { STORAGE_KEYS } from '../../core/storage/storage-keys';
import { DateService } from '../../core/text/date.service';
import { AccountAdapter } from '../account/account.adapter';
import { CHAT_DESK, type ChatDesk, type ChatUserProperties } from './chat-desk';
import type { ActiveChatInfo, ChatCustomer, ChatRoutingInfo } from './chat.records';
import { selectInteractionId } from './store/self-serve.selectors';
import { NO_CHAT, SupportPhoneService } from './support-phone.service';

/**
 * Applies to each request on its own: an opening that makes three of them can wait up to 24
 * seconds.
 */
const PATIENCE_MS = 8000;
const MESSAGE_DELAY_MS = 2000;
/** The desk knows a new conversation only some time after its screen has opened. */
const RESTORE_ID_DELAY_MS = 10_000;
const CONVERSATIONS = { tags: ['inbox'], filteredViewTitle: 'Quellfair Support' };
/**
 * The id 0 is a number and so passes externalIdOf as "0"; the empty strings are sent to the desk
 * as they are.
 */
const ANONYMOUS: ChatCustomer = {
  id: 0,
  firstName: 'anonymous',
  lastName: 'anonymous',
  email: '',
  mobileNumber: '',
};

/** The support chat. The desk itself is there on phones only. */
@Injectable({ providedIn: 'root' })
export class FreshChatService {
  private readonly apiService = inject(ApiService);
  private readonly dateService = inject(DateService);
  private readonly dbService = inject(DbService);
  private readonly platformService = inject(PlatformService);
  private readonly routerService = inject(RouterService);
  private readonly store = inject(Store);
  private readonly strellService = inject(StrellService);
  private readonly supportPhone = inject(SupportPhoneService);
  /**
   * Called anew at each use, and each caller copes with getting no desk.
   */
  private readonly findDesk = inject(CHAT_DESK);
  private readonly customer = toSignal(inject(AccountAdapter).user$);

  /**
   * Survives a failed routing request, so the last known routing stays in use until the user data
   * is cleared.
   */
  private chatRoutingData?: ChatRoutingInfo;
  /**
   * Makes the next openChat clear the desk first, and keeps openConversations from posting
   * anything to the server.
   */
  private isAnonymousChat = false;
  private isWebhookInfoSent = false;

  initialize(): void {
    const { appId, appKey } = environment.freshChat;
    const options = {
      appId,
      appKey,
      gallerySelectionEnabled: true,
      cameraCaptureEnabled: false,
      teamMemberInfoVisible: false,
    };
    this.findDesk()?.init(options, (isSuccess) => {
      // A failed start is only recorded; nobody is told here.
      if (isSuccess) return;
      this.strellService.recordCustomEvent(PERF_EVENT_NAMES.PLUGIN_INITIALIZATION_ERRORS, {
        pluginName: 'freshchat',
      });
    });
  }

  // Opening a chat

  initiateChat(complaintId?: number | null, title = ''): Promise<void> {
    // The customer is read at the moment of the call. If none is known yet, openChat ends at the
    // phone number.
    return this.openChat(this.customer(), complaintId, title);
  }

  /** With a title, the new conversation can be resumed later. */
  async openChat(
    customer: ChatCustomer | null | undefined,
    complaintId?: number | null,
    title = '',
  ): Promise<void> {
    try {
      // Has to happen before the routing is loaded, as clearing also drops the routing.
      if (this.isAnonymousChat) this.clearUserData();
      this.isAnonymousChat = false;
      // Awaited because setUserInfo below merges the routing into the properties of the user.
      await this.setChatRouting(complaintId);
      // Without it a new conversation opens, which an error page would only cover.
      const chat = await this.getActiveChatData();
      const desk = this.findDesk();
      if (!desk) {
        this.supportPhone.tellNumber();
        return;
      }
      // Identifies without a restore id first; restoreChatUser then identifies again with it.
      this.setUserInfo(desk, customer);
      // An empty restore_id counts as no earlier conversation. When one is restored, the title
      // isn't used.
      if (chat?.restore_id) await this.restoreChatUser(chat.restore_id, customer);
      else await this.openConversations(desk, title);
    } catch (error) {
      // Among others, a customer without a numeric id ends here, thrown by externalIdOf. The
      // caller's promise still resolves.
      console.error('error', error);
      this.supportPhone.tellNumber(NO_CHAT);
    }
  }

  async openChatAnonymous(): Promise<void> {
    const desk = this.findDesk();
    // Drops the routing of an earlier customer, which setUserInfo would otherwise send along with
    // the anonymous user.
    this.clearUserData();
    // Set before openConversations, which reads it to skip the webhook info and the saving of the
    // restore id.
    this.isAnonymousChat = true;
    if (!desk) return;
    this.setUserInfo(desk, ANONYMOUS);
    await this.openConversations(desk, '');
  }

  async restoreChatUser(restoreId: string, customer: ChatCustomer | null | undefined) {
    const desk = this.findDesk();
    if (!desk) return;
    // Awaited but allowed to fail: the desk gets the id from the argument, not from storage.
    await this.dbService
      .setData(STORAGE_KEYS.FRESH_CHAT_RESTORE_ID_KEY, restoreId)
      .catch(() => undefined);
    const [isKnown] = await answerOf((callback) =>
      desk.identifyUser({ externalId: externalIdOf(customer), restoreId }, callback),
    );
    // The empty title keeps the conversation from being saved a second time.
    if (isKnown) await this.openConversations(desk, '');
    else this.supportPhone.tellNumber(NO_CHAT);
  }

  clearUserData(): void {
    this.findDesk()?.clearUserData();
    // The flag goes back as well, so the webhook info is sent again for whoever chats next.
    this.chatRoutingData = undefined;
    this.isWebhookInfoSent = false;
  }

  // In the chat

  sendFreshchatMessage(message: string): void {
    const desk = this.findDesk();
    if (!desk || !message) return;
    // Returns at once and hands the message over 2 seconds later, to the desk found now.
    setTimeout(() => desk.sendMessage({ tag: 'premium', message }), MESSAGE_DELAY_MS);
  }

  sendMessage(complaintId?: number | null): void {
    // Null, undefined and 0 all send nothing.
    if (!complaintId) return;
    const indent = `\n${' '.repeat(16)}`;
    this.sendFreshchatMessage(
      `${indent}Please wait while we connect you to our customer support executive, rest assured our executive ` +
        `${indent}will refer to your issue ID #${complaintId} for details and help resolve as soon as possible`,
    );
  }

  /** Nothing when it can't be told. */
  async getActiveChatData(): Promise<ActiveChatInfo | undefined> {
    return orNothing(this.apiService.get<ActiveChatInfo>({ path: 'ACTIVE_CHAT', silent: true }));
  }

  async getChatCount(): Promise<number> {
    const desk = this.findDesk();
    if (!desk) return 0;
    const [isSuccess, count] = await answerOf<number>((callback) => desk.unreadCount(callback));
    // A refusal or a missing count both become 0.
    return (isSuccess && count) || 0;
  }

  async isResumeChat(minutes: number): Promise<boolean> {
    const key = STORAGE_KEYS.FRESH_CHAT_CONVERSATION_DETAILS;
    // A failed read is treated like nothing stored, and the answer is then false.
    const details = await this.dbService.getData<{ date?: string }>(key).catch(() => null);
    if (!details?.date || !minutes) return false;
    // The limit itself is excluded: with a limit of 60, a result of 59 resumes and 60 does not.
    return this.dateService.minutesToToday(new Date(details.date)) < minutes;
  }

  // On the phone

  callAction(): void {
    void this.supportPhone.call();
  }

  callActionButton(number: string): void {
    void this.supportPhone.call(number);
  }

  private async setChatRouting(complaintId?: number | null): Promise<void> {
    const queryParams = { complaintId };
    const routing = await orNothing(
      this.apiService.get<ChatRoutingInfo>({ path: 'CHAT_ROUTING', queryParams, silent: true }),
    );
    // Without an answer the earlier routing is kept.
    if (routing) this.chatRoutingData = routing;
  }

  private setUserInfo(desk: ChatDesk, customer: ChatCustomer | null | undefined): void {
    // The id is worked out before the desk is called, so an unknown customer throws here and the
    // desk is told nothing.
    desk.identifyUser({ externalId: externalIdOf(customer), restoreId: null });
    const known = {
      firstName: customer?.firstName,
      lastName: customer?.lastName,
      email: customer?.email,
      phoneNumber: customer?.mobileNumber,
    };
    // Undefined fields are left out, while null and empty ones stay. The routing is spread last
    // and wins: with firstName "Asha" and a routing firstName "Agent", the desk gets "Agent".
    const properties: ChatUserProperties = {
      ...Object.fromEntries(Object.entries(known).filter(([, value]) => value !== undefined)),
      vexa_access: true,
      ...this.chatRoutingData,
    };
    desk.updateUser(properties);
    desk.updateUserProperties(properties);
  }

  private async openConversations(desk: ChatDesk, title: string): Promise<void> {
    // Taken before the first wait, so a change of the flag in the meantime doesn't alter this
    // opening.
    const isAnonymous = this.isAnonymousChat;
    if (!isAnonymous && !this.isWebhookInfoSent && this.platformService.isAndroid()) {
      // Set before the request is sent, so an opening that overlaps with this one doesn't send it
      // too. It stays set even if the request fails.
      this.isWebhookInfoSent = true;
      const body = { freshchat_pn_applicable: true };
      await orNothing(this.apiService.post({ path: 'FRESHCHAT_WEBHOOK_INFO', body, silent: true }));
    }
    const [isShown] = await answerOf((callback) => desk.showConversations(CONVERSATIONS, callback));
    if (!isShown) this.supportPhone.tellNumber(NO_CHAT);
    // Saving needs a shown conversation, a known customer and a title.
    if (!isShown || isAnonymous || !title) return;
    setTimeout(() => void this.saveRestoreId(desk, title), RESTORE_ID_DELAY_MS);
  }

  private async saveRestoreId(desk: ChatDesk, title: string): Promise<void> {
    const [isKnown, id = ''] = await answerOf<string>((callback) => desk.getRestoreID(callback));
    const body: ActiveChatInfo = {
      chat_title: title,
      restore_id: isKnown && id !== 'null' ? id : '',
      current_screen: this.routerService.getCurrentUrl(),
      chat_queue_id: this.chatRoutingData?.queue_id,
      interaction_id: this.store.selectSignal(selectInteractionId)(),
    };
    await orNothing(this.apiService.post({ path: 'ACTIVE_CHAT', body, silent: true }));
  }
}

function externalIdOf(customer: ChatCustomer | null | undefined): string {
  // Tests the type and not truthiness, so that the anonymous id 0 is accepted.
  if (typeof customer?.id !== 'number') throw new Error('The customer of the chat is not known');
  return String(customer.id);
}

function answerOf<T = unknown>(
  ask: (callback: (isSuccess: boolean, value?: T) => void) => void,
): Promise<[boolean, T?]> {
  // Turns a callback of the desk into a promise of its arguments. An error thrown inside ask, such
  // as an unknown customer, rejects it.
  return new Promise((resolve) => ask((isSuccess, value) => resolve([isSuccess, value])));
}

/** A silent request that fails ends without a value. The chat doesn't wait long for any. */
async function orNothing<T>(answer$: Observable<T>): Promise<T | undefined> {
  // The default covers an answer that completes without a value, the catch covers errors and the
  // time limit; callers see undefined in each case.
  return firstValueFrom(answer$.pipe(timeout(PATIENCE_MS)), { defaultValue: undefined }).catch(
    () => undefined,
  );
}
