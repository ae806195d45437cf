/*
 * Holds the actions of the help pages that need more than the store: requests, navigation, checks
 * of a complaint and preloading. Layout loads and validation marks go on to the store through the
 * adapter, so their results come back through its streams. Single nodes and log calls return their
 * stream straight to the caller. Clicks on a last-level entry end in a navigation that depends on
 * the node's data.
 */
import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiService } from '../../core/api/api.service';
import { PageErrors } from '../../core/api/page-errors';
import { UrlNavigationType } from '../../core/constants/navigation-kinds';
import { TOAST_TEXTS } from '../../core/constants/toast-texts';
import { CdnMediaType, ImageService } from '../../core/media/image.service';
import { PlatformService } from '../../core/native/platform.service';
import { RouterService } from '../../core/navigation/router.service';
import { ToastService } from '../../core/ui/toast.service';
import { WindowRef } from '../../core/ui/window-ref';
import {
  CLOSE_ACCOUNT_GIF_PATHS,
  SUPPORT_FAQ_NODE_IDS,
  SUPPORT_NODE_COMPONENT_TYPES,
  SUPPORT_REDIRECTION_TYPES,
  SupportExitTag,
} from './constants/support';
import { fetchHelpNode } from './help-node';
import { findFailingItems } from './order-validation';
import { SupportPageAdapter } from './support-page.adapter';
import { SupportService } from './support.service';
import type {
  FaqEndStateLog,
  SelfServeEntry,
  SelfServeIssueItem,
  SupportNode,
} from './support.records';

/**
 * Partial, so that a type without an entry reads as undefined and callers have to reckon with it.
 */
const REDIRECTIONS: Partial<Record<string, UrlNavigationType>> = {
  [SUPPORT_REDIRECTION_TYPES.IN_APP_REDIRECTION]: UrlNavigationType.IN_APP,
  [SUPPORT_REDIRECTION_TYPES.EXTERNAL_REDIRECTION]: UrlNavigationType.EXTERNAL,
  [SUPPORT_REDIRECTION_TYPES.INTERNAL_REDIRECTION]: UrlNavigationType.INTERNAL,
};

/** What the help pages do beside showing the store. */
@Injectable({ providedIn: 'root' })
export class SupportPageService {
  private readonly apiService = inject(ApiService);
  private readonly pageErrors = inject(PageErrors);
  private readonly imageService = inject(ImageService);
  private readonly platformService = inject(PlatformService);
  private readonly routerService = inject(RouterService);
  private readonly supportPageAdapter = inject(SupportPageAdapter);
  private readonly supportService = inject(SupportService);
  private readonly toastService = inject(ToastService);
  private readonly windowRef = inject(WindowRef);

  /**
   * The caller may leave out the days, as the home page does with an empty object; SupportService
   * builds the date, the number of days and the node id from the request.
   */
  getLayoutData(request: { days?: number }, isAnonymousUser: boolean, isLayoutV2: boolean): void {
    const { todayDate, numOfDays, faqNodeId } = this.supportService.getLayoutRequestBody(
      true,
      request,
    );
    this.supportPageAdapter.getSupportLayoutData(
      todayDate,
      numOfDays,
      faqNodeId,
      isAnonymousUser,
      isLayoutV2,
    );
  }

  /**
   * The node goes to the caller and isn't put into the store. No complaint belongs to such a
   * request, hence the null.
   */
  getFaqNode(interactionId: string, nodeId?: number, couponCode = ''): Observable<SupportNode> {
    const details = { coupon_code: couponCode, complaint_id: null };
    return fetchHelpNode(this.apiService, interactionId, nodeId, details);
  }

  /** A page that has its topic from an earlier answer keeps showing it. */
  tellMissingNode(error: unknown, hasEarlier: boolean): void {
    // The toast comes in both cases. The refusal is told just when there is nothing earlier to
    // show.
    void this.toastService.present(TOAST_TEXTS.SOME_THING_WENT_WRONG);
    if (!hasEarlier) this.pageErrors.tellRefusal('SELF_SERVE_FAQ_V2', error);
  }

  /** Marks the items that stop the complaint; true when there are any. */
  validateOrders(
    items: readonly SelfServeIssueItem[],
    issueType: Partial<SelfServeEntry> | null | undefined,
  ): boolean {
    const { failing, errors } = findFailingItems(items, issueType);
    // Also runs when nothing fails, with an empty list, so the store hears of a passed check as
    // well. Returning early would leave it with the result of the last one.
    this.supportPageAdapter.setErrorMessage(failing, errors);
    return failing.length > 0;
  }

  /**
   * The stream is returned and not subscribed to here, so that step is the caller's.
   */
  captureSelfServeLogInfo(
    interactionId: string,
    source: string,
    nodeId: number,
    nodeType: string,
    faqRating = '',
    exitPath = false,
  ): Observable<unknown> {
    const body: FaqEndStateLog = {
      interaction_id: interactionId,
      data: {
        source,
        node_id: nodeId,
        node_type: nodeType,
        faq_rating: faqRating,
        exit_path: exitPath,
        context_app_version: this.platformService.getAppVersion(),
      },
    };
    // Nobody waits for it: an error page would only hide the answer that was rated.
    return this.apiService.post({ path: 'SELF_SERVE_LOG_INFO', body, silent: true });
  }

  /** For an entry that no further level follows. */
  actionOnFaqListItemClick(node: SupportNode, interactionId: string): void {
    // Just the first exit path counts; a missing or empty list gives undefined. The order of the
    // branches is a ranking: the close-account tag wins over an exit path, and that over the
    // component type.
    const [exit] = node.exit_path_details ?? [];
    if (node.exit_tag === SupportExitTag.CLOSE_ACCOUNT) {
      void this.routerService.gotoCloseAccountPage({ queryParams: { node_id: node.id } });
    } else if (exit) {
      const type = REDIRECTIONS[exit.type];
      // An exit path without a heading has no target, so the click does nothing. It doesn't fall
      // through to the exit page either.
      if (exit.component_heading) {
        this.routerService.navigateUrlByType(exit.component_heading, type);
      }
    } else if (SUPPORT_NODE_COMPONENT_TYPES.includes(node.component_type ?? '')) {
      // The first template's name serves as the URL, for 'redirect' nodes alone. The other listed
      // types end here without a navigation.
      const url = node.expand_template?.[0]?.name;
      if (node.component_type === 'redirect' && url) void this.routerService.goToUrl(url);
    } else {
      this.supportPageAdapter.setLastNodeIdClicked(node.id);
      // replaceUrl puts the exit page in place of the current history entry, so going back skips
      // the list that was clicked.
      void this.routerService.goToFaqExitState({
        replaceUrl: true,
        state: { exitPathNodeId: node.id, searchQuery: node.name },
        queryParams: { interactionId },
      });
    }
  }

  /** The pages that close an account are full of large pictures. */
  prefetchCloseAccountGifsOnCloseAccountFaqNode(nodeIds: readonly number[]): void {
    const { close_account, refund_wallet } = SUPPORT_FAQ_NODE_IDS;
    // One of the two ids is enough. For other nodes nothing is loaded, which spares the customer
    // the data.
    if (!nodeIds.some((id) => id === close_account || id === refund_wallet)) return;
    // The pictures are asked for in the size of the window at this moment. A page that later
    // builds its URLs with another size would miss the preloaded ones.
    const { innerWidth: width, innerHeight: height } = this.windowRef.nativeWindow;
    const urls = CLOSE_ACCOUNT_GIF_PATHS.map((path) =>
      this.imageService.getCloudinaryOptimizedUrl(
        CdnMediaType.IMAGE,
        path,
        { width, height },
        false,
      ),
    );
    // Not awaited, so the page stays usable while the pictures load.
    void this.imageService.preloadImages(urls);
  }
}
