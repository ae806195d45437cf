import type { Signal } from '@angular/core';
import type { Subject } from 'rxjs';

/** What rooms below the start-up code need of it; the application's composition provides all. */
export abstract class Reboot {
  abstract restart(preparation: Promise<unknown>): void;
}

export abstract class SessionTimers {
  abstract clearTimers(): void;
}

export abstract class StartUp {
  /** Once per start, when the stored cart and the customer have been read. Replays nothing. */
  abstract readonly postLoadInitializeDone$: Subject<void>;
  /** For who comes after that signal. */
  abstract readonly isPostLoadDone: Signal<boolean>;
  /** The first page has drawn its content: the launch screen may go. */
  abstract readonly endLandingPageRendering$: Subject<void>;
  abstract postLoadinitialize(): void;
  abstract initializeCrons(): void;
}

export abstract class CartIdentity {
  abstract getCartId(): string | undefined;
}
