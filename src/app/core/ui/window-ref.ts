/*
 * Provides the document's own window, or the global one if it has none.
 */
import { DOCUMENT, Injectable, inject } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class WindowRef {
  readonly nativeWindow = inject(DOCUMENT).defaultView ?? window;
}
