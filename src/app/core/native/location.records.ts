/** One answer of the device to where it is. */
export interface LocationFix {
  lat: number;
  lng: number;
  /** Metres; 0 when the device doesn't say. */
  accuracy: number;
  /** Age in milliseconds. */
  staleness: number;
  /** Null in a browser, which doesn't tell. */
  isGPSOn: boolean | null;
}
