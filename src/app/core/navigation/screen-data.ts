import type { Data } from '@angular/router';
import { SCREEN_NAMES } from '../analytics/screen-names';

/** Route data under which analytics reports the screen. */
export function screenData(screen: keyof typeof SCREEN_NAMES): Data {
  return { screenName: SCREEN_NAMES[screen], objectName: SCREEN_NAMES[screen] };
}
