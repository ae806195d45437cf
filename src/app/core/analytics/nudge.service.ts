/*
 * Decides whether a nudge may show and keeps the record that the decision rests on.
 * `shouldShowNudge` looks the type up in the server's and the app's lists, reads its record, tests
 * the limits and writes the new showing back. Records live twice under the nudge's type: in the
 * local data, which is read first, and in the stored data, which outlasts a run.
 */
import { Injectable, inject } from '@angular/core';
import { DbService } from '../storage/db.service';
import { DateService } from '../text/date.service';
import type { Nudge, NudgeShownInfo } from './nudge.records';

/** Knows the nudges of the server and of the app itself, and how often each may still show. */
@Injectable({ providedIn: 'root' })
export class NudgeService {
  private readonly dbService = inject(DbService);
  private readonly dateService = inject(DateService);

  private serverNudges?: Nudge[] = [];
  private readonly clientNudges: Nudge[] = [];

  setAllNudgeData(nudges?: unknown[]): void {
    this.serverNudges = nudges as Nudge[] | undefined;
  }

  getAllNudgeData(): Nudge[] | undefined {
    return this.serverNudges;
  }

  addClientNudge(nudge: Nudge): void {
    this.clientNudges.push(nudge);
  }

  /** A configuration without any list switches off the app's own nudges too. */
  getNudgeData<Data>(type: string): Nudge<Data> | null {
    // Server nudges come first, so `find` prefers them to an app nudge of the same type.
    const nudges = this.serverNudges ? [...this.serverNudges, ...this.clientNudges] : [];
    return (nudges.find((nudge) => nudge?.nudgeType === type) as Nudge<Data> | undefined) ?? null;
  }

  /** A yes counts as a showing. */
  async shouldShowNudge(type: string): Promise<boolean> {
    const nudge = this.getNudgeData(type);
    if (!nudge) return false;
    const { maxCount, coolOffTime, perSessionLimit } = nudge.nudgeConfig ?? {};
    const shown = await this.getNudgeShownDataFromDb(type);
    // A type without a record skips the limits, which is why a nudge without a known pause still
    // shows once.
    if (shown) {
      const { cancelOverride, shownCount = 0, lastShownTime, sessionShownCount = 0 } = shown;
      if (cancelOverride || this.isMaxLimitOver(shownCount, maxCount)) return false;
      if (!this.isCoolOffTimeOver(lastShownTime, coolOffTime)) return false;
      if (this.isSessionLimitOver(sessionShownCount, perSessionLimit)) return false;
    }
    await this.updateLocalDBInfoForNudge(type, perSessionLimit);
    return true;
  }

  async updateLocalDBInfoForNudge(type: string, perSessionLimit?: number | null): Promise<void> {
    const { shownCount = 0, sessionShownCount = 0 } =
      (await this.getNudgeShownDataFromDb(type)) ?? {};
    // The time is kept as text in whole seconds, and `isCoolOffTimeOver` parses it back. A session
    // count is written only for nudges that have such a limit.
    await this.setNudgeShownDataToDb(type, {
      shownCount: shownCount + 1,
      lastShownTime: String(new Date()),
      ...(perSessionLimit && { sessionShownCount: sessionShownCount + 1 }),
    });
  }

  async cancelNudgeType(type: string): Promise<void> {
    const shown = await this.getNudgeShownDataFromDb(type);
    // Keeps the counts and adds the flag; with no record yet, the flag is stored alone.
    await this.setNudgeShownDataToDb(type, { ...shown, cancelOverride: true });
  }

  /** The first read after an app start begins its count anew. */
  async getNudgeShownDataFromDb(type: string): Promise<NudgeShownInfo | null> {
    const held = this.dbService.getLocalData<NudgeShownInfo>(type);
    if (held) return held;
    const stored = await this.dbService.getData<NudgeShownInfo>(type);
    // Nothing to reset when the last run left no session count.
    if (!stored?.sessionShownCount) return stored;
    const shown = { ...stored, sessionShownCount: 0 };
    // Needs no waiting: the local copy is set before the first `await` inside, so the next read
    // already finds the zero.
    void this.setNudgeShownDataToDb(type, shown);
    return shown;
  }

  async setNudgeShownDataToDb(type: string, shown: NudgeShownInfo): Promise<void> {
    this.dbService.setLocalData(type, shown);
    await this.dbService.setData(type, shown);
  }

  isMaxLimitOver(shownCount: number, maxCount?: number | null): boolean {
    // `undefined` sets no limit, whereas `null` counts as 0 and is reached at once.
    return maxCount !== undefined && shownCount >= (maxCount ?? 0);
  }

  isCoolOffTimeOver(lastShownTime?: string, coolOffTime?: number | null): boolean {
    // Without a known pause the answer stays no, so a nudge that has shown once doesn't return;
    // `null` counts as a pause of 0 minutes.
    if (!lastShownTime || coolOffTime === undefined) return false;
    return this.dateService.minutesToToday(new Date(lastShownTime)) >= (coolOffTime ?? 0);
  }

  isSessionLimitOver(sessionShownCount: number, perSessionLimit?: number | null): boolean {
    // Here 0 means no limit, just as `null` and `undefined` do.
    return !!perSessionLimit && sessionShownCount >= perSessionLimit;
  }
}
