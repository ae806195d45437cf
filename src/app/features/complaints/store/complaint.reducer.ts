/*
 * Keeps the complaint being looked at, its refund data, two separate lists and one fetch status
 * that both lists share.
 */
import { createReducer, on } from '@ngrx/store';
import { ComplaintListFetchState, type ComplaintState } from '../complaints.records';
import * as actions from './complaint.actions';

/**
 * The details start as an empty object, while choosing a complaint sets them to null.
 */
export const initialComplaintState: ComplaintState = {
  complaintDetails: {},
  complaintsList: [],
  complaintsListWithTimeline: [],
  fetchComplaintList: ComplaintListFetchState.IDLE,
};

/**
 * A success replaces one list and leaves the other: with complaint_timeline true it writes
 * complaintsListWithTimeline, with false or undefined complaintsList. A failure keeps both lists
 * and ends in NO_ACTION rather than IDLE, so it can be told from an answered fetch.
 */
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
    [complaint_timeline ? 'complaintsListWithTimeline' : 'complaintsList']: payload.complaint_list,
    hasPastComplaints: !!payload.complaint_exist,
    fetchComplaintList: ComplaintListFetchState.IDLE,
  })),
  on(actions.fetchComplaintsListError, (state) => ({
    ...state,
    fetchComplaintList: ComplaintListFetchState.NO_ACTION,
  })),
);
