/*
 * Decides whether the introduction video is offered and keeps the record that the decision rests
 * on. Both counting methods go through change, which reads the stored record, applies a pure
 * function and writes the result. The offer weighs that same record against the settings and a
 * flag held in memory.
 */
import { Injectable, inject } from '@angular/core';
import { SETTINGS_DEFAULTS } from '../../core/config/settings-defaults';
import { SETTINGS_KEYS } from '../../core/config/settings-keys';
import { SettingsService } from '../../core/config/settings.service';
import type { TransformOptions } from '../../core/media/image.service';
import { DbService } from '../../core/storage/db.service';
import { type WatchRecord, addSeconds, countViewing, wantsMore } from './watch-record';

const WATCH_RECORD = 'onboarding';

/** Remembers how often and how long the customer has watched the introduction. */
@Injectable({ providedIn: 'root' })
export class OnboardingService {
  private readonly dbService = inject(DbService);
  /**
   * Settings override the defaults key by key. They are read once, when the service is created.
   */
  private readonly config = {
    ...SETTINGS_DEFAULTS.onboardingConfig,
    ...inject(SettingsService).getSettingsValue(SETTINGS_KEYS.ONBOARDING_CONFIG),
  };
  /**
   * Not stored, so each app run starts anew.
   */
  private wasOffered = false;

  getCloudinaryOverrideOptions(): TransformOptions {
    return { gravitateNorth: true };
  }

  incrementTimesSeen(): Promise<void> {
    return this.change(countViewing);
  }

  updateSeenSeconds(seconds: number): Promise<void> {
    return this.change((record) => addSeconds(record, seconds));
  }

  /** At most once per app run, but always to who has never watched. */
  async shouldShowOnboardingVideo(): Promise<boolean> {
    const record = await this.dbService.getData<WatchRecord>(WATCH_RECORD);
    // Without a record neither the flag nor the limits count. With one, either of them is enough
    // to refuse.
    if (record && (this.wasOffered || !wantsMore(record, this.config))) return false;
    this.wasOffered = true;
    return true;
  }

  private async change(next: (record: WatchRecord | null) => WatchRecord): Promise<void> {
    const record = await this.dbService.getData<WatchRecord>(WATCH_RECORD);
    void this.dbService.setData(WATCH_RECORD, next(record));
  }
}
