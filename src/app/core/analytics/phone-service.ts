import { EnvironmentInjector, InjectionToken, type Type, inject } from '@angular/core';
import { IS_LIVE_PHONE } from './live-phone';

/** What a service that may still be on its way can be told: nobody waits for it or hears that it failed. */
type Calls<T> = {
  [Name in keyof T]: T[Name] extends (...args: infer Args) => unknown
    ? (...args: Args) => void
    : never;
};

/** A service whose code only customers' phones load; anywhere else its calls end here. */
export function phoneService<T extends object>(
  load: () => Promise<Type<T>>,
): InjectionToken<Calls<T>> {
  return new InjectionToken<Calls<T>>('service on customers’ phones', {
    providedIn: 'root',
    factory: () => {
      const injector = inject(EnvironmentInjector);
      const service = inject(IS_LIVE_PHONE)
        ? load().then(
            (type) => injector.get(type) as Record<string, (...args: unknown[]) => unknown>,
          )
        : undefined;
      const call = async (name: string, args: unknown[]) => {
        try {
          await (await service)?.[name]?.(...args);
        } catch (error) {
          console.error(error);
        }
      };
      return new Proxy({} as Calls<T>, {
        // The injector asks each of its values whether it wants to know of its end.
        get: (_target, name) =>
          typeof name === 'symbol' || name === 'ngOnDestroy'
            ? undefined
            : (...args: unknown[]) => void call(name, args),
      });
    },
  });
}
