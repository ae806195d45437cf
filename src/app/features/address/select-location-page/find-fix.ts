import type { LocationFix } from '../../../core/native/location.records';

/** The setting `gpsTriangulationConfig`; times in ms, accuracy in metres, deviations in km. */
export interface TriangulationConfig {
  enabled: boolean;
  triangulationTime: number;
  accuracyThreshold: number;
  stalenessThreshold: number;
  deviationMaxThreshold: number;
  deviationMinThreshold: number;
  maxTriangulationChecks: number;
}

export interface FixSearch {
  fetch: () => Promise<LocationFix>;
  /** Ask again until a fix is good enough; without it the first one will do. */
  triangulates: boolean;
  config: TriangulationConfig;
  onFirstFix?: (fix: LocationFix) => void;
}

export interface FoundFix {
  fix: LocationFix;
  elapsed: number;
  /** It took longer than a good fix should. */
  isLate: boolean;
}

/** Asks the device where it is; out of time or patience, the last answer is taken. */
export async function findFix({
  fetch,
  triangulates,
  config,
  onFirstFix,
}: FixSearch): Promise<FoundFix> {
  const start = Date.now();
  for (let checks = 1; ; checks++) {
    const fix = await fetch();
    if (!triangulates) return { fix, elapsed: 0, isLate: false };
    if (checks === 1) onFirstFix?.(fix);
    const elapsed = Date.now() - start;
    if (
      isGood(fix, config) ||
      elapsed >= config.triangulationTime ||
      checks >= config.maxTriangulationChecks
    ) {
      return { fix, elapsed, isLate: elapsed > config.triangulationTime };
    }
  }
}

/** A device that doesn't say how exact a fix is gets the benefit of the doubt. */
function isGood(fix: LocationFix, config: TriangulationConfig): boolean {
  return fix.accuracy <= config.accuracyThreshold && fix.staleness <= config.stalenessThreshold;
}
