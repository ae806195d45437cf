/*
 * Shows the society search without running it: terms, rows and flags arrive through inputs, and
 * what the user does leaves through outputs. The parent that binds them does the searching and
 * storing, then hands new rows back. The component itself derives the label for adding a society
 * from config and term, and holds the fixed texts for naming one.
 */
import { Component, computed, input, output } from '@angular/core';
import { SETTINGS_DEFAULTS } from '../../../core/config/settings-defaults';
import type { AddressFlowParams } from '../address-flow-params';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import type { AddressSearchItem } from '../address-search-items';
import { SearchSkeleton } from '../search/search-skeleton';
import { VexaAddressAddCustomInfo } from '../search/vexa-address-add-custom-info';
import { VexaAddressSearchHeader } from '../search/vexa-address-search-header';
import { VexaAddressSearchResultWrapper } from '../search/vexa-address-search-result-wrapper';
import { VexaApartmentNameInfo } from '../search/vexa-apartment-name-info';
import { VexaApartmentNameInfoV2 } from '../search/vexa-apartment-name-info-v2';
import { VexaUpdateAddressField } from '../search/vexa-update-address-field';
import type { SocietySearchConfig } from './society-search-config';

@Component({
  selector: 'society-search-layout',
  imports: [
    SearchSkeleton,
    VexaAddressAddCustomInfo,
    VexaAddressSearchHeader,
    VexaAddressSearchResultWrapper,
    VexaApartmentNameInfo,
    VexaApartmentNameInfoV2,
    VexaModal,
    VexaUpdateAddressField,
  ],
  templateUrl: './society-search-layout.html',
  styleUrl: '../search/search-page.css',
})
export class SocietySearchLayout {
  readonly searchTerm = input('');
  readonly placeholder = input<string>();
  readonly title = input<string>();
  readonly popularTitle = input<string>();
  readonly isLoading = input(false);
  readonly premises = input<readonly AddressSearchItem[]>([]);
  readonly suggestions = input<readonly AddressSearchItem[]>([]);
  readonly popularPremises = input<readonly AddressSearchItem[]>([]);
  /**
   * Required, like flow: Angular throws when it is read before the parent has bound it, and
   * addTitle reads it on first use.
   */
  readonly config = input.required<SocietySearchConfig>();
  readonly isNaming = input(false);
  readonly flow = input.required<AddressFlowParams>();

  readonly changeTerm = output<string>();
  readonly choosePremise = output<AddressSearchItem>();
  readonly chooseSuggestion = output<AddressSearchItem>();
  readonly addSociety = output<void>();
  readonly confirmName = output<string>();
  readonly closeNaming = output<void>();

  /**
   * Replaces the first *** of the configured text and no later one. 'Add ***' with the term palm
   * gives 'Add palm'; a text without *** stays as it is.
   */
  protected readonly addTitle = computed(() =>
    // A function: in a text "$&" would stand for what is replaced.
    this.config().addTitle.replace('***', () => this.searchTerm()),
  );
  /**
   * Read straight from the defaults, so a value held by SettingsService does not reach this field.
   */
  protected readonly namingTexts = SETTINGS_DEFAULTS.cantFindModalTexts.apartment;
}
