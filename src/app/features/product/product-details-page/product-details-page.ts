/*
 * Connects the product page to the store, the cart, navigation and tracking, and leaves the
 * drawing to ProductDetails. The route gives the item id, loadedProduct turns the server's answer
 * into records, and computed signals derive from them and the chosen SKU what the view is given.
 * Taps come back as outputs: a variant changes the chosen SKU, and quantities go to the cart
 * adapter. The records are subscribed to before the constructor sends the request, because
 * loadedProduct treats what it sees first as left over from before.
 */
import { Component, computed, effect, inject, linkedSignal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular';
import { PageTimingService } from '../../../core/analytics/page-timing.service';
import { RudderService } from '../../../core/analytics/rudder.service';
import { TOAST_TEXTS } from '../../../core/constants/toast-texts';
import { PlatformService } from '../../../core/native/platform.service';
import { textParams } from '../../../core/navigation/route-params';
import { RouterService } from '../../../core/navigation/router.service';
import { ToastService } from '../../../core/ui/toast.service';
import { CartAdapter } from '../../cart/cart.adapter';
import { CartService } from '../../cart/cart.service';
import { getSearchInstrumentationData } from '../../search/search-instrumentation';
import { SearchEventName, SearchEventType } from '../../search/search.records';
import { SearchService } from '../../search/search.service';
import { ProductDetailsAdapter } from '../product-details.adapter';
import { readRedirectionContext } from './analytics-redirection-context';
import { type ProductRecords, loadedProduct } from './loaded-product';
import { ProductDetails } from './product-details';
import { PRODUCTS_DETAILS_ANALYTICS_CONSTANTS } from './product-details-analytics';
import { quantityAfter } from './quantity-after';
import { firstHeld, sectionsOf, shownSku, variantsOf } from './shown-sku';
import { skuAttributes, variantAttributes } from './sku-attributes';

const STATUS_BAR_COLOUR = '#ffffff';
const { CLICK, IMPRESSION } = PRODUCTS_DETAILS_ANALYTICS_CONSTANTS;

@Component({
  selector: 'product-details-page',
  imports: [ProductDetails],
  template: `
    <product-details
      [sku]="sku()"
      [record]="record()"
      [variants]="variants()"
      [widgets]="widgets()"
      [quantity]="quantity()"
      [plusDisabled]="plusDisabled()"
      [itemDataAvailable]="itemDataAvailable()"
      [entireDataAvailable]="entireDataAvailable()"
      [analyticsContext]="eventContext()"
      [variantsSaAttributeList]="variantsSaAttributeList()"
      (handleVariantClick)="showVariant($event)"
      (handleButtonClick)="add()"
      (handleContinueClick)="continueToShop()"
      (handleCounterClick)="changeQuantity($event)"
      (handleDisabledPlusClick)="tellLimit()"
    />
  `,
})
export class ProductDetailsPage implements ViewWillEnter {
  private readonly productDetailsAdapter = inject(ProductDetailsAdapter);
  private readonly cartAdapter = inject(CartAdapter);
  private readonly cartService = inject(CartService);
  private readonly searchService = inject(SearchService);
  private readonly routerService = inject(RouterService);
  private readonly platformService = inject(PlatformService);
  private readonly toastService = inject(ToastService);
  private readonly rudderService = inject(RudderService);
  private readonly pageTiming = inject(PageTimingService);
  /**
   * A snapshot is read once, so one instance of the page serves one product for its whole life.
   */
  private readonly route = inject(ActivatedRoute).snapshot;

  private readonly itemId = this.route.paramMap.get('itemId') ?? '';
  private readonly queryParams = textParams(this.route.queryParams);
  private readonly context = readRedirectionContext(this.queryParams);

  /**
   * Until the first records come, the empty object keeps both availability flags false and the SKU
   * undefined.
   */
  private readonly records = toSignal<ProductRecords, ProductRecords>(
    loadedProduct(this.productDetailsAdapter, this.itemId),
    { initialValue: {} },
  );
  private readonly item = computed(() => this.records().item);
  protected readonly entireDataAvailable = computed(() => !!this.records().pageData);
  protected readonly itemDataAvailable = computed(() => !!this.item());

  /** What the customer reads stays, whatever newer records say of the default. */
  private readonly skuId = linkedSignal<ProductRecords, number | undefined>({
    source: this.records,
    // The candidates go in by rank: the current choice, the page's default, the item's default.
    // The current choice is offered only if the records before already had page data. So a SKU
    // picked from the item alone, say 10, gives way when the page data names 20, while later
    // records leave a choice made after that in first place.
    computation: ({ item, pageData }, previous) =>
      firstHeld(
        item,
        previous?.source.pageData ? previous.value : undefined,
        pageData?.defaultSku,
        item?.defaultSku,
      ),
  });
  protected readonly sku = computed(() => shownSku(this.records(), this.skuId()));
  protected readonly record = computed(() => this.item()?.skuData[this.skuId() ?? '']);
  protected readonly widgets = computed(() => sectionsOf(this.records(), this.skuId()));

  /**
   * The cart lookup is handed in as a function, so each variant can be given its own quantity.
   */
  protected readonly variants = computed(() =>
    variantsOf(this.item(), this.skuId(), (skuId) => this.quantityOf(skuId)),
  );
  protected readonly quantity = computed(() => this.quantityOf(this.skuId()));
  /**
   * At a maximum of 5, a quantity of 5 disables the plus and 4 does not. Without a maximum the
   * limit is Infinity, which no quantity reaches.
   */
  protected readonly plusDisabled = computed(
    () => this.quantity() >= (this.sku()?.quantity?.max ?? Infinity),
  );

  protected readonly eventContext = computed(() => ({ ...this.context, sku_id: this.skuId() }));
  /**
   * The page data's default goes before the item's, the same order as for the chosen SKU.
   */
  private readonly variantIds = computed(() => ({
    defaultSku: this.records().pageData?.defaultSku ?? this.item()?.defaultSku,
    variantSkus: this.item()?.variantSkus ?? [],
  }));
  protected readonly variantsSaAttributeList = computed(() => [
    JSON.stringify(variantAttributes(this.variantIds(), this.context)),
  ]);

  constructor() {
    this.productDetailsAdapter.fetchProductDetailsData(
      this.itemId,
      this.queryParams['selectedSkuId'],
    );
    // The flag is a computed boolean, so newer records of the same product do not run this again.
    // The report reads the chosen SKU; without untracked, every change of variant would count as
    // another page view.
    effect(() => {
      if (this.itemDataAvailable()) untracked(() => this.report(IMPRESSION.PAGE, this.itemId));
    });
    // Kept apart from the effect above because the item can be there before the page data is.
    effect(() => {
      if (this.entireDataAvailable()) untracked(() => this.reportLoaded());
    });
  }

  /**
   * Ionic calls this on every entry, also on return to a page it kept alive, when the constructor
   * does not run again.
   */
  ionViewWillEnter(): void {
    void this.platformService.setStatusBarCustom(STATUS_BAR_COLOUR, true);
    this.pageTiming.recordEntered();
  }

  protected showVariant(skuId: number): void {
    // The choice must be set before the report, which reads the SKU id and its attributes from the
    // signals.
    this.skuId.set(skuId);
    this.report(IMPRESSION.SKU, this.skuAttributes());
  }

  /** A quick second tap comes before the first one has been drawn, and changes nothing. */
  protected add(): void {
    this.reportClick(CLICK.ADD_TO_CART, this.skuAttributes());
    // A quantity already in the cart is kept, otherwise the minimum goes in: with a minimum of 2,
    // an empty cart gets 2 and a cart holding 3 stays at 3.
    this.setQuantity(this.quantity() || this.minimum());
  }

  protected continueToShop(): void {
    this.reportClick(CLICK.CONTINUE_TO_SHOP, JSON.stringify(this.context));
    this.routerService.handleBackButtonClick();
    this.setQuantity(this.quantity());
  }

  protected changeQuantity(change: number): void {
    // The change is a step, not a new total: at a quantity and minimum of 2, a change of -1 sends
    // 0 to the cart.
    this.setQuantity(quantityAfter(change, this.quantity(), this.minimum()));
  }

  protected tellLimit(): void {
    void this.toastService.present(TOAST_TEXTS.MAX_REACHED, { cssClass: 'vexaToastUpperBottom' });
  }

  private setQuantity(quantity: number): void {
    const sku = this.sku();
    // Until a SKU is known nothing is put in the cart, and nothing is reported to search.
    if (!sku) return;
    const { skuId, pricingInfo, oosInfo } = sku;
    this.cartAdapter.updateItemInCart(
      this.cartService.getCartItemFromSku(skuId, quantity, pricingInfo, oosInfo?.nextAvailableDate),
    );
    const { position } = this.context;
    this.reportToSearch(SearchEventType.CLICK, SearchEventName.PRODUCT_ADDED_FROM_PDP, position);
  }

  private reportLoaded(): void {
    // Called once the page data is there, so the time recorded is that of the full answer, not of
    // the item alone.
    this.pageTiming.recordLoaded();
    this.reportToSearch(SearchEventType.VIEW, SearchEventName.PRODUCT_VIEWED);
  }

  /** Only what the customer found by a search counts there. */
  private reportToSearch(type: SearchEventType, name: SearchEventName, position = 0): void {
    const { query_id, query } = this.context;
    // The query id comes from the redirection context, read once when the page was made.
    if (!query_id) return;
    this.searchService.batchAlgoliaSearchInstrumentation(
      getSearchInstrumentationData(this.skuId(), query_id, query, type, name, position),
    );
  }

  /**
   * With no SKU chosen yet the default stands in, so the adapter is still asked with a number.
   */
  private quantityOf(skuId = 0): number {
    return this.cartAdapter.variantsQuantity([skuId]).qty;
  }

  private minimum(): number {
    // A minimum of 0 counts as 1 here too, which ?? would let through; add() would then put in a
    // quantity of 0.
    return this.sku()?.quantity?.min || 1;
  }

  private skuAttributes(): string {
    const sku = this.sku();
    return sku ? JSON.stringify(skuAttributes(this.variantIds(), this.context, sku)) : '';
  }

  private report(event: EventNames, attribute1: string): void {
    this.rudderService.trackImpression(this.traits(event, attribute1));
  }

  private reportClick(event: EventNames, attribute1: string): void {
    this.rudderService.trackClick(this.traits(event, attribute1));
  }

  /**
   * Clicks and impressions are built alike here, and the SKU id is read at the moment of the
   * report.
   */
  private traits({ OBJECT_NAME, EVENT_NAME }: EventNames, attribute1: string) {
    return {
      object_name: OBJECT_NAME,
      event_name: EVENT_NAME,
      object_value: String(this.skuId()),
      attribute1,
    };
  }
}

/**
 * Fits any pair of the analytics table, so report and reportClick accept its entries directly.
 */
interface EventNames {
  OBJECT_NAME: string;
  EVENT_NAME: string;
}
