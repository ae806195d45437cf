/*
 * Shows a picture, an error title and a button for another try, below a category header unless the
 * parent hides it. It loads nothing itself: a tap only emits retry, and the parent has to act on
 * it.
 */
import { Component, booleanAttribute, input, output } from '@angular/core';
import { ERROR_TEXTS } from '../../core/api/api-error';
import { VexaButton } from '../../shared/button/vexa-button';
import { CategoryHeader } from '../../shared/category-header/category-header';
import { VexaText } from '../../shared/text/vexa-text';

/** In place of a page that didn't come: another try, and the way back. */
@Component({
  selector: 'listing-failure',
  imports: [CategoryHeader, VexaButton, VexaText],
  template: `
    @if (!hideHeader()) {
      <category-header />
    }
    <section>
      <img src="assets/empty-page.svg" alt="" width="280" height="220" />
      <vexa-text type="h4Black">{{ texts.TITLE }}</vexa-text>
      <vexa-button text="Try again" textType="bt2" (handleClick)="retry.emit()" />
    </section>
  `,
  styles: `
    section {
      display: grid;
      gap: var(--vexa-space-medium);
      justify-items: center;
      padding: var(--vexa-space-extra-large) var(--vexa-space-large);
      text-align: center;
    }
  `,
})
export class ListingFailure {
  /** On a page that keeps its own. */
  readonly hideHeader = input(false, { transform: booleanAttribute });
  /**
   * Carries no value and is emitted on each tap. Nothing here remembers a try under way, so
   * showing progress is up to the parent.
   */
  readonly retry = output<void>();
  protected readonly texts = ERROR_TEXTS.API_ERROR;
}
