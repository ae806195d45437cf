/*
 * Runs the form for one delivery: it sets up the complaint in the store, fetches the form, and
 * asks for the next step on "Proceed". The constructor only decides which complaint the page
 * stands for; ionViewWillEnter, which also runs on the way back, restores that complaint if
 * another has replaced it and fetches a missing form. The form request waits for the day's orders,
 * which are sent with it. Store streams reach the layout as signals, and its outputs go back to
 * the adapter.
 */
import { Component, DestroyRef, computed, effect, inject, signal, untracked } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import type { ViewWillEnter, ViewDidLeave } from '@ionic/angular';
import { type Subscription, combineLatest, filter, take } from 'rxjs';
import { REFRESH_URL } from '../../../../core/navigation/refresh-page';
import { RouterService } from '../../../../core/navigation/router.service';
import { isEmpty } from '../../../../core/text/records';
import { ToastService } from '../../../../core/ui/toast.service';
import { OrdersAdapter } from '../../../orders/orders.adapter';
import { AgentHandOver } from '../../agent-hand-over';
import { DELIVERY_SLOT } from '../../constants/support';
import { openingState } from '../../opening-state';
import { SupportPageAdapter } from '../../support-page.adapter';
import {
  PodFeedbackFetchState,
  type SelfServeEntry,
  SelfServeFetchState,
} from '../../support.records';
import { ComplaintOutcome } from '../complaint-outcome';
import { SelfServeLayout } from './self-serve-layout';

/**
 * Read from the navigation. The issue types page sends no slot, and its path through the
 * constructor uses DELIVERY_SLOT instead.
 */
interface SelfServeNavigationState {
  node_id: number;
  slot: string;
  navigatedFromIssueType: boolean;
}

/** What went wrong with one delivery. */
@Component({
  selector: 'self-serve-page',
  imports: [SelfServeLayout],
  providers: [AgentHandOver, ComplaintOutcome],
  template: `
    <self-serve-layout
      [date]="date"
      [isLoading]="isLoading()"
      [isAnswered]="isAnswered()"
      [loaderType]="outcome.loaderType()"
      [isRefundApplicable]="outcome.isRefundApplicable()"
      [complaintFailure]="outcome.failure()"
      [orderRelatedIssues]="orderRelatedIssues()"
      [orderData]="orderData()"
      [quantityData]="quantityData()"
      [serviceComputedData]="serviceComputedData()"
      [notesComputedData]="notesComputedData()"
      [notes]="notes()"
      [selectedOrdersWithIssue]="selectedOrders()"
      [selectedServiceIssues]="selectedServiceIssues()"
      [selectInteractionId]="interactionId()"
      [selectSelectedIssueType]="selectedIssueType()"
      [failure]="failure()"
      (orderSelected)="adapter.setSelectedOrders($event)"
      (quantityChanged)="adapter.setQuantity($event.direction, $event.itemId)"
      (serviceIssueSelected)="adapter.setServiceIssue($event)"
      (updateNotesData)="adapter.setNotes($event)"
      (navigatePage)="proceed()"
    />
  `,
})
export class SelfServePage implements ViewWillEnter, ViewDidLeave {
  protected readonly adapter = inject(SupportPageAdapter);
  protected readonly outcome = inject(ComplaintOutcome);
  private readonly ordersAdapter = inject(OrdersAdapter);
  private readonly destroyRef = inject(DestroyRef);

  /**
   * The route calls it `id`, but it holds the delivery's day.
   */
  protected readonly date = inject(ActivatedRoute).snapshot.paramMap.get('id') ?? '';
  protected readonly orderRelatedIssues = toSignal(this.adapter.orderRelatedIssues$);
  protected readonly orderData = toSignal(this.adapter.orderData$);
  protected readonly quantityData = toSignal(this.adapter.quantityData$);
  protected readonly serviceComputedData = toSignal(this.adapter.serviceComputedData$);
  protected readonly notesComputedData = toSignal(this.adapter.notesComputedData$);
  protected readonly notes = toSignal(this.adapter.notes$);
  protected readonly selectedOrders = toSignal(this.adapter.selectedOrdersWithIssue$);
  protected readonly selectedServiceIssues = toSignal(this.adapter.selectedServiceIssues$);
  protected readonly interactionId = toSignal(this.adapter.selectInteractionId$);
  protected readonly selectedIssueType = toSignal(this.adapter.selectSelectedIssueType$);
  protected readonly failure = toSignal(this.adapter.selfServeFailure$);
  private readonly issueTypes = toSignal(this.adapter.issueTypes$);
  private readonly refusal = toSignal(this.adapter.nextStepRefusal$);
  private readonly parentNodeId = toSignal(this.adapter.parentNodeId$);
  private readonly formFetch = toSignal(this.adapter.selectFetchSelfServeApi$);
  private readonly nextStepFetch = toSignal(
    this.adapter.selectFetchIsPodFeedbackAndImageUploadApi$,
  );

  private readonly complaintNumber = toSignal(this.adapter.complaintNumber$);

  /** What this page tells, and its number. Over the page, another complaint may be begun. */
  private complaint?: { issue?: Partial<SelfServeEntry> | null; nodeId?: number; slot?: string };
  /**
   * The store's complaint number when this page last took hold of it. A different number on entry
   * means that another complaint has been begun since.
   */
  private ownNumber?: number;

  /**
   * Covers the time before the form request is sent, when formFetch does not yet say that anything
   * is on its way.
   */
  private readonly isDeliveryAwaited = signal(false);
  /**
   * The current wait for the delivery, kept so that leaving the page or a new wait can end it.
   */
  private running?: Subscription;
  protected readonly isLoading = computed(
    () =>
      this.isDeliveryAwaited() ||
      this.formFetch() === SelfServeFetchState.FETCHING_SELF_SERVE ||
      this.nextStepFetch() === PodFeedbackFetchState.FETCHING_IS_POD_FEEDBACK_AND_IMAGE_UPLOAD,
  );

  /** Items whose orders are not known don't stand in the form, but are there. */
  protected readonly isAnswered = computed(
    () =>
      this.formFetch() === SelfServeFetchState.IDLE && !this.orderData()?.expand_template?.length,
  );

  /**
   * There are three ways in: rebuilt after an error, which keeps the store as it is; opened
   * directly, which begins a complaint; and from the issue types, which needs the type chosen
   * there. The form is not fetched here but on entry.
   */
  constructor() {
    const routerService = inject(RouterService);
    const state = openingState<SelfServeNavigationState>();
    const toastService = inject(ToastService);
    // Untracked, so that signals read while the toast is made cannot make the effects run again.
    const tell = (reason?: string) =>
      untracked(() => void toastService.present(reason, { cssClass: 'vexaToastUpperBottom' }));
    effect(() => tell(this.refusal()));
    effect(() => {
      // The only dependency of this effect. The form is read untracked, or each change to it would
      // tell the same failure again.
      const reason = this.failure();
      // Without a form it stands in its place.
      if (!isEmpty(untracked(this.orderRelatedIssues))) tell(reason);
    });
    // The answer about the next step belongs to this page and must not be left for the next one to
    // find.
    this.destroyRef.onDestroy(() => this.adapter.dropIsPodFeedbackAndImageUpload());

    if (routerService.getPreviousUrl() === REFRESH_URL) {
      this.keep(Number(this.parentNodeId()) || undefined);
    } else if (!state.navigatedFromIssueType) {
      this.begin({ nodeId: state.node_id, slot: state.slot });
    } else if (!isEmpty(this.selectedIssueType()) || this.chooseAgain(state.node_id)) {
      this.adapter.setParentNodeId(state.node_id);
      this.keep(state.node_id);
    } else {
      // After a reload nothing is left of what was chosen.
      void routerService.gotoSupportPageRoot({ replaceUrl: true });
    }
  }

  /** Also for who comes back: a form that was on its way when another page opened never came. */
  ionViewWillEnter(): void {
    // Undefined when the constructor has sent the user to the support root.
    if (!this.complaint) return;
    // Comes before the look at the form below, so that the check sees the store as begin leaves
    // it.
    if (this.ownNumber !== this.complaintNumber()) this.begin(this.complaint);
    const hasForm = this.formFetch() === SelfServeFetchState.IDLE;
    // An idle fetch with no items is an answer too and is not asked for again. Items that are
    // still there are kept, even if the last fetch did not end well.
    if (!hasForm && isEmpty(this.orderRelatedIssues())) this.fetchForm(this.complaint.nodeId);
  }

  ionViewDidLeave(): void {
    // Ends the wait for the delivery, so that no form is requested for a page out of view. The
    // next entry can start a new one.
    this.running?.unsubscribe();
  }

  protected proceed(): void {
    // The next step is asked for only if leaveWhenSent answers false.
    if (!this.outcome.leaveWhenSent()) this.adapter.fetchIsPodFeedbackAndImageUpload();
  }

  /** Back on the issue types nothing is chosen; the browser's way forward leads here all the same. */
  private chooseAgain(nodeId?: number): boolean {
    // Works only while the issue types are still in the store. If the node is not among them,
    // false makes the constructor leave for the support root.
    const issue = this.issueTypes()?.expand_template?.find(({ id }) => id === nodeId);
    if (!issue) return false;
    this.adapter.setSelectedIssue(issue);
    this.adapter.setDateSlot(this.date, DELIVERY_SLOT);
    return true;
  }

  private begin(complaint: NonNullable<typeof this.complaint>): void {
    this.adapter.setSelectedIssue(complaint.issue);
    this.adapter.setDateSlot(this.date, complaint.slot ?? '');
    this.adapter.setParentNodeId(complaint.nodeId);
    this.complaint = complaint;
    // Read last, so that a number changed by the calls above counts as this page's own and the
    // next entry does not begin again.
    this.ownNumber = this.complaintNumber();
  }

  /** A page that is only built anew, after an error or on the way back, shows what was ticked. */
  private keep(nodeId?: number): void {
    // Only reads from the store, unlike begin, so ticked items and notes stay. The copy is what
    // begin needs if another complaint takes over.
    this.complaint = { issue: this.selectedIssueType(), nodeId, slot: DELIVERY_SLOT };
    this.ownNumber = this.complaintNumber();
  }

  /** The form offers only items whose orders are known. */
  private fetchForm(nodeId?: number): void {
    this.isDeliveryAwaited.set(true);
    // Limits each call to one request for the orders; otherwise a day without a delivery would be
    // asked for without end.
    let isAsked = false;
    // An earlier wait would otherwise send a second form request.
    this.running?.unsubscribe();
    this.running = combineLatest([
      this.adapter.getOrderDeliveryByDate(this.date),
      this.ordersAdapter.isLoading$,
    ])
      .pipe(
        filter(([delivery, isLoading]) => {
          // A delivery ends the wait at once, even while orders are loading. Loading without a
          // delivery means waiting on.
          if (delivery || isLoading) return !!delivery;
          // Loading is over and the day is still unknown after asking: the wait ends without a
          // delivery, so the page does not load for ever.
          if (isAsked) return true;
          // Set before the request, which may change isLoading$ at once and run this filter again
          // from within; set after it, that inner run could ask a second time.
          isAsked = true;
          this.ordersAdapter.fetchHomePageData();
          return false;
        }),
        take(1),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(([delivery]) => {
        // From here on isLoading rests on the fetch states in the store. For an unknown day the
        // form is requested with undefined orders.
        this.isDeliveryAwaited.set(false);
        this.adapter.selfServeGet(nodeId, delivery?.orders);
      });
  }
}
