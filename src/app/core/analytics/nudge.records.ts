/** What the app may prompt for, and how often. Limits that are missing don't count. */
export interface Nudge<Data = Record<string, unknown>> {
  nudgeType: string;
  nudgeData?: Data | null;
  nudgeConfig?: {
    maxCount?: number | null;
    /** Minutes between two showings. */
    coolOffTime?: number | null;
    perSessionLimit?: number | null;
    priority?: number;
  };
}

/** Kept under the nudge's type. */
export interface NudgeShownInfo {
  shownCount?: number;
  lastShownTime?: string;
  sessionShownCount?: number;
  cancelOverride?: boolean;
}
