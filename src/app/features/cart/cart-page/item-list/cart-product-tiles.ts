/*
 * Prepares the cart's lines for drawing: one block for lines that can't be delivered, under a
 * header from the parent, and one block per delivery day with a heading made from its date. Both
 * are computed from signal inputs and pass their items through toDrawnLines, so a new cart from
 * the parent recomputes them. An effect also writes a CSS variable on the document's root element,
 * where styles outside this component can read it.
 */
import { DOCUMENT, formatDate } from '@angular/common';
import {
  Component,
  LOCALE_ID,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  output,
} from '@angular/core';
import { SaImpression } from '../../../../core/analytics/sa-impression';
import { DateService } from '../../../../core/text/date.service';
import { VexaText } from '../../../../shared/text/vexa-text';
import { CART_ANALYTICS_EVENTS, CART_ANALYTICS_OBJECTS } from '../../cart-analytics';
import type { CartHeaderInfo } from '../../cart-meta.records';
import type { CartItem, CartItemGroups } from '../../cart.records';
import { CartEvents } from '../cart-events';
import { toDrawnLines } from './cart-lines';
import { CartProductTile } from './cart-product-tile';

/** Either the lines that can't be delivered, or the others by their day. */
@Component({
  selector: 'cart-product-tiles',
  imports: [CartProductTile, SaImpression, VexaText],
  templateUrl: './cart-product-tiles.html',
  styleUrl: './cart-product-tiles.css',
})
export class CartProductTiles {
  private readonly dateService = inject(DateService);
  private readonly cartEvents = inject(CartEvents);
  private readonly locale = inject(LOCALE_ID);

  readonly itemsDateWiseGroupList = input<CartItemGroups | null>();
  readonly cartUnavailableItems = input<readonly CartItem[]>();
  readonly unavailableItemsHeader = input<CartHeaderInfo | null>();
  readonly isUnavailableItemExists = input<number>();
  readonly hasError = input(false, { transform: booleanAttribute });
  readonly handleQuantityUpdate = output<void>();
  readonly handleCartItemClick = output<{ itemId: number; skuId: number }>();
  readonly removeItemFromCart = output<CartItem>();

  protected readonly impression = {
    event: CART_ANALYTICS_EVENTS.IMPRESSION.SKU_IMPRESSION,
    object: CART_ANALYTICS_OBJECTS.IMPRESSION.SKU_VIEWED,
  };
  /**
   * The first line alone decides. An absent list, an empty list or a first line without a name in
   * its sku_details gives false.
   */
  private readonly isLengthyCartUnavailableItems = computed(
    () => !!this.cartUnavailableItems()?.[0]?.sku_details?.name,
  );
  /**
   * Needs both a header and a named first line, so unavailable lines without a header give
   * undefined.
   */
  protected readonly unavailable = computed(() => {
    const header = this.unavailableItemsHeader();
    if (!header || !this.isLengthyCartUnavailableItems()) return undefined;
    return { header, lines: toDrawnLines(this.cartUnavailableItems()) };
  });
  /**
   * Keeps the order of oneTimeList, and gives an empty array while there is no group list.
   */
  protected readonly groups = computed(() =>
    (this.itemsDateWiseGroupList()?.oneTimeList ?? []).map(({ date, items }) => ({
      date,
      heading: this.headingOf(date),
      lines: toDrawnLines(items),
    })),
  );

  constructor() {
    const rootStyle = inject(DOCUMENT).documentElement.style;
    effect(() => {
      // With no list yet, the variable keeps its present value. An empty list does get through and
      // sets 0px, while a named first line sets 24px.
      if (!this.cartUnavailableItems()) return;
      const space = this.isLengthyCartUnavailableItems() ? '24px' : '0px';
      rootStyle.setProperty('--cart-padding-top-for-unavailable-items', space);
    });
  }

  protected getTileImpressionAttributes(skuId: number): string[] {
    return [this.cartEvents.lineAttributes(skuId, 'available_sku')];
  }

  /**
   * Joins the result of getScheduleDay with the day and month in the app's locale, so in English
   * the fifth of March ends in ", 5 March". A text that gives no date leads to an empty heading,
   * since formatDate needs a date.
   */
  private headingOf(text: string): string {
    const date = this.dateService.dateFromText(text);
    if (!date) return '';
    return `${this.dateService.getScheduleDay(text)}, ${formatDate(date, 'd MMMM', this.locale)}`;
  }
}
