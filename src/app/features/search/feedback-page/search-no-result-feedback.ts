/*
 * Offers a text field, filled in beforehand, and a submit button that hands the text to the
 * parent. What is typed is kept in a signal here, which feeds the field, the button and the
 * analytics values. Sending is the parent's part, and it reports progress back through the
 * submitting input.
 */
import { Component, booleanAttribute, computed, input, linkedSignal, output } from '@angular/core';
import { VexaButton } from '../../../shared/button/vexa-button';
import { CategoryHeader } from '../../../shared/category-header/category-header';
import { VexaInput } from '../../../shared/input/vexa-input';
import { VexaPageFooter } from '../../../shared/page-footer/vexa-page-footer';
import { VexaText } from '../../../shared/text/vexa-text';

/** A form with one field: the product that the shop lacks. */
@Component({
  selector: 'search-no-result-feedback',
  imports: [CategoryHeader, VexaButton, VexaInput, VexaPageFooter, VexaText],
  template: `
    <main class="screen">
      <category-header headerText="Request products" isSearchDisabled />
      <section class="screenSection">
        <vexa-text type="h5Bold" role="heading" aria-level="2"
          >Give us more details of the product you want</vexa-text
        >
        <vexa-input
          textType="s1Regular"
          placeholder="Describe product"
          saClickEventName="text_box_click"
          saObjectName="text_box_click"
          [value]="text()"
          [saObjectValue]="text()"
          [saAttributeList]="saAttributeList()"
          (handleInputChange)="text.set($event)"
        />
      </section>
      <vexa-page-footer>
        <vexa-button
          class="mainButton"
          text="Submit"
          textType="bt2"
          saEventName="button_click"
          saObjectName="submit_request_product"
          [saObjectValue]="text()"
          [saAttributeList]="saAttributeList()"
          [disabled]="!text()"
          [loading]="submitting()"
          (handleClick)="handleButtonClick.emit(text())"
        />
      </vexa-page-footer>
    </main>
  `,
  styles: `
    main {
      background: var(--vexa-color-surface);
    }
    vexa-input {
      --vexa-input-height: 52px;
      --vexa-input-padding: 0 var(--vexa-space-medium);
      --vexa-input-border: 1px solid var(--vexa-color-border-strong);
      --vexa-input-border-radius: var(--vexa-border-radius-medium);
    }
  `,
})
export class SearchNoResultFeedback {
  /**
   * Only fills the field. It is separate from the search term, which goes to analytics and does
   * not change when the customer edits the text.
   */
  readonly value = input<string>();
  readonly searchTerm = input<string>();
  /**
   * Shown as the button's loading state. The transform lets the bare attribute count as true.
   */
  readonly submitting = input(false, { transform: booleanAttribute });

  /**
   * Emits the text as it stands at the click. The button is disabled while the text is empty.
   */
  readonly handleButtonClick = output<string>();

  /**
   * Writable, but tied to the input: typing replaces the text, and a new value from the parent
   * replaces what was typed. A plain computed could not take the typing, and a plain signal would
   * miss a value that changes later.
   */
  protected readonly text = linkedSignal(() => this.value() ?? '');
  /**
   * A list with one JSON text, such as {"last_search_term":"oat milk"}. A missing term is turned
   * into null because JSON.stringify would drop an undefined one, and the key would be gone.
   */
  protected readonly saAttributeList = computed(() => [
    JSON.stringify({ last_search_term: this.searchTerm() ?? null }),
  ]);
}
