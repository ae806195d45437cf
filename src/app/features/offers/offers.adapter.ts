import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { updateCouponInCartAction } from '../cart/store/cart.actions';
import { selectCartCurrentState, selectCouponAnswer } from '../cart/store/cart.selectors';
import { fetchOfferDetailsRequestAction, fetchOffersRequestAction } from './store/offers.actions';
import * as selectors from './store/offers.selectors';

@Injectable({ providedIn: 'root' })
export class OffersAdapter {
  private readonly store = inject(Store);

  readonly offers$ = this.store.select(selectors.selectOfferSections);
  readonly offerDetails$ = this.store.select(selectors.selectOfferDetails);
  readonly offerDetailsError$ = this.store.select(selectors.selectOfferDetailsError);
  readonly isFetchingOffers$ = this.store.select(selectors.selectIsFetchingOffers);
  readonly isFetchingOffersDetails$ = this.store.select(selectors.selectIsFetchingOffersDetails);
  readonly isOfferApiFailure$ = this.store.select(selectors.selectIsOfferApiFailure);
  readonly cartCurrentState$ = this.store.select(selectCartCurrentState);
  readonly couponAnswer$ = this.store.select(selectCouponAnswer);

  fetchCartOffers(): void {
    this.store.dispatch(fetchOffersRequestAction());
  }

  fetchOffersDetails(): void {
    this.store.dispatch(fetchOfferDetailsRequestAction());
  }

  updateCouponInCart(couponCode: string): void {
    this.store.dispatch(updateCouponInCartAction({ couponCode }));
  }
}
