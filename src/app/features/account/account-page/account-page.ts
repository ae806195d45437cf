/*
 * Joins the account stores to the layout. The adapter's streams become signals that flow down as
 * inputs, and the layout's two events go back to the adapter as requests. Opening the page asks
 * for fresh data, whose results arrive through the same signals.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular';
import { PlatformService } from '../../../core/native/platform.service';
import { UserService } from '../../../core/session/user.service';
import { AccountAdapter } from '../account.adapter';
import { AccountLayout } from './account-layout';

const STATUS_BAR_COLOUR = '#287C71';

@Component({
  selector: 'account-page',
  imports: [AccountLayout],
  template: `
    <account-layout
      [showLoader]="isLoading()"
      [isWhatsAppOptIn]="isWhatsAppOptIn()"
      [firstName]="firstName()"
      [lastName]="lastName()"
      [email]="email()"
      [mobileNumber]="mobileNumber()"
      [address]="address()"
      [hasAddress]="!!hasAddress()"
      [walletBalance]="walletBalance() ?? 0"
      [referralInfo]="referralInfo()"
      [userState]="userState()"
      [profileUpdateError]="userError()"
      (handleUpdateUser)="accountAdapter.updateUser({ isWhatsAppOptIn: $event })"
      (deleteAccount)="accountAdapter.deleteAccount()"
    />
  `,
})
export class AccountPage implements ViewWillEnter {
  protected readonly accountAdapter = inject(AccountAdapter);
  private readonly platformService = inject(PlatformService);

  /**
   * A store selection emits as soon as it is subscribed to, which requireSync relies on. It takes
   * undefined out of the signal's type, and would throw if the stream had no value yet.
   */
  protected readonly isLoading = toSignal(this.accountAdapter.isLoading$, { requireSync: true });
  protected readonly isWhatsAppOptIn = toSignal(this.accountAdapter.whatsAppOptIn$, {
    requireSync: true,
  });
  protected readonly firstName = toSignal(this.accountAdapter.firstName$);
  protected readonly lastName = toSignal(this.accountAdapter.lastName$);
  protected readonly email = toSignal(this.accountAdapter.email$);
  protected readonly mobileNumber = toSignal(this.accountAdapter.showMobileNumber$);
  protected readonly address = toSignal(this.accountAdapter.address$);
  protected readonly hasAddress = toSignal(this.accountAdapter.hasAddress$);
  /**
   * Null means that no balance is known yet. The template shows 0 in that case, but the
   * constructor still tells the two apart.
   */
  protected readonly walletBalance = toSignal(this.accountAdapter.selectWalletBalance$);
  protected readonly referralInfo = toSignal(this.accountAdapter.referralInfo$);
  protected readonly userState = toSignal(this.accountAdapter.userState$, { requireSync: true });
  protected readonly userError = toSignal(this.accountAdapter.userError$);

  constructor() {
    // For an anonymous user neither request is made. The signals above are set up before the
    // constructor body runs, so walletBalance can be read below at once; a known balance of 0 is
    // not fetched again.
    if (inject(UserService).getIsAnonymousUser()) return;
    this.accountAdapter.fetchAccountData();
    // Home brings it along; who comes by a link hasn't been there.
    if (this.walletBalance() === null) this.accountAdapter.fetchWalletBalance();
  }

  /**
   * Ionic keeps a page alive while another lies on top, so the constructor does not run again on
   * return. This hook does, and sets the colour anew.
   */
  ionViewWillEnter(): void {
    void this.platformService.setStatusBarCustom(STATUS_BAR_COLOUR);
  }
}
