import { createReducer, on } from '@ngrx/store';
import { ComplaintListFetchState, type ComplaintState } from '../complaints.records';
import * as actions from './complaint.actions';

export const initialComplaintState: ComplaintState = {
  complaintDetails: {},
  complaintsList: [],
  complaintsListWithTimeline: [],
  fetchComplaintList: ComplaintListFetchState.IDLE,
};

export const complaintReducer = createReducer(
  initialComplaintState,
  on(actions.setComplaintDetails, (state, { complaintDetails }) => ({
    ...state,
    complaintDetails,
  })),
  on(actions.setComplaintRefundDetails, (state, { refundData }) => ({
    ...state,
    complaintRefundDetails: refundData,
  })),
  on(actions.setComplaintFeedbackRatingInfo, (state, { complaintFeedbackInfo }) => ({
    ...state,
    complaintFeedbackInfo,
  })),
  on(actions.resetComplaintFeedbackInfo, (state, { complaintId }) =>
    complaintId ? withoutFeedback(state, Number(complaintId)) : withoutRefundFeedback(state),
  ),
  on(actions.setComplaint, (state, { complaint }) => ({
    ...state,
    complaint,
    complaintDetails: null,
  })),

  on(actions.fetchComplaintsList, (state) => ({
    ...state,
    fetchComplaintList: ComplaintListFetchState.FETCHING_COMPLAINT_LIST,
  })),
  on(actions.fetchComplaintsListSuccess, (state, { payload, complaint_timeline }) => ({
    ...state,
    [complaint_timeline ? 'complaintsListWithTimeline' : 'complaintsList']:
      payload?.complaint_list ?? [],
    hasPastComplaints: !!payload?.complaint_exist,
    fetchComplaintList: ComplaintListFetchState.IDLE,
  })),
  on(actions.fetchComplaintsListError, (state) => ({
    ...state,
    fetchComplaintList: ComplaintListFetchState.IDLE,
  })),
);

function withoutFeedback(state: ComplaintState, id: number): ComplaintState {
  const { complaintDetails, complaintsList } = state;
  return {
    ...state,
    complaintsList: complaintsList.map((one) =>
      one.complaint_id === id ? { ...one, feedback_info: null } : one,
    ),
    complaintDetails:
      complaintDetails?.complaint_details?.complaint_id === id
        ? { ...complaintDetails, feedback_info: null }
        : complaintDetails,
  };
}

function withoutRefundFeedback(state: ComplaintState): ComplaintState {
  const { complaintRefundDetails } = state;
  if (!complaintRefundDetails) return state;
  return { ...state, complaintRefundDetails: { ...complaintRefundDetails, feedback_info: null } };
}
