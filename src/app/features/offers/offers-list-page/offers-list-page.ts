import { Component, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular';
import { StartUp } from '../../../core/session/session-ports';
import { OffersAdapter } from '../offers.adapter';
import { OffersListLayout } from './offers-list-layout';

@Component({
  selector: 'offers-list-page',
  imports: [OffersListLayout],
  template: `
    <offers-list-layout
      [offersList]="offersList()"
      [isFetchingOffers]="isFetchingOffers()"
      [cartCurrentState]="cartCurrentState()"
      [hasFailed]="hasFailed()"
      [couponAnswer]="couponAnswer()"
      (handleApplyClick)="applyCouponCode($event)"
      (handleRetry)="adapter.fetchCartOffers()"
    />
  `,
})
export class OffersListPage implements ViewWillEnter {
  protected readonly adapter = inject(OffersAdapter);

  protected readonly offersList = toSignal(this.adapter.offers$, { requireSync: true });
  protected readonly isFetchingOffers = toSignal(this.adapter.isFetchingOffers$, {
    requireSync: true,
  });
  protected readonly cartCurrentState = toSignal(this.adapter.cartCurrentState$, {
    requireSync: true,
  });
  protected readonly hasFailed = toSignal(this.adapter.isOfferApiFailure$, { requireSync: true });
  protected readonly couponAnswer = toSignal(this.adapter.couponAnswer$, { requireSync: true });

  constructor() {
    // After a reload the cart comes back later than the page.
    inject(StartUp)
      .postLoadInitializeDone$.pipe(takeUntilDestroyed())
      .subscribe(() => this.adapter.fetchCartOffers());
  }

  /** Also for who comes back with what was missing for an offer. */
  ionViewWillEnter(): void {
    this.adapter.fetchCartOffers();
  }

  protected applyCouponCode(code: string): void {
    this.adapter.updateCouponInCart(code);
  }
}
