/*
 * Wraps the NgRx store behind plain methods, so that callers need to know neither the actions nor
 * the selectors. Most methods dispatch one action and return at once; `fetchMandatoryConfig` calls
 * the API itself and reports the outcome both to the store and to its caller.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { setItemsToDictAction, setSkusToDictAction } from '../features/goods/store/product.actions';
import type { ItemDict, SkuDict } from '../features/goods/goods.records';
import { logout } from '../features/sign-in/store/auth.actions';
import { selectInteractionId } from '../features/support/store/self-serve.selectors';
import { updateUser } from '../features/user/store/user.actions';
import { selectUser } from '../features/user/store/user.selectors';
import { ApiService } from '../core/api/api.service';
import type { MandatoryConfig } from '../core/config/config.records';
import {
  clearConfig,
  fetchConfigError,
  fetchMandatoryConfigSuccess,
  fetchNonMandatoryConfigRequest,
} from '../core/config/store/miscellaneous.actions';
import type { Customer } from '../core/session/customer.records';
import type { LoginResponse } from '../core/session/login.records';
import type { SessionStore } from '../core/session/session-store';

/** The state store for code that isn't a screen. */
@Injectable({ providedIn: 'root' })
export class StoreService implements SessionStore {
  private readonly store = inject(Store);
  private readonly apiService = inject(ApiService);

  /**
   * Field initialisers run from top to bottom, so `store` has to be declared above these two
   * selections.
   */
  readonly selectUser$ = this.store.select(selectUser);
  readonly selectInteractionId$ = this.store.select(selectInteractionId);

  updateSkuDict(skuData: SkuDict): void {
    this.store.dispatch(setSkusToDictAction({ skuData }));
  }

  updateItemDict(itemData: ItemDict): void {
    this.store.dispatch(setItemsToDictAction({ itemData }));
  }

  setUserDataInStore(data: Customer): void {
    this.store.dispatch(updateUser({ data }));
  }

  fetchNonMandatoryConfig(): void {
    this.store.dispatch(fetchNonMandatoryConfigRequest({ data: {} }));
  }

  /**
   * Resolves to the customer or to false and doesn't reject when the request fails, so callers
   * must test the result instead of catching.
   */
  async fetchMandatoryConfig(
    fromVerifyOtp = false,
    verifyOtpResponse?: LoginResponse,
  ): Promise<Customer | false> {
    try {
      const data = await firstValueFrom(
        this.apiService.get<MandatoryConfig>({ path: 'MANDATORY_CONFIG' }),
      );
      // The customer decides, not the mere arrival of an answer: one without it counts as a
      // failure, and its `err` goes into the error action.
      if (data?.customer) {
        this.store.dispatch(
          fetchMandatoryConfigSuccess({ data, fromVerifyOtp, verifyOtpResponse }),
        );
        return data.customer;
      }
      // A fresh login has no other screen to go on to: it gets the way to restart.
      this.store.dispatch(fetchConfigError({ data: data?.err, blockAppGlobally: fromVerifyOtp }));
    } catch (error) {
      // Here the flag is set whatever `fromVerifyOtp` says. A request that completes without a
      // value ends here too, since `firstValueFrom` then rejects.
      this.store.dispatch(fetchConfigError({ data: error, blockAppGlobally: true }));
    }
    return false;
  }

  logout(): void {
    this.store.dispatch(logout());
    this.store.dispatch(clearConfig());
  }
}
