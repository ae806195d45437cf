import { DOCUMENT, Injectable, Injector, type OnDestroy, inject } from '@angular/core';
import { ErrorService } from '../analytics/error.service';
import { MoengageService } from '../analytics/moengage.service';
import { ApiService } from '../api/api.service';
import { DbService } from '../storage/db.service';
import { STORAGE_KEYS } from '../storage/storage-keys';
import { Reboot, SessionTimers } from './session-ports';
import { within } from '../text/within';
import { SessionStore } from './session-store';

const CLEARING_LIMIT_MS = 2000;

/** Holds the session token. */
@Injectable({ providedIn: 'root' })
export class AuthService implements OnDestroy {
  private readonly document = inject(DOCUMENT);
  private readonly injector = inject(Injector);
  private readonly dbService = inject(DbService);
  private readonly apiService = inject(ApiService);
  private readonly errorService = inject(ErrorService);
  private readonly moEngageService = inject(MoengageService);

  private authToken = '';
  private isLoggedOut = false;
  private readonly otherTabs =
    'BroadcastChannel' in globalThis ? new BroadcastChannel('session') : undefined;

  constructor() {
    // Who signs in next would find this customer's money and address in a tab left open.
    this.otherTabs?.addEventListener('message', () => {
      if (this.isAuthenticated()) this.endSession(async () => undefined);
    });
  }

  ngOnDestroy(): void {
    // A sign-out tells them once the stores are empty.
    if (!this.isLoggedOut) this.otherTabs?.close();
  }

  async loadSession(): Promise<string | null> {
    const token = await this.dbService.getAuthToken();
    if (token && !this.isLoggedOut) this.authToken = token;
    return token;
  }

  isAuthenticated(): boolean {
    return !!this.authToken;
  }

  getAuthToken(): string {
    return this.authToken;
  }

  setAuthToken(token: string): void {
    // A request that was still reading the stored token must not bring it back.
    if (this.isLoggedOut) return;
    this.authToken = token;
    this.dbService.setData(STORAGE_KEYS.AUTH_TOKEN, token).catch((error: unknown) =>
      this.errorService.logSentryError(
        error,
        {
          message: 'Error saving token to storage',
          context: { isTokenValid: this.isAuthenticated() },
        },
        false,
      ),
    );
  }

  /** Ends in a restart of the app, which brings new services: this one logs out once. */
  logout(): void {
    if (this.isLoggedOut) return;
    this.endSession(async () => {
      await within(CLEARING_LIMIT_MS, this.clearStores());
      this.otherTabs?.postMessage('signed out');
    });
  }

  private endSession(clear: () => Promise<void>): void {
    this.isLoggedOut = true;
    this.authToken = '';
    // An open modal keeps the toast hidden, and won't be there to show it again.
    this.document.documentElement.style.setProperty('--floating-toast-visibility', 'inherit');
    this.injector.get(SessionStore).logout();
    this.injector.get(SessionTimers).clearTimers();
    this.dbService.clearLocalState();
    this.apiService.clearEtag();
    this.moEngageService.logout();
    // The next start reads the token first thing: it has to be gone by then.
    this.injector.get(Reboot).restart(clear().finally(() => this.otherTabs?.close()));
  }

  /** Both at once: a store that is slow to begin still empties itself before it takes anything new. */
  private clearStores(): Promise<unknown> {
    return Promise.all([
      this.dbService.removeData(STORAGE_KEYS.AUTH_TOKEN),
      this.dbService.clearAllDatabases(),
    ]);
  }
}
