import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { type Subscription, take } from 'rxjs';
import { RouterService } from '../../../core/navigation/router.service';
import { EXIT_PATH_PAGE_TYPES } from '../constants/support';
import { SupportPageAdapter } from '../support-page.adapter';
import { SupportPageService } from '../support-page.service';
import type { SupportNode } from '../support.records';
import type { FaqNavigationState } from './faq-navigation-state';

interface NodeOfPage {
  id: number;
  couponCode?: string;
  place: Partial<FaqNavigationState>;
  /** What the exit-state page learns, should the node lead there. */
  exitState: Partial<FaqNavigationState>;
  store: (node: SupportNode) => void;
}

/** Fetches the node of a page, which provides its own. A node that ends in a form has no page. */
@Injectable()
export class FaqNodeFetch {
  private readonly adapter = inject(SupportPageAdapter);
  private readonly destroyRef = inject(DestroyRef);
  private readonly routerService = inject(RouterService);
  private readonly supportPageService = inject(SupportPageService);
  private readonly interactionId = toSignal(this.adapter.selectInteractionId$);
  private running?: Subscription;

  /** Until the first answer: a page that is returned to shows what it had. */
  readonly isLoading = signal(true);
  /** Without it the store may hold what another page has fetched. */
  readonly hasCome = signal(false);

  fetch(page: NodeOfPage): void {
    this.running?.unsubscribe();
    this.running = this.supportPageService
      .getFaqNode(this.interactionId() ?? '', page.id, page.couponCode)
      .pipe(take(1), takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: (node) => this.show(node, page),
        error: (error: unknown) => {
          this.isLoading.set(false);
          this.supportPageService.tellMissingNode(error, this.hasCome());
        },
      });
  }

  private show(node: SupportNode, { id, place, exitState, store }: NodeOfPage): void {
    if (node.exit_path_details?.[0]?.page_type !== EXIT_PATH_PAGE_TYPES.FORM) {
      store(node);
      this.hasCome.set(true);
      this.isLoading.set(false);
      return;
    }
    const { pageName = '', faqName = '', pageType } = place;
    this.adapter.setExitPathFaqData(pageName, faqName, node, true, pageType);
    void this.routerService.goToFaqExitState({
      replaceUrl: true,
      state: { exitPathNodeId: id, ...exitState },
      queryParams: { interactionId: this.interactionId() },
    });
  }
}
