/*
 * Draws a card with a button for each given item and hands the clicked item back to the parent.
 * Without items, or with an empty list, there is no card at all.
 */
import { Component, input, output } from '@angular/core';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';

/**
 * The least that a row needs. Callers pass their own richer type as T and get that type back from
 * the click, without a cast.
 */
interface Entry {
  name?: string;
  disabled?: boolean;
}

/** A card with one row an entry; disabled ones stay grey. */
@Component({
  selector: 'vexa-support-list',
  imports: [VexaIcon, VexaText],
  template: `
    @if (listItems()?.length) {
      <div class="card">
        @for (item of listItems(); track $index) {
          <button
            type="button"
            class="listRow"
            [disabled]="item.disabled"
            (click)="handleListClick.emit(item)"
          >
            <span class="rowTexts">
              <vexa-text type="b1Medium">{{ item.name }}</vexa-text>
            </span>
            <vexa-icon name="chevron_right" />
          </button>
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
      overflow-wrap: anywhere;
    }
    .listRow:disabled {
      color: var(--vexa-color-text-disabled);
    }
  `,
})
export class VexaSupportList<T extends Entry> {
  /**
   * Rows are tracked by position, so entries with equal names are fine.
   */
  readonly listItems = input<readonly T[] | null>();
  readonly handleListClick = output<T>();
}
