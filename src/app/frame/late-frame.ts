/*
 * Gathers the bars, dialogs and loaders around the pages in one component, so that they can be
 * drawn after the first page. Most of them look after themselves. The frame decides just when the
 * chat bubble appears, has the toasts prepared, and after a Tab key brings a covered element into
 * view. The layers and the display of the two bars come from CSS variables.
 */
import { Component, DOCUMENT, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { filter, map, startWith, switchMap, take } from 'rxjs';
import { StoreService } from '../boot/store.service';
import { SETTINGS_KEYS } from '../core/config/settings-keys';
import { SettingsService } from '../core/config/settings.service';
import { PlatformService } from '../core/native/platform.service';
import { ToastService } from '../core/ui/toast.service';
import { ChatSupportBubble } from '../features/support/chat-support-bubble';
import { AppUpdateContainer } from './app-update-container';
import { BottomNav } from './bottom-nav';
import { ExploreAtcModal } from './explore-atc-modal';
import { FloatingCart } from './floating-cart';
import { FloatingToast } from './floating-toast';
import { NudgeManager } from './nudge-manager';
import { uncoverFocused } from './uncover-focused';
import { VexaCronLoader } from './vexa-cron-loader';

/** What stands around the pages, but not yet around the first one while it is drawn. */
@Component({
  selector: 'late-frame',
  imports: [
    AppUpdateContainer,
    BottomNav,
    ChatSupportBubble,
    ExploreAtcModal,
    FloatingCart,
    FloatingToast,
    NudgeManager,
    VexaCronLoader,
  ],
  template: `
    <app-update-container />
    @if (isUserLoggedIn()) {
      <chat-support-bubble />
    }
    <vexa-cron-loader />
    <explore-atc-modal />
    <nudge-manager />
    <div class="navigation">
      <bottom-nav />
    </div>
    <floating-toast />
    <div class="cart">
      <floating-cart />
    </div>
  `,
  host: {
    '(document:keyup.tab)': 'uncoverFocused(document)',
    '(document:keyup.shift.tab)': 'uncoverFocused(document)',
  },
  styles: `
    :host {
      display: contents;
    }
    .navigation {
      position: relative;
      z-index: var(--vexa-bottom-nav-z-index);
      display: var(--vexa-bottom-nav-display);
    }
    .cart {
      position: relative;
      z-index: var(--vexa-floating-cart-z-index);
      display: var(--vexa-floating-cart-display);
    }
  `,
})
export class LateFrame {
  /**
   * Host listeners reach nothing but members of the class, so the document and the imported
   * function are both kept as members.
   */
  protected readonly document = inject(DOCUMENT);
  protected readonly uncoverFocused = uncoverFocused;
  private readonly settingsService = inject(SettingsService);
  /**
   * Its customer stream is listened to only once the experiment is found on. An empty customer is
   * passed over, and after the first real one the stream is let go, so a later sign-out does not
   * take the bubble away.
   */
  private readonly storeService = inject(StoreService);
  /**
   * Read once, and declared before the signal below, whose filter runs during construction because
   * of startWith. On iOS that filter lets nothing through, so the bubble stays off.
   */
  private readonly isIOS = inject(PlatformService).isIOS();

  /** For the chat bubble: true from the first customer known while its experiment runs. */
  protected readonly isUserLoggedIn = toSignal(
    this.settingsService.experimentsUdpated$.pipe(
      startWith(undefined),
      filter(() => !this.isIOS && this.isChatBubbleAbActive()),
      switchMap(() => this.storeService.selectUser$),
      filter(Boolean),
      map(() => true),
      take(1),
    ),
    { initialValue: false },
  );

  constructor() {
    // Started without waiting: the frame is drawn whether or not the preparation has finished.
    void inject(ToastService).prepare();
  }

  /**
   * Asked once at the start and again with each update of the experiments, so one that arrives
   * late still counts. The type 'variant_a' turns the bubble on, 'control' does not.
   */
  private isChatBubbleAbActive(): boolean {
    return this.settingsService.isExperimentOn(SETTINGS_KEYS.ENABLE_CHAT_SUPPORT_BUBBLE);
  }
}
