import { Injectable, effect, inject, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { CentralModalService } from '../../../core/ui/central-modal.service';
import { whileInFront } from '../../../core/ui/while-in-front';
import { CartAdapter } from '../../cart/cart.adapter';
import { AddressPageAdapter } from '../address-page.adapter';
import { AddressRedirect } from '../address-redirect.service';
import { getAddressRequestData, getModifiedAddress } from '../address-request';
import { AddressCurrentState } from '../address.records';
import { AddressService } from '../address.service';
import { AddressOrigin } from '../constants/address';

const READING_MS = 1000;

/**
 * A page's own save, from the tap to the way back to where the flow began. Other pages of the flow
 * stay alive below this one and watch the same store: each follows only what it has sent itself.
 */
@Injectable()
export class AddressSaving {
  private readonly adapter = inject(AddressPageAdapter);
  private readonly addressService = inject(AddressService);
  private readonly addressRedirect = inject(AddressRedirect);
  private readonly centralModalService = inject(CentralModalService);
  private readonly cartAdapter = inject(CartAdapter);

  private readonly state = toSignal(this.adapter.addressState$, { requireSync: true });
  private readonly error = toSignal(this.adapter.errorMsg$);
  private readonly buildings = toSignal(this.adapter.buildings$);

  readonly isSaving = signal(false);
  readonly isSaved = signal(false);

  private modalId?: string;
  /** The state returns to rest after other requests too; only this tells that the save went well. */
  private isAccepted = false;
  private redirecting?: ReturnType<typeof setTimeout>;

  constructor() {
    effect(() => {
      const [state, error] = [this.state(), this.error()];
      untracked(() => this.follow(state, error));
    });
    whileInFront(() => () => this.stopRedirecting());
  }

  /** Asked for twice it saves once. The modal tells how far it is. */
  save(modalId?: string): void {
    if (this.isSaving() || this.redirecting) return;
    const working = this.addressService.getAddressData();
    const form = this.addressService.getFormData(working.formAddressType);
    const body = getAddressRequestData(getModifiedAddress(working, form, this.buildings()));
    if (!body) return;
    this.modalId = modalId;
    this.isAccepted = false;
    this.isSaved.set(false);
    this.isSaving.set(true);
    if (modalId) this.centralModalService.open(modalId);
    const context = `${body.type}-${this.addressService.getAddressContext()}`;
    this.adapter.updateAddress(body, { context });
    this.addressService.removeAddressDataKey('gps');
  }

  private follow(state: AddressCurrentState, error: unknown): void {
    if (!this.isSaving()) return;
    if (state === AddressCurrentState.REFRESHING_ON_HUB_CHANGE) this.isAccepted = true;
    if (state !== AddressCurrentState.NO_ACTION) return;
    if (this.isAccepted) this.succeed();
    else if (error) {
      this.isSaving.set(false);
      if (this.modalId) this.centralModalService.close(this.modalId);
    }
  }

  private succeed(): void {
    this.isSaving.set(false);
    this.isSaved.set(true);
    const readingTime = this.modalId ? READING_MS : 0;
    this.redirecting = setTimeout(() => {
      this.redirecting = undefined;
      this.addressRedirect.redirect();
    }, readingTime);
  }

  /** Who has gone elsewhere meanwhile isn't pulled back; the cart still learns of the address. */
  private stopRedirecting(): void {
    if (!this.redirecting) return;
    clearTimeout(this.redirecting);
    this.redirecting = undefined;
    if (this.addressService.getRedirectFlag() === AddressOrigin.CART) {
      this.cartAdapter.validateCart();
    }
  }
}
