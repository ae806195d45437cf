import { Injector, type Provider, inject } from '@angular/core';
import { type ActionReducer, META_REDUCERS } from '@ngrx/store';
import { ErrorService } from '../core/analytics/error.service';
import { createApiErrorRecord } from '../core/api/api-error';

/**
 * An answer that no reducer can use must not end the store, and the whole app with it: the state
 * stays as it was, and the screen is told as of a refusal.
 */
export const guardedReducers: Provider = {
  provide: META_REDUCERS,
  multi: true,
  useFactory: () => {
    const injector = inject(Injector);
    return <S>(reducer: ActionReducer<S>): ActionReducer<S> =>
      (state, action) => {
        try {
          return reducer(state, action);
        } catch (error) {
          if (state === undefined) throw error;
          console.error(error);
          // Whoever hears of it may dispatch, which nobody may do from here.
          queueMicrotask(() => {
            const errorService = injector.get(ErrorService);
            errorService.logSentryError(error, { message: action.type });
            errorService.handleGenericError(createApiErrorRecord(undefined, '', ''));
          });
          return state;
        }
      };
  },
};
