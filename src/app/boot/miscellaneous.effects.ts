/*
 * Turns configuration answers into settings, user data and the first page. The optional
 * configuration is requested here, copied into the services, and followed by the later part of
 * start-up whether it worked or not. The mandatory one arrives as a success action; it is applied
 * to the services, a page is opened, and further actions carry the customer to the store. Failures
 * become fetchConfigError, which blocks the app only on the mandatory path.
 */
import { Injectable, Injector, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import { catchError, from, map, mergeMap, of, switchMap, tap } from 'rxjs';
import type { Observable } from 'rxjs';
import { ErrorService } from '../core/analytics/error.service';
import { NudgeService } from '../core/analytics/nudge.service';
import { UserExperiorService } from '../core/analytics/user-experior.service';
import { AddressService } from '../features/address/address.service';
import { fetchReverseGeocode } from '../features/address/store/address.actions';
import { UnansweredMoney } from '../features/checkout/unanswered-money';
import { verifyOtpRequestSuccess } from '../features/sign-in/store/auth.actions';
import { updateUser } from '../features/user/store/user.actions';
import { ApiService } from '../core/api/api.service';
import { AppUpdateService } from '../core/config/app-update.service';
import type { OptionalUpdateDismissal } from '../core/config/app-update.service';
import type { AppConfig, NonMandatoryConfig } from '../core/config/config.records';
import { SettingsService } from '../core/config/settings.service';
import {
  fetchConfigError,
  fetchMandatoryConfigSuccess,
  fetchNonMandatoryConfigRequest,
  fetchNonMandatoryConfigSuccess,
} from '../core/config/store/miscellaneous.actions';
import { RouterService } from '../core/navigation/router.service';
import { ROUTES } from '../core/navigation/routes';
import type { Customer } from '../core/session/customer.records';
import { UserService } from '../core/session/user.service';
import { DbService } from '../core/storage/db.service';
import { STORAGE_KEYS } from '../core/storage/storage-keys';
import { UtilService } from '../core/text/util.service';
import { InitializeService } from './initialize.service';

const ANNOUNCE_CUSTOMER_WITHIN_MS = 3000;

@Injectable()
export class MiscellaneousEffects {
  private readonly actions$ = inject(Actions);
  /**
   * InitializeService is asked for only when an optional request has ended. Injecting it as a
   * field would construct it, with its timers, as soon as the effects are created.
   */
  private readonly injector = inject(Injector);
  private readonly apiService = inject(ApiService);
  private readonly settingsService = inject(SettingsService);
  private readonly errorService = inject(ErrorService);
  private readonly userService = inject(UserService);
  private readonly utilService = inject(UtilService);
  private readonly appUpdateService = inject(AppUpdateService);
  private readonly addressService = inject(AddressService);
  private readonly routerService = inject(RouterService);
  private readonly unansweredMoney = inject(UnansweredMoney);
  private readonly nudgeService = inject(NudgeService);
  private readonly userExperiorService = inject(UserExperiorService);

  /**
   * Read once when the effects are created. The one promise serves every mandatory configuration,
   * and applying waits for it.
   */
  private readonly updateDismissal = inject(DbService).getData<OptionalUpdateDismissal>(
    STORAGE_KEYS.APP_UPDATE_INFO,
  );

  /**
   * A newer request replaces one still under way. The settings are applied before the success
   * action goes out. catchError sits inside the single request, so a failed call or an answer
   * without appConfig does not end the effect, and the last tap runs after success and failure
   * alike.
   */
  readonly fetchNonMandatoryConfig$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchNonMandatoryConfigRequest),
      switchMap(() =>
        this.apiService.get<NonMandatoryConfig>({ path: 'NON_MANDATORY_CONFIG' }).pipe(
          tap((data) => this.applyOptional(data)),
          map((data) => fetchNonMandatoryConfigSuccess({ data })),
          catchError((data: unknown) => of(fetchConfigError({ data }))),
          tap(() => this.injector.get(InitializeService).postNonMandatoryInitialize()),
        ),
      ),
    ),
  );

  /**
   * Here too the error is caught per action, so a later configuration can still be applied. An
   * exception thrown while applying is handled like a failed read: it is logged, and the app is
   * blocked, because it cannot go on without a customer.
   */
  readonly fetchMandatoryConfigSuccess$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchMandatoryConfigSuccess),
      mergeMap((success) =>
        from(this.updateDismissal).pipe(
          mergeMap((dismissal) => this.applyMandatory(success, dismissal)),
          catchError((error: unknown) => {
            this.errorService.logSentryError(error, { message: 'Mandatory config not applied' });
            return of(fetchConfigError({ data: error, blockAppGlobally: true }));
          }),
        ),
      ),
    ),
  );

  /**
   * Expects appConfig to be there: an answer of {} throws at its first flag, before any setting
   * has been changed.
   */
  private applyOptional(config: NonMandatoryConfig): void {
    const { appConfig } = config;
    if (appConfig.userExperiorEnabled === 'true') this.userExperiorService.initUserExperior();
    // Flags are text, and only the exact value 'true' switches one on.
    this.errorService.setSentryFlags(appConfig.sentryEnabled === 'true');
    this.errorService.setFiltersConfig(appConfig.sentryFilters, appConfig.segmentFilters);
    this.settingsService.setAppConfig(appConfig);
    this.settingsService.setAppFeatureConfig(config.appFeatureConfig);
    this.settingsService.setExperiments(config.experiments);
    this.nudgeService.setAllNudgeData(config.nudges);
  }

  /**
   * Fills the services first and returns the actions last, so whoever reacts to an action finds
   * the settings and the customer in place. For a customer with a place but no address, the order
   * after a sign-in is updateUser, fetchReverseGeocode, verifyOtpRequestSuccess.
   */
  private applyMandatory(
    { data, fromVerifyOtp, verifyOtpResponse }: ReturnType<typeof fetchMandatoryConfigSuccess>,
    dismissal: OptionalUpdateDismissal | null,
  ): Observable<Action> {
    const { customer, appConfig } = data;
    this.errorService.setUserInfo(customer);
    this.settingsService.setAppConfig(appConfig);
    this.settingsService.setAppFeatureConfig(data.appFeatureConfig);
    this.settingsService.setAppSetupComponents(data.appSetupComponents);
    // Subscribers are told through the idle queue, so their work does not hold up the first page.
    this.utilService.executeWhenIdle(
      () => this.userService.getUpdatedUser$.next(customer),
      ANNOUNCE_CUSTOMER_WITHIN_MS,
    );
    this.userService.setUser(customer);
    // The answer may carry a customer and no appConfig; then there is nothing to check.
    if (appConfig) this.checkForUpdates(appConfig, dismissal);

    const actions: Action[] = [updateUser({ data: customer }), ...this.locate(customer)];
    // Comes last in the list, so the store has the customer before it hears that the sign-in
    // succeeded.
    if (fromVerifyOtp && verifyOtpResponse) {
      actions.push(verifyOtpRequestSuccess({ data: verifyOtpResponse }));
      // What was under way at the last sign-out.
      this.unansweredMoney.settle().catch(() => undefined);
    }
    // Runs up to its first await before the actions are returned. At that point UserService has
    // the new customer, but updateUser has not reached the store. Navigation is not waited for, so
    // the actions are not delayed.
    void this.openFirstPage(customer, fromVerifyOtp);
    return from(actions);
  }

  /**
   * A customer { id: 7 } goes through the first-load flow; one whose address asks for a position
   * goes to the reason screen. After a sign-in the login pages are finished first, and the flow
   * replaces the current URL.
   */
  private async openFirstPage({ address }: Customer, fromVerifyOtp = false): Promise<void> {
    // What comes next takes the place of the sign-in.
    if (fromVerifyOtp) await this.routerService.finishFrom(ROUTES.LOGIN.PATH);
    if (this.addressService.shouldCollectAddressLatlong(address))
      await this.routerService.goToReasonToCollectLatlong();
    else
      await this.routerService.handleUserFirstLoadFlow(fromVerifyOtp, {
        replaceUrl: fromVerifyOtp,
      });
  }

  /**
   * The settings come as text: 'true' is on, while 'TRUE' or a missing value is off. The optional
   * update also needs the earlier dismissal to allow it, so the server's flag alone is not enough.
   */
  private checkForUpdates(appConfig: AppConfig, dismissal: OptionalUpdateDismissal | null): void {
    this.appUpdateService.checkForUpdates({
      criticalUpdateEnabled: appConfig.criticalUpdateEnabled === 'true',
      optionalUpdateEnabled:
        this.appUpdateService.shouldShowOptionalUpdate(dismissal, appConfig) &&
        appConfig.optionalUpdateEnabled === 'true',
      inAppUpdateEnabled: appConfig.inAppUpdateEnabled === 'true',
      optionalUpdateCoolOfDays: Number(appConfig.optionalUpdateCoolOfDays),
    });
  }

  /** A place that the customer gave before having an address is looked up for its name. */
  private locate({ address }: Customer): Action[] {
    // Both a missing address and a missing place end here without an action.
    const place = address?.skipAddressLocation;
    if (!place) return [];
    // The settings also come late, when the customer is choosing another place already.
    const isChoosing =
      this.routerService.getCurrentUrl().startsWith(`/${ROUTES.ADDRESS.PATH}/`) &&
      this.addressService.getAddressData('location');
    // Choosing means an address page is open and a location is already kept. In that case a kept
    // latitude of 13 survives an incoming 12.9.
    if (!isChoosing) this.addressService.setAddressData(place, 'location');
    // A customer with a real address needs no name for the place, so the lookup is saved.
    if (address.hasAddress) return [];
    // A place of 12.9 and 77.6 is sent as '12.9,77.6', latitude first.
    const { lat, lng } = place;
    return [fetchReverseGeocode({ geoCodeInput: { latlng: `${lat},${lng}` } })];
  }
}
