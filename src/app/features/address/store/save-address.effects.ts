/*
 * Sends addresses and delivery instructions to the server, each kind in its own queue, and turns
 * every answer into store actions. A saved address is reported to analytics, then compared with
 * the one it replaces to decide whether the cart and the sku data must be renewed. A refusal or a
 * lost request for an address shows a toast and leads to a failure action instead. Instructions
 * show no toast here, and only the outcome that leaves none waiting is passed on.
 */
import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import { type Observable, catchError, concatMap, filter, map, of, switchMap, tap } from 'rxjs';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { MoengageService } from '../../../core/analytics/moengage.service';
import { createApiErrorRecord } from '../../../core/api/api-error';
import { ApiService } from '../../../core/api/api.service';
import { refusalOf } from '../../../core/api/refusal';
import { updateIsUserNSA } from '../../../core/config/store/miscellaneous.actions';
import {
  isFlagOn,
  selectAppFeatureConfig,
} from '../../../core/config/store/miscellaneous.selectors';
import { TOAST_TEXTS } from '../../../core/constants/toast-texts';
import { isRecord } from '../../../core/text/records';
import { ToastService } from '../../../core/ui/toast.service';
import { CartService } from '../../cart/cart.service';
import { fetchRefereeDelightDataRequestAction } from '../../refer/store/refer.actions';
import { updateUserHasAddress } from '../../user/store/user.actions';
import { type Address, AddressCurrentState, type AddressRequestBody } from '../address.records';
import { ADDRESS_ANALYTICS } from '../constants/address-analytics';
import { AddressType } from '../constants/address';
import * as actions from './address.actions';
import { selectSelectedAddress } from './address.selectors';

/** Saves the address, then brings up to date what depends on where the customer lives. */
@Injectable()
export class SaveAddressEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly apiService = inject(ApiService);
  private readonly cartService = inject(CartService);
  private readonly toastService = inject(ToastService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly moengageService = inject(MoengageService);

  private readonly selected = this.store.selectSignal(selectSelectedAddress);
  private readonly config = this.store.selectSignal(selectAppFeatureConfig);

  /** One after the other: a correction made meanwhile is what the server keeps. */
  readonly createAddress$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.createAddressRequestAction),
      concatMap(({ payload }) => {
        // Read when this save gets its turn, not when it was requested, so it is compared with
        // what the save before it left in the store.
        const previous = this.selected();
        return this.apiService
          .post<Address>({
            path: 'CREATE_ADDRESS',
            body: payload.data,
            queryParams: payload.meta,
            // The app's own error page would take away the form that the customer has filled in.
            useCustomErrorHandler: true,
          })
          .pipe(
            switchMap((answer) => {
              // A request can succeed and still carry a refusal, as with statusCode 1 and a
              // message. The server's own text then goes both to the toast and to the store.
              const message = refusalOf(answer);
              if (message) return this.fail({ statusCode: answer.statusCode, message }, message);
              // Saved without saying how: the account brings it, and nothing says that it moved.
              const address = isRecord(answer.data) ? answer.data : (previous ?? {});
              // If the answer has no record, the previous address stands in for it. Both hubs are
              // then the same, so no move is found.
              this.report(address, previous, payload.data);
              return this.followUp(address, previous);
            }),
            catchError((error: Partial<HttpErrorResponse>) => {
              // Errors thrown while handling the answer end here too, without a status or url,
              // hence the fallback. Caught inside the single save, the error leaves the queue
              // alive for the next one.
              const record = createApiErrorRecord(error.status, error.url ?? '', 'CREATE_ADDRESS');
              return this.fail(record, TOAST_TEXTS.ADDRESS.ERROR);
            }),
          );
      }),
    ),
  );

  /**
   * Requests not yet answered: raised before the queue, lowered once per outcome. With two sent it
   * stands at 2; the first outcome makes it 1 and is held back, the second makes it 0 and passes.
   * This relies on every call giving exactly one outcome, which is why the error is turned into an
   * action before the count goes down.
   */
  private waitingInstructions = 0;

  /** One after the other, as above; a page waits for the last, which is its own. */
  readonly createDeliveryInstruction$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.createDeliveryInstructionRequestAction),
      tap(() => this.waitingInstructions++),
      concatMap(({ payload }) =>
        this.apiService
          .post({
            path: 'CREATE_DELIVERY_INSTRUCTIONS',
            body: payload.data,
            // As above: the photos stay on their page.
            useCustomErrorHandler: true,
          })
          .pipe(
            map((answer) => {
              // The refusal text travels in the failure action alone, for the page to show.
              const message = refusalOf(answer);
              return message
                ? actions.createDeliveryInstructionRequestFailureAction({
                    statusCode: answer.statusCode,
                    message,
                  })
                : actions.createDeliveryInstructionRequestSuccessAction({
                    payload: { state: AddressCurrentState.NO_ACTION },
                  });
            }),
            catchError(({ status }: Partial<HttpErrorResponse>) =>
              of(actions.createDeliveryInstructionRequestFailureAction({ statusCode: status })),
            ),
            filter(() => --this.waitingInstructions === 0),
          ),
      ),
    ),
  );

  /**
   * The toast isn't waited for; the failure action goes out at once.
   */
  private fail(failure: actions.AddressFailure, text: string): Observable<Action> {
    void this.toastService.present(text, { cssClass: 'vexaToastUpperBottom' });
    return of(actions.createAddressRequestFailureAction(failure));
  }

  /**
   * The cart calls run right away, while the actions are emitted once the caller subscribes.
   */
  private followUp(address: Address, previous: Address | null): Observable<Action> {
    const isEligibleForGift = isFlagOn(this.config()['refereeEligibleForGift']);
    // Only a customer who already had a hub can move: from hub 1 to hub 2 counts, a first address
    // doesn't.
    const hasHubChanged = Boolean(previous?.hub?.id) && address.hub?.id !== previous?.hub?.id;
    if (isEligibleForGift) this.cartService.refreshMiniCart();
    if (hasHubChanged) this.cartService.clearCartFromDB();
    // Sent with every successful save, moved or not, so this state is no proof of a change of hub.
    const state = AddressCurrentState.REFRESHING_ON_HUB_CHANGE;
    // Emitted in this order. The sku refresh comes last, so the store already holds the new
    // address by then. An address of type SKIP leaves the isNsaCustomer flag as it is.
    return of(
      updateUserHasAddress({ hasAddress: true }),
      ...(isEligibleForGift ? [fetchRefereeDelightDataRequestAction()] : []),
      ...(address.type === AddressType.SKIP ? [] : [updateIsUserNSA({ isNsaCustomer: false })]),
      actions.createAddressRequestSuccessAction({ payload: { address, state } }),
      ...(hasHubChanged ? [actions.refreshSkuAfterCreateAddress()] : []),
    );
  }

  /**
   * The gps readings come from the request body, everything else from the saved address. Hub and
   * city are reported by id where they have one, otherwise as they are.
   */
  private report(address: Address, previous: Address | null, { gps }: AddressRequestBody): void {
    this.moengageService.trackAddressChange({
      address_type: address.type,
      society_id: address.societyId,
      hub: address.hub?.id ?? address.hub,
      city: address.city?.id ?? address.city,
    });
    // Missing coordinates are reported as 0, and so are accuracy and staleness without gps data,
    // so a 0 in the report may mean unknown.
    const { latitude = 0, longitude = 0 } = address.location?.latLong ?? {};
    const { OBJECT_NAME, EVENT_NAME } = ADDRESS_ANALYTICS.IMPRESSION.ADDRESS_SAVED_LOCATION_DATA;
    this.analyticsService.trackImpression({
      object_name: OBJECT_NAME,
      event_name: EVENT_NAME,
      attribute1: JSON.stringify({
        address_id: address.id,
        latitude,
        longitude,
        accuracy: gps?.accuracy ?? 0,
        gpsStatus: gps?.isGPSOn ?? false,
        staleness: gps?.staleness ?? 0,
        address_flow: previous?.type === AddressType.SKIP ? 'create' : 'update',
      }),
    });
  }
}
