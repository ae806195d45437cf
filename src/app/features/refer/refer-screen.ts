import { Injectable, inject } from '@angular/core';
import { PERF_EVENT_NAMES } from '../../core/analytics/perf-event-names';
import { StrellService } from '../../core/analytics/strell.service';
import { PlatformService } from '../../core/native/platform.service';
import { RouterService } from '../../core/navigation/router.service';
import { StartUp } from '../../core/session/session-ports';

const STATUS_BAR_COLOUR = '#ffffff';

/** What both pages do when they have come to the front. */
@Injectable({ providedIn: 'root' })
export class ReferScreen {
  private readonly platformService = inject(PlatformService);
  private readonly routerService = inject(RouterService);
  private readonly startUp = inject(StartUp);
  private readonly strellService = inject(StrellService);

  enter(): void {
    // An invitation starts the app here: what became of it must not pass behind the launch screen.
    this.startUp.endLandingPageRendering$.next();
    void this.platformService.setStatusBarCustom(STATUS_BAR_COLOUR, true);
    const timing = `${PERF_EVENT_NAMES.ROUTE_TRANSITION_TIME}_${this.routerService.getCurrentUrl()}`;
    this.strellService.recordEnd(timing, { referrerUrl: this.routerService.getPreviousUrl() });
  }
}
