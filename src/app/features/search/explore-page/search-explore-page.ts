/*
 * Feeds the explore view with widgets from the adapter and starts their fetch when the page is
 * created. Entering the page sets the status bar and fetches again if there is still nothing to
 * show, and once it has entered, the page timing is recorded.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewDidEnter, ViewWillEnter } from '@ionic/angular';
import { PageTimingService } from '../../../core/analytics/page-timing.service';
import { PlatformService } from '../../../core/native/platform.service';
import { SearchExploreAdapter } from '../search-explore.adapter';
import { SearchExplore } from './search-explore';

@Component({
  selector: 'search-explore-page',
  imports: [SearchExplore],
  template: `<search-explore [widgets]="widgets()" [loading]="loading()" />`,
})
export class SearchExplorePage implements ViewWillEnter, ViewDidEnter {
  private readonly pageAdapter = inject(SearchExploreAdapter);
  private readonly platformService = inject(PlatformService);
  private readonly pageTiming = inject(PageTimingService);

  protected readonly widgets = toSignal(this.pageAdapter.widgets$);
  /**
   * With requireSync the stream has to emit on subscription, or toSignal throws. In return the
   * signal is a boolean from the start and never undefined.
   */
  protected readonly loading = toSignal(this.pageAdapter.loadingWidgets$, { requireSync: true });

  constructor() {
    this.pageAdapter.fetchWidgets();
  }

  /**
   * Ionic can keep a page alive and enter it again without running the constructor, so the retry
   * belongs here. A fetch still under way is not doubled, and an empty list counts as nothing to
   * show.
   */
  ionViewWillEnter(): void {
    void this.platformService.setStatusBarCustom('#ffffff', true);
    // After a failure the next visit tries again.
    if (!this.loading() && !this.widgets()?.length) this.pageAdapter.fetchWidgets();
  }

  ionViewDidEnter(): void {
    this.pageTiming.recordEntered();
  }
}
