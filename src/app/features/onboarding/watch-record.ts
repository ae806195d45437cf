export interface WatchRecord {
  /** How often the first video has started. */
  seenTimes: number;
  /** In all, from the start of the first video to leaving the screen. */
  seenSeconds: number;
}

export interface OnboardingConfig {
  maxTimesToShow: number;
  minSecondsSeen: number;
  showOnboardingCrossAfterSeconds: number;
}

export function countViewing(record: WatchRecord | null): WatchRecord {
  return { seenTimes: (record?.seenTimes ?? 0) + 1, seenSeconds: record?.seenSeconds ?? 0 };
}

export function addSeconds(record: WatchRecord | null, seconds: number): WatchRecord {
  return {
    seenTimes: record?.seenTimes ?? 1,
    seenSeconds: (record?.seenSeconds ?? 0) + seconds,
  };
}

export function wantsMore(record: WatchRecord, config: OnboardingConfig): boolean {
  return record.seenTimes <= config.maxTimesToShow && record.seenSeconds <= config.minSecondsSeen;
}
