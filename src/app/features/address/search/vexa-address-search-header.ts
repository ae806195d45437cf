/*
 * Places a search input inside a page header and turns off the header's own arrow, because the
 * input brings a back control. Text changes pass straight through to the parent, while a back tap
 * goes to the router service without the parent taking part. The term is not stored here: the
 * parent has to feed it back through `searchTerm`, which also keeps the click attributes current.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { RouterService } from '../../../core/navigation/router.service';
import type { AddressFlowParams } from '../address-flow-params';
import { VexaPageHeader } from '../../../shared/page-header/vexa-page-header';
import { VexaSearchInput } from '../../../shared/search-input/vexa-search-input';

/** The search box at the top of a search page, with the way back in it. */
@Component({
  selector: 'vexa-address-search-header',
  imports: [SaClick, VexaPageHeader, VexaSearchInput],
  template: `
    <vexa-page-header [showBack]="false">
      <div
        saClick
        saObjectName="location_search_box"
        saEventName="location_search_box_click"
        [saAttributeList]="boxAttributes()"
      >
        <vexa-search-input
          [searchTerm]="searchTerm()"
          [placeholder]="searchPlaceholder()"
          [saAttribute1]="flow()"
          (handleChangeText)="handleSearchTextChange.emit($event)"
          (handleBackClick)="routerService.handleBackButtonClick()"
        />
      </div>
    </vexa-page-header>
  `,
  styles: `
    vexa-page-header {
      --vexa-page-header-height: 64px;
      --vexa-page-header-border-height: 0;
    }
    div {
      width: 100%;
    }
  `,
})
export class VexaAddressSearchHeader {
  /**
   * Protected, not private, because the template calls it on a back tap.
   */
  protected readonly routerService = inject(RouterService);

  readonly searchTerm = input<string>();
  readonly searchPlaceholder = input<string>();
  readonly saContextHasAddress = input<AddressFlowParams>();
  /** As typed, once the typing rests. */
  readonly handleSearchTextChange = output<string>();

  /**
   * Spreading turns missing parameters into `{}`, so the search input receives an object in either
   * case.
   */
  protected readonly flow = computed(() => ({ ...this.saContextHasAddress() }));
  /**
   * One JSON string in a list, rebuilt when an input it reads changes. The placeholder doubles as
   * the result type, and unset values drop out of the JSON.
   */
  protected readonly boxAttributes = computed(() => [
    JSON.stringify({
      ...this.saContextHasAddress(),
      search_result_type: this.searchPlaceholder(),
      search_term: this.searchTerm(),
    }),
  ]);
}
