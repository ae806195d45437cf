/*
 * Lays out a widget's items as a scrollable row and gathers what its impression reports. Items and
 * attributes are computed from the widget input, so they change together. After the first render
 * the row is moved a little to the side, which needs the rendered element and therefore cannot
 * happen in the constructor itself.
 */
import { Component, ElementRef, afterNextRender, computed, input, viewChild } from '@angular/core';
import { COLLECTION_TILE_IMAGE_SIZE } from '../layout-sizes';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaText } from '../../../shared/text/vexa-text';
import type { Widget } from '../widget.records';
import { WidgetEntry } from '../content-widget/widget-entry';
import { WidgetFrame } from '../content-widget/widget-frame';
import { WIDGET_ANALYTICS } from '../widget-analytics';

const { ATTRIBUTES, ATTRIBUTE_VALUES, IMPRESSION } = WIDGET_ANALYTICS;
const FIRST_NUDGE = 40;

/** A row of small pictures of collections, each with its title. */
@Component({
  selector: 'collection-tile',
  imports: [VexaImage, VexaText, WidgetEntry, WidgetFrame],
  templateUrl: './collection-tile.html',
  styleUrls: ['../content-widget/row.css', './collection-tile.css'],
})
export class CollectionTile {
  private readonly row = viewChild<ElementRef<HTMLElement>>('row');

  readonly widget = input<Widget>();
  readonly lazyloadImages = input(true);

  protected readonly impression = IMPRESSION.COLLECTION_TILE;
  protected readonly typeOfCollection = ATTRIBUTE_VALUES.COLLECTION;
  protected readonly size = COLLECTION_TILE_IMAGE_SIZE;
  protected readonly textTypes = { header: 'h6StyledText', subtitle: 'ac1' };
  protected readonly items = computed(() => this.widget()?.widgetData.items ?? []);
  /**
   * The item ids keep their order and duplicates, for example [1,2,2]; an unset autoscroll is
   * undefined and drops out when this becomes JSON.
   */
  protected readonly attributes = computed(() => ({
    [ATTRIBUTES.TYPE_OF_COL]: ATTRIBUTE_VALUES.COLLECTION_OF_COLLECTIONS,
    [ATTRIBUTES.ASSOCIATED_ITEM_IDS]: this.items().map(({ itemId }) => itemId),
    [ATTRIBUTES.AUTOSCROLL]: this.widget()?.widgetData.autoscroll,
  }));

  constructor() {
    // Runs once and in the browser alone, in the write phase because setting scrollLeft changes
    // the DOM.
    afterNextRender({ write: () => this.scrollFirstElement() });
  }

  /** A cut-off first tile tells that the row scrolls. */
  private scrollFirstElement(): void {
    const row = this.row()?.nativeElement;
    // A lone item stays put. The browser limits scrollLeft to what can be scrolled, so a row that
    // fits is not moved either.
    if (row && this.items().length > 1) row.scrollLeft = FIRST_NUDGE;
  }
}
