/*
 * Starts a native session recorder and tells it which customer is using the app. The start and the
 * customer can come in either order: the latest customer is kept and passed on when recording
 * starts, and later ones go straight through. Where recording is not possible, no customer is
 * followed and nothing starts.
 */
import { Injectable, InjectionToken, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { registerPlugin } from '@capacitor/core';
import { environment } from '../../../../environments/environment';
import { PlatformService } from '../../native/platform.service';
import type { Customer } from '../../session/customer.records';
import { UserService } from '../../session/user.service';
import { IS_LIVE_PHONE } from '../live-phone';

export interface SessionRecorder {
  startRecording(options: { key: string }): Promise<void>;
  setUserProperties(properties: { user_id: number | string }): Promise<void>;
}

const userExperior = registerPlugin<SessionRecorder>('UserExperior');

export const SESSION_RECORDER = new InjectionToken<() => SessionRecorder>('session recorder', {
  providedIn: 'root',
  // The token holds a function that hands the plugin over, so a provider can put another recorder
  // in its place.
  factory: () => () => userExperior,
});

/** Session recording: on Android, where the remote configuration asks for it. */
@Injectable({ providedIn: 'root' })
export class UserExperior {
  private readonly recorder = inject(SESSION_RECORDER)();
  private readonly key = environment.userExperior.appKey;
  private readonly isPossible =
    inject(IS_LIVE_PHONE) && inject(PlatformService).isAndroid() && !!this.key;

  private user?: Customer;
  private userExperiorEnabled = false;

  constructor() {
    if (!this.isPossible) return;
    inject(UserService)
      .getUpdatedUser$.pipe(takeUntilDestroyed())
      .subscribe((customer) => {
        // Kept even while recording is off, because the call below then drops the customer and
        // `initUserExperior` needs it later.
        this.user = customer;
        this.setUserExperiorProperties(customer);
      });
  }

  initUserExperior(): void {
    if (!this.isPossible || this.userExperiorEnabled) return;
    // Set before the calls that follow: it stops a second start, and `setUserExperiorProperties`
    // does nothing without it. It stays set when the start fails, so a failure is not tried again.
    this.userExperiorEnabled = true;
    this.recorder.startRecording({ key: this.key }).catch(() => undefined);
    this.setUserExperiorProperties(this.user);
  }

  setUserExperiorProperties(customer?: Customer): void {
    if (!this.userExperiorEnabled || !customer?.id) return;
    this.recorder.setUserProperties({ user_id: customer.id }).catch(() => undefined);
  }
}
