/*
 * Reads single fields of the complaint state, which must be registered under the key 'complaint'.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { ComplaintState } from '../complaints.records';

export const selectFeature = createFeatureSelector<ComplaintState>('complaint');

/**
 * Each call builds its own memoized selector, typed by the key it is given.
 */
const pick = <K extends keyof ComplaintState>(key: K) =>
  createSelector(selectFeature, (state) => state[key]);

export const selectComplaintsList = pick('complaintsList');
export const selectFetchComplaintList = pick('fetchComplaintList');
export const selectComplaintRefundDetails = pick('complaintRefundDetails');
