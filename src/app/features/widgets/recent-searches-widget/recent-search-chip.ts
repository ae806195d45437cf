/*
 * Shows the search term of a widget's item as a chip in title case. An item without data draws
 * nothing, while data without a term gives an empty text.
 */
import { Component, computed, inject, input } from '@angular/core';
import { UtilService } from '../../../core/text/util.service';
import type { WidgetItem } from '../widget.records';
import { ChipWithIcon } from './chip-with-icon';

@Component({
  selector: 'recent-search-chip',
  imports: [ChipWithIcon],
  template: `
    @if (widgetItem()?.itemData) {
      <chip-with-icon textType="b3Medium" iconName="subscription" [text]="text()" />
    }
  `,
  styles: ':host { display: block; max-width: 100%; }',
})
export class RecentSearchChip {
  private readonly utilService = inject(UtilService);

  readonly widgetItem = input<WidgetItem>();

  protected readonly text = computed(() =>
    this.utilService.toTitleCase(this.widgetItem()?.itemData.searchTerm ?? ''),
  );
}
