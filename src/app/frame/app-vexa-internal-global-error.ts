/*
 * Listens to ErrorService and shows a failure over the app, with ways to retry or go back. An
 * error sets the view and the path; the handlers then close the sheet, refresh the route or step
 * back through the router. Two timers carry the delayed parts: one steps back after a sheet, the
 * other takes the page away. A new error cancels the hiding, so it isn't swept off with the
 * previous one.
 */
import { Component, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';
import { ErrorService } from '../core/analytics/error.service';
import type { ShownError } from '../core/analytics/error.service';
import { SaImpression } from '../core/analytics/sa-impression';
import { ERROR_ANALYTICS, ERROR_TEXTS } from '../core/api/api-error';
import { ERROR_REDIRECTION_PATHS } from '../core/api/api-status';
import { MODAL_NAMES } from '../core/constants/modals';
import { GlobalEventsService } from '../core/navigation/global-events.service';
import { RouterService } from '../core/navigation/router.service';
import { VexaButton } from '../shared/button/vexa-button';
import { VexaIcon } from '../shared/icon/vexa-icon';
import { VexaModal } from '../shared/modal/vexa-modal';
import { VexaPageHeader } from '../shared/page-header/vexa-page-header';
import { VexaText } from '../shared/text/vexa-text';

const REDIRECT_DELAY_MS = 1000;
const HIDE_DELAY_MS = 200;
const RETRY_LIMIT = 2;

/** Shows every failure that no screen handles: as a page with a status, as a sheet without. */
@Component({
  selector: 'app-vexa-internal-global-error',
  imports: [SaImpression, VexaButton, VexaIcon, VexaModal, VexaPageHeader, VexaText],
  templateUrl: './app-vexa-internal-global-error.html',
  styleUrl: './app-vexa-internal-global-error.css',
})
export class AppVexaInternalGlobalError {
  private readonly routerService = inject(RouterService);
  private redirect?: ReturnType<typeof setTimeout>;
  /**
   * Also serves as a flag: while it is set, the page is on its way out and its arrow is ignored.
   */
  private hiding?: ReturnType<typeof setTimeout>;
  private path = '';
  /**
   * Counts on from one failure to the next and returns to 0 when the limit is passed.
   */
  private retryCount = 0;

  protected readonly view = signal<'none' | 'sheet' | 'page'>('none');
  protected readonly backEnabled = signal(true);
  protected readonly sheetTexts = ERROR_TEXTS.GENERIC_ERROR;
  protected readonly pageTexts = ERROR_TEXTS.API_ERROR;
  protected readonly sheetNames = MODAL_NAMES.BOTTOM_ERROR_MODAL;
  protected readonly impression = ERROR_ANALYTICS.IMPRESSION.API_ERROR_MODAL;
  protected readonly retryClick = ERROR_ANALYTICS.CLICK.API_ERROR_MODAL_RETRY;

  constructor() {
    // takeUntilDestroyed without an argument works in an injection context, so the subscriptions
    // are made in the constructor.
    inject(ErrorService)
      .errorState$.pipe(takeUntilDestroyed())
      .subscribe((error) => this.show(error));
    // A request can fail before its page has opened.
    inject(GlobalEventsService)
      .routeUrlAfterRedirect$.pipe(takeUntilDestroyed())
      .subscribe(() => this.offerWayBack());
    // The browser's own way back leaves the failed page too.
    fromEvent(window, 'popstate')
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.hidePage());
    inject(DestroyRef).onDestroy(() => {
      clearTimeout(this.redirect);
      clearTimeout(this.hiding);
    });
  }

  handleCloseModal(): void {
    this.view.set('none');
    // The cast is for the compiler: includes on a list of literals wouldn't accept a plain string.
    // After a page error the path is empty.
    if (!(ERROR_REDIRECTION_PATHS as readonly string[]).includes(this.path)) return;
    clearTimeout(this.redirect);
    // The sheet is gone at once, while the step back waits a second.
    this.redirect = setTimeout(() => this.routerService.handleBackButtonClick(), REDIRECT_DELAY_MS);
  }

  handleBackButton(): void {
    // Until the page is gone its arrow takes taps.
    if (this.hiding !== undefined) return;
    // The page stays over the app for another 200 ms while the router moves. If the step back
    // fires popstate, hidePage runs again and merely restarts the timer.
    this.routerService.handleBackButtonClick();
    this.hidePage();
  }

  handleRetry(): void {
    this.retryCount += 1;
    // With a limit of 2, the first and second retry refresh and the third goes back.
    if (this.retryCount > RETRY_LIMIT) {
      this.retryCount = 0;
      this.handleBackButton();
      return;
    }
    void this.routerService.refreshCurrentRoute();
    this.view.set('none');
  }

  private hidePage(): void {
    // The browser's way back reaches this in any state, and a sheet should stay open then.
    if (this.view() !== 'page') return;
    this.keep();
    this.hiding = setTimeout(() => {
      this.hiding = undefined;
      this.view.set('none');
    }, HIDE_DELAY_MS);
  }

  private keep(): void {
    clearTimeout(this.hiding);
    this.hiding = undefined;
  }

  private offerWayBack(): void {
    // Where a step back would leave the app, no arrow is offered.
    this.backEnabled.set(!this.routerService.canExitApp());
  }

  private show(error: ShownError): void {
    // What fails right after a step back must not go with the error before it.
    this.keep();
    this.offerWayBack();
    // Kept for sheets alone, as handleCloseModal reads it. A status of 0 counts as none, here and
    // for the view.
    this.path = error.statusCode ? '' : (error.path ?? '');
    this.view.set(error.statusCode ? 'page' : 'sheet');
  }
}
