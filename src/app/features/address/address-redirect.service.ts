/*
 * Ends the address flow after a save. It first copies the selected address into AddressService as
 * the start of the next visit, then chooses the destination by the redirect flag: the cart, the
 * first-load flow or the account page. The way to the cart can lead through the billing details.
 * Navigations and config fetches are started without being awaited, so redirect returns before
 * they finish.
 */
import { Injectable, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ROUTES } from '../../core/navigation/routes';
import { RouterService } from '../../core/navigation/router.service';
import { SessionStore } from '../../core/session/session-store';
import { UserService } from '../../core/session/user.service';
import { CartService } from '../cart/cart.service';
import { AddressPageAdapter } from './address-page.adapter';
import { AddressService } from './address.service';
import { AddressOrigin } from './constants/address';

const MAP_PATH = `${ROUTES.ADDRESS.PATH}/${ROUTES.ADDRESS.CHILDREN.MAP.PATH}`;

/** Leads back to where the address flow began, once the address is saved. */
@Injectable({ providedIn: 'root' })
export class AddressRedirect {
  /**
   * Held as a signal so that beginAnew can read the current address at once. inject and toSignal
   * both need the injection context that a field initialiser provides.
   */
  private readonly address = toSignal(inject(AddressPageAdapter).address$, { requireSync: true });
  private readonly addressService = inject(AddressService);
  private readonly cartService = inject(CartService);
  private readonly routerService = inject(RouterService);
  private readonly sessionStore = inject(SessionStore);
  private readonly userService = inject(UserService);

  redirect(): void {
    this.beginAnew();
    switch (this.addressService.getRedirectFlag()) {
      case AddressOrigin.CART:
        this.cartService.validateCart();
        this.returnToCart();
        break;
      case AddressOrigin.GET_USER_LATLONG:
        void this.routerService.handleUserFirstLoadFlow(true, { replaceUrl: true });
        void this.sessionStore.fetchMandatoryConfig();
        break;
      // Any other flag, or none at all, ends on the account page.
      default:
        void this.routerService.goToAccountPage({ replaceUrl: true });
    }
  }

  /** The next visit starts from what was saved. */
  private beginAnew(): void {
    const address = this.address();
    // With no address selected, the initial data in the service stays as it was.
    if (!address) return;
    this.addressService.setInitialAddressData(address);
    this.addressService.setInitialFormData(address);
  }

  private returnToCart(): void {
    // Read before any navigation starts, since the URL changes with it.
    const isOnMap = this.routerService.getCurrentUrl().includes(MAP_PATH);
    if (isOnMap) void this.sessionStore.fetchMandatoryConfig();
    const { email, firstName } = this.userService.getUser();
    const knowsCustomer = email && firstName;
    // Billing details are asked for only when all three hold: the customer is not on the map,
    // email or first name is missing, and the experiment is on. With the experiment on and an
    // empty email, the details page leads to billing, but the map still leads to the cart.
    if (isOnMap || knowsCustomer || !this.addressService.getAddressRevampM1ExperimentIsEnabled()) {
      void this.routerService.goToCartPage({ replaceUrl: true });
    } else {
      void this.routerService.gotoEditBillingDetails({ queryParams: { from: 'address' } });
    }
  }
}
