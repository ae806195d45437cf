/*
 * Draws a widget's items as columns in a sideways row inside the shared frame. The widget input
 * feeds one list of items, from which both the columns for the template and the ids for the
 * impression are computed, so a new widget refreshes them together. The scroll position is set
 * apart from that, once, after the first render.
 */
import {
  Component,
  ElementRef,
  afterNextRender,
  computed,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { FEATURED_CATEGORIES_LAYOUT } from '../layout-sizes';
import { UtilService } from '../../../core/text/util.service';
import { VexaImage } from '../../../shared/image/vexa-image';
import type { Widget } from '../widget.records';
import { ExploreLink } from '../content-widget/explore-link';
import { WidgetEntry } from '../content-widget/widget-entry';
import { WidgetFrame } from '../content-widget/widget-frame';
import { WIDGET_ANALYTICS } from '../widget-analytics';

const { ATTRIBUTES, ATTRIBUTE_VALUES, CLICK, IMPRESSION } = WIDGET_ANALYTICS;

/** Two rows of tall and short pictures that scroll sideways together. */
@Component({
  selector: 'featured-categories',
  imports: [ExploreLink, VexaImage, WidgetEntry, WidgetFrame],
  templateUrl: './featured-categories.html',
  styleUrls: ['../content-widget/row.css', './featured-categories.css'],
})
export class FeaturedCategories {
  private readonly utilService = inject(UtilService);
  private readonly row = viewChild<ElementRef<HTMLElement>>('row');

  readonly widget = input<Widget>();
  readonly lazyloadImages = input(true);

  protected readonly impression = IMPRESSION.FEATURED_CATEGORIES;
  protected readonly exploreClick = CLICK.EXPLORE_ALL_CLICK;
  protected readonly typeOfCollection = ATTRIBUTE_VALUES.COLLECTION;
  protected readonly layout = FEATURED_CATEGORIES_LAYOUT;
  protected readonly textTypes = { header: 'h2Handwriting', subtitle: 'b2Regular' };
  private readonly items = computed(() => this.widget()?.widgetData.items ?? []);
  /**
   * Asks for groups of two, one item for each of the two rows.
   */
  protected readonly columns = computed(() => this.utilService.chunkArray(this.items(), 2));
  protected readonly attributes = computed(() => {
    // An item without a target stays in as undefined, so both id lists below keep the length and
    // order of the items.
    const targets = this.items().map(({ itemData }) => itemData.target?.data);
    return {
      [ATTRIBUTES.ASSOCIATED_CAT_IDS]: targets.map((target) => target?.targetId),
      [ATTRIBUTES.ASSOCIATED_SUBCAT_IDS]: targets.map((target) => target?.subTargetId),
      [ATTRIBUTES.AUTOSCROLL]: false,
    };
  });

  constructor() {
    // The work measures first and then writes, which is what the mixedReadWrite phase is for;
    // before a render there would be no offsets to measure.
    afterNextRender({ mixedReadWrite: () => this.scrollToFirstElement() });
  }

  /** Starts with the second column in the middle, so that both ways invite a swipe. */
  private scrollToFirstElement(): void {
    const row = this.row()?.nativeElement;
    const second = row?.children[1] as HTMLElement | undefined;
    // With fewer than two columns there is nothing to centre, and the row stays at its start.
    if (!row || !second) return;
    // A column 150 px wide at 166, in a row of 390, gives 166 + (150 - 390) / 2 = 46.
    row.scrollLeft = second.offsetLeft + (second.offsetWidth - row.clientWidth) / 2;
  }
}
