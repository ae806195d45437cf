/*
 * Shows a picture with a quote and takes it away at the first of several signals: start and page
 * both done, an error, a block or a time limit. The constructor subscribes to these signals before
 * ngOnInit asks for the start, so nothing emitted during that call is missed. One writable signal
 * holds the visibility, and the template reads it.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { catchError, delay, filter, merge, of, take, tap, timer, zip } from 'rxjs';
import { ErrorService } from '../core/analytics/error.service';
import { InitializeService } from '../boot/initialize.service';
import { UserService } from '../core/session/user.service';
import { LoaderService } from '../core/ui/loader.service';
import { HomeAdapter } from '../features/home/home.adapter';
import { LoaderPicture } from '../shared/navigation-loader/loader-picture';

/** Longer than a page other than home takes to count as drawn. */
const LANDING_LIMIT_MS = 7000;
/**
 * Counts from construction. If the start is done after 15 seconds, the landing limit would end at
 * 22, so this one hides the loader at 20.
 */
const START_LIMIT_MS = 20_000;

/** Covers the app from its start until the first page is drawn. */
@Component({
  selector: 'vexa-launch-loader',
  imports: [LoaderPicture],
  template: `@if (showLaunchLoader()) {
    <loader-picture [quote]="quote()" />
  }`,
})
export class VexaLaunchLoader implements OnInit {
  private readonly initializeService = inject(InitializeService);
  private readonly userService = inject(UserService);
  private readonly loaderService = inject(LoaderService);

  protected readonly quote = signal('Fresh bhindi snaps perfectly at the tip');
  protected readonly showLaunchLoader = signal(true);

  constructor() {
    const reached = (name: 'postLoadInitializeDone$' | 'endLandingPageRendering$') =>
      this.initializeService[name].pipe(
        tap({ error: (error: unknown) => console.error(`Error in ${name}`, error) }),
      );
    // zip waits for both streams, in either order, while each other source is enough alone. An
    // error in any source ends the merge, and catchError turns it into an emission, so a failed
    // start also uncovers the app.
    merge(
      zip(reached('postLoadInitializeDone$'), reached('endLandingPageRendering$')),
      // Whatever fails, the customer must see it and have a way on.
      inject(ErrorService).errorState$,
      inject(HomeAdapter).blockAppGlobally$.pipe(filter(Boolean)),
      this.initializeService.postLoadInitializeDone$.pipe(delay(LANDING_LIMIT_MS)),
      timer(START_LIMIT_MS),
    )
      .pipe(
        catchError(() => of(undefined)),
        take(1),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.hideLoader());
  }

  ngOnInit(): void {
    // Hides the loader without returning, because the start below must run for anonymous users
    // too.
    if (this.userService.getIsAnonymousUser()) this.hideLoader();
    this.quote.set(this.loaderService.getLoaderText());
    this.initializeService.postLoadinitialize();
  }

  hideLoader(): void {
    this.showLaunchLoader.set(false);
  }

  /**
   * The constructor's stream ends after its first emission, so a loader shown again later needs
   * its own hideLoader call.
   */
  showLoader(): void {
    this.showLaunchLoader.set(true);
  }
}
