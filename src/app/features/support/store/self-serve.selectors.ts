/*
 * Reads the `selfServe` slice of the store. Plain fields go through one small factory, and the
 * other selectors combine or narrow such fields into what a view or a request needs. Results are
 * memoised, so a selector that builds an object hands out the same one until its inputs change.
 * Missing sections, roots and errors come out as null, undefined or empty values instead of
 * throwing.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import { ApiStatusError } from '../../../core/api/api-request';
import type { SelfServeState } from '../support.records';

export const selectFeature = createFeatureSelector<SelfServeState>('selfServe');

/**
 * `createSelector` compares the picked value by reference, so a change elsewhere in the slice
 * doesn't recompute a selector built on top of it. That relies on reducers replacing changed
 * values, never mutating them.
 */
const pick = <K extends keyof SelfServeState>(key: K) =>
  createSelector(selectFeature, (state) => state[key]);

export const supportRootNodes = pick('supportRootNodes');
export const selectFetchSupportLayoutData = pick('fetchSupportLayoutData');
export const selectInteractionId = pick('interaction_id');
export const selectInteractionSource = pick('interaction_source');

export const selectDate = pick('date');
export const selectSelectedIssueType = pick('selectedIssueType');
/** The section that offers the issue types; the chosen one is `selectSelectedIssueType`. */
export const selectedIssueType = pick('issueTypesData');
export const orderRelatedIssues = pick('orderRelatedIssues');
export const orderData = pick('orderData');
export const isOndSelected = pick('isOndSelected');
export const notes = pick('notes');
export const uploadedImages = pick('uploadedImages');
export const quantityData = pick('quantityData');
export const selectedServiceIssues = pick('selectedServiceIssues');
export const selectFetchSelfServeApi = pick('fetchSelfServe');
export const selectFetchIsPodFeedbackAndImageUploadApi = pick('fetchIsPodFeedbackAndImageUpload');
/** Why the form, or one item's part of it, didn't come. */
export const selectSelfServeFailure = createSelector(pick('selfServeResponseError'), (error) =>
  error instanceof ApiStatusError ? error.message : '',
);
/** Why the server won't take the complaint as it is. */
export const selectNextStepRefusal = createSelector(
  pick('isPodFeedbackAndImageUploadError'),
  (error) => (typeof error === 'string' ? error : ''),
);
export const isRefundApplicable = pick('isRefundApplicable');
export const selectParentNodeId = pick('parentNodeId');
export const selectComplaintNumber = pick('complaintNumber');
export const selectIsComplaintSent = pick('isComplaintSent');
export const selectAgentMessage = pick('agentMessage');
export const selectSelfServeLoader = pick('selfServeLoader');

export const selectFaqSelfServe = pick('faqSelfServe');
export const selectFaql2SelfServe = pick('faqL2SelfServe');
export const selectFaqL1HeaderText = pick('faqL1HeaderText');
export const selectFaqL2HeaderText = pick('faqL2HeaderText');
export const selectFaqList = pick('faqList');
export const selectFaqL4SelfServe = pick('faqL4SelfServe');
export const selectCloseAccountNodeTemplate = pick('faqCloseAccountSelfServe');

/**
 * Gives null until a notes section with at least one box has arrived, which includes the `{}` left
 * by choosing an issue. Of several boxes, the first alone is named.
 */
export const getNotesComputedData = createSelector(pick('notesData'), (section) => {
  const [box] = section.expand_template ?? [];
  if (!box) return null;
  const { name, description, default_expand_accordion = false } = section;
  return { name, description, childName: box.name, default_expand_accordion };
});

export const serviceComputedData = createSelector(
  pick('serviceData'),
  selectedServiceIssues,
  ({ name, description, expand_template }, selected) => ({
    name,
    description,
    expand_template,
    selectedServiceIssues: selected,
  }),
);

/** Numeric keys: in the order of their ids. */
export const selectedOrdersWithIssue = createSelector(orderRelatedIssues, (items) =>
  Object.values(items).filter(({ selected }) => selected),
);

/** All that a complaint is made of. */
export const selectFetchIsPodFeedbackAndImageUploadData = createSelector(
  selectFeature,
  (state) => ({
    orderData: state.orderData,
    notesData: state.notesData,
    serviceData: state.serviceData,
    orderRelatedIssues: state.orderRelatedIssues,
    isOndSelected: state.isOndSelected,
    selectedServiceIssues: state.selectedServiceIssues,
    notes: state.notes,
    date: state.date,
    slot: state.slot,
    interaction_id: state.interaction_id,
    uploadedImages: state.uploadedImages,
    selectedIssueType: state.selectedIssueType,
    parentNodeId: state.parentNodeId,
  }),
);

/**
 * Both are null while no outcome is known, which is also the state after a new issue is chosen or
 * the result is reset.
 */
export const selectComplaintCreationInfo = createSelector(
  pick('complaintCreationResponse'),
  pick('complaintCreationResponseError'),
  (response, error) => ({ response, error }),
);

/**
 * Each call builds a selector with a cache of its own, so a caller gains from keeping the result
 * instead of calling this again for each read. Gives undefined while the first root or its
 * templates are missing.
 */
export const selectOrdersGetHelpTemplateId = () =>
  createSelector(supportRootNodes, (nodes) => nodes[0]?.templates?.[0]?.id);

export const selectRootNodeTitle = (id: number) =>
  createSelector(supportRootNodes, (nodes) => {
    // A title needs exactly one match among the first root's templates. With ids 25, 30, 30,
    // asking for 25 gives its name, while 30 gives an empty string, as does an id that isn't
    // there.
    const matches = (nodes[0]?.templates ?? []).filter((node) => node.id === id);
    return matches.length === 1 ? (matches[0]?.name ?? '') : '';
  });
