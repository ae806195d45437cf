/*
 * Steps through the slides by an index and leads on to the refund or to the closing form. The
 * current slide, its refund link and its background all derive from that index and the node passed
 * in, so moving means changing the index alone. Stepping back from the first slide leaves the
 * page, and stepping on from the last follows that slide's own address. A refund takes two steps:
 * one method opens the modal that asks, another sends the request and moves on if it is accepted.
 */
import { Component, DestroyRef, computed, inject, input, signal } from '@angular/core';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { MODAL_NAMES } from '../../../core/constants/modals';
import { CdnMediaType, ImageService } from '../../../core/media/image.service';
import { RouterService } from '../../../core/navigation/router.service';
import { CentralModalService } from '../../../core/ui/central-modal.service';
import { WindowRef } from '../../../core/ui/window-ref';
import { VexaButton } from '../../../shared/button/vexa-button';
import { CentralModal } from '../../../shared/central-modal/central-modal';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaLoader } from '../../../shared/loader/vexa-loader';
import { VexaText } from '../../../shared/text/vexa-text';
import { PaymentLoader } from '../../checkout/payment-status/payment-loader';
import type { SupportNode } from '../../support/support.records';
import { CLOSE_ACCOUNT_ANALYTICS, CLOSE_ACCOUNT_SLIDE_CLICKS } from '../close-account-analytics';
import { CLOSE_ACCOUNT_PAGE_TEXTS } from '../close-account-texts';
import { CloseAccountService } from '../close-account.service';
import { NavigateToRefundModal } from './navigate-to-refund-modal';

/** What a refund link does; every other tag asks whether to pay the wallet out. */
const CloseAccountExitTag = { CLOSE_ACCOUNT: 'close-account' } as const;

/** One full-screen slide at a time, and the two ways out: the wallet's refund and the form. */
@Component({
  selector: 'close-account-app-info-layout',
  imports: [
    CentralModal,
    NavigateToRefundModal,
    PaymentLoader,
    VexaButton,
    VexaIcon,
    VexaLoader,
    VexaText,
  ],
  templateUrl: './close-account-app-info-layout.html',
  styleUrl: './close-account-app-info-layout.css',
})
export class CloseAccountAppInfoLayout {
  private readonly closeAccountService = inject(CloseAccountService);
  private readonly routerService = inject(RouterService);
  private readonly centralModalService = inject(CentralModalService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly imageService = inject(ImageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly window = inject(WindowRef).nativeWindow;

  readonly isLoading = input(false);
  readonly faqCloseAccountSelfServe = input<SupportNode>();
  readonly loaderTitle = input<string>(CLOSE_ACCOUNT_PAGE_TEXTS.LOADER_TITLE);
  readonly loaderSubtitle = input<string>(CLOSE_ACCOUNT_PAGE_TEXTS.LOADER_SUBTITLE);

  protected readonly TEXTS = CLOSE_ACCOUNT_PAGE_TEXTS;
  protected readonly proceedNotificationModal = MODAL_NAMES.REFUND_NOTIFICATION;

  private readonly counter = signal(0);
  /**
   * Empty until the node arrives, so the current slide, its link and its background must all cope
   * with undefined.
   */
  private readonly slides = computed(() => this.faqCloseAccountSelfServe()?.templates ?? []);
  protected readonly slide = computed(() => this.slides()[this.counter()]);
  protected readonly refundLink = computed(() => this.slide()?.expand_template?.[0]);
  /** The help pages fetch the same addresses ahead. */
  private readonly cloudinaryUrls = computed(() => {
    const { innerWidth: width, innerHeight: height } = this.window;
    // A slide without an image keeps its place as an empty entry; leaving it out would shift the
    // later backgrounds onto the wrong slides.
    return this.slides().map(({ icon_image_url: path }) =>
      path
        ? this.imageService.getCloudinaryOptimizedUrl(
            CdnMediaType.IMAGE,
            path,
            { width, height },
            false,
          )
        : '',
    );
  });
  protected readonly background = computed(() => {
    const url = this.cloudinaryUrls()[this.counter()];
    // The quoting escapes quotes and backslashes in the address, and brackets or spaces inside the
    // quotes cannot end the CSS url() early.
    return url ? `url(${JSON.stringify(url)})` : null;
  });

  protected readonly isRefundWalletApiCall = signal(false);
  /** Each step forward draws a new footer, which appears slowly; no other way brings one back so. */
  protected readonly steps = signal(0);
  protected readonly isRevealed = signal(false);

  protected goBack(): void {
    // From the third slide, index 2, this goes to index 1; at index 0 the router's own back
    // handling takes over.
    if (this.counter() > 0) {
      this.counter.update((index) => index - 1);
      // Shown at once, since only a step forward lets the footer fade in.
      this.isRevealed.set(true);
    } else {
      this.routerService.handleBackButtonClick();
    }
  }

  protected footerNextAction({ name, next_page_url: url }: SupportNode): void {
    // Only slides whose name is in the map are reported; the others move on without an event.
    const click = CLOSE_ACCOUNT_SLIDE_CLICKS.get(name);
    if (click) this.analyticsService.trackClick(click);
    // With three slides, indexes 0 and 1 step forward and index 2 follows the address. An empty
    // list compares 0 with -1 and so never steps, and a last slide without an address does
    // nothing.
    if (this.counter() < this.slides().length - 1) {
      this.counter.update((index) => index + 1);
      this.displayAnimatedNextButton();
    } else if (url) {
      void this.routerService.goToUrl(url);
    }
  }

  /**
   * A missing tag opens the modal as well. The same click is reported for both ways.
   */
  protected getRefundRedirectModal(exitTag?: string): void {
    if (exitTag === CloseAccountExitTag.CLOSE_ACCOUNT) {
      void this.routerService.gotoCloseAccountFormPage();
    } else {
      this.centralModalService.open(this.proceedNotificationModal);
    }
    this.analyticsService.trackClick(CLOSE_ACCOUNT_ANALYTICS.CONTINUE_TO_GET_REFUND);
  }

  protected getRefundRedirect(): void {
    // Ignores further confirmations while a refund is on its way, so one wallet is not paid out by
    // two requests from here.
    if (this.isRefundWalletApiCall()) return;
    this.isRefundWalletApiCall.set(true);
    // Once it is sent, the answer counts wherever the customer is by then.
    const isWanted = () => !this.destroyRef.destroyed;
    // Deliberately not tied to the life of the component, unlike the closure in the form: an
    // accepted refund still leads to its result page after this one is gone. The service calls
    // isWanted itself, so it sees the state at that moment, and if the customer has left before
    // sending, the stream ends without a value and this callback does not run.
    this.closeAccountService.refundWallet(isWanted).subscribe((isAccepted) => {
      this.isRefundWalletApiCall.set(false);
      this.isRevealed.set(true);
      if (isAccepted) void this.routerService.gotoCloseAccountRefundProcess();
    });
    this.analyticsService.trackClick(CLOSE_ACCOUNT_ANALYTICS.CONFIRM_TO_GET_REFUND);
  }

  /**
   * Hides the footer before the count changes, so the new one starts out hidden.
   */
  private displayAnimatedNextButton(): void {
    this.isRevealed.set(false);
    this.steps.update((steps) => steps + 1);
  }
}
