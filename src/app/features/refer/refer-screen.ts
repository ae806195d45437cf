/*
 * Prepares the screen for a page of this feature that was just entered, and records the entry for
 * the page timing.
 */
import { Injectable, inject } from '@angular/core';
import { PageTimingService } from '../../core/analytics/page-timing.service';
import { PlatformService } from '../../core/native/platform.service';

const STATUS_BAR_COLOUR = '#ffffff';

/** What both pages do when they have come to the front. */
@Injectable({ providedIn: 'root' })
export class ReferScreen {
  private readonly platformService = inject(PlatformService);
  private readonly pageTiming = inject(PageTimingService);

  enter(): void {
    // Not awaited, so the entry is recorded without waiting for the platform.
    void this.platformService.setStatusBarCustom(STATUS_BAR_COLOUR, true);
    this.pageTiming.recordEntered();
  }
}
