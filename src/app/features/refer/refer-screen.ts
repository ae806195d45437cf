import { Injectable, inject } from '@angular/core';
import { PageTimingService } from '../../core/analytics/page-timing.service';
import { PlatformService } from '../../core/native/platform.service';
import { StartUp } from '../../core/session/session-ports';

const STATUS_BAR_COLOUR = '#ffffff';

/** What both pages do when they have come to the front. */
@Injectable({ providedIn: 'root' })
export class ReferScreen {
  private readonly platformService = inject(PlatformService);
  private readonly pageTiming = inject(PageTimingService);
  private readonly startUp = inject(StartUp);

  enter(): void {
    // An invitation starts the app here: what became of it must not pass behind the launch screen.
    this.startUp.endLandingPageRendering$.next();
    void this.platformService.setStatusBarCustom(STATUS_BAR_COLOUR, true);
    this.pageTiming.recordEntered();
  }
}
