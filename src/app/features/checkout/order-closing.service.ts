/*
 * Takes the customer from a placed order to the next page: the one for the door photo when the
 * cart asks for it and the experiment is on, else the orders. Leading on also raises a flag that
 * its first reader takes down, so the news is handed out once.
 */
import { Injectable, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { SETTINGS_KEYS } from '../../core/config/settings-keys';
import { SettingsService } from '../../core/config/settings.service';
import { ROUTES } from '../../core/navigation/routes';
import { RouterService } from '../../core/navigation/router.service';
import { CartAdapter } from '../cart/cart.adapter';

/** Leads on from "Order Success!", which stays until the next page stands. */
@Injectable({ providedIn: 'root' })
export class OrderClosingService {
  private readonly cartAdapter = inject(CartAdapter);
  private readonly settingsService = inject(SettingsService);
  private readonly routerService = inject(RouterService);
  /**
   * Undefined until the cart's stream first emits, which counts as no photo.
   */
  private readonly asksForDoorPhoto = toSignal(this.cartAdapter.shouldRedirectToOrderPage$);

  private isOrderNew = false;

  /** Whether an order was placed since this was last asked. */
  takeNewOrder(): boolean {
    const { isOrderNew } = this;
    this.isOrderNew = false;
    return isOrderNew;
  }

  async leadOn(): Promise<void> {
    const wantsDoorPhoto =
      this.asksForDoorPhoto() &&
      this.settingsService.isExperimentOn(SETTINGS_KEYS.ADDRESS_REVAMP_M1);
    // Raised before any navigation, so the page that opens can take it while this method still
    // waits.
    this.isOrderNew = true;
    try {
      await this.routerService.finishFrom(ROUTES.CART.PATH);
      await (wantsDoorPhoto
        ? this.routerService.gotoCreateDeliveryInstructionV2({
            queryParams: { redirectTo: ROUTES.ORDERS.PATH },
            replaceUrl: true,
          })
        : this.routerService.goToOrdersPageRoot({
            queryParams: { fromOrderSuccess: true },
            replaceUrl: true,
          }));
    } finally {
      // Runs after a failed navigation too; the error still reaches the caller.
      this.cartAdapter.clearCheckoutStatus();
    }
  }
}
