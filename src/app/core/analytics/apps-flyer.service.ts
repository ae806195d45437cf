import { Injectable } from '@angular/core';

/** Attribution and deep links: run on phones only. */
@Injectable({ providedIn: 'root' })
export class AppsFlyerService {
  initialize(_delayInAppNavigation: boolean): Promise<void> {
    return Promise.resolve();
  }

  setDelayInAppNavigationStatus(_delayed: boolean): void {}

  trackSignup(_customerId: number | string): void {}

  trackRegistration(_method?: string): void {}
  trackWalletScreenView(): void {}

  trackReferral(_referral: Record<string, unknown>): void {}

  trackAddressScreenView(): void {}

  trackCatalogListView(_attributes: Record<string, unknown>): void {}

  trackAddToCart(_line: object): void {}

  trackRemoveFromCart(_line: object): void {}

  trackInitiatedCheckout(_lines: readonly object[]): void {}

  trackPurchase(_lines: readonly object[]): void {}

  trackFirstOrder(_lines: readonly object[], _firstPurchase: object): void {}

  trackGenericEvent(_name: string, _lines: readonly object[]): void {}
}
