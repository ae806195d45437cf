import { createReducer } from '@ngrx/store';
import { ComplaintListFetchState, type ComplaintState } from '../complaints.records';

export const initialComplaintState: ComplaintState = {
  complaintDetails: {},
  complaintsList: [],
  complaintsListWithTimeline: [],
  fetchComplaintList: ComplaintListFetchState.IDLE,
};

export const complaintReducer = createReducer(initialComplaintState);
