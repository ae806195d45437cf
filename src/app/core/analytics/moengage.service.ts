import { Injectable } from '@angular/core';

/** Engagement and push SDK: runs on phones only. */
@Injectable({ providedIn: 'root' })
export class MoengageService {
  initialize(): Promise<void> {
    return Promise.resolve();
  }

  trackLogin(): void {}

  trackSignup(_attributes: { userID: number | string }): void {}

  trackProfileCompleted(_attributes: { userID: number | string }): void {}

  trackAddressChange(_change: {
    address_type: unknown;
    society_id: unknown;
    hub: unknown;
    city: unknown;
  }): void {}

  trackDeliveryCancellation(_order: { type: string; entity_id: number }): void {}

  trackWalletRecharge(_attributes: Record<string, unknown>): void {}

  logout(): void {}

  trackProductListView(_attributes: Record<string, unknown>): void {}

  trackAddToCart(_traits: object): void {}

  trackRemoveFromCart(_traits: object): void {}

  trackInitiateCheckout(
    _lines: readonly object[],
    _walletBalance: number,
    _creditsBalance = 0,
  ): void {}

  trackCompletePurchaseSummary(
    _lines: readonly object[],
    _summary: object | null,
    _isFirstPurchase?: boolean,
  ): void {}

  trackCompletePurchaseDetails(_line: object): void {}
}
