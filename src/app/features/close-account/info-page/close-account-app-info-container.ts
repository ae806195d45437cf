/*
 * Fetches the slides for the node named in the address and passes them to the layout, behind a
 * loader. The fetch itself reports only success or failure; the slides arrive through the
 * adapter's stream. The loader stays up until both a minimum time and the current fetch are over,
 * unless the fetch fails.
 */
import { Component, DestroyRef, computed, effect, inject, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { queryParam } from '../../../core/navigation/route-params';
import { CLOSE_ACCOUNT_PAGE_TEXTS } from '../close-account-texts';
import { CloseAccountAdapter } from '../close-account.adapter';
import { CloseAccountService } from '../close-account.service';
import { CloseAccountAppInfoLayout } from './close-account-app-info-layout';

const LEAST_LOADING_MS = 5000;

/** Shows a leaving customer what the server has to say first. */
@Component({
  selector: 'close-account-app-info-container',
  imports: [CloseAccountAppInfoLayout],
  template: `
    <close-account-app-info-layout
      [isLoading]="isLoading()"
      [faqCloseAccountSelfServe]="faqCloseAccountSelfServe()"
      [loaderTitle]="texts.LOADER_TITLE"
      [loaderSubtitle]="texts.LOADER_SUBTITLE"
    />
  `,
})
export class CloseAccountAppInfoContainer {
  private readonly closeAccountAdapter = inject(CloseAccountAdapter);
  private readonly closeAccountService = inject(CloseAccountService);
  /**
   * Read once, at construction. A missing parameter becomes 0 and a text that is no number becomes
   * NaN.
   */
  private readonly nodeId = Number(queryParam('node_id') ?? 0);

  protected readonly texts = CLOSE_ACCOUNT_PAGE_TEXTS;
  protected readonly faqCloseAccountSelfServe = toSignal(
    this.closeAccountAdapter.faqCloseAccountSelfServe$,
  );
  /**
   * The stream must emit as soon as it is subscribed to, or this throws. In return the id is never
   * undefined.
   */
  private readonly interactionId = toSignal(this.closeAccountAdapter.selectInteractionId$, {
    requireSync: true,
  });

  private readonly showLoader = signal(true);
  private readonly isFetchingFaqNode = signal(false);
  /**
   * With slides after 2 seconds the loader still stays for 5; with slides after 7 seconds it stays
   * for 7.
   */
  protected readonly isLoading = computed(() => this.showLoader() || this.isFetchingFaqNode());

  constructor() {
    const wait = setTimeout(() => this.showLoader.set(false), LEAST_LOADING_MS);
    inject(DestroyRef).onDestroy(() => clearTimeout(wait));
    // Fetches again for each new interaction id. The fetch runs untracked, so that id remains the
    // effect's only dependency.
    effect(() => {
      const interactionId = this.interactionId();
      untracked(() => void this.fetchSlides(interactionId));
    });
  }

  private async fetchSlides(interactionId: string): Promise<void> {
    this.isFetchingFaqNode.set(true);
    const isStored = await this.closeAccountService.getFaqNodesById(interactionId, this.nodeId);
    // A failure also ends the minimum time: if it comes after 1 second, the loader goes then and
    // not after 5.
    if (!isStored) {
      this.closeAccountService.tellFailure();
      // Nobody can step back while it is open.
      this.showLoader.set(false);
    }
    this.isFetchingFaqNode.set(false);
  }
}
