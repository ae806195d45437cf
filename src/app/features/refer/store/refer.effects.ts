/*
 * Carries out the refer requests against the API and reports how they ended as store actions. Each
 * of the three effects waits for its request action, calls the API in an inner stream and ends in
 * a success or an error action, which the reducer needs to leave its fetching state. Fetches use
 * switchMap, so a newer request replaces the one under way, while claims queue up through
 * concatMap. A delight answer also has the cart validated, and a granted claim also refreshes
 * other parts of the app.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import { catchError, concatMap, defaultIfEmpty, map, of, switchMap, tap } from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import { PageErrors } from '../../../core/api/page-errors';
import { fetchNonMandatoryConfigRequest } from '../../../core/config/store/miscellaneous.actions';
import { needs } from '../../../core/api/usable-answer';
import { isEmpty } from '../../../core/text/records';
import { CartService } from '../../cart/cart.service';
import { fetchMiniCartOffersRequestAction } from '../../cart/store/cart.actions';
import { toggleGiftIcon } from '../../home/store/home.actions';
import { readClaimAnswer } from '../claim-answer';
import type { RefereeDelightInfo, RefereeGiftClaimResult, ReferrerInfo } from '../refer.records';
import * as actions from './refer.actions';

/**
 * In a claim, the answer is first brought into one form by readClaimAnswer. If that says
 * isClaimSuccess, the three actions of followGift go out ahead of the success action, so they are
 * dispatched before the result reaches the store. Otherwise the success action goes out alone,
 * carrying the refusal as data.
 */
@Injectable()
export class ReferEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);
  private readonly cartService = inject(CartService);
  private readonly pageErrors = inject(PageErrors);

  /**
   * A null answer becomes an empty record before needs() checks it, so "no data" ends as a success
   * with null, while an answer that is no record, such as a plain text, ends as an error.
   */
  readonly fetchReferrerDataRequestAction$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.fetchReferrerDataRequestAction),
      switchMap(() =>
        this.apiService.get<ReferrerInfo | null>({ path: 'REFERRER_INFO' }).pipe(
          map((answer) => answer ?? {}),
          needs(),
          // An empty one is no landing: the page waits on, then leads home.
          map((answer) => (isEmpty(answer) ? null : (answer as ReferrerInfo))),
          map((data) => actions.referrerDataSuccessAction({ data })),
          catchError((error: unknown) => {
            // Told before the error action goes out. The layout's timer depends on hearing of the
            // failure, since an error state cancels its redirect.
            this.pageErrors.tellRefusal('REFERRER_INFO', error);
            // Caught within the inner stream, so the outer one stays subscribed and serves the
            // next request.
            return of(actions.referrerDataErrorAction({ error }));
          }),
        ),
      ),
    ),
  );

  /**
   * The cart is validated only when an answer arrives: a request that fails or ends empty leaves
   * it alone. Failures are not told to PageErrors here, they just end in the error action.
   */
  readonly fetchRefereeDelightDataRequestAction$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.fetchRefereeDelightDataRequestAction),
      switchMap(() =>
        this.apiService
          .get<RefereeDelightInfo | null>({ path: 'REFEREE_DELIGHT', silent: true })
          .pipe(
            // The gift changes what the cart costs.
            tap(() => this.cartService.validateCart()),
            map((data) => actions.refereeDelightDataSuccessAction({ data })),
            // A silent request that fails ends without a word.
            defaultIfEmpty(actions.refereeDelightDataErrorAction({ error: null })),
            catchError((error: unknown) => of(actions.refereeDelightDataErrorAction({ error }))),
          ),
      ),
    ),
  );

  /** One after the other: a code that was corrected meanwhile counts as well. */
  readonly applyRefereeGiftCodeRequestAction$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.applyRefereeGiftCodeRequestAction),
      concatMap(({ giftCode }) =>
        this.apiService
          .post<RefereeGiftClaimResult | null>({
            path: 'REFEREE_GIFT_CLAIM',
            body: { referralCode: giftCode },
          })
          .pipe(
            map(readClaimAnswer),
            switchMap((data) => [
              ...(data.modalMessage?.isClaimSuccess ? followGift() : []),
              actions.applyRefereeGiftCodeSuccessAction({ data }),
            ]),
            defaultIfEmpty(actions.applyRefereeGiftCodeErrorAction({ error: null })),
            catchError((error: unknown) => of(actions.applyRefereeGiftCodeErrorAction({ error }))),
          ),
      ),
    ),
  );
}

/** What the app showed before the customer had the gift. */
const followGift = (): Action[] => [
  fetchNonMandatoryConfigRequest({ data: {} }),
  fetchMiniCartOffersRequestAction({}),
  toggleGiftIcon({ data: false }),
];
