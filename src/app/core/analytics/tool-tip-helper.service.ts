/*
 * Keeps a count and the time of the last showing for each known context in the database and weighs
 * them against limits from the settings. `shouldShowTooltip` just reads, so the caller has to
 * report a showing through `setToolTipVisibilityMeta`, or the tooltip stays due.
 */
import { Injectable, inject } from '@angular/core';
import { SETTINGS_KEYS } from '../config/settings-keys';
import { SettingsService } from '../config/settings.service';
import { DbService } from '../storage/db.service';
import { STORAGE_KEYS } from '../storage/storage-keys';
import { DateService } from '../text/date.service';

interface TooltipShownInfo {
  shownCount?: number;
  lastShownTime?: string;
}

type TooltipLimits = Record<
  string,
  { coolOffTime?: number | null; maxShownCount?: number | null } | undefined
>;

const STORAGE_KEY_OF: Readonly<Record<string, string>> = {
  pdp: STORAGE_KEYS.PDP_SHARE_ONBOARDING_TOOLTIP,
  collection: STORAGE_KEYS.COLLECTION_SHARE_ONBOARDING_TOOLTIP,
  profile: STORAGE_KEYS.PROFILE_REFER_TOOLTIP,
  referrer_landing: STORAGE_KEYS.REFERRER_REFER_TOOLTIP,
};

/** Decides whether an onboarding tooltip is still due. */
@Injectable({ providedIn: 'root' })
export class ToolTipHelperService {
  private readonly settingsService = inject(SettingsService);
  private readonly dbService = inject(DbService);
  private readonly dateService = inject(DateService);

  /** Asking counts nothing. */
  async shouldShowTooltip(context: string): Promise<boolean> {
    const shown = await this.read(context);
    // Without a record the limits aren't consulted. A context that has no storage key reads as
    // null too and is due each time.
    if (!shown) return true;
    const allLimits: TooltipLimits = this.settingsService.getSettingsValue(
      SETTINGS_KEYS.SHARE_ONBOARDING_TOOLTIP_CONFIG,
    );
    const limits = allLimits?.[context];
    // A tooltip that the server left out of its limits had its one showing.
    if (!limits) return false;
    const { shownCount = 0, lastShownTime } = shown;
    // A missing maximum counts as 0 and refuses. With a maximum of 3, counts of 0 to 2 pass and 3
    // doesn't.
    if (shownCount >= (limits.maxShownCount ?? 0)) return false;
    // A record without a time has no cool-off to wait for: Infinity passes any number of minutes.
    const minutes = lastShownTime
      ? this.dateService.minutesToToday(new Date(lastShownTime))
      : Infinity;
    return minutes >= (limits.coolOffTime ?? 0);
  }

  /** Counts a showing. */
  async setToolTipVisibilityMeta(context: string): Promise<boolean> {
    const key = STORAGE_KEY_OF[context];
    if (!key) return false;
    const { shownCount = 0 } = (await this.read(context)) ?? {};
    // The time is kept as text, which `shouldShowTooltip` turns back into a date.
    const shown = { shownCount: shownCount + 1, lastShownTime: String(new Date()) };
    return this.dbService.setData(key, shown);
  }

  private async read(context: string): Promise<TooltipShownInfo | null> {
    const key = STORAGE_KEY_OF[context];
    return key ? this.dbService.getData<TooltipShownInfo>(key) : null;
  }
}
