import {
  Component,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaButton } from '../../../shared/button/vexa-button';
import { CategoryHeader } from '../../../shared/category-header/category-header';
import { VexaFormError } from '../../../shared/form-error/vexa-form-error';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaInput } from '../../../shared/input/vexa-input';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import { Shimmer } from '../../../shared/shimmer/shimmer';
import { VexaText } from '../../../shared/text/vexa-text';
import { CartCurrentState, type CouponAnswer } from '../../cart/cart.records';
import { CartService } from '../../cart/cart.service';
import { OFFERS_ANALYTICS } from '../offers-analytics';
import type { OfferSection } from '../offers.records';
import { OfferTile } from './offer-tile';

@Component({
  selector: 'offers-list-layout',
  imports: [
    CategoryHeader,
    OfferTile,
    Shimmer,
    VexaButton,
    VexaFormError,
    VexaIcon,
    VexaInput,
    VexaModal,
    VexaText,
  ],
  templateUrl: './offers-list-layout.html',
  styleUrl: './offers-list-layout.css',
})
export class OffersListLayout {
  protected readonly routerService = inject(RouterService);
  private readonly cartService = inject(CartService);

  readonly offersList = input<OfferSection[]>([]);
  readonly isFetchingOffers = input(false);
  readonly cartCurrentState = input<CartCurrentState>(CartCurrentState.NO_ACTION);
  readonly hasFailed = input(false);
  readonly couponAnswer = input<CouponAnswer | null>(null);
  readonly handleApplyClick = output<string>();
  readonly handleRetry = output<void>();

  protected readonly couponCode = signal('');
  /** Why the typed code was refused. */
  protected readonly codeError = signal('');
  /** Why a picked offer was refused. */
  protected readonly modalErrorText = signal('');
  protected readonly isApplying = computed(
    () => this.cartCurrentState() === CartCurrentState.UPDATING_CART,
  );
  private lastApply?: { code: string; fromManualInput: boolean };

  protected readonly inputClick = OFFERS_ANALYTICS.CLICK.COUPON_INPUT_BOX_CLICK;
  protected readonly inputAttributes = computed(() => [
    JSON.stringify({
      cart_id: this.cartService.getCartId(),
      error_state: this.codeError(),
      offer_result_count: this.offersList().flatMap(({ offers }) => offers ?? []).length,
    }),
  ]);

  constructor() {
    effect(() => {
      const answer = this.couponAnswer();
      if (answer) untracked(() => this.heed(answer));
    });
  }

  protected handleInputChange(text: string): void {
    this.codeError.set('');
    this.couponCode.set(text.toUpperCase());
  }

  protected applyClick(code: string, fromManualInput: boolean): void {
    if (!code || this.isApplying()) return;
    this.codeError.set('');
    this.lastApply = { code, fromManualInput };
    this.handleApplyClick.emit(code);
  }

  /** Coupons are also tried, and the cart is checked, from elsewhere. */
  private heed({ couponCode, isApplied, message }: CouponAnswer): void {
    if (couponCode !== this.lastApply?.code) return;
    const { fromManualInput } = this.lastApply;
    this.lastApply = undefined;
    if (isApplied) void this.routerService.goToCartPage({ queryParams: { offerName: couponCode } });
    else (fromManualInput ? this.codeError : this.modalErrorText).set(message);
  }
}
