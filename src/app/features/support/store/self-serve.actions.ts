import { createAction, props } from '@ngrx/store';
import type { SupportNode } from '../support.records';

export const fetchSupportLayoutDataSuccessAction = createAction(
  '[SELF-SERVE] fetch support layout data success',
  props<{ supportLayoutData: SupportNode[] }>(),
);
export const fetchSupportComplaintCreationRedirections = createAction(
  '[SELF-SERVE] fetch support complaint creation redirection',
  props<{
    id: number;
    days: number;
    isLayoutV2: boolean;
    toDate: string;
    isAnonymousUser: boolean;
  }>(),
);

/** Makes the ids that are missing, or forced. */
export const setInteractionData = createAction(
  '[SELF-SERVE] Set interaction data',
  props<{
    interactionSource?: string;
    forceGenerateParentId?: boolean;
    forceGenerateChildId?: boolean;
  }>(),
);
