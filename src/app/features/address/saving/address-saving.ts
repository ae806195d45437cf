/*
 * Sends the address of the form, waits for the answer to this very request, and then redirects.
 * The save gets a number from the adapter, and an effect compares it with the last one answered in
 * the store. A refusal opens the way for another try; an acceptance counts once the state is back
 * at rest, and a timer then starts the redirect. If the page is left before that, the timer is
 * cleared and the cart check takes over.
 */
import { Injectable, effect, inject, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { CentralModalService } from '../../../core/ui/central-modal.service';
import { whileInFront } from '../../../core/ui/while-in-front';
import { AddressPageAdapter } from '../address-page.adapter';
import { AddressRedirect } from '../address-redirect.service';
import { getAddressRequestData, getModifiedAddress } from '../address-request';
import { AddressCurrentState, type AddressSaves } from '../address.records';
import { AddressService } from '../address.service';
import { AddressOrigin } from '../constants/address';
import { CartAfterSave } from './cart-after-save';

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
  private readonly cartAfterSave = inject(CartAfterSave);

  private readonly state = toSignal(this.adapter.addressState$, { requireSync: true });
  private readonly saves = toSignal(this.adapter.saves$, { requireSync: true });
  private readonly buildings = toSignal(this.adapter.buildings$);

  readonly isSaving = signal(false);
  readonly isSaved = signal(false);

  private modalId?: string;
  /**
   * Number of the last save sent from here; answers to lower numbers belong to earlier saves.
   */
  private number = 0;
  private isFromCart = false;
  private redirecting?: ReturnType<typeof setTimeout>;

  constructor() {
    effect(() => {
      const [state, saves] = [this.state(), this.saves()];
      // Only state and saves should start the effect. Untracked, the signals that follow reads
      // don't become triggers as well.
      untracked(() => this.follow(state, saves));
    });
    whileInFront(() => () => this.leave());
  }

  /** Asked for twice it saves once. The modal tells how far it is. */
  save(modalId?: string): void {
    // The second condition covers the time after success, when isSaving is false again but the
    // redirect is still to come.
    if (this.isSaving() || this.redirecting) return;
    const working = this.addressService.getAddressData();
    const form = this.addressService.getFormData(working.formAddressType);
    const body = getAddressRequestData(getModifiedAddress(working, form, this.buildings()));
    // Without a body nothing has changed yet: no modal opens and the signals keep their values.
    if (!body) return;
    this.modalId = modalId;
    // Read now, because the next page may have set a flag of its own by the time this one is left.
    this.isFromCart = this.addressService.getRedirectFlag() === AddressOrigin.CART;
    this.isSaved.set(false);
    this.isSaving.set(true);
    if (modalId) this.centralModalService.open(modalId);
    const context = `${body.type}-${this.addressService.getAddressContext()}`;
    this.number = this.adapter.updateAddress(body, { context });
    this.addressService.removeAddressDataKey('gps');
  }

  private follow(state: AddressCurrentState, { answered, isAccepted }: AddressSaves): void {
    // With number 2 and answered 1 the answer is that of an earlier save, so this one goes on
    // waiting.
    if (!this.isSaving() || answered < this.number) return;
    if (!isAccepted) {
      this.isSaving.set(false);
      // A refusal closes the modal here; after a success it stays open for the reading time.
      if (this.modalId) this.centralModalService.close(this.modalId);
    } else if (state === AddressCurrentState.NO_ACTION) this.succeed();
  }

  private succeed(): void {
    this.isSaving.set(false);
    this.isSaved.set(true);
    const readingTime = this.modalId ? READING_MS : 0;
    this.redirecting = setTimeout(() => {
      // Cleared before the redirect, so that leaving through it finds nothing pending and doesn't
      // start the cart check.
      this.redirecting = undefined;
      this.addressRedirect.redirect();
    }, readingTime);
  }

  /** Who has gone elsewhere meanwhile isn't pulled back; the cart still learns of the address. */
  private leave(): void {
    // Before a save, after a refusal and after the redirect there is nothing to clean up.
    if (!this.isSaving() && !this.redirecting) return;
    clearTimeout(this.redirecting);
    this.redirecting = undefined;
    // The number lets the check refer to this save, whose answer may still be on its way.
    if (this.isFromCart) this.cartAfterSave.check(this.number);
  }
}
