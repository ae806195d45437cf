/*
 * Lays out a searchable pick list: a header with the search field, then a skeleton or the results,
 * and below them a row for adding an entry of one's own. A modal for typing that entry lies over
 * it while naming is on. It keeps no state: values come in as inputs, and what the customer does
 * goes out as outputs for the parent to act on.
 */
import { Component, computed, input, output } from '@angular/core';
import type { AddressFlowParams } from '../address-flow-params';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import type { AddressSearchItem } from '../address-search-items';
import { SearchSkeleton } from '../search/search-skeleton';
import { VexaAddressAddCustomInfo } from '../search/vexa-address-add-custom-info';
import { VexaAddressSearchHeader } from '../search/vexa-address-search-header';
import { VexaAddressSearchResultWrapper } from '../search/vexa-address-search-result-wrapper';
import { type OwnEntryTexts, VexaUpdateAddressField } from '../search/vexa-update-address-field';

@Component({
  selector: 'pick-list-layout',
  imports: [
    SearchSkeleton,
    VexaAddressAddCustomInfo,
    VexaAddressSearchHeader,
    VexaAddressSearchResultWrapper,
    VexaModal,
    VexaUpdateAddressField,
  ],
  template: `
    <main class="screen">
      <vexa-address-search-header
        [searchTerm]="searchTerm()"
        [searchPlaceholder]="placeholder()"
        [saContextHasAddress]="flow()"
        (handleSearchTextChange)="changeTerm.emit($event)"
      />
      <section class="results">
        @if (isLoading()) {
          <search-skeleton />
        } @else {
          <vexa-address-search-result-wrapper
            [searchResults]="options()"
            [searchTerm]="searchTerm()"
            [saContextHasAddress]="flow()"
            (handleSearchResultClick)="choose.emit($event)"
          />
          @if (canAdd()) {
            <vexa-address-add-custom-info
              [title]="addTitle()"
              [subTitle]="addTexts().subtitle"
              [saObjectName]="objectName()"
              [saObjectValue]="searchTerm()"
              (click)="add.emit()"
            />
          }
        }
      </section>
    </main>
    @if (isNaming()) {
      <vexa-modal [modalName]="modalName()" (handleClose)="closeNaming.emit()">
        <vexa-update-address-field
          [texts]="entryTexts()"
          [customInputType]="inputType()"
          [maxLength]="maxLength()"
          (handleUpdateClick)="confirmName.emit($event)"
        />
      </vexa-modal>
    }
  `,
  styleUrl: '../search/search-page.css',
})
export class PickListLayout {
  readonly searchTerm = input('');
  readonly placeholder = input<string>();
  readonly isLoading = input(false);
  /**
   * Shown as given: the parent has already narrowed them down to the search term.
   */
  readonly options = input<readonly AddressSearchItem[]>([]);
  /**
   * Without it the row for an own entry is missing, whatever the term. While the list loads, the
   * row is hidden too.
   */
  readonly canAdd = input(true);
  /**
   * For the row below the results; entryTexts are for the modal.
   */
  readonly addTexts = input.required<{ title: string; subtitle: string }>();
  readonly entryTexts = input.required<OwnEntryTexts>();
  readonly inputType = input.required<string>();
  readonly maxLength = input.required<number>();
  readonly objectName = input<string>();
  readonly modalName = input<string>();
  /**
   * Closing the modal only emits closeNaming, so it stays until the parent sets this to false.
   */
  readonly isNaming = input(false);
  readonly flow = input.required<AddressFlowParams>();

  readonly changeTerm = output<string>();
  readonly choose = output<AddressSearchItem>();
  /**
   * Carries no text, as the parent holds the term itself; confirmName brings what was typed in the
   * modal.
   */
  readonly add = output<void>();
  readonly confirmName = output<string>();
  readonly closeNaming = output<void>();

  /**
   * With the term B2 the row reads ADD "B2"; with an empty term it shows the general title.
   */
  protected readonly addTitle = computed(() =>
    this.searchTerm() ? `ADD "${this.searchTerm()}"` : this.addTexts().title,
  );
}
