/** The setting `distanceOnMap`; limits in metres. */
export interface DistanceConfig {
  enabled?: boolean;
  maxDeviationToShowDistance?: number;
  maxDeviationToShowDeviationLine?: number;
}

export interface DeviationText {
  text: string;
  value: string;
}

/** What to say of a pin that stands so many kilometres from the device; nothing when it is absurd. */
export function deviationText(
  km: number,
  { maxDeviationToShowDistance = 5000 }: DistanceConfig,
): DeviationText | undefined {
  const metres = km * 1000;
  if (metres < 950) {
    const rounded = Math.round(Math.floor(metres) / 50) * 50;
    return { text: 'Your location accuracy is low', value: `: ${rounded} metres` };
  }
  if (metres >= maxDeviationToShowDistance) return undefined;
  return {
    text: 'Your current location and pin location is far',
    value: `: ${Math.round(km)} kms`,
  };
}
