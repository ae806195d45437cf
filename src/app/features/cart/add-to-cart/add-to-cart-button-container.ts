/*
 * Joins the plain button to the cart: the quantity comes down to it from the cart adapter as a
 * signal, and its taps come back up as events. Add, plus and minus first settle whether the tap
 * must open the variants instead, then report it, then hand the new total to changeTo, which
 * builds a cart line and passes it to the cart adapter. No quantity is kept here; inCart is read
 * again at each tap. Click reports wait for idle time, while the cart is changed at once.
 */
import {
  Component,
  type OnInit,
  booleanAttribute,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { AppsFlyerService } from '../../../core/analytics/apps-flyer.service';
import { MoengageService } from '../../../core/analytics/moengage.service';
import { UtilService } from '../../../core/text/util.service';
import { ProductAdapter } from '../../product/product.adapter';
import { SearchService } from '../../search/search.service';
import { CartAdapter } from '../cart.adapter';
import type { SkuPrices } from '../cart-line';
import { CartItemType } from '../cart.records';
import { CartService } from '../cart.service';
import { ADD_TO_CART_EVENTS, variantAttributes } from './add-to-cart-analytics';
import { AddToCartButton } from './add-to-cart-button';

/** Puts a SKU into the cart from wherever it is shown, and follows its quantity there. */
@Component({
  selector: 'add-to-cart-button-container',
  imports: [AddToCartButton],
  host: { style: 'display: block; width: fit-content' },
  template: `
    <add-to-cart-button
      [skuId]="skuId()"
      [step]="step()"
      [maxQty]="maxQty()"
      [isOOS]="isOOS()"
      [isLoading]="isLoading()"
      [currentQty]="inCart().qty"
      [multipleVariantsAdded]="inCart().multipleVariants"
      [cartCurrentState]="cartCurrentState()"
      [primaryText]="primaryText()"
      [variantOptions]="variantOptions()"
      [nextAvailableDate]="nextAvailableDate()"
      [isLargeButtonType]="isLargeButtonType()"
      [oosBtnInfo]="oosBtnInfo()"
      (handleAdd)="add($event)"
      (handleIncrement)="increment()"
      (handleDecrement)="decrement()"
      (handleVariantClick)="openVariants()"
    />
  `,
})
export class AddToCartButtonContainer implements OnInit {
  private readonly cartAdapter = inject(CartAdapter);
  private readonly cartService = inject(CartService);
  private readonly productAdapter = inject(ProductAdapter);
  private readonly searchService = inject(SearchService);
  private readonly utilService = inject(UtilService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly appsFlyerService = inject(AppsFlyerService);
  private readonly moengageService = inject(MoengageService);

  readonly skuId = input<number | null>();
  readonly itemId = input<number | null>();
  readonly step = input(1);
  /**
   * Null or undefined counts as 0 when plus is tapped, so no further piece can be added then; the
   * default of 10 holds only while the input isn't bound.
   */
  readonly maxQty = input<number | null | undefined>(10);
  readonly isOOS = input(false, { transform: booleanAttribute });
  /** Names the choice between variants; the button then opens them. */
  readonly variantOptions = input<string | null>();
  /** The first day on which the SKU can be delivered, when that isn't tomorrow. */
  readonly nextAvailableDate = input<string | null>();
  readonly primaryText = input<string | null | undefined>('PICK');
  readonly skuPricingInfo = input<SkuPrices | null>();
  readonly isLargeButtonType = input(false, { transform: booleanAttribute });
  /** What the tile reports of itself; a search result's also travel with the line. */
  readonly addToCartAttributes = input<Record<string, unknown> | null>();
  /** The server checks each change at once; else it does when the cart is opened. */
  readonly shouldValidateOnEachATC = input(false, { transform: booleanAttribute });
  readonly oosBtnInfo = input<{ title?: string; subtitle?: string } | null>();
  readonly variantSkuIds = input<readonly number[] | null | undefined>([]);

  readonly handleQuantityUpdate = output<{ qty: number; skuId?: number | null }>();

  protected readonly cartCurrentState = this.cartAdapter.cartCurrentState;
  /**
   * Set at the first change and not set back here. The button shows itself as waiting only while
   * the cart's state is UPDATING_CART as well, so that state ends the waiting.
   */
  protected readonly isLoading = signal(false);
  /**
   * A list with one id is no choice: only from two ids on do taps open the variants.
   */
  private readonly hasVariants = computed(() => (this.variantSkuIds()?.length ?? 0) > 1);
  /** Of all variants together: the tile stands for the item. */
  protected readonly inCart = computed(
    () =>
      this.cartAdapter.variantsQuantity(
        this.hasVariants() ? (this.variantSkuIds() ?? []) : [this.skuId() ?? 0],
      ),
    { equal: (a, b) => a.qty === b.qty && a.multipleVariants === b.multipleVariants },
  );
  /**
   * Set for as long as this component lives, so opening the variants again still works but is
   * reported just once.
   */
  private isVariantClickReported = false;

  ngOnInit(): void {
    // Inputs have no values yet in the constructor, hence this hook. It runs once: a SKU bound
    // later isn't saved. The query_id is what marks the tile as a search result.
    const skuId = this.skuId();
    if (skuId && this.addToCartAttributes()?.['query_id']) {
      this.searchService.saveSkuIdForSearchInstrumentation(skuId);
    }
  }

  protected add(quantity: number): void {
    // Comes before the report, so a tap that merely opens the variants isn't counted as an add.
    if (this.hasVariants()) return this.openVariants();
    this.report(ADD_TO_CART_EVENTS.ADD, { atc_text: this.primaryText() });
    this.changeTo(quantity, this.step());
  }

  /** Counts on from the cart: a quick second tap comes before the first one has been drawn. */
  protected increment(): void {
    if (this.hasVariants()) return this.openVariants();
    const quantity = this.inCart().qty + this.step();
    // The button makes the same check to show its toast; here it guards the cart itself. With 9 in
    // the cart, a step of 3 and a maximum of 10, 12 is refused and the quantity stays 9, not
    // filled up to 10.
    if (quantity > (this.maxQty() ?? 0)) return;
    this.report(ADD_TO_CART_EVENTS.PLUS, { sku_quantity: quantity });
    this.changeTo(quantity, this.step());
  }

  /** Only the customer knows which one to take out when the cart holds another variant. */
  protected decrement(): void {
    const skuId = this.skuId() ?? 0;
    const { qty, multipleVariants } = this.inCart();
    if (!qty) return;
    // The quantity in inCart may belong wholly to another variant. If the tile shows SKU 11 and
    // the cart holds two of its variant 12, qty is 2 but the SKU's own quantity is 0, so the
    // variants open.
    const isOwn = this.cartAdapter.variantsQuantity([skuId]).qty > 0;
    if (multipleVariants || !isOwn) return this.openVariants();
    // A step larger than the rest ends at 0, not below: 3 less a step of 2 leaves 1, and the next
    // tap gives 0.
    const quantity = Math.max(0, qty - this.step());
    this.report(ADD_TO_CART_EVENTS.MINUS, { sku_quantity: quantity });
    this.changeTo(quantity, -this.step());
    this.reportRemoval(skuId, quantity);
  }

  protected openVariants(): void {
    const itemId = this.itemId();
    if (itemId) this.productAdapter.setVariantModalItemId(itemId);
    const tile = this.addToCartAttributes();
    // Passed on at each opening, also as undefined when the tile has no attributes.
    this.searchService.setVariantPosition(tile?.['position'] as number | undefined);
    if (this.isVariantClickReported) return;
    this.isVariantClickReported = true;
    this.send(
      ADD_TO_CART_EVENTS.VARIANTS,
      variantAttributes(itemId, this.variantSkuIds() ?? [], tile),
    );
  }

  /**
   * `quantity` is the new total for the cart line, `change` the signed step told to the parent.
   * From 2 to 3 with a step of 1, the line carries 3 and the parent hears 1.
   */
  private changeTo(quantity: number, change: number): void {
    const skuId = this.skuId();
    if (!skuId) return;
    this.isLoading.set(true);
    this.handleQuantityUpdate.emit({ qty: change, skuId });
    const tile = this.addToCartAttributes();
    const line = this.cartService.getCartItemFromSku(
      skuId,
      quantity,
      this.skuPricingInfo(),
      this.nextAvailableDate(),
    );
    // The tile's attributes are added to a copy of the line, and only with a query_id; other tiles
    // send the line as it was built.
    this.cartAdapter.updateItemInCart(
      tile?.['query_id'] ? { ...line, tagInfo: { algoliaEvents: tile } } : line,
      this.shouldValidateOnEachATC(),
    );
  }

  /** With the cart's id from before the change, which gives it a new one. */
  private report(event: { event_name: string; object_name: string }, own: object): void {
    const cart_id = this.cartService.getCartId();
    this.send(event, { ...this.addToCartAttributes(), ...own, cart_id });
  }

  private send(
    event: { event_name: string; object_name: string },
    attributes: Record<string, unknown>,
  ): void {
    // Read before the wait, so the event names the SKU that was tapped even if the input has
    // changed by the time the browser is idle.
    const object_value = String(this.skuId());
    this.utilService.executeWhenIdle(() =>
      this.analyticsService.trackClick({
        ...event,
        object_value,
        ...this.analyticsService.getAttributeMap([JSON.stringify(attributes)]),
      }),
    );
  }

  /**
   * Runs at each minus that changes the cart, not just at the last piece; sku_quantity is what
   * remains, 0 when the line goes.
   */
  private reportRemoval(sku_id: number, sku_quantity: number): void {
    const price = this.skuPricingInfo()?.unitPrice;
    this.moengageService.trackRemoveFromCart({ sku_id, sku_quantity, sku_price: price });
    this.appsFlyerService.trackRemoveFromCart({
      sku_id,
      type: CartItemType.ADDON,
      pricing_info: { unit_mrp: price },
    });
  }
}
