/*
 * Defines the messages that connect the complaint pages, the effects and the reducer. A list fetch
 * is answered by either its success or its error action.
 */
import { createAction, props } from '@ngrx/store';
import type {
  Complaint,
  ComplaintDetails,
  ComplaintListResponse,
  ComplaintRefundDetails,
} from '../complaints.records';

export const setComplaintDetails = createAction(
  '[COMPLAINT] set complaint details',
  props<{ complaintDetails: ComplaintDetails }>(),
);
/**
 * Besides being stored, this one makes the effects refresh the balance when it contains wallet
 * refunds.
 */
export const setComplaintRefundDetails = createAction(
  '[COMPLAINT] set complaint refund data',
  props<{ refundData: ComplaintRefundDetails }>(),
);
export const setComplaint = createAction(
  '[COMPLAINT] set complaint',
  props<{ complaint: Complaint }>(),
);

export const fetchComplaintsList = createAction(
  '[COMPLAINT] fetch complaint list',
  props<{
    date: string;
    days: number;
    /**
     * Decides which of the two lists in the state is filled; the success action repeats it,
     * because the reducer sees no request.
     */
    complaint_timeline?: boolean;
    resolved_complaints_duration?: number;
    /** The page has more to show: a failure must not hide it. */
    isAside?: boolean;
  }>(),
);
export const fetchComplaintsListSuccess = createAction(
  '[COMPLAINT] fetch complaint list success',
  props<{ payload: ComplaintListResponse; complaint_timeline?: boolean }>(),
);
/**
 * Carries no cause: the effect has dealt with the error before this is dispatched.
 */
export const fetchComplaintsListError = createAction('[COMPLAINT] fetch complaint list error');
