/*
 * Sends the customer's reason for leaving, with an optional comment, and moves on once the closure
 * is accepted. The reason comes in from outside and the comment is kept in a signal; submitting
 * reads both and hands them to the service, which answers with a boolean. From the submission to
 * that answer the loading signal blocks a second one.
 */
import { Component, DestroyRef, effect, inject, input, signal, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaButton } from '../../../shared/button/vexa-button';
import { InputLabel } from '../../../shared/input-label/input-label';
import { VexaLoader } from '../../../shared/loader/vexa-loader';
import { VexaPageFooter } from '../../../shared/page-footer/vexa-page-footer';
import { PageHeader } from '../../../shared/page-header/page-header';
import { VexaText } from '../../../shared/text/vexa-text';
import { CLOSE_ACCOUNT_ANALYTICS } from '../close-account-analytics';
import { CLOSE_ACCOUNT_PAGE_TEXTS } from '../close-account-texts';
import { CloseAccountService } from '../close-account.service';

/** Why the customer leaves. Without a reason nothing is sent. */
@Component({
  selector: 'close-account-form-layout',
  imports: [InputLabel, PageHeader, VexaButton, VexaLoader, VexaPageFooter, VexaText],
  templateUrl: './close-account-form-layout.html',
  styleUrl: './close-account-form-layout.css',
})
export class CloseAccountFormLayout {
  private readonly closeAccountService = inject(CloseAccountService);
  private readonly routerService = inject(RouterService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly destroyRef = inject(DestroyRef);

  readonly issueSelected = input<string>();

  protected readonly TEXTS = CLOSE_ACCOUNT_PAGE_TEXTS;
  protected readonly closeAccountComment = signal('');
  protected readonly isLoading = signal(false);

  constructor() {
    // Runs once at the start and again whenever the reason changes, also when there is none, in
    // which case undefined is reported. Signals read inside the analytics call stay untracked, so
    // they cannot trigger another report.
    effect(() => {
      const object_value = this.issueSelected();
      untracked(() =>
        this.analyticsService.trackClick({ ...CLOSE_ACCOUNT_ANALYTICS.SELECT_ISSUE, object_value }),
      );
    });
  }

  protected selectIssues(): void {
    void this.routerService.gotoSelectCloseAccountIssueSelectionPage();
  }

  protected setComment(text: string): void {
    this.closeAccountComment.set(text);
    this.analyticsService.trackClick({
      ...CLOSE_ACCOUNT_ANALYTICS.ADD_COMMENT,
      object_value: text,
    });
  }

  protected processRefundSubmit(): void {
    const reason = this.issueSelected();
    if (!reason || this.isLoading()) return;
    // Read once, so the request and the analytics event below carry the same text even if the
    // comment changes meanwhile.
    const comments = this.closeAccountComment();
    // Has to come before the subscription: an answer that arrives synchronously would otherwise
    // clear the flag first and leave the page loading for good.
    this.isLoading.set(true);
    // Once the page is destroyed, a late answer neither touches its state nor navigates the
    // customer away from wherever they are.
    this.closeAccountService
      .closeAccount(reason, comments)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((isAccepted) => {
        // Released on a refusal too, so the customer can submit again.
        this.isLoading.set(false);
        if (isAccepted) void this.routerService.gotoCloseAccountRefundProcess();
      });
    this.analyticsService.trackClick({
      ...CLOSE_ACCOUNT_ANALYTICS.ACCOUNT_CLOSURE_SUBMIT_BUTTON_CLICK,
      attribute1: JSON.stringify({ selected_issue: reason, added_comments: comments }),
    });
  }
}
