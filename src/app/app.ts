/*
 * The root component, which holds the router outlet and the parts of the frame that surround every
 * page. Parts needed at once are imported directly, while the late frame is loaded as a separate
 * chunk, so it does not delay the first page.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonApp, IonRouterOutlet } from '@ionic/angular';
import { switchMap, timer } from 'rxjs';
import { PlatformService } from './core/native/platform.service';
import { QueuedTransitions } from './core/navigation/queued-transitions';
import { loadPart } from './core/ui/load-part';
import { OverlayService } from './core/ui/overlay.service';
import { AppVexaInternalGlobalError } from './frame/app-vexa-internal-global-error';
import { BlockingAppErrorModal } from './frame/blocking-app-error-modal';
import { InternetMonitor } from './frame/internet-monitor';
import { VexaLaunchLoader } from './frame/vexa-launch-loader';

/** While the launch screen still covers the first page, but after it was drawn. */
const LATE_FRAME_AFTER_MS = 500;

@Component({
  selector: 'vexa-root',
  imports: [
    AppVexaInternalGlobalError,
    BlockingAppErrorModal,
    InternetMonitor,
    IonApp,
    IonRouterOutlet,
    NgComponentOutlet,
    QueuedTransitions,
    VexaLaunchLoader,
  ],
  templateUrl: './app.html',
  styleUrl: './app.css',
})
export class App {
  protected readonly isIOS = inject(PlatformService).isIOS();
  /**
   * The initial value covers the time until the stream first emits; without it the signal would be
   * undefined.
   */
  protected readonly showOverlay = toSignal(inject(OverlayService).showOverlay$, {
    initialValue: false,
  });
  /**
   * Stays undefined until the timer has fired and the chunk has arrived. The timer fires once, so
   * the part is requested a single time for each application.
   */
  protected readonly lateFrame = toSignal(
    timer(LATE_FRAME_AFTER_MS).pipe(
      switchMap(() => loadPart(async () => (await import('./frame/late-frame')).LateFrame)),
    ),
  );
}
