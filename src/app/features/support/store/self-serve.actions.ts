/*
 * Defines the store actions of the complaint form, from loading it to sending the complaint.
 * Server calls come as a request with a success and an error action, and SelfServeEffects answers
 * those for the form, the check and the complaint. The usual path runs from setSelectedIssue
 * through fetchSelfServe and the choices to fetchIsPodFeedbackAndImageUpload, whose success leads
 * either to the image upload page or to createComplaint.
 */
import { createAction, props } from '@ngrx/store';
import type { OrderItem } from '../../orders/orders.records';
import type {
  ComplaintCreationResult,
  ItemErrors,
  SelfServeEntry,
  SelfServeIssueItem,
  SelfServeNextPages,
  SelfServeNodeRequest,
  SelfServePage,
  SupportNode,
} from '../support.records';

interface LayoutRequest {
  id?: number;
  days?: number;
  isLayoutV2?: boolean;
  toDate?: string | null;
  isAnonymousUser?: boolean;
}

/** Makes the ids that are missing, or forced. */
export const setInteractionData = createAction(
  '[SELF-SERVE] Set interaction data',
  props<{
    interactionSource?: string;
    forceGenerateParentId?: boolean;
    forceGenerateChildId?: boolean;
  }>(),
);

export const fetchSupportLayoutData = createAction(
  '[SELF-SERVE] fetch support layout data',
  props<LayoutRequest>(),
);
export const fetchSupportComplaintCreationRedirections = createAction(
  '[SELF-SERVE] fetch support complaint creation redirection',
  props<LayoutRequest>(),
);
export const fetchSupportLayoutDataSuccessAction = createAction(
  '[SELF-SERVE] fetch support layout data success',
  props<{ supportLayoutData: SupportNode[] }>(),
);
export const fetchSupportLayoutDataErrorAction = createAction(
  '[SELF-SERVE] fetch support layout data error',
  props<{ error: unknown }>(),
);

/**
 * The effect asks for node 1 when nodeId is missing. The order history is not sent to the server
 * but handed on to the success action.
 */
export const fetchSelfServe = createAction(
  '[SELF-SERVE] fetch self serve',
  props<{ nodeId?: number; orderHistory?: OrderItem[] }>(),
);
/**
 * The request travels with its answer because foldSections needs it: order_id says which item the
 * limits belong to, and without order_id and complaint_id the issue types are emptied. Entries are
 * matched to orders through orderHistory, so without it no items come out of them.
 */
export const fetchSelfServeSuccess = createAction(
  '[SELF-SERVE] fetch self serve success',
  props<{
    selfServeData?: SelfServePage | null;
    request: SelfServeNodeRequest;
    orderHistory?: OrderItem[];
  }>(),
);
export const fetchSelfServeError = createAction(
  '[SELF-SERVE] fetch self serve error',
  props<{ error: unknown }>(),
);

export const setDateSlot = createAction(
  '[SELF-SERVE] set date slot',
  props<{ date: string; slot: string; interactionSource?: string }>(),
);
/** Begins a new complaint. */
export const setSelectedIssue = createAction(
  '[SELF-SERVE] set selected issue',
  props<{ issueData?: Partial<SelfServeEntry> | null }>(),
);
export const setParentNodeId = createAction(
  '[SELF-SERVE] set parent node id',
  props<{ nodeId?: number | string | null }>(),
);
export const setNotes = createAction('[SELF-SERVE] Set notes', props<{ value: string }>());
/**
 * Comes from the effects too: an item whose limits could not be loaded is unticked with selected
 * set to false. Each dispatch ends the running request for the same order and drops a running
 * check.
 */
export const setSelectedOrders = createAction(
  '[SELF-SERVE] Set selected orders',
  props<{ order: { selected: boolean; selectedItem: SelfServeIssueItem } }>(),
);
/**
 * Carries just the fields to change. The effects use it to set isOrderDetails once an item's
 * limits have arrived.
 */
export const setSelectedOrdersAttributes = createAction(
  '[SELF-SERVE] Set selected orders attributes',
  props<{ id: number; param: Partial<SelfServeIssueItem> }>(),
);
/** Steps by one, up or down. */
export const setQuantity = createAction(
  '[SELF-SERVE] set quantity for item to return',
  props<{ direction: number; itemId: number }>(),
);
/**
 * Like the item and quantity actions, it makes the effects drop a running check, as the form no
 * longer matches what was sent.
 */
export const setServiceIssue = createAction(
  '[SELF-SERVE] set service issue',
  props<{ issue: { selected: boolean; selectedItem: SelfServeEntry } }>(),
);
export const setUploadedImages = createAction(
  '[SELF-SERVE] set uploaded images',
  props<{ image: string }>(),
);
export const deleteUploadedImages = createAction(
  '[SELF-SERVE] set deleted images',
  props<{ image: string }>(),
);
/**
 * errorTracker is keyed by order id, the way markErrors looks errors up, so an order without an
 * entry there gets no mark.
 */
export const setErrorMessage = createAction(
  '[SELF-SERVE] set error message',
  props<{ orders: SelfServeIssueItem[]; errorTracker: Record<number, ItemErrors> }>(),
);

/**
 * Ignored while an earlier check is still running. The flag goes into the request body along with
 * the complaint from the store.
 */
export const fetchIsPodFeedbackAndImageUpload = createAction(
  '[SELF-SERVE] fetch IsPodFeedbackAndImageUpload',
  props<{ isRefundApplicable?: boolean }>(),
);
/**
 * An empty responseData is valid and means that no images are needed, so the complaint is created
 * straight away.
 */
export const fetchIsPodFeedbackAndImageUploadSuccess = createAction(
  '[SELF-SERVE] fetch IsPodFeedbackAndImageUpload success',
  props<{ responseData: SelfServeNextPages }>(),
);
/**
 * The error is a plain text when the server answered with a failing status, and the caught error
 * when the call itself failed.
 */
export const fetchIsPodFeedbackAndImageUploadError = createAction(
  '[SELF-SERVE] fetch IsPodFeedbackAndImageUpload error',
  props<{ error: unknown }>(),
);
/** The page that asked is gone, or shows another complaint. */
export const dropIsPodFeedbackAndImageUpload = createAction(
  '[SELF-SERVE] drop IsPodFeedbackAndImageUpload',
);

/**
 * Carries nothing, since the effect reads the complaint from the store. A repeat with an unchanged
 * complaintNumber is not sent.
 */
export const createComplaint = createAction('[SELF-SERVE] create complaint');
/**
 * Reaches the store only if the complaint it answers is still the current one; the same holds for
 * createComplaintError.
 */
export const createComplaintSuccess = createAction(
  '[SELF-SERVE] create complaint success',
  props<{ responseData: ComplaintCreationResult }>(),
);
export const createComplaintError = createAction(
  '[SELF-SERVE] create complaint error',
  props<{ error: unknown }>(),
);
export const resetCreationComplaint = createAction('[SELF-SERVE] create complaint reset');
/**
 * The summary is made together with the request body, and the effects dispatch it just before the
 * result.
 */
export const setAgentMessage = createAction(
  '[SELF-SERVE] set agent message',
  props<{ agentMessage: string }>(),
);
