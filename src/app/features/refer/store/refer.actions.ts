import { createAction } from '@ngrx/store';

export const fetchRefereeDelightDataRequestAction = createAction(
  '[Refer] Fetch referee delight data Request',
);
