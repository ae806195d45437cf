import { DestroyRef, Injectable, computed, effect, inject, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ApiStatusError } from '../../../core/api/api-request';
import { TOAST_TEXTS } from '../../../core/constants/toast-texts';
import { RouterService } from '../../../core/navigation/router.service';
import { ToastService } from '../../../core/ui/toast.service';
import { AgentHandOver } from '../agent-hand-over';
import { SUPPORT_PAGE_NAMES } from '../constants/support';
import { SupportPageAdapter } from '../support-page.adapter';
import type { ComplaintCreationResult, SupportLoaderType } from '../support.records';
import { ComplaintFollowUpService } from './complaint-follow-up.service';

const COMPLAINT = 'complaint-process';
const REFUND = 'refund-process';
const CHAT = 'freshchat-redirection-process';
const SENT_ALREADY =
  'This complaint was sent already. To report something else, start again from your order.';

/**
 * Leads on from the answer to a complaint: to its refund, to the support home or to an agent.
 * Each page that sends complaints provides its own; of these only the one in front takes the
 * answer, since effects stand still under another page.
 */
@Injectable()
export class ComplaintOutcome {
  private readonly adapter = inject(SupportPageAdapter);
  private readonly agentHandOver = inject(AgentHandOver);
  private readonly complaintService = inject(ComplaintFollowUpService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly routerService = inject(RouterService);
  private readonly toastService = inject(ToastService);

  private readonly creation = toSignal(this.adapter.selectComplaintCreationInfo$);
  private readonly creationLoader = toSignal(this.adapter.selectSelfServeLoader$);
  private readonly isSent = toSignal(this.adapter.isComplaintSent$);
  private readonly user = toSignal(this.adapter.userDetails$);
  private readonly agentMessage = toSignal(this.adapter.selectAgentMessage$);
  private readonly interactionId = toSignal(this.adapter.selectInteractionId$);
  private readonly orderDate = toSignal(this.adapter.date$);
  readonly isRefundApplicable = toSignal(this.adapter.selectIsRefundApplicable$);

  private readonly nextStep = signal<SupportLoaderType | ''>('');
  /** What the customer waits for; the page's content gives way to it. */
  readonly loaderType = computed<SupportLoaderType | ''>(
    () => this.nextStep() || this.creationLoader() || '',
  );

  /** Why the complaint was not taken. */
  readonly failure = signal('');

  constructor() {
    effect(() => {
      const { response, error } = this.creation() ?? {};
      if (response || error) untracked(() => this.takeUp(response ?? {}, error));
    });
  }

  /** The server may hold a complaint whatever it answered: it isn't sent again. */
  leaveWhenSent(): boolean {
    if (this.isSent() && !this.loaderType()) {
      // Whoever has ticked something else on the form would take it for sent.
      void this.toastService.present(SENT_ALREADY);
      this.agentHandOver.redirectToSupportPage();
    }
    return !!this.isSent();
  }

  private takeUp(answer: ComplaintCreationResult, error?: unknown): void {
    this.adapter.resetCreationComplaint();
    const details = answer.redirection_details ?? {};
    if (error) {
      const isRefused = error instanceof ApiStatusError;
      this.failure.set(isRefused ? error.message : TOAST_TEXTS.SOME_THING_WENT_WRONG);
    }
    if (error || answer.type !== 0) {
      const message = this.complaintService.getAgentMessage(this.user() ?? {}, this.agentMessage());
      // After an error the customer sees again what they wrote.
      this.redirectToAgent(message, error ? '' : CHAT);
    } else if (details.open_chat) {
      this.redirectToAgent(details.agent_message);
    } else if (details.page_name === SUPPORT_PAGE_NAMES.REFUND_DETAILS) {
      this.checkForRefundDetailsUrl(answer);
    } else {
      this.goToSupportPage(answer);
    }
  }

  private redirectToAgent(message?: string, step: SupportLoaderType | '' = CHAT): void {
    this.nextStep.set(step);
    this.agentHandOver.redirectToAgent(message);
  }

  private goToSupportPage({ complaints = [], redirection_details }: ComplaintCreationResult): void {
    this.nextStep.set(COMPLAINT);
    void this.toastService.present(redirection_details?.toast_message);
    const interactionId = this.interactionId();
    void this.routerService.gotoSupportPageRoot({
      state: { issueRaised: true, complaints, lastInteractionId: interactionId },
      queryParams: { interactionId },
      replaceUrl: true,
    });
  }

  private checkForRefundDetailsUrl({
    complaints = [],
    redirection_details: details,
  }: ComplaintCreationResult): void {
    this.nextStep.set(this.isRefundApplicable() ? REFUND : COMPLAINT);
    const ids = complaints.map(({ complaint_id }) => complaint_id);
    const [state, url] = [{ orderDate: this.orderDate() }, this.routerService.getCurrentUrl()];
    // It outlives the page: the customer hears how it went wherever they have gone meanwhile.
    this.complaintService.getRedirectionUrlForRefundDetails(ids, details).subscribe((page) => {
      if (page === SUPPORT_PAGE_NAMES.REFUND_DETAILS) {
        // The form of another complaint has the same address.
        const replaceUrl = !this.destroyRef.destroyed && this.routerService.getCurrentUrl() === url;
        // Who comes back here has seen it.
        if (!replaceUrl) this.nextStep.set('');
        void this.routerService.goToComplaintRefundDetailsPage({ state, replaceUrl });
      } else {
        this.redirectToAgent(details?.agent_message);
      }
    });
  }
}
