import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { WindowRef } from './window-ref';

/** As in `--vexa-column-width`, which style sheets read. */
const MAX_WIDTH = 480;

/** Where the app stands: across a phone's whole width, in the middle of a wider screen. */
@Injectable({ providedIn: 'root' })
export class Column {
  private readonly window = inject(WindowRef).nativeWindow;
  private readonly windowWidth = signal(this.measure());

  readonly width = computed(() => Math.min(this.windowWidth(), MAX_WIDTH));
  readonly left = computed(() => (this.windowWidth() - this.width()) / 2);

  constructor() {
    const update = () => this.windowWidth.set(this.measure());
    this.window.addEventListener('resize', update);
    inject(DestroyRef).onDestroy(() => this.window.removeEventListener('resize', update));
  }

  private measure(): number {
    return this.window.innerWidth || this.window.screen.width;
  }
}
