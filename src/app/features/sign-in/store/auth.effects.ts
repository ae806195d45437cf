/*
 * Turns the requests for a code and for its check into API calls, and their outcomes into actions
 * for the store. Errors are caught inside each inner stream, so that one failed call doesn't end
 * the effect for later ones. A newer code request replaces the one before, whereas a running check
 * ignores further checks until it is answered or a new code is requested. An accepted code leads
 * through `startSession`, which sets up the session and starts loading the configuration.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import {
  type Observable,
  catchError,
  defer,
  exhaustMap,
  map,
  of,
  switchMap,
  takeUntil,
} from 'rxjs';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { AppsFlyerService } from '../../../core/analytics/apps-flyer.service';
import { FirebaseService } from '../../../core/analytics/firebase.service';
import { MoengageService } from '../../../core/analytics/moengage.service';
import { REFUSAL_TEXT } from '../../../core/api/api-error';
import { ApiService } from '../../../core/api/api.service';
import { refusalOf } from '../../../core/api/refusal';
import { StartUp } from '../../../core/session/session-ports';
import { SessionStore } from '../../../core/session/session-store';
import { fetchNonMandatoryConfigRequest } from '../../../core/config/store/miscellaneous.actions';
import { TOAST_TEXTS } from '../../../core/constants/toast-texts';
import { PlatformService } from '../../../core/native/platform.service';
import { AuthService } from '../../../core/session/auth.service';
import type { LoginResponse } from '../../../core/session/login.records';
import { UserService } from '../../../core/session/user.service';
import { DbService } from '../../../core/storage/db.service';
import { STORAGE_KEYS } from '../../../core/storage/storage-keys';
import { ToastService } from '../../../core/ui/toast.service';
import { CartAdapter } from '../../cart/cart.adapter';
import {
  sendOtpRequest,
  sendOtpRequestFailure,
  sendOtpRequestSuccess,
  verifyOtpRequest,
  verifyOtpRequestFailure,
} from './auth.actions';

/**
 * An answer whose key is known to be there, as established by `isSuccessResponse`.
 */
type AcceptedLogin = LoginResponse & { key: string };

const REFUSED = 1;
const REFERRAL_EVENT = 'referral_tracked_on_signup';
const REFERRAL_OBJECT = 'referral_tracking';

@Injectable()
export class AuthEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);
  private readonly authService = inject(AuthService);
  private readonly userService = inject(UserService);
  private readonly sessionStore = inject(SessionStore);
  private readonly startUp = inject(StartUp);
  private readonly platformService = inject(PlatformService);
  private readonly dbService = inject(DbService);
  private readonly toastService = inject(ToastService);
  private readonly cartAdapter = inject(CartAdapter);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly appsFlyerService = inject(AppsFlyerService);
  private readonly firebaseService = inject(FirebaseService);
  private readonly moengageService = inject(MoengageService);

  /** The newest one counts: a number is corrected, and an answer that was lost is not waited for. */
  readonly sendLoginOtpEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(sendOtpRequest),
      switchMap(({ mobileNumber }) =>
        this.requestOtp(mobileNumber).pipe(
          catchError((data: unknown) => of(sendOtpRequestFailure({ data }))),
        ),
      ),
    ),
  );

  /** Who asks for another code has given up on the one before. */
  readonly verifyLoginOtpEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(verifyOtpRequest),
      exhaustMap(({ mobileNumber, otp }) =>
        this.verifyOtp(mobileNumber, otp).pipe(
          catchError((data: unknown) => of(verifyOtpRequestFailure({ data }))),
          takeUntil(this.actions$.pipe(ofType(sendOtpRequest))),
        ),
      ),
    ),
  );

  /**
   * A refusal arrives as an ordinary answer and becomes a failure action here; a thrown error
   * passes through to the `catchError` of the effect.
   */
  private requestOtp(mobileNumber: number): Observable<Action> {
    return this.apiService
      .post({
        path: 'REQUEST_OTP',
        body: { phone_number: String(mobileNumber) },
        useRecaptcha: !this.platformService.isIOS(),
      })
      .pipe(
        map((data) => {
          if (!refusalOf(data)) return sendOtpRequestSuccess({ data });
          const { OTP_NOT_SENT } = TOAST_TEXTS.AUTH;
          // At the top: the keyboard is open.
          void this.toastService.present(OTP_NOT_SENT, { position: 'top' });
          // The same text goes into the store, where the pages can read it as the error.
          return sendOtpRequestFailure({ data: OTP_NOT_SENT });
        }),
      );
  }

  private verifyOtp(mobileNumber: number, otp: number): Observable<Action> {
    // `defer` starts reading the storage only on subscription, so each check sends the referral
    // code that is stored at that time. The request waits for it.
    return defer(() => this.storedReferralCode()).pipe(
      switchMap((referralCode) =>
        this.apiService.post<never, LoginResponse | null>({
          path: 'VERIFY_OTP',
          body: { username: String(mobileNumber), otp, referral_code: referralCode },
          useRecaptcha: !this.platformService.isIOS(),
        }),
      ),
      map((answer) =>
        this.isSuccessResponse(answer)
          ? this.startSession(answer)
          : verifyOtpRequestFailure({ data: answer?.data?.otp?.[0] ?? REFUSAL_TEXT }),
      ),
    );
  }

  private isSuccessResponse(answer: LoginResponse | null): answer is AcceptedLogin {
    // Both parts are needed: a key with status 1 is refused, and so is an empty key with status 0.
    // A missing status is no obstacle, so an answer with just a key is accepted.
    return !!answer?.key && answer.statusCode !== REFUSED;
  }

  /** The sign-in itself succeeds later, when the configuration has brought the customer. */
  private startSession(answer: AcceptedLogin): Action {
    // The token and the kind of user are set first, so that the crons, the cart and the
    // configuration start in the new session.
    this.authService.setAuthToken(answer.key);
    this.userService.setIsAnonymousUser(false);
    // Only now, since a refused or failed check must leave the referral for the next try. This one
    // has already sent it.
    void this.dbService.removeData(STORAGE_KEYS.DEFERRED_DEEP_LINKING_URL_FOR_REFEREE);
    this.startUp.initializeCrons();
    this.moengageService.trackLogin();
    this.cartAdapter.fetchMiniCart({ items: [], meta: null, uuid: '' });
    this.referStatusForUser(answer);
    // Not awaited: the store stays in its verifying state after this method returns.
    void this.sessionStore.fetchMandatoryConfig(true, answer);
    // A new user without an id isn't tracked, because both sign-up events are built on that id.
    if (answer.user_type === 'new' && answer.customer_id) {
      this.trackNewUserSignUp(answer.customer_id);
    }
    this.firebaseService.fetchFcmToken();
    // The effect dispatches this in place of a success action; it asks for the configuration that
    // the sign-in doesn't depend on.
    return fetchNonMandatoryConfigRequest({ data: {} });
  }

  /**
   * Gives 'HELLO7' for '{"referralCode":"HELLO7"}'. A missing link is parsed as an empty object,
   * and so gives null, as does an empty code.
   */
  private async storedReferralCode(): Promise<string | null> {
    const link = await this.dbService.getData<string>(
      STORAGE_KEYS.DEFERRED_DEEP_LINKING_URL_FOR_REFEREE,
    );
    try {
      return (JSON.parse(link ?? '{}') as { referralCode?: string }).referralCode || null;
    } catch {
      // A spoilt link costs the referral, not the sign-in.
      return null;
    }
  }

  /** The link that brought a referred customer has done its work: they go home, not back to it. */
  private referStatusForUser({ referralInfo }: LoginResponse): void {
    // Without a confirmed referral the deferred link stays stored.
    if (!referralInfo?.isReferralValid) return;
    this.trackReferral(referralInfo);
    void this.dbService.removeData(STORAGE_KEYS.DEFERRED_DEEPLINK_URL);
  }

  private trackReferral(referralInfo: Record<string, unknown>): void {
    // `event_name` stands after the spread, so a field of that name in the referral can't replace
    // it.
    this.appsFlyerService.trackReferral({ ...referralInfo, event_name: REFERRAL_EVENT });
    // Here the whole referral travels as one JSON text, which `getAttributeMap` puts under
    // `attribute1`.
    this.analyticsService.trackCustom(REFERRAL_EVENT, {
      object_value: REFERRAL_OBJECT,
      event_name: REFERRAL_OBJECT,
      object_name: REFERRAL_OBJECT,
      ...this.analyticsService.getAttributeMap([JSON.stringify(referralInfo)]),
    });
  }

  private trackNewUserSignUp(customerId: number | string): void {
    this.appsFlyerService.trackSignup(customerId);
    this.moengageService.trackSignup({ userID: customerId });
  }
}
