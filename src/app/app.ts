import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonApp, IonRouterOutlet } from '@ionic/angular';
import { filter, map, switchMap, take } from 'rxjs';
import { NudgeManager } from './frame/nudge-manager';
import { StoreService } from './boot/store.service';
import { SETTINGS_KEYS } from './core/config/settings-keys';
import { SettingsService } from './core/config/settings.service';
import { PlatformService } from './core/native/platform.service';
import { OverlayService } from './core/ui/overlay.service';
import { ChatSupportBubble } from './features/support/chat-support-bubble';
import { AppUpdateContainer } from './frame/app-update-container';
import { AppVexaInternalGlobalError } from './frame/app-vexa-internal-global-error';
import { BlockingAppErrorModal } from './frame/blocking-app-error-modal';
import { BottomNav } from './frame/bottom-nav';
import { ExploreAtcModal } from './frame/explore-atc-modal';
import { FloatingCart } from './frame/floating-cart';
import { FloatingToast } from './frame/floating-toast';
import { InternetMonitor } from './frame/internet-monitor';
import { VexaCronLoader } from './frame/vexa-cron-loader';
import { VexaLaunchLoader } from './frame/vexa-launch-loader';

@Component({
  selector: 'vexa-root',
  imports: [
    AppUpdateContainer,
    AppVexaInternalGlobalError,
    BlockingAppErrorModal,
    BottomNav,
    ChatSupportBubble,
    ExploreAtcModal,
    FloatingCart,
    FloatingToast,
    InternetMonitor,
    IonApp,
    IonRouterOutlet,
    NudgeManager,
    VexaCronLoader,
    VexaLaunchLoader,
  ],
  templateUrl: './app.html',
  styleUrl: './app.css',
})
export class App {
  private readonly settingsService = inject(SettingsService);
  private readonly storeService = inject(StoreService);

  protected readonly isIOS = inject(PlatformService).isIOS();
  protected readonly showOverlay = toSignal(inject(OverlayService).showOverlay$, {
    initialValue: false,
  });
  /** For the chat bubble: true from the first customer known while its experiment runs. */
  protected readonly isUserLoggedIn = toSignal(
    this.settingsService.experimentsUdpated$.pipe(
      filter(() => !this.isIOS && this.isChatBubbleAbActive()),
      switchMap(() => this.storeService.selectUser$),
      filter(Boolean),
      map(() => true),
      take(1),
    ),
    { initialValue: false },
  );

  private isChatBubbleAbActive(): boolean {
    const type = `${SETTINGS_KEYS.ENABLE_CHAT_SUPPORT_BUBBLE}.variant.type`;
    return this.settingsService.getSettingsValue(type) === 'variant_a';
  }
}
