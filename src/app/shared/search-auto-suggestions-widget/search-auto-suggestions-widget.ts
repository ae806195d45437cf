import { Component, computed, inject, input, output } from '@angular/core';
import { SaClick } from '../../core/analytics/sa-click';
import { SaImpression } from '../../core/analytics/sa-impression';
import { UtilService } from '../../core/text/util.service';
import { VexaIcon } from '../icon/vexa-icon';
import { textPieces } from './text-pieces';

/** What the list reads of a search widget's data. */
export interface SearchSuggestions {
  items?: readonly { itemData?: { searchTerm?: string } | null }[] | null;
}

export interface SuggestionSelection {
  searchTerm: string;
  /** The customer asked for what was typed instead of a suggestion. */
  isShowAll: boolean;
}

/** The suggestions under the search box, and a last row for what was typed itself. */
@Component({
  selector: 'search-auto-suggestions-widget',
  imports: [SaClick, SaImpression, VexaIcon],
  templateUrl: './search-auto-suggestions-widget.html',
  styleUrl: './search-auto-suggestions-widget.css',
})
export class SearchAutoSuggestionsWidget {
  private readonly utilService = inject(UtilService);

  readonly searchTerm = input<string | null>();
  readonly widgetData = input<SearchSuggestions | null>();
  readonly attributeList = input<readonly string[] | null>();
  readonly showAllText = input('Show all results for');

  readonly handleSuggestionClick = output<SuggestionSelection>();

  protected readonly typedTerm = computed(() => this.searchTerm() ?? '');

  private readonly terms = computed(() =>
    (this.widgetData()?.items ?? []).map(({ itemData }) => itemData?.searchTerm),
  );

  protected readonly hasList = computed(() => this.terms().length > 0);

  protected readonly rows = computed(() =>
    this.terms().flatMap((term, index) =>
      term
        ? [
            {
              term,
              position: index + 1,
              pieces: textPieces(this.utilService.toTitleCase(term), this.typedTerm()),
            },
          ]
        : [],
    ),
  );

  protected readonly impressionAttributes = computed(() => {
    const auto_suggestions = this.terms().map((term, index) => ({
      search_term: term || undefined,
      position: index + 1,
    }));
    return [JSON.stringify({ auto_suggestions }), ...(this.attributeList() ?? [])];
  });

  protected select(searchTerm: string, isShowAll: boolean): void {
    this.handleSuggestionClick.emit({ searchTerm, isShowAll });
  }
}
