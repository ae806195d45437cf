/*
 * Connects the account adapter to the edit form. The adapter's streams become signals that feed
 * the layout's inputs, and the form that the layout emits goes back to the adapter's updateUser.
 * The page itself holds no form state.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular';
import { PlatformService } from '../../../core/native/platform.service';
import { AccountAdapter } from '../account.adapter';
import { AccountEditLayout } from './account-edit-layout';

@Component({
  selector: 'account-edit-page',
  imports: [AccountEditLayout],
  template: `
    <account-edit-layout
      [showLoader]="isLoading()"
      [isKnown]="id() !== null"
      [firstName]="firstName()"
      [lastName]="lastName()"
      [email]="email()"
      [mobileNumber]="mobileNumber()"
      [isUpdatingUser]="isUpdatingUser()"
      [userState]="userState()"
      [profileUpdateError]="userError()"
      (handleUpdateUser)="accountAdapter.updateUser($event)"
    />
  `,
})
export class AccountEditPage implements ViewWillEnter {
  protected readonly accountAdapter = inject(AccountAdapter);
  private readonly platformService = inject(PlatformService);

  /**
   * With requireSync the stream must emit as soon as it is subscribed to, or toSignal throws. In
   * return the id can be read in the constructor. Null stands for a profile that isn't known yet.
   */
  protected readonly id = toSignal(this.accountAdapter.id$, { requireSync: true });
  protected readonly isLoading = toSignal(this.accountAdapter.isLoading$, { requireSync: true });
  /**
   * Without requireSync the signal may start as undefined, which the layout's input accepts.
   */
  protected readonly firstName = toSignal(this.accountAdapter.firstName$);
  protected readonly lastName = toSignal(this.accountAdapter.lastName$);
  protected readonly email = toSignal(this.accountAdapter.email$);
  protected readonly mobileNumber = toSignal(this.accountAdapter.showMobileNumber$);
  protected readonly isUpdatingUser = toSignal(this.accountAdapter.isUpdatingUser$, {
    requireSync: true,
  });
  protected readonly userState = toSignal(this.accountAdapter.userState$, { requireSync: true });
  protected readonly userError = toSignal(this.accountAdapter.userError$);

  constructor() {
    // Fetches only when no profile is there, so coming from a page that has loaded it causes no
    // second request.
    if (this.id() === null) this.accountAdapter.fetchAccountData();
  }

  /**
   * Ionic calls this each time the page is about to be shown, also when it returns to a page it
   * kept alive and the constructor doesn't run.
   */
  ionViewWillEnter(): void {
    void this.platformService.setStatusBarCustom('#ffffff', true);
  }
}
