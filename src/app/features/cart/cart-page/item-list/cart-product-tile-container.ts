/*
 * Feeds two lists of cart tiles, one for unavailable lines and one for the rest grouped by date,
 * and carries out what the user does in them. Lines come from the adapter as signals, and removals
 * go back through it, so the lists change when its streams emit. The bill's amounts serve twice:
 * for a delayed cart impression and as query values when a product page is opened.
 */
import { Component, booleanAttribute, inject, input } from '@angular/core';
import { takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { delay, distinctUntilChanged } from 'rxjs';
import { RudderService } from '../../../../core/analytics/rudder.service';
import { RouterService } from '../../../../core/navigation/router.service';
import { compareObjects } from '../../../../core/text/records';
import { CART_ANALYTICS_EVENTS, CART_ANALYTICS_OBJECTS } from '../../cart-analytics';
import { CartAdapter } from '../../cart.adapter';
import type { CartItem } from '../../cart.records';
import { CartService } from '../../cart.service';
import { CartProductTiles } from './cart-product-tiles';

const IMPRESSION_DELAY_MS = 1000;

/** The first entry alone counts in each record; a later record wins. */
const mergeFirstEntries = (records: readonly Record<string, unknown>[] | null | undefined) =>
  Object.fromEntries((records ?? []).flatMap((record) => Object.entries(record).slice(0, 1)));

@Component({
  selector: 'cart-product-tile-container',
  imports: [CartProductTiles],
  template: `
    <cart-product-tiles
      [cartUnavailableItems]="unavailableItems()"
      [unavailableItemsHeader]="unavailableItemsHeader()"
      (removeItemFromCart)="removeItemFromCart($event)"
    />
    <cart-product-tiles
      [isUnavailableItemExists]="unavailableItemsCount()"
      [itemsDateWiseGroupList]="itemGroups()"
      [hasError]="hasError()"
      (handleQuantityUpdate)="cartService.enableLoadingViaCartATC()"
      (removeItemFromCart)="removeItemFromCart($event)"
      (handleCartItemClick)="handleCartItemClick($event)"
    />
  `,
})
export class CartProductTileContainer {
  private readonly cartAdapter = inject(CartAdapter);
  protected readonly cartService = inject(CartService);
  private readonly routerService = inject(RouterService);
  private readonly rudderService = inject(RudderService);
  /**
   * Taken once at creation and used for each impression this component sends.
   */
  private readonly cartId = this.cartService.getCartId();

  /** The bill's amounts, one a record. */
  readonly analyticsAttributeMeta = input<readonly Record<string, unknown>[] | null>();
  readonly hasError = input(false, { transform: booleanAttribute });

  protected readonly unavailableItems = toSignal(this.cartAdapter.cartUnavailableItems$);
  protected readonly unavailableItemsHeader = toSignal(this.cartAdapter.unavailableItemsHeader$);
  protected readonly unavailableItemsCount = toSignal(this.cartAdapter.unavailableItemsCount$);
  protected readonly itemGroups = toSignal(this.cartAdapter.itemsDateWiseGroupList$);

  constructor() {
    // Records with equal content are dropped even if the array is new, so a repeated bill sends no
    // second impression. The delay shifts each emission and does not merge them: two different
    // bills 300 ms apart are both sent, each a second late. takeUntilDestroyed stands last so that
    // leaving the page within that second also cancels the waiting impression.
    toObservable(this.analyticsAttributeMeta)
      .pipe(
        distinctUntilChanged((a, b) => compareObjects(a, b)),
        delay(IMPRESSION_DELAY_MS),
        takeUntilDestroyed(),
      )
      .subscribe((amounts) => this.sendCartImpression(amounts));
  }

  /**
   * Both lists remove lines through here. The line is first turned into the record the adapter
   * expects, and loading is switched on before the update is requested, so the waiting state is in
   * place when the update starts.
   */
  protected removeItemFromCart(line: CartItem): void {
    const removal = this.cartService.getItemToRemoveFromCart(line);
    this.cartService.enableLoadingViaCartATC();
    this.cartAdapter.updateItemInCart(removal, true);
  }

  protected handleCartItemClick({ itemId, skuId }: { itemId: number; skuId: number }): void {
    // An id of 0 or a missing one has no page to open, so the click does nothing.
    if (!itemId) return;
    const amounts = mergeFirstEntries(this.analyticsAttributeMeta());
    // The amounts are spread last, so one named selectedSkuId would replace the SKU. From records
    // {a: 1, b: 2} and {a: 3}, mergeFirstEntries leaves {a: 3}: b is not a first entry, and the
    // later a wins.
    const queryParams = { selectedSkuId: skuId, ...amounts };
    void this.routerService.goToProductDetailsPage(itemId, { queryParams });
  }

  /**
   * Unlike the product link, this keeps every entry of each record, with later ones winning.
   * Merging into a fresh object leaves the service's instrumentation unchanged, and missing
   * amounts add nothing.
   */
  private sendCartImpression(amounts: readonly Record<string, unknown>[] | null | undefined): void {
    this.rudderService.trackImpression({
      event_name: CART_ANALYTICS_EVENTS.IMPRESSION.CART_IMPRESSION,
      object_name: CART_ANALYTICS_OBJECTS.IMPRESSION.CART_IMPRESSION,
      object_value: this.cartId,
      attribute1: JSON.stringify(
        Object.assign({}, this.cartService.getSkuInstrumentation(), ...(amounts ?? [])),
      ),
    });
  }
}
