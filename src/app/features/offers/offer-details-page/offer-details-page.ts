import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { OffersAdapter } from '../offers.adapter';
import { OffersDetailsLayout } from './offers-details-layout';

@Component({
  selector: 'offer-details-page',
  imports: [OffersDetailsLayout],
  template: `
    <offers-details-layout
      [offerDetails]="offerDetails()"
      [isLoading]="isLoading()"
      [errorText]="errorText()"
    />
  `,
})
export class OfferDetailsPage {
  private readonly adapter = inject(OffersAdapter);

  protected readonly offerDetails = toSignal(this.adapter.offerDetails$);
  protected readonly errorText = toSignal(this.adapter.offerDetailsError$);
  protected readonly isLoading = toSignal(this.adapter.isFetchingOffersDetails$, {
    requireSync: true,
  });

  constructor() {
    this.adapter.fetchOffersDetails();
  }
}
