/*
 * Stands between the help pages and the NgRx store, so that pages know neither selectors nor
 * actions. Reading goes through streams; writing goes through methods that dispatch one action and
 * return nothing. What a request brings therefore shows up later in a stream and not at the call.
 * The adapter keeps no state itself: its pages share what lies in the store, and what one leaves
 * there the next one finds. Actions come from three groups: complaints, self-serve and FAQ.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import type { Observable } from 'rxjs';
import { selectUserDetails } from '../account/store/account.selectors';
import type {
  Complaint,
  ComplaintDetails,
  ComplaintRefundDetails,
} from '../complaints/complaints.records';
import * as complaint from '../complaints/store/complaint.actions';
import { selectComplaintsList } from '../complaints/store/complaint.selectors';
import type { OrderDeliveryInfo, OrderItem } from '../orders/orders.records';
import { selectPastOrderDeliveryByDate } from '../orders/store/orders.selectors';
import * as faq from './store/faq.actions';
import * as selfServe from './store/self-serve.actions';
import * as selectors from './store/self-serve.selectors';
import type {
  ItemErrors,
  SelfServeEntry,
  SelfServeIssueItem,
  SupportNode,
} from './support.records';

/** The store, for all help pages. */
@Injectable({ providedIn: 'root' })
export class SupportPageAdapter {
  /**
   * Has to be the first field, since the ones below call select on it while the object is being
   * built.
   */
  private readonly store = inject(Store);

  /**
   * A store stream gives its current value on subscribing and then just the changes. Nothing is
   * subscribed here, so ending a subscription is up to the page.
   */
  readonly userDetails$ = this.store.select(selectUserDetails);
  readonly complaintsList$ = this.store.select(selectComplaintsList);
  /**
   * A stream like the others, though its name lacks the dollar sign. SupportHomePage counts its
   * entries to decide whether topics are still loading.
   */
  readonly supportRootNodes = this.store.select(selectors.supportRootNodes);
  /**
   * The state of the request, not its data; the roots arrive through supportRootNodes.
   */
  readonly selectFetchSupportLayoutData$ = this.store.select(
    selectors.selectFetchSupportLayoutData,
  );
  /**
   * SupportHomeEffects reads the same selector for its requests, so pages and API calls share one
   * id.
   */
  readonly selectInteractionId$ = this.store.select(selectors.selectInteractionId);
  readonly selectInteractionSource$ = this.store.select(selectors.selectInteractionSource);

  /** The delivery that the complaint is about. */
  readonly date$ = this.store.select(selectors.selectDate);
  readonly issueTypes$ = this.store.select(selectors.selectedIssueType);
  readonly selectSelectedIssueType$ = this.store.select(selectors.selectSelectedIssueType);
  readonly orderRelatedIssues$ = this.store.select(selectors.orderRelatedIssues);
  readonly orderData$ = this.store.select(selectors.orderData);
  readonly isOndSelected$ = this.store.select(selectors.isOndSelected);
  readonly quantityData$ = this.store.select(selectors.quantityData);
  readonly selectedOrdersWithIssue$ = this.store.select(selectors.selectedOrdersWithIssue);
  readonly serviceComputedData$ = this.store.select(selectors.serviceComputedData);
  readonly selectedServiceIssues$ = this.store.select(selectors.selectedServiceIssues);
  readonly notesComputedData$ = this.store.select(selectors.getNotesComputedData);
  readonly notes$ = this.store.select(selectors.notes);
  readonly uploadedImages$ = this.store.select(selectors.uploadedImages);
  readonly parentNodeId$ = this.store.select(selectors.selectParentNodeId);
  readonly selectFetchSelfServeApi$ = this.store.select(selectors.selectFetchSelfServeApi);
  readonly selectFetchIsPodFeedbackAndImageUploadApi$ = this.store.select(
    selectors.selectFetchIsPodFeedbackAndImageUploadApi,
  );
  readonly selfServeFailure$ = this.store.select(selectors.selectSelfServeFailure);
  readonly nextStepRefusal$ = this.store.select(selectors.selectNextStepRefusal);
  readonly selectIsRefundApplicable$ = this.store.select(selectors.isRefundApplicable);
  /** Another one with each complaint that is begun. */
  readonly complaintNumber$ = this.store.select(selectors.selectComplaintNumber);
  /** From the first try to raise this complaint on. */
  readonly isComplaintSent$ = this.store.select(selectors.selectIsComplaintSent);
  readonly selectComplaintCreationInfo$ = this.store.select(selectors.selectComplaintCreationInfo);
  readonly selectAgentMessage$ = this.store.select(selectors.selectAgentMessage);
  readonly selectSelfServeLoader$ = this.store.select(selectors.selectSelfServeLoader);

  readonly selectFaqSelfServe$ = this.store.select(selectors.selectFaqSelfServe);
  readonly selectFaqL2SelfServe$ = this.store.select(selectors.selectFaql2SelfServe);
  readonly faqL1HeaderText$ = this.store.select(selectors.selectFaqL1HeaderText);
  readonly selectFaqL2HeaderText$ = this.store.select(selectors.selectFaqL2HeaderText);
  readonly selectFaqList$ = this.store.select(selectors.selectFaqList);
  readonly selectFaqL4SelfServe$ = this.store.select(selectors.selectFaqL4SelfServe);

  /**
   * Each call makes a new stream. Keep the result: called from a template binding, it would
   * subscribe anew at each check.
   */
  getRootNodeTitle(id: number): Observable<string> {
    return this.store.select(selectors.selectRootNodeTitle(id));
  }

  /**
   * The type allows undefined, so a caller has to cope with a date for which no delivery is found.
   */
  getOrderDeliveryByDate(date: string): Observable<OrderDeliveryInfo | undefined> {
    return this.store.select(selectPastOrderDeliveryByDate(date));
  }

  /**
   * Arguments left out go along as undefined. Call it before a request that needs the interaction
   * id: the layout effects take the id once, when their action arrives, and don't repeat the
   * request if it changes later.
   */
  setInteractionData(
    interactionSource?: string,
    forceGenerateParentId?: boolean,
    forceGenerateChildId?: boolean,
  ): void {
    this.store.dispatch(
      selfServe.setInteractionData({
        interactionSource,
        forceGenerateParentId,
        forceGenerateChildId,
      }),
    );
  }

  /**
   * The two flags stand side by side and the compiler won't notice a swap. isAnonymousUser makes
   * the effect skip the complaint root; of the rest, that effect uses just the id.
   */
  getSupportLayoutData(
    toDate: string | null,
    days: number,
    id: number,
    isAnonymousUser: boolean,
    isLayoutV2: boolean,
  ): void {
    this.store.dispatch(
      selfServe.fetchSupportLayoutData({ toDate, days, id, isAnonymousUser, isLayoutV2 }),
    );
  }

  // The complaint form

  selfServeGet(nodeId?: number, orderHistory?: OrderItem[]): void {
    this.store.dispatch(selfServe.fetchSelfServe({ nodeId, orderHistory }));
  }

  /**
   * Date and slot are both plain strings, so their order is up to the caller.
   */
  setDateSlot(date: string, slot: string, interactionSource?: string): void {
    this.store.dispatch(selfServe.setDateSlot({ date, slot, interactionSource }));
  }

  /** Begins a new complaint. */
  setSelectedIssue(issueData?: Partial<SelfServeEntry> | null): void {
    // Null and undefined are both allowed, for a complaint that begins without an issue.
    this.store.dispatch(selfServe.setSelectedIssue({ issueData }));
  }

  /**
   * Takes the id as number or text and passes it on unchanged, with no conversion on the way.
   */
  setParentNodeId(nodeId?: number | string | null): void {
    this.store.dispatch(selfServe.setParentNodeId({ nodeId }));
  }

  setNotes(value: string): void {
    this.store.dispatch(selfServe.setNotes({ value }));
  }

  /**
   * The item travels with its selected flag, so choosing and dropping an item are one action.
   */
  setSelectedOrders(order: { selected: boolean; selectedItem: SelfServeIssueItem }): void {
    this.store.dispatch(selfServe.setSelectedOrders({ order }));
  }

  /**
   * The caller names an item and a direction rather than a new amount; the amounts come back
   * through quantityData$.
   */
  setQuantity(direction: number, itemId: number): void {
    this.store.dispatch(selfServe.setQuantity({ direction, itemId }));
  }

  /**
   * Same shape as setSelectedOrders, but for service issues, whose entries are of another type.
   */
  setServiceIssue(issue: { selected: boolean; selectedItem: SelfServeEntry }): void {
    this.store.dispatch(selfServe.setServiceIssue({ issue }));
  }

  /**
   * One image a call, given as a string. Several pictures need several calls.
   */
  setUploadedImages(image: string): void {
    this.store.dispatch(selfServe.setUploadedImages({ image }));
  }

  /**
   * Names the image by its string, not by its place in the list, so the caller needs no index.
   */
  deleteUploadedImages(image: string): void {
    this.store.dispatch(selfServe.deleteUploadedImages({ image }));
  }

  /**
   * The errors are keyed by number beside the list of items. validateOrders calls this with an
   * empty list too, when no item fails.
   */
  setErrorMessage(orders: SelfServeIssueItem[], errorTracker: Record<number, ItemErrors>): void {
    this.store.dispatch(selfServe.setErrorMessage({ orders, errorTracker }));
  }

  // The complaint

  fetchIsPodFeedbackAndImageUpload(): void {
    this.store.dispatch(selfServe.fetchIsPodFeedbackAndImageUpload({}));
  }

  /** For the page that asked, when it goes. */
  dropIsPodFeedbackAndImageUpload(): void {
    this.store.dispatch(selfServe.dropIsPodFeedbackAndImageUpload());
  }

  createComplaint(): void {
    // Carries no data, so what the customer entered has to be in the store before the call.
    this.store.dispatch(selfServe.createComplaint());
  }

  resetCreationComplaint(): void {
    this.store.dispatch(selfServe.resetCreationComplaint());
  }

  /**
   * This and the next methods, up to the list request, dispatch actions of the complaints store
   * and not of self-serve.
   */
  setComplaintDetails(complaintDetails: ComplaintDetails): void {
    this.store.dispatch(complaint.setComplaintDetails({ complaintDetails }));
  }

  setComplaintRefundDetails(refundData: ComplaintRefundDetails): void {
    this.store.dispatch(complaint.setComplaintRefundDetails({ refundData }));
  }

  /**
   * The parameter can't be called complaint: that would hide the imported actions of the same
   * name, which the body needs.
   */
  setComplaint(one: Complaint): void {
    this.store.dispatch(complaint.setComplaint({ complaint: one }));
  }

  /**
   * Turns the positional arguments into the names that the action uses. isAside is fixed to true
   * for callers of this method. The home page sends 8 days, no timeline choice and 24 as the last
   * value.
   */
  fetchComplaintsListV2(
    date: string,
    days: number,
    complaintTimeline?: boolean,
    resolvedComplaintsDuration?: number,
  ): void {
    this.store.dispatch(
      complaint.fetchComplaintsList({
        date,
        days,
        complaint_timeline: complaintTimeline,
        resolved_complaints_duration: resolvedComplaintsDuration,
        isAside: true,
      }),
    );
  }

  // Questions and answers

  clearSelfServeFaqData(): void {
    // SupportHomePage calls this on arrival as well as on leaving, so topics of an earlier visit
    // don't linger.
    this.store.dispatch(faq.resetSelfServeFaqDataAction());
  }

  /**
   * Null is a valid value here, unlike in the list setters below.
   */
  setFaqL1Nodes(data: SupportNode | null): void {
    this.store.dispatch(faq.setFaqL1Nodes({ data }));
  }

  setFaqPageL1HeaderText(name: string): void {
    this.store.dispatch(faq.setFaqPageL1HeaderText({ name }));
  }

  /**
   * The action calls its text headerText, whereas the one for L1 calls it name.
   */
  setFaqPageL2HeaderText(headerText: string): void {
    this.store.dispatch(faq.setFaqPageL2HeaderText({ headerText }));
  }

  setFaqSearchPageTitleText(headerText: string): void {
    this.store.dispatch(faq.setFaqSearchPageTitleText({ headerText }));
  }

  /**
   * Page name and FAQ name are neighbouring strings, which the compiler can't tell apart.
   */
  setExitPathFaqData(
    pageName: string,
    faqName: string,
    faqData: SupportNode,
    showFaqExitState: boolean,
    pageType?: string,
  ): void {
    this.store.dispatch(
      faq.setExitPathFaqData({ pageName, faqName, faqData, showFaqExitState, pageType }),
    );
  }

  setFaqListL2(faqData: SupportNode[]): void {
    this.store.dispatch(faq.setFaqListL2({ faqData }));
  }

  /**
   * Takes the same type as setFaqListL2 but dispatches another action, so the two can't stand in
   * for each other.
   */
  setFaqById(faqData: SupportNode[]): void {
    this.store.dispatch(faq.setFaqById({ faqData }));
  }

  /**
   * Takes a single node, or none, despite the word list in its name.
   */
  setFaqListL4(faqData?: SupportNode): void {
    this.store.dispatch(faq.setFaqListL4({ faqData }));
  }

  /**
   * Set before the exit page opens, so that page finds the id in the store from its start.
   */
  setLastNodeIdClicked(id: number): void {
    this.store.dispatch(faq.setLastNodeIdClicked({ id }));
  }
}
