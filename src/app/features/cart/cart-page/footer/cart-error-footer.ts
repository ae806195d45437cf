/*
 * Draws the message and the single button shown when a cart cannot go on to payment yet. The texts
 * and the icon arrive as inputs, while the boolean flags decide what is reported to analytics and
 * which output a press emits. Both decisions test the address flag before the unavailable items
 * flag, so the report and the action agree on those two cases. Nothing in the cart is changed
 * here: the parent has to act on the outputs.
 */
import { Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { SaImpression } from '../../../../core/analytics/sa-impression';
import { VexaButton } from '../../../../shared/button/vexa-button';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaText } from '../../../../shared/text/vexa-text';
import { CART_ANALYTICS_EVENTS, CART_ANALYTICS_OBJECTS } from '../../cart-analytics';
import { cartFooterAttributes } from '../../cart-footer-attributes';
import type { CartFooterInfo, DiscountInfo, WalletSummary } from '../../cart-meta.records';
import { CartService } from '../../cart.service';

/** What keeps the cart from being paid, and the one way on. */
@Component({
  selector: 'cart-error-footer',
  imports: [SaImpression, VexaButton, VexaIcon, VexaText],
  template: `
    <div
      class="message"
      saImpression
      [saEventName]="eventName"
      [saObjectName]="impression().object"
      [saObjectValue]="cartId"
      [saAttributeList]="attributes()"
    >
      <vexa-icon [name]="iconName()" [class.error]="iconName() === 'error_v2'" />
      <div>
        <vexa-text type="b1Bold">{{ errorTitle() }}</vexa-text>
        @if (errorSubTitle()) {
          <vexa-text class="muted" type="b3Regular">{{ errorSubTitle() }}</vexa-text>
        }
      </div>
    </div>
    <vexa-button
      class="mainButton"
      textType="bt2"
      [text]="ctaTitle()"
      (handleClick)="handleErrorFooterClick()"
    />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--vexa-space-medium);
      padding-block: var(--vexa-space-medium);
    }
    .message {
      --vexa-icon-font-size: 22px;
      --vexa-icon-color: var(--vexa-color-brand);

      display: flex;
      gap: var(--vexa-space-small);
    }
    .error {
      --vexa-icon-color: var(--vexa-color-negative);
    }
    .muted {
      --vexa-text-color: var(--vexa-color-text-muted);
    }
  `,
})
export class CartErrorFooter {
  private readonly cartService = inject(CartService);

  readonly errorTitle = input<string | null>();
  readonly errorSubTitle = input<string | null>();
  readonly ctaTitle = input<string | null>();
  readonly iconName = input<string | null>();
  /**
   * The transform turns null and undefined into false and a bare attribute into true, so the flags
   * below can be tested as plain booleans.
   */
  readonly isAddressError = input(false, { transform: booleanAttribute });
  readonly isBillingDetailsSetup = input(false, { transform: booleanAttribute });
  readonly hasUnavailableItemsError = input(false, { transform: booleanAttribute });
  readonly cartFooter = input<CartFooterInfo | null>();
  readonly walletSummary = input<WalletSummary | null>();
  readonly discountInfo = input<DiscountInfo | null>();

  readonly handleAddressErrorCTAClick = output<void>();
  readonly handleRemoveAllErrorItemsClick = output<void>();
  readonly handleBillingDetailSetupCTAClick = output<void>();

  protected readonly eventName = CART_ANALYTICS_EVENTS.IMPRESSION.SPLIT_CART;
  /**
   * Read once, when the component is created; a later change of cart id does not reach this field.
   */
  protected readonly cartId = this.cartService.getCartId();
  /**
   * The labels are fixed and do not follow ctaTitle. With one unavailable item ctaTitle may read
   * 'Remove unavailable item', yet 'Remove unavailable items' is still reported, which keeps one
   * label per case.
   */
  protected readonly impression = computed(() => {
    const { ADD_ADDRESS, REMOVE_ALL_ITEMS } = CART_ANALYTICS_OBJECTS.IMPRESSION;
    if (this.isAddressError()) return { object: ADD_ADDRESS, button: 'Add address' };
    if (this.hasUnavailableItemsError())
      return { object: REMOVE_ALL_ITEMS, button: 'Remove unavailable items' };
    return {
      object: CART_ANALYTICS_OBJECTS.CLICK.ADD_BILLING_DETAILS_CLICK,
      button: 'Enter Billing Details',
    };
  });
  /**
   * A list of one entry, bound to the impression's attribute list. It is built again when the
   * footer, wallet or discount input changes, or when impression() picks another case.
   */
  protected readonly attributes = computed(() => [
    cartFooterAttributes({
      cartId: this.cartId,
      cartFooter: this.cartFooter(),
      walletSummary: this.walletSummary(),
      discountInfo: this.discountInfo(),
      buttonText: this.impression().button,
      skus: this.cartService.getSkuInstrumentation(),
    }),
  ]);

  protected handleErrorFooterClick(): void {
    // The branches exclude each other, so one press emits exactly one output. With both an address
    // error and unavailable items, the address comes first.
    if (this.isAddressError()) this.handleAddressErrorCTAClick.emit();
    else if (this.hasUnavailableItemsError() || this.isBillingDetailsSetup())
      this.handleRemoveAllErrorItemsClick.emit();
    else this.handleBillingDetailSetupCTAClick.emit();
  }
}
