/*
 * Carries out the account's requests and spreads their results to the account, user, address and
 * cart stores. Each request catches its errors inside the inner stream, so one failure does not
 * end the effect for later actions. The way requests overlap differs: a newer fetch replaces an
 * older one, updates queue up, and a repeated deletion is ignored while one is running. An
 * accepted deletion ends in a delayed logout.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { DestroyRef, Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import {
  EMPTY,
  type Observable,
  catchError,
  concatMap,
  exhaustMap,
  filter,
  map,
  of,
  switchMap,
  withLatestFrom,
} from 'rxjs';
import { AppsFlyerService } from '../../../core/analytics/apps-flyer.service';
import { MoengageService } from '../../../core/analytics/moengage.service';
import { API_ERROR_CODES } from '../../../core/api/api-status';
import { ApiService } from '../../../core/api/api.service';
import { refusalOf } from '../../../core/api/refusal';
import { PageErrors } from '../../../core/api/page-errors';
import { needs } from '../../../core/api/usable-answer';
import { TOAST_TEXTS } from '../../../core/constants/toast-texts';
import { ROUTES } from '../../../core/navigation/routes';
import { RouterService } from '../../../core/navigation/router.service';
import { AuthService } from '../../../core/session/auth.service';
import type { Customer } from '../../../core/session/customer.records';
import { UserService } from '../../../core/session/user.service';
import { ToastService } from '../../../core/ui/toast.service';
import { type Address, AddressCurrentState } from '../../address/address.records';
import { AddressService } from '../../address/address.service';
import {
  createAddressRequestSuccessAction,
  fetchAddressRequestSuccessAction,
  refreshDataAfterCreateAddressDone,
} from '../../address/store/address.actions';
import { selectAddressState } from '../../address/store/address.selectors';
import { changeIsBillingDetailsSetup } from '../../cart/store/cart.actions';
import { updateUser } from '../../user/store/user.actions';
import { selectUser } from '../../user/store/user.selectors';
import * as actions from './account.actions';
import { selectAccountEmail } from './account.selectors';

const SIGN_IN_AGAIN = 'Please re-login to explore the app';
/**
 * Time between a toast and the logout that follows it, 2 seconds, so that the message can be read
 * first.
 */
const READING_TIME_MS = 2000;
const PROFILE_FORM = `/${ROUTES.ACCOUNT.PATH}/${ROUTES.ACCOUNT.CHILDREN.EDIT.PATH}`;
const OVER_THE_BAR = { cssClass: 'vexaToastUpperBottom' };

/**
 * Every part is optional, and the whole answer may be null; spread fills the gaps.
 */
interface UpdatedProfile {
  customer?: Customer | null;
  isInitialNameUpdate?: boolean;
}

@Injectable()
export class AccountEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly apiService = inject(ApiService);
  private readonly addressService = inject(AddressService);
  private readonly userService = inject(UserService);
  /**
   * Held as signals, this and heldUser can be read at the moment an answer arrives, without
   * subscribing.
   */
  private readonly addressState = this.store.selectSignal(selectAddressState);
  private readonly heldUser = this.store.selectSignal(selectUser);
  private readonly routerService = inject(RouterService);
  private readonly pageErrors = inject(PageErrors);
  private readonly authService = inject(AuthService);
  private readonly toastService = inject(ToastService);
  private readonly appsFlyerService = inject(AppsFlyerService);
  private readonly moengageService = inject(MoengageService);
  /**
   * Kept so that a pending logout can be cancelled when the effects are destroyed.
   */
  private logoutTimer?: ReturnType<typeof setTimeout>;

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.logoutTimer));
  }

  /** The server fills in what depends on where the customer lives. */
  readonly fetchAfterAddress$ = createEffect(() =>
    this.actions$.pipe(
      ofType(createAddressRequestSuccessAction),
      map(() => actions.fetchAccountDataRequestAction()),
    ),
  );

  /** The save ends with the account's new address; without one it must end all the same. */
  readonly endAddressSave$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.fetchAccountDataErrorAction, actions.fetchAccountDataRequestSuccessAction),
      filter((action) => !('payload' in action && action.payload.address)),
      filter(() => this.addressState() === AddressCurrentState.REFRESHING_ON_HUB_CHANGE),
      map(() => refreshDataAfterCreateAddressDone()),
    ),
  );

  /**
   * With switchMap only the latest fetch counts. That matters after an address is created, when
   * fetchAfterAddress$ may start a fetch while another is running: the older answer is dropped.
   * The actions that takeIn returns as an array are emitted one by one, in order.
   */
  readonly fetchAccountData$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.fetchAccountDataRequestAction),
      switchMap(() =>
        this.apiService
          .get<{ customer?: Customer | null }>({ path: 'ACCOUNT', queryParams: { address: true } })
          .pipe(
            needs(),
            // Without a word of the customer, what is known of them stays.
            map(({ customer }): Partial<Customer> => customer ?? {}),
            needs(),
            switchMap((customer) => this.takeIn(customer)),
            catchError((error: unknown) => {
              // Also reached when takeIn throws, since it runs inside the same inner stream.
              this.pageErrors.tellRefusal('ACCOUNT', error);
              // Besides recording the failure, this action lets endAddressSave$ finish an address
              // save that is waiting for the refreshed account.
              return of(actions.fetchAccountDataErrorAction({ error }));
            }),
          ),
      ),
    ),
  );

  /** One after the other: what the customer changed last is what the server keeps. */
  readonly updateUserEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.updateProfileRequestAction),
      map(({ user }) => ({ user, wasInForm: this.isInForm() })),
      concatMap(({ user, wasInForm }) =>
        this.apiService
          .put<UpdatedProfile | null>({
            path: 'ACCOUNT',
            body: user,
            silent: false,
            useCustomErrorHandler: true,
          })
          .pipe(
            switchMap((profile) => this.spread(user, profile)),
            catchError((error: unknown) => {
              // The form itself tells only who has stayed.
              if (wasInForm && !this.isInForm()) {
                // Shown only if the save began in the form and the customer has left it since, for
                // example by going back while the request ran. An update from elsewhere, such as
                // the WhatsApp switch, gets no toast from here.
                void this.toastService.present(TOAST_TEXTS.PROFILE.ERROR, OVER_THE_BAR);
              }
              return of(actions.updateProfileRequestFailureAction({ error }));
            }),
          ),
      ),
    ),
  );

  /**
   * The email is the one in the store when the request is made. exhaustMap drops further requests
   * while one is running, so a double tap posts once. An answer that arrives normally can still be
   * a refusal, hence the check before the deletion counts as accepted.
   */
  readonly deleteAccount$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.deleteAccountRequestAction),
      withLatestFrom(this.store.select(selectAccountEmail)),
      exhaustMap(([, email]) =>
        this.apiService
          .post({ path: 'ACCOUNT_DELETE', body: { email }, useCustomErrorHandler: true })
          .pipe(
            map((answer) =>
              refusalOf(answer) ? this.deletionFailed(answer) : this.deletionAccepted(),
            ),
            catchError((error: unknown) => this.deletionLost(error)),
          ),
      ),
    ),
  );

  /**
   * Asked twice for each save: before it joins the queue and again on failure. Matching the start
   * of the URL lets query parameters through.
   */
  private isInForm(): boolean {
    return this.routerService.getCurrentUrl().startsWith(PROFILE_FORM);
  }

  /**
   * Decides which stores learn of a fetched customer. Without an address only the account does.
   * With one, the address store is told too, unless the address flow is already waiting for its
   * own fetch. The address service is filled outside the flow, or inside it when nothing is saved
   * there yet.
   */
  private takeIn(customer: Partial<Customer>): Action[] {
    const success = actions.fetchAccountDataRequestSuccessAction({ payload: customer });
    if (!customer.address) return [success];
    const address = customer.address as Address;
    // The closing slash limits this to pages below the address path; the path by itself does not
    // count.
    const isInAddressFlow = this.routerService
      .getCurrentUrl()
      .startsWith(`/${ROUTES.ADDRESS.PATH}/`);
    // What the flow has asked for itself is still to come, and fills its pages.
    const isAsked = this.addressState() === AddressCurrentState.FETCHING_ADDRESS;
    if (isInAddressFlow && isAsked) return [success];
    // What was typed there, and the place on the map, are the customer's.
    if (!isInAddressFlow || !this.addressService.getAddressData('savedAddress')) {
      // Overwriting these in the middle of the flow would discard the customer's entries, so there
      // it happens only when savedAddress is empty.
      this.addressService.setInitialAddressData(address);
      this.addressService.setInitialFormData(address);
    }
    // The account's own success goes first. As its payload has an address, endAddressSave$ stays
    // quiet and leaves the end of the save to the address action.
    return [success, fetchAddressRequestSuccessAction({ payload: address })];
  }

  /** What was sent is saved, whether or not the server repeats it. */
  private spread(sent: Partial<Customer>, profile: UpdatedProfile | null): Action[] {
    // If the server sends no customer, the sent fields are laid over the held user: a held first
    // name "A" with an email, updated by first name "B", gives "B" with the same email. Spreading
    // a null user adds nothing, so that case holds the sent fields alone.
    const customer = profile?.customer ?? ({ ...this.heldUser(), ...sent } as Customer);
    // Registration is tracked only when the server marks this as the first naming and the customer
    // has both an id and a mobile number, so later edits do not count again.
    if (profile?.isInitialNameUpdate && customer.id && customer.mobileNumber) {
      this.appsFlyerService.trackRegistration();
      this.moengageService.trackProfileCompleted({ userID: customer.id });
    }
    // Runs before the actions are returned, so the service has been told by the time the stores
    // hear of the change.
    this.userService.setUser(customer);
    // The account store gets only what the server returned or what was sent, while the user store
    // gets the complete customer.
    return [
      actions.updateProfileRequestSuccessAction({ user: profile?.customer ?? sent }),
      updateUser({ data: customer }),
      changeIsBillingDetailsSetup(),
    ];
  }

  /** Told here, not by the account page: the customer may have gone on to another. */
  private deletionAccepted(): Action {
    void this.toastService.present(TOAST_TEXTS.DELETE_ACCOUNT.SUCCESS, OVER_THE_BAR);
    // The toast is already up, and the logout follows after the reading time while the success
    // action goes out at once.
    this.signOutSoon();
    return actions.deleteAccountSuccessRequestAction();
  }

  /**
   * Shared by a refusal in the answer and by a failed request, so error may be either the answer
   * itself or what was thrown.
   */
  private deletionFailed(error: unknown): Action {
    void this.toastService.present(TOAST_TEXTS.DELETE_ACCOUNT.ERROR, OVER_THE_BAR);
    return actions.deleteAccountFailureRequestAction({ error });
  }

  /**
   * Sorts failed requests by HTTP status. An error that did not come from HTTP has no status and
   * is treated as an ordinary failure.
   */
  private deletionLost(error: unknown): Observable<Action> {
    const status = error instanceof HttpErrorResponse ? error.status : undefined;
    if (status !== API_ERROR_CODES.MISSING_TOKEN) return of(this.deletionFailed(error));
    void this.toastService.present(SIGN_IN_AGAIN);
    this.signOutSoon();
    // The customer is about to be signed out, so neither a success nor a failure action follows.
    return EMPTY;
  }

  /**
   * Returns at once; the logout runs later from the timer, unless the effects are destroyed before
   * then.
   */
  private signOutSoon(): void {
    this.logoutTimer = setTimeout(() => this.authService.logout(), READING_TIME_MS);
  }
}
