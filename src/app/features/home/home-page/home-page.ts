/*
 * Connects the home layout to its data and to the life of the page. Effects request the widgets
 * whenever the app isn't blocked, end the launch when loading stops, and keep the notice about the
 * service area in step with the user's state. Ionic's enter and leave methods cover what signals
 * don't tell: whether a page that is kept alive has to be fetched again on return.
 */
import { Component, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewDidLeave, ViewWillEnter } from '@ionic/angular';
import { PageTimingService } from '../../../core/analytics/page-timing.service';
import { PERF_EVENT_NAMES } from '../../../core/analytics/perf-event-names';
import { StrellService } from '../../../core/analytics/strell.service';
import { StartUp } from '../../../core/session/session-ports';
import { PlatformService } from '../../../core/native/platform.service';
import { RouterService } from '../../../core/navigation/router.service';
import { UserService } from '../../../core/session/user.service';
import { HomeAdapter } from '../home.adapter';
import { HomeLayout } from './home-layout';
import { ServiceAreaToast } from './service-area-toast';

const STATUS_BAR_COLOUR = '#02060C';
const DRAWING_MS = 1000;

/**
 * `ServiceAreaToast` is provided here, so each home page has its own, and the notice it tracks
 * belongs to that page.
 */
@Component({
  selector: 'home-page',
  imports: [HomeLayout],
  providers: [ServiceAreaToast],
  template: ` <home-layout [widgets]="widgets()" [loader]="loader()" (retry)="fetchHomePage()" /> `,
})
export class HomePage implements ViewWillEnter, ViewDidLeave {
  private readonly homeAdapter = inject(HomeAdapter);
  private readonly startUp = inject(StartUp);
  private readonly platformService = inject(PlatformService);
  private readonly pageTiming = inject(PageTimingService);
  private readonly routerService = inject(RouterService);
  private readonly strellService = inject(StrellService);
  private readonly userService = inject(UserService);
  private readonly serviceAreaToast = inject(ServiceAreaToast);

  protected readonly widgets = toSignal(this.homeAdapter.widgets$);
  /**
   * Has to have a value from the start: an undefined loader would look like the end of loading and
   * end the launch too early.
   */
  protected readonly loader = toSignal(this.homeAdapter.loader$, { requireSync: true });
  private readonly isBlocked = toSignal(this.homeAdapter.blockAppGlobally$);
  private readonly isUserNSA = toSignal(this.homeAdapter.isUserNSA$);
  private readonly isCartEmpty = toSignal(this.homeAdapter.isCartEmpty$);

  private hasLeft = false;
  /**
   * Whether the last request was made for an anonymous user; compared on return with the user's
   * present state.
   */
  private isForGuest = false;

  constructor() {
    // Undefined counts as not blocked, so the first run makes the initial request, and the end of
    // a block makes another. `untracked` keeps signals read during the request from becoming
    // triggers of this effect.
    effect(() => {
      if (!this.isBlocked()) untracked(() => this.fetchHomePage());
    });
    effect(() => {
      if (!this.loader()) untracked(() => this.endLaunch());
    });
    // Tracks what the method reads. While the user is inside the served area the cart isn't read,
    // so cart changes don't rerun it until `isUserNSA` turns true.
    effect(() => this.followServiceArea());
  }

  ionViewWillEnter(): void {
    void this.platformService.setStatusBarCustom(STATUS_BAR_COLOUR);
    this.pageTiming.recordEntered();
    this.pageTiming.recordLoaded();
    // Leaving hid the notice without changing a signal, so the effect wouldn't bring it back.
    this.followServiceArea();
    // The first entry is left out because the effect in the constructor already asks for the
    // widgets.
    if (this.hasLeft && this.isOutdated()) this.fetchHomePage();
  }

  ionViewDidLeave(): void {
    this.hasLeft = true;
    this.serviceAreaToast.hideChangeAddressToast();
  }

  protected fetchHomePage(): void {
    // Noted before the request, and for retries too, so that it describes the user the widgets are
    // for.
    this.isForGuest = this.userService.getIsAnonymousUser();
    this.homeAdapter.fetchHomePage();
  }

  /** Empty after a failure, or made for a guest who has signed in since. */
  private isOutdated(): boolean {
    // While loading, an empty list is no failure, so a return during a request doesn't start a
    // second one.
    const isEmpty = !this.loader() && !this.widgets()?.length;
    return isEmpty || this.isForGuest !== this.userService.getIsAnonymousUser();
  }

  private followServiceArea(): void {
    if (this.isUserNSA() && this.isCartEmpty()) this.serviceAreaToast.displayChangeAddressToast();
    else this.serviceAreaToast.hideChangeAddressToast();
  }

  /**
   * Runs each time loading stops, with or without widgets, so a failed request doesn't leave the
   * launch screen up. The delay gives the widgets a second to be drawn beneath it, while the
   * timings are recorded at once.
   */
  private endLaunch(): void {
    const { endLandingPageRendering$ } = this.startUp;
    // Not cleared with the page: the launch screen waits for it whatever comes next.
    setTimeout(() => endLandingPageRendering$.next(), DRAWING_MS);
    this.strellService.recordEnd(PERF_EVENT_NAMES.APP_LAUNCH_TIME, {
      referrerUrl: this.routerService.getPreviousUrl(),
    });
    this.pageTiming.recordLoaded();
  }
}
