import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonApp, IonRouterOutlet } from '@ionic/angular';
import { PlatformService } from './core/native/platform.service';
import { OverlayService } from './core/ui/overlay.service';
import { AppUpdateContainer } from './shared/frame/app-update-container';
import { AppVexaInternalGlobalError } from './shared/frame/app-vexa-internal-global-error';
import { BlockingAppErrorModal } from './shared/frame/blocking-app-error-modal';
import { BottomNav } from './shared/frame/bottom-nav';
import { ExploreAtcModal } from './shared/frame/explore-atc-modal';
import { FloatingCart } from './shared/frame/floating-cart';
import { FloatingToast } from './shared/frame/floating-toast';
import { InternetMonitor } from './shared/frame/internet-monitor';
import { VexaCronLoader } from './shared/frame/vexa-cron-loader';
import { VexaLaunchLoader } from './shared/frame/vexa-launch-loader';

@Component({
  selector: 'vexa-root',
  imports: [
    AppUpdateContainer,
    AppVexaInternalGlobalError,
    BlockingAppErrorModal,
    BottomNav,
    ExploreAtcModal,
    FloatingCart,
    FloatingToast,
    InternetMonitor,
    IonApp,
    IonRouterOutlet,
    VexaCronLoader,
    VexaLaunchLoader,
  ],
  templateUrl: './app.html',
  styleUrl: './app.css',
})
export class App {
  protected readonly isIOS = inject(PlatformService).isIOS();
  protected readonly showOverlay = toSignal(inject(OverlayService).showOverlay$, {
    initialValue: false,
  });
}
