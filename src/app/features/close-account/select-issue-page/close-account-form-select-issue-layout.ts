/*
 * Lists the possible reasons as buttons and opens the form with the chosen one. Nothing is stored
 * here: the choice exists only as the `issue` query parameter, which the form's container looks up
 * in the same list of texts.
 */
import { Component, inject } from '@angular/core';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaPageHeader } from '../../../shared/page-header/vexa-page-header';
import { VexaText } from '../../../shared/text/vexa-text';
import { CLOSE_ACCOUNT_PAGE_TEXTS } from '../close-account-texts';

/** The reason travels in the address of the form. */
@Component({
  selector: 'close-account-form-select-issue-layout',
  imports: [VexaIcon, VexaPageHeader, VexaText],
  template: `
    <main class="screen">
      <vexa-page-header>
        <vexa-text type="b1Bold" role="heading" aria-level="1">
          {{ TEXTS.CLOSE_ACCOUNT_SELECT_PLACEHOLDER }}
        </vexa-text>
      </vexa-page-header>
      <div class="issues">
        @for (issue of issues; track issue) {
          <button type="button" class="listRow" (click)="selectIssue(issue)">
            <vexa-text class="rowTexts" type="b2Medium">{{ issue }}</vexa-text>
            <vexa-icon name="chevron_right" />
          </button>
        }
      </div>
    </main>
  `,
  styles: `
    .screen {
      background: var(--vexa-color-surface);
    }
    .issues {
      padding-inline: var(--vexa-space-medium);
    }
    .listRow {
      background: none;
    }
    .listRow + .listRow {
      border-top-style: dashed;
    }
  `,
})
export class CloseAccountFormSelectIssueLayout {
  private readonly routerService = inject(RouterService);

  protected readonly TEXTS = CLOSE_ACCOUNT_PAGE_TEXTS;
  /**
   * Each text is at once the label, the tracking key of its row and the value sent to the form.
   * The entries therefore have to differ from one another, and rewording one makes an address with
   * the old wording match nothing.
   */
  protected readonly issues = CLOSE_ACCOUNT_PAGE_TEXTS.CLOSE_ACCOUNT_ISSUES;

  protected selectIssue(issue: string): void {
    // The form's container reads this exact key and compares the whole text, so the reason must be
    // passed on unchanged.
    void this.routerService.gotoCloseAccountFormPage({ queryParams: { issue } });
  }
}
