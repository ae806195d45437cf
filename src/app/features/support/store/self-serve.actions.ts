import { createAction, props } from '@ngrx/store';
import type { SupportNode } from '../support.records';

export const fetchSupportLayoutDataSuccessAction = createAction(
  '[SELF-SERVE] fetch support layout data success',
  props<{ supportLayoutData: SupportNode[] }>(),
);
