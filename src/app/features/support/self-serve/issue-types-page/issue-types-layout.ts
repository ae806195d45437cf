/*
 * Shows one of three things under the day's title: a loader, the list of issue types, or a line of
 * text. Loading wins over a list that is already there, and a failure wins over the types by
 * emptying the list. The text is the failure if there is one, else the note that nothing can be
 * reported, and that only once an answer has come. A tapped entry goes to the parent unchanged.
 */
import { Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { DateService } from '../../../../core/text/date.service';
import { VexaLoader } from '../../../../shared/loader/vexa-loader';
import { PageHeader } from '../../../../shared/page-header/page-header';
import { VexaText } from '../../../../shared/text/vexa-text';
import type { SelfServeEntry, SelfServeSection } from '../../support.records';
import { VexaSupportList } from '../../support-list/vexa-support-list';

@Component({
  selector: 'issue-types-layout',
  imports: [PageHeader, VexaSupportList, VexaLoader, VexaText],
  template: `
    <main class="screen">
      <page-header showHeader [title]="formattedDate()" />
      @if (isLoading()) {
        <vexa-loader />
      } @else if (issues().length) {
        <section class="screenSection">
          <vexa-text type="h4Black" role="heading" aria-level="2">What went wrong?</vexa-text>
          <vexa-support-list [listItems]="issues()" (handleListClick)="issueSelect.emit($event)" />
        </section>
      } @else {
        <p class="b2Regular">
          {{ failure() || (isAnswered() ? 'There is nothing to report for this day.' : '') }}
        </p>
      }
    </main>
  `,
  styles: `
    vexa-loader {
      margin: auto;
    }
    p {
      margin: var(--vexa-space-extra-large) var(--vexa-space-medium);
      color: var(--vexa-color-text-secondary);
      text-align: center;
    }
  `,
})
export class IssueTypesLayout {
  private readonly dateService = inject(DateService);

  readonly date = input('');
  readonly isLoading = input(false, { transform: booleanAttribute });
  readonly issueTypes = input<SelfServeSection>();
  /** Only then no types mean that there are none. */
  readonly isAnswered = input(false, { transform: booleanAttribute });
  /** Why none have come. */
  readonly failure = input<string>();

  readonly issueSelect = output<SelfServeEntry>();

  /**
   * Types from an earlier answer may still be in the input when a later request fails; the empty
   * list then makes room for the failure text.
   */
  protected readonly issues = computed(() =>
    this.failure() ? [] : (this.issueTypes()?.expand_template ?? []),
  );
  /**
   * A text that gives no date yields that falsy value instead of a title. The third of May 2024
   * becomes "03 May 2024".
   */
  protected readonly formattedDate = computed(() => {
    const date = this.dateService.dateFromText(this.date());
    return date && this.dateService.textFromDate(date, 'dd LLLL yyyy');
  });
}
