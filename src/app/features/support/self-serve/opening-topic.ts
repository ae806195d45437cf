import { inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { REFRESH_URL } from '../../../core/navigation/refresh-page';
import { RouterService } from '../../../core/navigation/router.service';
import { openingState } from '../opening-state';
import { SupportPageAdapter } from '../support-page.adapter';

/**
 * The topic that a page is opened for; to be read while the page is built. Built anew after an
 * error, it gets no state and goes on with the topic that it has kept as the parent node.
 */
export function openingTopic(): number | undefined {
  const kept = toSignal(inject(SupportPageAdapter).parentNodeId$);
  const isBuiltAnew = inject(RouterService).getPreviousUrl() === REFRESH_URL;
  return Number(isBuiltAnew ? kept() : openingState<{ node_id: number }>().node_id) || undefined;
}
