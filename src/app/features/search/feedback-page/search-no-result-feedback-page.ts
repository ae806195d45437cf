/*
 * Lets a customer ask for a product that a search did not find. The term from the address fills
 * the form and goes along for analytics. On submit the text is sent, unless the customer has to
 * log in first, and the outcome is told in a toast. A success leads back, and a failure leaves the
 * form open.
 */
import { Component, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { map, take } from 'rxjs';
import { queryParam } from '../../../core/navigation/route-params';
import { refusalOf } from '../../../core/api/refusal';
import { RouterService } from '../../../core/navigation/router.service';
import { UserService } from '../../../core/session/user.service';
import { ToastService } from '../../../core/ui/toast.service';
import { SearchFeedbackService } from '../search-feedback.service';
import { SearchNoResultFeedback } from './search-no-result-feedback';

const SENT = 'Your feedback has been shared successfully';
const FAILED = 'Oops! Something went wrong, please try again.';

@Component({
  selector: 'search-no-result-feedback-page',
  imports: [SearchNoResultFeedback],
  template: `
    <search-no-result-feedback
      [value]="searchTerm"
      [searchTerm]="searchTerm"
      [submitting]="submitting()"
      (handleButtonClick)="submitFeedback($event)"
    />
  `,
})
export class SearchNoResultFeedbackPage {
  private readonly searchFeedbackService = inject(SearchFeedbackService);
  private readonly routerService = inject(RouterService);
  private readonly userService = inject(UserService);
  private readonly toastService = inject(ToastService);
  private readonly destroyRef = inject(DestroyRef);

  protected readonly searchTerm = queryParam('searchTerm');
  /**
   * Drives the button's loading state and also bars a second submission in submitFeedback.
   */
  protected readonly submitting = signal(false);

  protected submitFeedback(text: string): void {
    // The form may emit again while a request is running, so this check keeps one text from being
    // sent twice.
    if (!text || this.submitting()) return;
    // An anonymous customer is sent to the login and nothing is submitted. The submitting flag is
    // not yet set at this point, so the form remains usable on return.
    if (this.userService.getIsAnonymousUser()) {
      void this.routerService.goToLoginPage();
      return;
    }
    this.submitting.set(true);
    // An answer can arrive and still be a refusal, so it counts as accepted only if refusalOf
    // finds none. The DestroyRef is passed in because this runs outside an injection context. Once
    // the page is gone, neither the toast nor the step back happens.
    this.searchFeedbackService
      .submitSearchFeedback(text)
      .pipe(
        take(1),
        map((answer) => !refusalOf(answer)),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe({ next: (isAccepted) => this.end(isAccepted), error: () => this.end(false) });
  }

  /**
   * Both outcomes release the button first. Only an accepted text leads back: after a failure the
   * customer keeps what was typed and can send it again.
   */
  private end(isAccepted: boolean): void {
    this.submitting.set(false);
    void this.toastService.present(isAccepted ? SENT : FAILED, {
      cssClass: 'vexaToastUpperBottom',
    });
    if (isAccepted) this.routerService.handleBackButtonClick();
  }
}
