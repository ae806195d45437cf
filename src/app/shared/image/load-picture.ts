import { Observable, animationFrameScheduler, delay, retry, switchMap, timer } from 'rxjs';

const RETRIES = 2;
const RETRY_MS = 1500;

/** The next frame has been painted: a page's texts don't wait for its pictures to be asked for. */
const painted = timer(0, animationFrameScheduler).pipe(delay(0));

/** Loads a picture off screen, completing when it is there to be shown. */
export function loadPicture(url: string, isPriority = false): Observable<never> {
  const load = new Observable<never>((subscriber) => {
    const image = new Image();
    image.decoding = 'async';
    if (isPriority) image.fetchPriority = 'high';
    image.onload = () => subscriber.complete();
    image.onerror = () => subscriber.error(new Error(`No picture at ${url}`));
    image.src = url;
    return () => {
      image.onload = image.onerror = null;
    };
  }).pipe(retry({ count: RETRIES, delay: RETRY_MS }));
  return painted.pipe(switchMap(() => load));
}
