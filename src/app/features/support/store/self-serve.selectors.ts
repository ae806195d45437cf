import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { SelfServeState } from '../support.records';

export const selectFeature = createFeatureSelector<SelfServeState>('selfServe');

export const selectInteractionId = createSelector(selectFeature, (state) => state.interaction_id);
export const supportRootNodes = createSelector(selectFeature, (state) => state.supportRootNodes);

export const selectOrdersGetHelpTemplateId = () =>
  createSelector(supportRootNodes, (nodes) => nodes[0]?.templates?.[0]?.id);
