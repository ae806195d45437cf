import { EventQueue } from './event-queue';
import { watchPage } from './page-vitals';

let queue: EventQueue | undefined;

/** The page is watched once; after a restart of the app its events carry the new session. */
export function startTelemetry(meta: Record<string, unknown>): EventQueue {
  const isWatched = !!queue;
  queue = new EventQueue(meta);
  if (!isWatched) {
    watchPage((event) => queue?.add(event));
    // A page that goes may not come back to an idle moment.
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) void queue?.flush();
    });
  }
  return queue;
}
