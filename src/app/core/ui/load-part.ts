import { type Observable, defer, retry } from 'rxjs';

const RETRY_MS = 2000;

/** Loads a part of the app that nobody may miss, however often the connection fails. */
export function loadPart<T>(load: () => Promise<T>): Observable<T> {
  return defer(load).pipe(retry({ delay: RETRY_MS }));
}
