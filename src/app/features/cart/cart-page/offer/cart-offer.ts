/*
 * Shows the coupon state of the cart, sends the customer on to the offers and asks the parent to
 * remove a coupon. The removal is not done here: the component emits a request and then watches
 * discountInfo for the change from applied to not applied. That change raises a toast whose words
 * depend on whether the customer had just clicked Remove. Clicks and impressions go to
 * RudderService with fields built from the current discount and benefit.
 */
import {
  Component,
  DestroyRef,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import type { AnalyticsTraits } from '../../../../core/analytics/analytics.records';
import { RudderService } from '../../../../core/analytics/rudder.service';
import { SaClick } from '../../../../core/analytics/sa-click';
import { SaImpression } from '../../../../core/analytics/sa-impression';
import { RouterService } from '../../../../core/navigation/router.service';
import { compareObjects, isEmpty } from '../../../../core/text/records';
import { ToastService } from '../../../../core/ui/toast.service';
import { VexaTextHighlight } from '../../../../shared/highlight/vexa-text-highlight';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaText } from '../../../../shared/text/vexa-text';
import { CART_ANALYTICS_EVENTS, CART_ANALYTICS_OBJECTS } from '../../cart-analytics';
import type { DiscountInfo, OfferBenefitsInfo } from '../../cart-meta.records';
import { CartEvents } from '../cart-events';
import { CartBenefitModalData } from '../sheets/cart-benefit-modal-data';
import { benefitData } from '../sheets/sheet-attributes';

const SHAKE_MS = 1000;
const REMOVED = 'Coupon removed successfully';
const DROPPED =
  'Sorry, this coupon is now invalid because you removed some eligible items from the cart.';

/** Leads to the coupons, or names the one that is applied. */
@Component({
  selector: 'cart-offer',
  imports: [CartBenefitModalData, SaClick, SaImpression, VexaIcon, VexaText, VexaTextHighlight],
  templateUrl: './cart-offer.html',
  styleUrl: './cart-offer.css',
})
export class CartOffer {
  private readonly cartEvents = inject(CartEvents);
  private readonly routerService = inject(RouterService);
  private readonly rudderService = inject(RudderService);
  private readonly toastService = inject(ToastService);

  readonly discountInfo = input<DiscountInfo>();
  readonly offerBenefitInfo = input<OfferBenefitsInfo | null>();
  /** Offers need one. */
  readonly hasAddress = input(false, { transform: booleanAttribute });
  readonly updateCoupon = output<void>();

  protected readonly objects = CART_ANALYTICS_OBJECTS;
  protected readonly events = CART_ANALYTICS_EVENTS;
  /**
   * A missing discount, or one without the field, counts as not applied.
   */
  protected readonly isOfferApplied = computed(() => this.discountInfo()?.is_applied ?? false);
  protected readonly hasBenefitSheet = computed(
    () => !isEmpty(this.offerBenefitInfo()?.bottomsheet_info),
  );
  protected readonly showOfferBenefitModal = signal(false);
  protected readonly shouldShakeSubtitle = signal(false);
  /**
   * True from a click on Remove until the next changed discount. It tells the customer's own
   * removal from one caused by a change in the cart.
   */
  private isRemoveCouponClicked = false;
  private shaking?: ReturnType<typeof setTimeout>;

  constructor() {
    // Stops a running shake timer, so that it can't fire after the component is gone.
    inject(DestroyRef).onDestroy(() => clearTimeout(this.shaking));
    // The discount seen by the previous run of the effect, undefined before the first.
    let last: DiscountInfo | undefined;
    // Filters out new objects that compareObjects holds equal to the old one. Without this, the
    // same discount sent again after a click on Remove would rerun the effect and clear the flag
    // before the real answer came.
    const changed = computed(() => this.discountInfo(), { equal: compareObjects });
    effect(() => {
      const discount = changed();
      // The removal handler reads other signals, such as offerBenefitInfo. Tracked, they would
      // rerun this effect on their own changes and reset the click flag too early.
      untracked(() => {
        // Only a direct step from true to false counts. A cart that opens without a coupon raises
        // no toast, as last is still undefined, and neither does a discount that becomes
        // undefined.
        if (last?.is_applied === true && discount?.is_applied === false) {
          this.handleCouponRemovedCase();
        }
        // Cleared after the handler, which still reads it to choose the message. Any other change
        // clears it too, so an old click can't explain a later drop.
        this.isRemoveCouponClicked = false;
        last = discount;
      });
    });
  }

  protected attributes(): string[] {
    return [this.cartEvents.attributes(this.offerFields())];
  }

  protected goToOfferPage(): void {
    // Without an address the subtitle shakes instead, and nothing is tracked or opened.
    if (!this.hasAddress()) {
      this.shouldShakeSubtitle.set(true);
      // A second click restarts the second: with clicks at 0 and 600 ms the shake ends at 1600 ms.
      // The first timer, if left running, would end it at 1000 ms.
      clearTimeout(this.shaking);
      this.shaking = setTimeout(() => this.shouldShakeSubtitle.set(false), SHAKE_MS);
      return;
    }
    const { APPLY_COUPON } = CART_ANALYTICS_OBJECTS.CLICK;
    this.trackClick(APPLY_COUPON, CART_ANALYTICS_EVENTS.CLICK.APPLY_COUPON);
    void this.routerService.goToOffersListPage();
  }

  protected removeCoupon(): void {
    // Set before the request goes out, so the answer can't arrive while the flag is still false.
    this.isRemoveCouponClicked = true;
    this.updateCoupon.emit();
  }

  protected handleOfferDetailClick(): void {
    // Without sheet content the click opens nothing and is not reported.
    if (!this.hasBenefitSheet()) return;
    this.showOfferBenefitModal.set(true);
    const { DELIVERY_SUMMARY } = CART_ANALYTICS_OBJECTS.CLICK;
    this.trackClick(DELIVERY_SUMMARY, CART_ANALYTICS_EVENTS.CLICK.DELIVERY_SUMMARY);
    const sheet = this.offerBenefitInfo()?.bottomsheet_info;
    const discount = this.discountInfo();
    // A second report beside the click: this one records that the sheet was shown, with its
    // heading, benefits and the SKUs available in the cart.
    this.rudderService.trackImpression({
      event_type: 'modal_view',
      object_name: CART_ANALYTICS_OBJECTS.IMPRESSION.COUPON_DISCOUNT,
      event_name: CART_ANALYTICS_EVENTS.IMPRESSION.COUPON_DISCOUNT,
      object_value: discount?.coupon_code ?? undefined,
      attribute1: this.cartEvents.attributes({
        body_text: sheet?.heading?.text,
        Discount_amount: discount?.discount_amount,
        benefit_data: benefitData(sheet),
        coupon_code: discount?.coupon_code,
        sku_ids: this.cartEvents.availableSkuIds(),
      }),
    });
  }

  /**
   * Runs once discountInfo already holds the new value, so the reported fields describe the card
   * without the coupon: the title is "Apply Coupon", and the code and amount are what the new
   * discount carries.
   */
  private handleCouponRemovedCase(): void {
    const { COUPON_AUTO_REMOVED_TOAST, COUPON_REMOVED_TOAST } = CART_ANALYTICS_OBJECTS.IMPRESSION;
    const message = this.isRemoveCouponClicked ? REMOVED : DROPPED;
    void this.toastService.present(message, { cssClass: 'vexaToastUpperBottom' });
    this.rudderService.trackImpression({
      ...this.traits('impression'),
      object_name: this.isRemoveCouponClicked ? COUPON_REMOVED_TOAST : COUPON_AUTO_REMOVED_TOAST,
      event_name: CART_ANALYTICS_EVENTS.IMPRESSION.TOAST_IMPRESSION,
      attribute1: this.cartEvents.attributes({ ...this.offerFields(), message }),
    });
  }

  private trackClick(object_name: string, event_name: string): void {
    this.rudderService.trackClick({ ...this.traits('click'), object_name, event_name });
  }

  /**
   * The shared part of a report. The callers add the object and event names, and a null coupon
   * code becomes undefined.
   */
  private traits(event_type: string): AnalyticsTraits {
    const object_value = this.discountInfo()?.coupon_code ?? undefined;
    return { event_type, object_value, attribute1: this.attributes()[0] };
  }

  /**
   * The wording follows the card's state: the benefit's title when a coupon is applied, a fixed
   * invitation otherwise. The discount amount is sent in both states.
   */
  private offerFields() {
    const discount = this.discountInfo();
    const isApplied = this.isOfferApplied();
    return {
      body_title: isApplied ? `${discount?.coupon_code}applied` : 'Apply Coupon',
      body_text: isApplied ? this.offerBenefitInfo()?.title?.text : 'Exciting offers for you!',
      discount_amount: discount?.discount_amount,
    };
  }
}
