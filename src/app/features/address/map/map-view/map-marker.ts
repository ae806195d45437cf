import type { LatLng } from '../../../../core/session/customer.records';

interface Symbol {
  /** A circle of `scale` pixels, or an SVG path drawn `scale` times its size. */
  path: 'circle' | (string & {});
  scale: number;
  fillColor?: string;
  fillOpacity?: number;
  strokeColor?: string;
  strokeWeight?: number;
}

/** Something that stands on the map. A picture has its foot there, a symbol its origin. */
export interface MapMarker {
  position: LatLng;
  icon: string | Symbol;
  zIndex?: number;
  /** What it says to those who can't see it; with a label it can be tapped. */
  label?: string;
}
