import { type Signal, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Observable, defer, map, retry, switchMap } from 'rxjs';
import { UtilService } from '../text/util.service';

const RETRY_MS = 2000;
const IDLE_WITHIN_MS = 2000;

/** Loads a part of the app that nobody may miss, however often the connection fails. */
export function loadPart<T>(load: () => Promise<T>): Observable<T> {
  return defer(load).pipe(retry({ delay: RETRY_MS }));
}

/** For `@defer (when …)`, which by itself gives up for good at the first failure. */
export function partLoadedWhenIdle(load: () => Promise<unknown>): Signal<boolean> {
  const utilService = inject(UtilService);
  const idle = new Observable<void>((subscriber) => {
    utilService.executeWhenIdle(() => subscriber.next(), IDLE_WITHIN_MS);
  });
  const isLoaded$ = idle.pipe(
    switchMap(() => loadPart(load)),
    map(() => true),
  );
  return toSignal(isLoaded$, { initialValue: false });
}
