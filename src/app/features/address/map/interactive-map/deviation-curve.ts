import type { LatLng } from '../../../../core/session/customer.records';
import type { MapMarker } from '../map-view/map-marker';
import { project } from '../map-view/mercator';

/** How far the line bulges, in parts of its length. */
const CURVATURE = 0.1;
const DECIMALS = 12;

/** A line that bows from the pin to where the device is. */
export function deviationCurve(pin: LatLng, device: LatLng, zoom: number): MapMarker {
  const [from, to] = [project(pin), project(device)];
  const [right, down] = [to.x - from.x, to.y - from.y];
  const control = [right / 2 + CURVATURE * down, down / 2 - CURVATURE * right];
  const [cx, cy, x, y] = [...control, right, down].map((value) => value.toFixed(DECIMALS));
  return {
    position: pin,
    zIndex: 0,
    icon: {
      path: `M 0,0 q ${cx},${cy} ${x},${y}`,
      scale: 2 ** zoom,
      strokeColor: 'black',
      strokeWeight: 2,
    },
  };
}
