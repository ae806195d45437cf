/*
 * Collects what the application needs at its root: change detection without zones, HTTP, routing,
 * the store with its effects, and the start-up work. It is also where the session ports declared
 * under `core` are tied to classes from `boot` and `features`, so that code in `core` can ask for
 * a port without importing its implementation.
 */
import { provideHttpClient, withInterceptors } from '@angular/common/http';
import {
  ApplicationConfig,
  ErrorHandler,
  inject,
  provideAppInitializer,
  provideBrowserGlobalErrorListeners,
  provideZonelessChangeDetection,
} from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideRouterStore } from '@ngrx/router-store';
import { provideStore } from '@ngrx/store';
import { provideStoreDevtools } from '@ngrx/store-devtools';
import { appRouterProviders } from './app.routes';
import { apiInterceptor } from './core/api/api.interceptor';
import { BootControl } from './boot/boot-control';
import { CronService } from './boot/cron.service';
import { GlobalErrorHandler } from './boot/global-error-handler';
import { guardedReducers } from './boot/guarded-reducers';
import { InitializeService } from './boot/initialize.service';
import { META_REDUCERS, ROOT_EFFECTS, ROOT_REDUCERS } from './boot/root-store';
import { StoreService } from './boot/store.service';
import { CartService } from './features/cart/cart.service';
import { CustomRouterSerializer } from './core/navigation/router-state';
import { CartIdentity, Reboot, SessionTimers, StartUp } from './core/session/session-ports';
import { SessionStore } from './core/session/session-store';
import { pageTransitionAnimation } from './core/ui/page-transition';
import { provideKit } from './core/ui/provide-kit';

/**
 * The ports use `useExisting` so that a port and its class yield the same instance; `useClass`
 * would create a second one with separate state. `Reboot` takes the static `BootControl` instead
 * of one made by the injector, since it must outlast this application and reach the loop that
 * starts the next. The initializer calls `inject` before anything asynchronous, as it works only
 * in the injection context, and a promise it returns holds up the first page.
 */
export const appConfig: ApplicationConfig = {
  providers: [
    provideZonelessChangeDetection(),
    provideBrowserGlobalErrorListeners(),
    provideHttpClient(withInterceptors([apiInterceptor])),
    provideKit({ mode: 'md', navAnimation: pageTransitionAnimation }),
    appRouterProviders,
    provideStore(ROOT_REDUCERS, { metaReducers: META_REDUCERS }),
    guardedReducers,
    provideEffects(ROOT_EFFECTS),
    PRODUCTION ? [] : provideStoreDevtools({ maxAge: 10, connectInZone: false }),
    provideRouterStore({ serializer: CustomRouterSerializer }),
    { provide: ErrorHandler, useClass: GlobalErrorHandler },
    { provide: SessionStore, useExisting: StoreService },
    { provide: SessionTimers, useExisting: CronService },
    { provide: CartIdentity, useExisting: CartService },
    { provide: StartUp, useExisting: InitializeService },
    { provide: Reboot, useFactory: () => BootControl.getbootControl() },
    provideAppInitializer(() => inject(InitializeService).initialize()),
  ],
};
