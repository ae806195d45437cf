/*
 * Renders a scrolling row of filter chips, marks the selected one and attaches impression data for
 * analytics to each. It holds no selection of its own: a tap only emits the filter's text, and the
 * mark moves once the parent passes a new `selectedFilter`.
 */
import { Component, input, output } from '@angular/core';
import { SaImpression } from '../../core/analytics/sa-impression';
import { VexaHorizontal } from '../horizontal/vexa-horizontal';
import { VexaIcon } from '../icon/vexa-icon';
import { VexaText } from '../text/vexa-text';

/** The filters above a product grid; which one is chosen is up to the grid. */
@Component({
  selector: 'category-filter-chips',
  imports: [SaImpression, VexaHorizontal, VexaIcon, VexaText],
  template: `
    @if (filterData()?.length) {
      <vexa-horizontal>
        @for (filter of filterData(); track filter) {
          <button
            type="button"
            [id]="'filter_chip_' + $index"
            [class.selected]="filter === selectedFilter()"
            [class.isFirst]="$first"
            [attr.aria-pressed]="filter === selectedFilter()"
            saImpression
            saObjectName="catalogue_filters"
            saEventName="filter_impression"
            [saObjectValue]="filter"
            [saAttributeList]="[describe(filter)]"
            (click)="handleFilterClick.emit(filter)"
          >
            <vexa-text type="b3Medium">{{ filter }}</vexa-text>
            @if (filter === selectedFilter()) {
              <vexa-icon name="cross" />
            }
          </button>
        }
      </vexa-horizontal>
    }
  `,
  styles: `
    :host {
      display: block;
      background: var(--background-color, var(--vexa-color-surface));
    }
    button {
      --vexa-text-wrap: nowrap;
      --vexa-icon-font-size: 10px;

      position: relative;
      display: flex;
      flex: none;
      align-items: center;
      gap: 6px;
      margin: 6px var(--vexa-space-small) 6px 0;
      padding: var(--filter-padding, 7px 12px);
      border: 1px solid var(--vexa-color-border);
      border-radius: var(--filter-border-radius, var(--vexa-border-radius-small));
      background: var(--vexa-color-surface);
      color: var(--vexa-color-text);
    }
    /* Fills the row's height for the thumb. */
    button::after {
      position: absolute;
      inset: -6px 0;
      content: '';
    }
    .isFirst {
      margin-left: var(--vexa-space-medium);
    }
    .selected {
      border-color: var(--vexa-color-positive);
      background: var(--vexa-color-positive-tint);
      color: var(--vexa-color-positive);
    }
  `,
})
export class CategoryFilterChips {
  /**
   * Null or an empty list renders no row at all. The text is both label and identity, since chips
   * are tracked and compared by it.
   */
  readonly filterData = input<readonly string[] | null>();
  /**
   * Compared by exact text, so equal filters are marked together; a value that matches none leaves
   * all chips unmarked.
   */
  readonly selectedFilter = input<string | null>();
  /**
   * Extra fields from the parent that go into the analytics data of every chip.
   */
  readonly analyticsAttributeMeta = input<Record<string, unknown> | null>();

  /**
   * Also emitted for the chip already selected, the one with the cross, so the parent has to tell
   * choosing from clearing.
   */
  readonly handleFilterClick = output<string>();

  /**
   * Gives the analytics data of one chip as a JSON string, which the template wraps in a list of
   * one. Its `preselected` follows the current selection.
   */
  protected describe(filter: string): string {
    // The chip's own fields come last and replace fields of the same name from the parent; null
    // adds nothing. With `{ page: 'dairy' }` and 'Curd' selected, the chip for 'Curd' yields
    // `{"page":"dairy","filter_id":"Curd","preselected":1}`.
    return JSON.stringify({
      ...this.analyticsAttributeMeta(),
      filter_id: filter,
      preselected: filter === this.selectedFilter() ? 1 : 0,
    });
  }
}
