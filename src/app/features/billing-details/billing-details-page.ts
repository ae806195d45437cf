/*
 * Connects the billing form to the account: the adapter's streams become signals for the layout's
 * inputs, and the submitted form goes back to the adapter's updateUser.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { queryParam } from '../../core/navigation/route-params';
import { AccountAdapter } from '../account/account.adapter';
import { BillingDetailsLayout } from './billing-details-layout';

@Component({
  selector: 'billing-details-page',
  imports: [BillingDetailsLayout],
  template: `
    <billing-details-layout
      [user]="user()"
      [from]="from"
      [isUpdatingUser]="isUpdatingUser()"
      [userState]="userState()"
      [profileUpdateError]="userError()"
      (handleUpdateUser)="accountAdapter.updateUser($event)"
    />
  `,
})
export class BillingDetailsPage {
  protected readonly accountAdapter = inject(AccountAdapter);

  protected readonly from = queryParam('from');
  protected readonly user = toSignal(this.accountAdapter.user$);
  /**
   * With requireSync the stream must emit on subscription, otherwise Angular throws; in return the
   * type has no undefined.
   */
  protected readonly isUpdatingUser = toSignal(this.accountAdapter.isUpdatingUser$, {
    requireSync: true,
  });
  protected readonly userState = toSignal(this.accountAdapter.userState$, { requireSync: true });
  /**
   * Undefined until the stream first emits, which the layout takes for no error.
   */
  protected readonly userError = toSignal(this.accountAdapter.userError$);
}
