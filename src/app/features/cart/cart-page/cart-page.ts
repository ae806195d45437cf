/*
 * Connects the cart's streams and the order services to CartLayout. Streams of CartAdapter become
 * signals bound in the template, and the layout's outputs go back to CartAdapter, OrderRoad or
 * closeCheckout. Entering the page opens the cart on OrderRoad, and leaving withdraws it and
 * removes the overlay. In between, effects follow OrderRoad's validation to show the overlay and
 * to end the loading state, and another clears the stored cart once it is empty.
 */
import {
  Component,
  type OnDestroy,
  computed,
  effect,
  inject,
  signal,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { PageTimingService } from '../../../core/analytics/page-timing.service';
import { PlatformService } from '../../../core/native/platform.service';
import { StartUp } from '../../../core/session/session-ports';
import { OverlayService } from '../../../core/ui/overlay.service';
import { CartAdapter } from '../cart.adapter';
import { CartCurrentState } from '../cart.records';
import { CartService } from '../cart.service';
import { OrderClosingService } from '../../checkout/order-closing.service';
import { OrderRoad } from '../../checkout/order-road';
import { CartLayout } from './cart-layout';

const STATUS_BAR_COLOUR = '#ffffff';

@Component({
  selector: 'cart-page',
  imports: [CartLayout],
  template: `
    <cart-layout
      [cartMeta]="cartMeta()"
      [isCartEmpty]="isCartEmpty()"
      [isLoading]="isLoading()"
      [cartCurrentState]="cartState()"
      [cartModified]="cartModified()"
      [isCouponAppliedViaMiniCart]="isCouponAppliedViaMiniCart()"
      [miniCartMeta]="miniCartMeta()"
      [cartItemDateChangeHeader]="cartItemDateChangeHeader()"
      [cartCheckoutStatus]="cartCheckoutStatus()"
      [selectedDeliverySlotId]="selectedDeliverySlotId()"
      [hasAddress]="hasAddress()"
      (closeCheckout)="closeCheckout($event)"
      (closeMiniCartModal)="cartAdapter.setAppliedFlag(false)"
      (handleDeliverySlotChange)="cartAdapter.setSelectedDeliverySlotId($event)"
      (handlePayFromWallet)="orderRoad.payFromWallet()"
      (handlePaymentRoute)="orderRoad.topUp($event.amountToAdd, $event.couponCode)"
    />
  `,
})
export class CartPage implements ViewWillEnter, ViewWillLeave, OnDestroy {
  protected readonly cartAdapter = inject(CartAdapter);
  protected readonly orderRoad = inject(OrderRoad);
  private readonly cartService = inject(CartService);
  private readonly orderClosing = inject(OrderClosingService);
  private readonly overlayService = inject(OverlayService);
  private readonly platformService = inject(PlatformService);
  private readonly startUp = inject(StartUp);
  private readonly pageTiming = inject(PageTimingService);

  protected readonly cartMeta = toSignal(this.cartAdapter.cartMeta$);
  protected readonly isCartEmpty = toSignal(this.cartAdapter.isCartEmpty$);
  /**
   * requireSync makes toSignal throw at construction if the stream has no value at once. In return
   * the type has no undefined, which the layout's required input wouldn't accept.
   */
  protected readonly cartState = toSignal(this.cartAdapter.cartCurrentState$, {
    requireSync: true,
  });
  protected readonly cartModified = toSignal(this.cartAdapter.cartModified$);
  protected readonly miniCartMeta = toSignal(this.cartAdapter.miniCartMeta$);
  protected readonly isCouponAppliedViaMiniCart = toSignal(
    this.cartAdapter.isCouponAppliedViaMiniCart$,
  );
  protected readonly cartItemDateChangeHeader = toSignal(
    this.cartAdapter.cartItemDateChangeHeader$,
  );
  protected readonly cartCheckoutStatus = toSignal(this.cartAdapter.selectCartCheckoutStatus$);
  protected readonly selectedDeliverySlotId = toSignal(this.cartAdapter.selectedDeliverySlotId$);
  protected readonly hasAddress = toSignal(this.cartAdapter.isAddressSetup$);
  private readonly cartCheckout = toSignal(this.cartAdapter.cartCheckout$);

  /** No validation has ended here yet. */
  private readonly isCartFirstLoad = signal(true);
  /** A change made on this page waits for its validation. */
  private readonly loadingViaCartATC = toSignal(this.cartService.loadingViaCartATC$, {
    initialValue: false,
  });
  /**
   * Start-up comes first: until it is done the page loads whatever the cart says. After that, only
   * a modified cart whose first validation hasn't ended counts as loading, so an unmodified one is
   * shown at once.
   */
  protected readonly isLoading = computed(
    () => !this.startUp.isPostLoadDone() || (this.isCartFirstLoad() && !!this.cartModified()),
  );
  /**
   * A plain field is enough, as nothing is drawn from it; closeCheckout reads it at the moment of
   * the event.
   */
  private isInFront = false;

  constructor() {
    // Copied into a writable signal instead of using toSignal, because endValidation sets the same
    // signal to false without waiting for the service.
    this.cartService.isCartFirstLoad$
      .pipe(takeUntilDestroyed())
      .subscribe((isFirstLoad) => this.isCartFirstLoad.set(isFirstLoad));
    // Both conditions are needed: a validation that no change on this page started runs without
    // the overlay. In every other case it is hidden, including on the first run.
    effect(() => {
      if (this.orderRoad.isValidating() && this.loadingViaCartATC())
        this.overlayService.showOverlay();
      else this.overlayService.hideOverlay();
    });
    // Kept outside the effect to remember the previous run. Only a change from true to false ends
    // a validation; a first run that finds false doesn't.
    let wasValidating = false;
    effect(() => {
      const isValidating = this.orderRoad.isValidating();
      if (wasValidating && !isValidating) untracked(() => this.endValidation());
      wasValidating = isValidating;
    });
    effect(() => {
      // An empty cart counts only in NO_ACTION, so one that is empty in the middle of an update
      // isn't cleared from the database. The next line also holds back while start-up or a
      // checkout is unfinished.
      const isCleared = this.isCartEmpty() && this.cartState() === CartCurrentState.NO_ACTION;
      if (isCleared && this.startUp.isPostLoadDone() && !this.cartCheckout())
        this.cartService.clearCartFromDB();
    });
  }

  /**
   * Ionic can keep a page alive behind others, so work that belongs to each visit stands here and
   * not in the constructor.
   */
  ionViewWillEnter(): void {
    this.isInFront = true;
    void this.platformService.setStatusBarCustom(STATUS_BAR_COLOUR, true);
    this.pageTiming.recordEntered();
    void this.orderRoad.openCart(this);
  }

  /** An overlay would stay over the next page, and who leaves doesn't order. */
  ionViewWillLeave(): void {
    this.isInFront = false;
    // Passes the same object that openCart was given on entering.
    this.orderRoad.leave(this);
    this.cartService.disableLoadingViaCartATC();
    this.overlayService.hideOverlay();
    // Seen once; the next visit is for the next cart.
    if (this.cartCheckoutStatus() === 'success') this.cartAdapter.clearCheckoutStatus();
  }

  /**
   * A page can be destroyed after it has already left, so the steps of leaving may run twice and
   * have to bear repetition.
   */
  ngOnDestroy(): void {
    this.ionViewWillLeave();
  }

  protected closeCheckout(status: 'success' | 'failure'): void {
    // Only a page in front leads on after a success. A success that closes behind another page
    // just clears its status, as a failure does, and doesn't pull the customer away.
    if (status === 'success' && this.isInFront) void this.orderClosing.leadOn();
    else this.cartAdapter.clearCheckoutStatus();
  }

  private endValidation(): void {
    this.isCartFirstLoad.set(false);
    this.cartService.disableLoadingViaCartATC();
    this.pageTiming.recordLoaded();
  }
}
