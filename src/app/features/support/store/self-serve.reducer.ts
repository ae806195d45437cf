/*
 * Holds the state transitions behind the help and complaint pages, from interaction ids and
 * support roots through the form for one issue to the complaint and the FAQ texts. A request
 * action sets a fetch state, and its success or error action stores the outcome and puts that
 * state back to rest. Choosing an issue wipes what was entered for the previous one, so it has to
 * come before the form is fetched and filled. Work on sections and items is handed to the helpers
 * of `complaint-form`, while the answer of the follow-up check is unpacked by the two functions at
 * the end.
 */
import { createReducer, on } from '@ngrx/store';
import { generateRandomId } from '../../../core/text/store-helpers';
import {
  ComplaintCreationFetchState,
  PodFeedbackFetchState,
  SelfServeFetchState,
  type SelfServeNextPages,
  type SelfServeState,
  SupportLayoutFetchState,
} from '../support.records';
import { chatHeaderTexts } from './chat-header-texts';
import { changeItem, chooseItem, foldSections, markErrors, stepQuantity } from './complaint-form';
import * as faq from './faq.actions';
import * as actions from './self-serve.actions';
import { initialSelfServeState } from './self-serve.state';

/**
 * Spread both when an issue is chosen and when a complaint starts, so the response or error of an
 * earlier complaint can't be read as the result of the current one. It leaves `isComplaintSent`
 * alone: `resetCreationComplaint` clears the result without letting the same complaint be sent
 * again.
 */
const NO_RESULT = {
  complaintCreationResponse: null,
  complaintCreationResponseError: null,
  fetchCreateComplaint: ComplaintCreationFetchState.NO_ACTION,
} as const;

/**
 * Partial results such as those of `foldSections` and `nextPages` must be spread after `...state`,
 * or the old values would win. `createComplaint` returns the same state once `isComplaintSent` is
 * set, and an error doesn't clear that flag; choosing an issue does. Support roots are replaced by
 * position: with two stored, an answer of one root keeps `slice(1)`, the second. Ticking an item
 * clears the last form error, while unticking keeps it, so the reason for a refused item can still
 * be shown.
 */
export const selfServeReducer = createReducer(
  initialSelfServeState,
  on(actions.setInteractionData, (state, action): SelfServeState => {
    // An id that is already there is kept unless its force flag is set. When the condition is
    // false or undefined the spread below adds nothing, so repeated dispatches don't split one
    // interaction into several.
    const isParentNew = !state.parent_interaction_id || action.forceGenerateParentId;
    // The source is stored together with a new child id. An action that brings another
    // `interactionSource` while the id is kept leaves the old source in place.
    const isChildNew = !state.interaction_id || action.forceGenerateChildId;
    return {
      ...state,
      ...(isParentNew && { parent_interaction_id: generateRandomId() ?? '' }),
      ...(isChildNew && {
        interaction_id: generateRandomId() ?? '',
        interaction_source: action.interactionSource ?? '',
      }),
    };
  }),

  on(actions.fetchSupportLayoutData, (state) => ({
    ...state,
    fetchSupportLayoutData: SupportLayoutFetchState.FETCHING_PRODUCT_DETAILS,
  })),
  on(actions.fetchSupportLayoutDataSuccessAction, (state, { supportLayoutData }) => ({
    ...state,
    // The orders page asks for the first root alone and must not drop the second.
    supportRootNodes: [
      ...supportLayoutData,
      ...state.supportRootNodes.slice(supportLayoutData.length),
    ],
    fetchSupportLayoutData: SupportLayoutFetchState.IDLE,
  })),
  on(actions.fetchSupportLayoutDataErrorAction, (state, { error }) => ({
    ...state,
    supportLayoutDataResponseError: error,
    fetchSupportLayoutData: SupportLayoutFetchState.IDLE,
  })),

  on(actions.fetchSelfServe, (state) => ({
    ...state,
    selfServeResponseError: '',
    fetchSelfServe: SelfServeFetchState.FETCHING_SELF_SERVE,
  })),
  on(actions.fetchSelfServeSuccess, (state, { selfServeData, request, orderHistory }) => ({
    ...state,
    ...foldSections(selfServeData, request, orderHistory, state.orderRelatedIssues),
    fetchSelfServe: SelfServeFetchState.IDLE,
  })),
  on(actions.fetchSelfServeError, (state, { error }) => ({
    ...state,
    selfServeResponseError: error,
    fetchSelfServe: SelfServeFetchState.NO_ACTION,
  })),

  on(actions.setDateSlot, (state, { date, slot }) => ({ ...state, date, slot })),
  on(actions.setParentNodeId, (state, { nodeId }) => ({ ...state, parentNodeId: nodeId ?? null })),
  on(actions.setSelectedIssue, (state, { issueData }): SelfServeState => {
    // These go back to the very objects of the initial state, so they must be replaced and never
    // changed in place. Date, slot, parent node and interaction ids aren't listed below and
    // survive the change of issue. `complaintNumber` grows by one even when the same issue is
    // picked again, which tells one attempt from the next, and `isComplaintSent` falls back to
    // false in the same step.
    const { podData, podFeedbackResponse, imageUploadData } = initialSelfServeState;
    return {
      ...state,
      ...NO_RESULT,
      selectedIssueType: issueData ?? null,
      selectedServiceIssues: [],
      notes: '',
      serviceData: {},
      notesData: {},
      orderData: {},
      orderRelatedIssues: {},
      isAgentTransfer: false,
      uploadedImages: [],
      isOndSelected: false,
      podData,
      podFeedbackResponse,
      imageUploadData,
      agentMessage: undefined,
      selfServeLoader: null,
      fetchSelfServe: SelfServeFetchState.NO_ACTION,
      fetchIsPodFeedbackAndImageUpload: PodFeedbackFetchState.NO_ACTION,
      complaintNumber: state.complaintNumber + 1,
      isComplaintSent: false,
    };
  }),

  on(actions.setNotes, (state, { value }) => ({ ...state, notes: value })),
  on(actions.setSelectedOrders, (state, { order: { selected, selectedItem } }) => ({
    ...state,
    orderRelatedIssues: chooseItem(state.orderRelatedIssues, selected, selectedItem),
    currentSelectedOrderId: selected ? (selectedItem.orderData?.orderId ?? 0) : 0,
    selfServeResponseError: selected ? '' : state.selfServeResponseError,
    fetchSelfServe: selected
      ? SelfServeFetchState.FETCHING_SELF_SERVE
      : SelfServeFetchState.NO_ACTION,
  })),
  on(actions.setSelectedOrdersAttributes, (state, { id, param }) => ({
    ...state,
    orderRelatedIssues: changeItem(state.orderRelatedIssues, id, param),
  })),
  on(actions.setQuantity, (state, { direction, itemId }) => ({
    ...state,
    orderRelatedIssues: stepQuantity(state.orderRelatedIssues, itemId, direction),
  })),
  on(actions.setErrorMessage, (state, { orders, errorTracker }) => ({
    ...state,
    orderRelatedIssues: markErrors(state.orderRelatedIssues, orders, errorTracker),
  })),
  on(actions.setServiceIssue, (state, { issue: { selected, selectedItem } }) => {
    // Taking the issue out by id first means that a second tick moves it to the end instead of
    // listing it twice. With ids 4 and 9 chosen, ticking 4 gives 9, 4, and unticking 9 then leaves
    // 4.
    const others = state.selectedServiceIssues.filter(({ id }) => id !== selectedItem.id);
    const chosen = { ...selectedItem, complaint_id: selectedItem.id };
    return { ...state, selectedServiceIssues: selected ? [...others, chosen] : others };
  }),
  on(actions.setUploadedImages, (state, { image }) => ({
    ...state,
    uploadedImages: [...state.uploadedImages, image],
  })),
  on(actions.deleteUploadedImages, (state, { image }) => ({
    ...state,
    uploadedImages: state.uploadedImages.filter((one) => one !== image),
  })),

  on(actions.fetchIsPodFeedbackAndImageUpload, (state) => ({
    ...state,
    isPodFeedbackAndImageUploadError: '',
    fetchIsPodFeedbackAndImageUpload:
      PodFeedbackFetchState.FETCHING_IS_POD_FEEDBACK_AND_IMAGE_UPLOAD,
  })),
  on(actions.fetchIsPodFeedbackAndImageUploadSuccess, (state, { responseData }) => ({
    ...state,
    ...nextPages(responseData),
    fetchIsPodFeedbackAndImageUpload: PodFeedbackFetchState.NO_ACTION,
  })),
  on(actions.fetchIsPodFeedbackAndImageUploadError, (state, { error }) => ({
    ...state,
    isPodFeedbackAndImageUploadError: error,
    fetchIsPodFeedbackAndImageUpload: PodFeedbackFetchState.NO_ACTION,
  })),
  on(actions.dropIsPodFeedbackAndImageUpload, (state) => ({
    ...state,
    fetchIsPodFeedbackAndImageUpload: PodFeedbackFetchState.NO_ACTION,
  })),

  on(actions.createComplaint, (state) =>
    state.isComplaintSent
      ? state
      : {
          ...state,
          ...NO_RESULT,
          isComplaintSent: true,
          selfServeLoader: 'complaint-process' as const,
          fetchCreateComplaint: ComplaintCreationFetchState.FETCHING_CREATION_COMPLAINT,
        },
  ),
  on(actions.createComplaintSuccess, (state, { responseData }) => ({
    ...state,
    selfServeLoader: null,
    complaintCreationResponse: responseData,
    fetchCreateComplaint: ComplaintCreationFetchState.NO_ACTION,
  })),
  on(actions.createComplaintError, (state, { error }) => ({
    ...state,
    selfServeLoader: null,
    complaintCreationResponseError: error,
    fetchCreateComplaint: ComplaintCreationFetchState.NO_ACTION,
  })),
  on(actions.resetCreationComplaint, (state) => ({ ...state, ...NO_RESULT })),
  on(actions.setAgentMessage, (state, { agentMessage }) => ({ ...state, agentMessage })),

  on(faq.resetSelfServeFaqDataAction, (state) => ({
    ...state,
    faqL1HeaderText: '',
    faqL2HeaderText: '',
    faqSearchTitleText: '',
    faqSearchSubtitleText: '',
    faqSearchPath: '',
  })),
  on(faq.setFaqL1Nodes, (state, { data }) => ({ ...state, faqSelfServe: data })),
  on(faq.setFaqPageL1HeaderText, (state, { name }) => ({ ...state, faqL1HeaderText: name })),
  on(faq.setFaqPageL2HeaderText, (state, { headerText }) => ({
    ...state,
    faqL2HeaderText: headerText,
  })),
  on(faq.setFaqSearchPageTitleText, (state, { headerText }) => ({
    ...state,
    faqSearchTitleText: headerText,
  })),
  on(faq.setChatSupportPageHeaderText, (state, place) => ({
    ...state,
    ...chatHeaderTexts(state, place),
  })),
  on(faq.setExitPathFaqData, (state, { faqData, showFaqExitState }) =>
    showFaqExitState
      ? {
          ...state,
          exitPathFaqList: faqData.templates ?? [],
          exitPathDetails: faqData.exit_path_details ?? [],
        }
      : state,
  ),
  on(faq.setFaqListL2, (state, { faqData }) => ({ ...state, faqL2SelfServe: faqData })),
  on(faq.setFaqById, (state, { faqData }) => ({ ...state, faqList: faqData })),
  on(faq.setFaqListL4, (state, { faqData }) => ({ ...state, faqL4SelfServe: faqData })),
  on(faq.setLastNodeIdClicked, (state, { id }) => ({ ...state, lastNodeId: id })),
  on(faq.setFaqListCloseAccount, (state, { faqData }) => ({
    ...state,
    faqCloseAccountSelfServe: faqData,
  })),
);

/**
 * The same keys are written on each answer, so pages asked for by an earlier check don't linger. A
 * page counts when its `required` is truthy: `{ image_upload_page: { required: true } }` gives
 * `isImageUploadPage` true, no order ids and the initial `podData`. The answer itself must be an
 * object, since destructuring null throws.
 */
function nextPages(answer: SelfServeNextPages): Partial<SelfServeState> {
  const { podData, podFeedbackResponse } = initialSelfServeState;
  const { image_upload_page: photos, pod_feedback_page: question } = answer;
  // `isRefundApplicable` is copied without a default: undefined means that the answer didn't say,
  // which is different from false.
  return {
    podFeedbackResponse,
    podData: question?.required ? podDataOf(question) : podData,
    imageUploadData: {
      isImageUploadPage: !!photos?.required,
      imageUploadOrderIds: photos?.order_ids ?? [],
    },
    isRefundApplicable: answer.is_refund_applicable,
  };
}

/**
 * Called for a required question, which may come without `data`; the page flag is then still true,
 * with no answers and empty texts. `??` replaces null and undefined alone, so a false
 * `skip_enabled` or an empty heading is kept as sent.
 */
function podDataOf({
  data = {},
}: NonNullable<SelfServeNextPages['pod_feedback_page']>): SelfServeState['podData'] {
  return {
    isPodFeedbackPage: true,
    podFeedback: {
      possible_answers: data.possible_answers ?? [],
      primary_question: data.primary_question ?? '',
      imageUrl: data.image_url ?? '',
      imageType: data.image_type ?? '',
      skip: data.skip_enabled ?? false,
      heading: data.heading ?? '',
      subHeading: data.sub_heading ?? '',
      tagValidate: data.tagValidate ?? false,
    },
  };
}
